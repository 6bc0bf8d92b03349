import { expect, it } from 'vitest'
import { admit } from './link'

const RECORDS = 'packages_subtree_business/pages'
const NOTICE = `${RECORDS}/premeet-components/premeet-notice-detail`
const DIRECT = `${RECORDS}/project-direct-entrust-detail/direct-entrust-edit-detail`
const LETTER = `${RECORDS}-steps-detail/qualification-result/qualification-notice-detail`
const MESSAGE = 'packages_project/pages-dealt/message-detail'
const todo = { businessId: '9', taskId: '7', busType: 'confirmWinBidder-approve' }

it.each([
  ['a decision', 'packages_project/pages-dealt/pass-page/pass-page', { approvalType: 'agree', taskId: '7' }, undefined],
  ['an account', 'packages_info/pages/user-setting/logout', {}, undefined],
  ['any web page', 'packages_main/pages/worker/worker-detail', { title: '登录', grape_url: '/file' }, undefined],
  [
    'a record',
    NOTICE,
    { businessId: '9', prefix: 'superviseSystem', detailTitle: '请致电' },
    [NOTICE, { businessId: '9' }],
  ],
  [
    'a project that is to be made',
    DIRECT,
    { projectMethodType: 'rePurchase', bidSectionIds: '91,92' },
    [DIRECT, { bidSectionIds: '91,92' }],
  ],
  [
    'a letter with a text of its own',
    LETTER,
    { businessId: '9', content: '<p>请汇款至</p>', purchaseProjectTypeName: '请汇款至' },
    [LETTER, { businessId: '9' }],
  ],
  [
    'a record for another one’s task',
    NOTICE,
    { ...todo, busType: 'ensureWorkOrder-a' },
    [NOTICE, { businessId: '9', busType: 'ensureWorkOrder-a' }],
  ],
  [
    'a todo under another record’s address',
    NOTICE,
    { ...todo, noticeId: '5', detailTitle: '勘探通知' },
    [
      `${RECORDS}-steps-detail/confirm-bidder/confirm-win-bidder`,
      { ...todo, detailTitle: '确认中标人', fromLink: 'true' },
    ],
  ],
  ['a message', MESSAGE, { taskId: '7' }, [MESSAGE, { taskId: '7' }]],
  [
    'the entry for todos',
    'packages_main/pages/worker/todo',
    { id: '9', taskId: '7', code: 'c' },
    ['packages_main/pages/worker/todo', { id: '9', taskId: '7', code: 'c' }],
  ],
])('a link to %s opens what it may', (_, route, query, opened) => {
  const found = admit({ route, query })
  expect(found && [found.route, found.query]).toEqual(opened)
})
