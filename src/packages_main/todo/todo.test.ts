import { enableAutoUnmount, flushPromises } from '@vue/test-utils'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { h } from 'vue'
import { emitEvent, goBack, openScreen, pageAddress, readAddress, topScreen } from '@/kit'
import { notices, question } from '@/kit/notices'
import { drawTopScreen, startApp, tap } from '@/kit/app.testing'
import { answerCalls, type SentCall } from '@/server/answerCalls.testing'
import { session, type IdentityEntry } from '@/session'
import type { TodoMessage } from './message'
import { handleDaiban } from './routing'
import OutsideLink from './OutsideLink.vue'
import TodoList from './TodoList.vue'

let answers: Record<string, unknown>
let sent: SentCall[]
const asked = () =>
  sent.map(({ method, path, data }) => {
    const query = method === 'GET' ? `?${new URLSearchParams(data)}` : ''
    return `${method} ${path.replace(/^.*\/api/, '')}${query}`
  })

const item = (more: Partial<TodoMessage>): TodoMessage => ({
  messageTitle: '采购公告',
  messageStatus: 1,
  busType: 'tenderNotice-approve',
  businessId: '7',
  taskId: '70',
  workFlowMessage: 1,
  ...more,
})

enableAutoUnmount(afterEach)
beforeEach(() => {
  localStorage.clear()
  session.token.set('mine')
  session.identity.set('purchaseSystem')
  answers = {}
  sent = answerCalls(answers)
  startApp('/home')
  notices.toast = undefined
  question.value = undefined
})

describe('a tap on a todo', () => {
  it.each([
    ['its record', {}, 'tender-notice', '采购公告'],
    ['the record under its own title', { busType: 'coordinationedit-a' }, 'tender-notice', '协同审批-采购公告'],
    ['nothing for a key with a hyphen', { busType: 'tenderNotice-a-b' }, 'home', undefined],
    [
      'the record whatever the status',
      { messageStatus: 5, extendInfo: { isApproveReceive: true } },
      'tender-notice',
      '采购公告',
    ],
    ['nothing for a business without a screen', { busType: 'unknown-a' }, 'home', undefined],
    ['nothing for a name that every object has', { busType: 'constructor' }, 'home', undefined],
    ['nothing where the platform names no business', { busType: null as unknown as string }, 'home', undefined],
  ])('opens %s', async (_, more, screen, detailTitle) => {
    await handleDaiban(item(more))
    expect([topScreen()?.route.split('/').at(-1), topScreen()?.query.detailTitle]).toEqual([screen, detailTitle])
  })

  it.each([
    ['orderPublish', 'contractSystem'],
    ['contractChange', 'contractSystem'],
    ['winContract', undefined],
  ])('opens %s with the identity %s', async (key, prefix) => {
    await handleDaiban(item({ busType: `${key}-approve` }))
    expect(topScreen()?.query.prefix).toBe(prefix)
  })

  it('asks whoever works as nobody yet to choose a platform, but not for a contract', async () => {
    session.identity.remove()
    void handleDaiban(item({}))
    await flushPromises()
    expect([question.value?.asked.text, topScreen()?.route]).toEqual(['请先选择平台~', 'home'])
    expect(await handleDaiban(item({ busType: 'contractChange-approve' }))).toBe(true)
  })

  it('opens the record that a work order stands for, as the work order', async () => {
    answers.getEnusreBusinessType = { ensureBusinessType: 3 }
    await handleDaiban(item({ busType: 'ensureWorkOrder-approve' }))
    expect(topScreen()).toMatchObject({
      route: expect.stringMatching(/purchase-file$/),
      query: { businessId: '7', taskId: '70', busType: 'ensureWorkOrder-approve', detailTitle: '招标文件' },
    })
  })

  it.each([
    { workFlowMessage: 0 },
    { busType: 'unknown-a' },
    { messageStatus: 5, busType: '7001' },
    { busType: 4000 as never },
  ])('sends people to their PC for %j', async (more) => {
    await handleDaiban(item(more))
    expect([notices.toast?.text, topScreen()?.route]).toEqual(['当前审批请到PC端查看。', 'home'])
  })
})

describe('what has to be accepted first', () => {
  const waiting = (more: Partial<TodoMessage>) => item({ messageStatus: 5, ...more })

  it.each([
    [{ busType: '5001' }, 'GET /saas-subject/trans/corp/subject/acceptPlatformCorpInfo?id=7&businessType=5'],
    // Some platforms send the bare number as such.
    [{ busType: 5001 as never }, 'GET /saas-subject/trans/corp/subject/acceptPlatformCorpInfo?id=7&businessType=5'],
    [{ busType: '5005' }, 'GET /saas-subject/subjectLib/supplier/subject/acceptPlatformCorpInfo?id=7&businessType=12'],
    [{ busType: '5007' }, 'GET /saas-subject/platform/copySubject/acceptAuth?subjectId=7'],
    [
      { busType: '5007', systemCode: 'tradePlatformControlSystem' },
      'GET /saas-subject/trans/corp/subject/acceptAuth?subjectId=7',
    ],
    [{ busType: '4001' }, 'POST /saas-meeting/center/corp/meetRoomVerify/remoteAccept'],
  ])('%o is accepted by its own service', async (more, address) => {
    void handleDaiban(waiting(more))
    await flushPromises()
    expect(asked()).toEqual([address])
    // Items without a review screen are only accepted.
    const told = ['5001', '5005'].includes(String(more.busType)) ? question.value?.asked.text : notices.toast?.text
    expect(told).toBe('受理成功!')
  })

  it('can be reviewed at once, or later', async () => {
    const [now, later] = [waiting({ busType: '5002' }), waiting({ busType: '5002' })]
    for (const [one, atOnce] of [
      [now, true],
      [later, false],
    ] as const) {
      const done = handleDaiban(one)
      await flushPromises()
      question.value?.answer(atOnce)
      await done
    }
    expect([now.messageStatus, later.messageStatus]).toEqual([6, 5])
    expect(topScreen()).toMatchObject({
      route: 'packages_subtree_business/pages/supplier-apply/supplier-apply',
      query: { supplierFormId: '7', taskId: '70', businessType: '4' },
    })
  })

  it('says why it was refused, and stays as it was', async () => {
    answers.accept = { success: false, errMessage: '该事项已被受理' }
    const one = waiting({ busType: '4000' })
    await handleDaiban(one)
    expect([one.messageStatus, question.value, notices.toast?.text]).toEqual([5, undefined, '该事项已被受理'])
  })
})

it('a link from outside can’t add a login code to the address to which the login page leads back', async () => {
  const leave = vi.spyOn(pageAddress, 'leaveFor').mockReturnValue()
  session.token.remove()
  const link = { id: '7&code=theirs', taskId: '70', busType: 'tenderNotice-view' }
  startApp('/link', () => h(OutsideLink, { cut: () => 'https://here.example/#/link' }), link)
  await drawTopScreen()
  const back = new URL(leave.mock.lastCall![0], location.href).searchParams.get('redirect_uri')!
  expect(readAddress(back).query).toEqual(link)
})

describe('the list of todos', () => {
  const queries = () =>
    sent
      .filter(({ path }) => path.endsWith('/internalMessage/list'))
      .map(({ data }) => [data.messageStatus, data.messageTitle, data.pageNum, data.tenantId])

  function open(kind: 'dealt' | 'message', more = {}) {
    session.tenantId.set('1001')
    answers.list = { list: [item(more)], totalCount: 1 }
    startApp('/todos', () => h(TodoList, { kind }))
    return drawTopScreen()
  }

  it.each([
    [3, ['POST /saas-internal-message/internalMessage/changeStatusToRead']],
    [4, []],
  ])('tells that a notice of state %i was read once its record is open', async (messageStatus, told) => {
    const list = await open('message', { messageStatus, id: '12' })
    sent.length = 0
    await tap(list, '查看')
    expect(topScreen()?.route).toMatch(/tender-notice$/)
    expect(asked()).toEqual(told)
  })

  it('leaves a notice unread while its person still has to choose a platform', async () => {
    session.identity.remove()
    session.identityData.set({} as IdentityEntry)
    const list = await open('message', { messageStatus: 3, id: '12' })
    sent.length = 0
    await tap(list, '查看')
    question.value?.answer(true)
    await flushPromises()
    expect(topScreen()?.route).toMatch(/platform-into$/)
    expect(asked().join()).not.toContain('changeStatusToRead')
  })

  it.each([
    [{ messageStatus: '5', busType: '4000' }, '查看', '受理成功!'],
    [{ messageStatus: '1', workFlowMessage: '0' }, '审批', '当前审批请到PC端查看。'],
  ])('reads codes that come as texts, as in %j', async (more, button, told) => {
    await tap(await open('dealt', more), button)
    expect(notices.toast?.text).toBe(told)
  })

  it('keeps the keyword for other states, and comes back to what waits after a decision', async () => {
    const list = await open('dealt')
    await list.find('input').setValue('管廊')
    await tap(list, '已办')
    emitEvent('dealtChange')
    await flushPromises()
    expect(queries()).toEqual([
      [1, '', 1, '1001'],
      [2, '管廊', 1, '1001'],
      [1, '管廊', 1, '1001'],
    ])
    expect(list.find('[aria-selected=true]').text()).toBe('待办')
  })

  it('is asked again in place when its person comes back, from a screen or another app, as a todo may be settled', async () => {
    const list = await open('dealt')
    await tap(list, '全部')
    openScreen('/record')
    goBack()
    await flushPromises()
    document.dispatchEvent(new Event('visibilitychange'))
    await flushPromises()
    expect(list.findAll('.todo-card')).toHaveLength(1)
    expect(queries().slice(1)).toEqual([
      ['', '', 1, '1001'],
      ['', '', 1, '1001'],
      ['', '', 1, '1001'],
    ])
  })

  it('loses the todo that was decided on, and no other', async () => {
    const list = await open('dealt')
    for (const [taskId, left] of [
      ['another', 1],
      ['70', 0],
    ] as const) {
      openScreen('/decision', { taskId })
      emitEvent('dealtChange')
      await flushPromises()
      expect(list.findAll('.todo-card')).toHaveLength(left)
    }
  })

  it('does not say that all is done while the platform has more behind an empty page', async () => {
    const list = await open('dealt')
    answers.list = { list: [], totalCount: 25 }
    await tap(list, '待办')
    expect(list.text()).not.toContain('你完成了所有待办')
    await tap(list, '加载更多')
    expect(list.text()).toContain('你完成了所有待办')
  })

  it('keeps both notices that a business has sent at the same moment, if the second one begins a page', async () => {
    const list = await open('message')
    answers.list = { list: [item({ id: '1' })], totalCount: 2 }
    await tap(list, '未读')
    answers.list = { list: [item({ id: '2' })], totalCount: 2 }
    await tap(list, '加载更多')
    expect(list.findAll('.todo-card')).toHaveLength(2)
    expect(notices.said).toBe('已加载2条')
  })

  it('shows notices of all platforms, unread ones first', async () => {
    await open('message')
    expect(queries()).toEqual([[3, '', 1, '']])
  })
})
