import { expect, it, vi } from 'vitest'
import { openScreen, topScreen } from '@/kit'
import { startApp } from '@/kit/app.testing'
import { prefix, session } from '@/session'
import { admit, openTodo } from './link'

const RECORDS = 'packages_subtree_business/pages'
const NOTICE = `${RECORDS}/premeet-components/premeet-notice-detail`
const MESSAGE = 'packages_project/pages-dealt/message-detail'
const SUPERVISED = 'packages_project/pages-supervise/step-bd-detail'
const todo = { businessId: '9', taskId: '7', busType: 'confirmWinBidder-approve' }

it.each([
  ['a decision', 'packages_project/pages-dealt/pass-page/pass-page', { approvalType: 'agree', taskId: '7' }, undefined],
  ['an account', 'packages_info/pages/user-setting/logout', {}, undefined],
  ['any web page', 'packages_main/pages/worker/worker-detail', { title: '登录', grape_url: '/file' }, undefined],
  [
    'a record, with the title and the section of others',
    NOTICE,
    { businessId: '9', busType: 'premeetNoticeApply', noticeId: '8', bidSectionId: '7', detailTitle: '请致电' },
    [NOTICE, { businessId: '9', busType: 'premeetNoticeApply', detailTitle: '预备会通知', fromLink: 'true' }],
  ],
  [
    'a record to which only addresses lead',
    `${RECORDS}/project-direct-entrust-detail/direct-entrust-bid-detail`,
    { bidSectionId: '7', detailTitle: '请致电' },
    [`${RECORDS}/project-direct-entrust-detail/direct-entrust-bid-detail`, { bidSectionId: '7' }],
  ],
  ['a record of no known kind', NOTICE, { businessId: '9', bidSectionId: '7' }, undefined],
  [
    'a supplier’s bond',
    'packages_project/pages/staps-supplier-bid-detials/go-bid-detail',
    { busType: 'BidBondPayment', id: '9', bidSectionId: '7' },
    undefined,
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
    'a section that is supervised, without the record of others',
    SUPERVISED,
    { bidSectionId: '7', businessId: '9', prefix: 'purchaseSystem' },
    [SUPERVISED, { bidSectionId: '7', prefix: 'superviseSystem' }],
  ],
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

it.each([
  ['confirmWinBidder-approve', 'cg'],
  ['contractCreation-approve', 'ht'],
])('a notification over what a supervisor reads opens %s as "%s"', async (busType, own) => {
  session.token.set('mine')
  session.identity.set('purchaseSystem')
  startApp('/home')
  openScreen('/supervision', { prefix: 'superviseSystem' })
  openTodo({ ...todo, busType })
  await vi.waitFor(() => expect(topScreen()?.query.taskId).toBe('7'))
  expect(prefix()).toBe(own)
})
