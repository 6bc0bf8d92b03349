import { flushPromises } from '@vue/test-utils'
import type { Component } from 'vue'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import QkPicker from '@/components/choice/QkPicker.vue'
import QkUpload from '@/components/files/QkUpload.vue'
import { onEvent, openScreen, openScreens, relaunch, topScreen } from '@/kit'
import { notices, question } from '@/kit/notices'
import { byHand, drawTopScreen, startApp, tap as tapOn } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import { session } from '@/session'
import PassPage from './pass-page/pass-page.vue'
import BeforeCountersign from './referral-page/before-countersign.vue'
import ReferralPage from './referral-page/referral-page.vue'
import { taskDone } from '../dealt/taskDone'

const person = (id: string) => ({ id, name: `${id}号`, enterpriseId: '5' })
const refresh = vi.fn()

/** Opens a screen over a record, which stands over a list. */
async function open(screen: Component, answers: Record<string, unknown>, approvalType = 'agree') {
  const replies = { listTaskCc: [person('1')], qryTaskSetting: {}, getAllOrganizationCorp: [], ...answers }
  const sent = answerCalls(replies)
  startApp('/list', screen)
  topScreen()!.refreshRequest = refresh
  openScreen('/record')
  openScreen('/decide', { approvalType, taskId: '7' })
  const page = await drawTopScreen()
  await vi.dynamicImportSettled()
  await flushPromises()
  const chooseWay = async (way: string) => {
    page.findComponent(QkPicker).vm.$emit('update:modelValue', [way])
    await flushPromises()
  }
  const tap = (text: string, at?: number) => tapOn(page, text, at)
  const decisions = () => sent.filter(({ path }) => /finishTask|transfer|addPreSign/.test(path)).map(({ data }) => data)
  return { page, tap, chooseWay, decisions, answer: (more: object) => Object.assign(replies, more) }
}

beforeEach(() => {
  localStorage.clear()
  refresh.mockReset()
  notices.toast = undefined
  session.token.set('mine')
  session.identity.set('purchaseSystem')
})

describe('passing and refusing', () => {
  it('asks for the reason of a refusal, cuts none that is too long, and sends it once', async () => {
    const { page, tap, decisions } = await open(PassPage, {}, 'refuse')
    await page.find('textarea').setValue('不'.repeat(256))
    await tap('提交')
    expect(page.find('textarea').attributes('maxlength')).toBeUndefined()
    expect([page.find('[role=alert]').text(), decisions()]).toEqual(['最多输入255个字，现有256个字', []])
    await page.find('textarea').setValue(' \n ')
    await tap('提交')
    expect([page.find('[role=alert]').text(), decisions()]).toEqual(['请输入审核意见!', []])
    const told = { 'aria-invalid': 'true', 'aria-describedby': page.find('[role=alert]').attributes('id') }
    expect(page.find('textarea').attributes()).toMatchObject(told)

    const changed = vi.fn(() => expect(openScreens()).toHaveLength(3))
    const end = onEvent('dealtChange', changed)
    await page.find('textarea').setValue('附件不全')
    void tap('提交')
    await tap('提交')
    end()
    expect(decisions()).toEqual([
      {
        isAfterSign: false,
        option: '附件不全',
        pathId: '',
        personField: '',
        ccPersonReqList: [person('1')],
        candidateList: [],
        pass: false,
        taskId: '7',
      },
    ])
    expect([changed.mock.calls.length, openScreens().length, notices.toast?.text]).toEqual([1, 1, '提交成功'])
    expect(refresh).toHaveBeenCalledWith({ type: 'back' })
  })

  const OFFLINE = new Error('offline')
  const WAITS = { status: 1, operable: true }

  it('an opinion is there again after a step back, until it has been accepted', async () => {
    session.user.set({ userId: '9', accId: '1', accType: 1 })
    const opinion = async (finishTask: object) => {
      const { page, tap } = await open(PassPage, { finishTask, qryTaskForCurrentPerson: WAITS }, 'refuse')
      const kept = page.find('textarea').element.value
      await page.find('textarea').setValue('附件不全')
      await tap('提交')
      return kept
    }
    expect([await opinion({ success: false }), await opinion({}), await opinion({})]).toEqual(['', '附件不全', ''])
  })

  it('a fresh start leaves no attachment behind, not even one that is still to be copied', async () => {
    session.user.set({ userId: '9', accId: '1', accType: 1 })
    const files = ['a.pdf', 'b.pdf'].map((fileName) => ({ fileName, downLoadUrl: '' }))
    const answers = { generatorDownloadInfo: files, qryTaskForCurrentPerson: WAITS }
    const { page } = await open(PassPage, answers)
    page.findComponent(QkUpload).vm.$emit('success', { pathId: 'g1' })
    await flushPromises()

    const { page: again, tap } = await open(PassPage, answers)
    await again.find('[aria-label="删除a.pdf"]').trigger('click')
    await flushPromises()
    expect(again.findComponent(QkUpload).text()).toContain('b.pdf')
    await tap('重新填写')
    question.value!.answer(true)
    await flushPromises()
    expect(again.findComponent(QkUpload).text()).toBe('+ 添加附件')
  })

  it('waits for an attachment on its way, and tells once after a reload that it is missing', async () => {
    session.user.set({ userId: '9', accId: '1', accType: 1 })
    const answers = { generatorUploadInfo: byHand().call, qryTaskForCurrentPerson: WAITS }
    const { page, tap, decisions } = await open(PassPage, answers)
    vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementationOnce(function (this: HTMLInputElement) {
      Object.defineProperty(this, 'files', { value: [new File(['1'], 'a.pdf')] })
      this.dispatchEvent(new Event('change'))
    })
    page.findComponent(QkUpload).vm.choiseImage()
    await flushPromises()
    await tap('提交')
    expect([page.findComponent(QkUpload).text(), decisions()]).toEqual([expect.stringMatching('a.pdf.*继续提交'), []])
    const heard = async () => {
      await open(PassPage, answers)
      const text = notices.toast?.text
      notices.toast = undefined
      return text
    }
    expect([await heard(), await heard()]).toEqual(['附件未上传完成，需重新添加', undefined])
  })

  it('a new attachment stays, though those of the draft turn out to be gone only then', async () => {
    session.user.set({ userId: '9', accId: '1', accType: 1 })
    const attach = async ({ page }: Awaited<ReturnType<typeof open>>, pathId: string) => {
      page.findComponent(QkUpload).vm.$emit('success', { pathId })
      await flushPromises()
    }
    await attach(await open(PassPage, {}), 'gone')
    const list = byHand<unknown[]>()
    const again = await open(PassPage, { generatorDownloadInfo: list.call, qryTaskForCurrentPerson: WAITS })
    await attach(again, 'new')
    for (const at of list.call.mock.calls.keys()) await list.answer(at, [])
    await again.tap('提交')
    expect(again.decisions()).toMatchObject([{ pathId: 'new' }])
  })

  it('keeps no draft of copies where nobody changed them, though one of them is told twice', async () => {
    session.user.set({ userId: '9', accId: '1', accType: 1 })
    await open(PassPage, { listTaskCc: [person('1'), person('1')] })
    const { tap, decisions } = await open(PassPage, { listTaskCc: [person('1'), person('2')] })
    await tap('提交')
    expect(decisions()).toMatchObject([{ ccPersonReqList: [person('1'), person('2')] }])
  })

  it.each([
    ['is settled', []],
    ['is settled a moment later, by what was sent before the reload', [WAITS]],
  ])('tells whoever comes back to an opinion that its task %s', async (_, first) => {
    session.user.set({ userId: '9', accId: '1', accType: 1 })
    const { page } = await open(PassPage, {})
    await page.find('textarea').setValue('同意')
    const restored = await open(PassPage, { qryTaskForCurrentPerson: () => first.pop() ?? { status: 2 } })
    await vi.waitFor(() => expect(restored.page.find('[role=alert]').text()).toContain('该任务已处理'))
    expect(restored.page.text()).not.toContain('已恢复上次填写的内容')
  })

  it.each([
    ['该任务已处理', { success: false, errMessage: '该任务已处理' }, WAITS],
    ['提交未被接受，请稍后重试', { success: false }, WAITS],
    // The browser has sent it twice.
    ['任务不存在。该任务已处理，请在“已办”中核对', { success: false, errMessage: '任务不存在' }, { status: 2 }],
    ['请求异常，提交可能稍后生效，请先核对再重试', OFFLINE, WAITS],
    ['服务器异常，error code:504，提交可能稍后生效，请先核对再重试', new Response('', { status: 504 }), WAITS],
    ['请求异常，未能确认是否已提交，请稍后在待办中核对', OFFLINE, OFFLINE],
    ['请求异常，未能确认是否已提交，请稍后在待办中核对', OFFLINE, null],
  ])('says "%s" and keeps everything typed', async (text, finishTask, qryTaskForCurrentPerson) => {
    const { page, tap } = await open(PassPage, { finishTask, qryTaskForCurrentPerson })
    await page.find('textarea').setValue('同意')
    await tap('提交')
    expect([page.find('[role=alert]').text(), notices.busy.length, openScreens().length]).toEqual([text, 0, 3])
    expect(page.find('textarea').element.value).toBe('同意')
  })

  it('is sent by the person, also for a record of the contract system, which alone knows the task', async () => {
    const sent = answerCalls({ finishTask: OFFLINE, qryTaskForCurrentPerson: WAITS })
    startApp('/home', PassPage)
    openScreen('/record', { prefix: 'contractSystem' })
    openScreen('/decide', { approvalType: 'agree', taskId: '7' })
    await tapOn(await drawTopScreen(), '提交')
    const paths = sent.map(({ path }) => path.split('workflow2')[1])
    expect(paths).toEqual(expect.arrayContaining(['/cg/task/finishTask', '/ht/task/qryTaskForCurrentPerson']))
  })

  it('tells the same reason anew, so that it is heard again', async () => {
    const { page, tap } = await open(PassPage, { finishTask: { success: false, errMessage: '系统繁忙' } })
    await tap('提交')
    const told = page.find('[role=alert]').element
    await tap('提交')
    expect(page.find('[role=alert]').element).not.toBe(told)
  })

  it('is not told as done when the server has turned it down, whoever has settled the task', async () => {
    const refused = new Response('{}', { status: 403 })
    const { tap } = await open(PassPage, { finishTask: refused, qryTaskForCurrentPerson: { status: 2 } })
    await tap('提交')
    expect([notices.toast?.text, openScreens().length]).toEqual(['请求接口无权限', 3])
  })

  it.each([
    ['was lost', OFFLINE],
    ['says nothing', Response.json(null)],
  ])('does not claim the decision for its own when the answer %s and the task is over', async (_, finishTask) => {
    const { tap } = await open(PassPage, { finishTask, qryTaskForCurrentPerson: { status: 2 } })
    await tap('提交')
    expect([notices.toast?.text, openScreens().length]).toEqual(['该任务已处理，请在“已办”中核对', 1])
  })

  it('asks once more who gets a copy, and goes without knowing only if its person says so', async () => {
    const again = vi
      .fn()
      .mockReturnValueOnce(OFFLINE)
      .mockReturnValue([person('1')])
    const first = await open(PassPage, { listTaskCc: again })
    await first.tap('提交')
    expect(first.decisions()).toMatchObject([{ ccPersonReqList: [person('1')] }])

    const second = await open(PassPage, { listTaskCc: OFFLINE })
    for (const goesOn of [false, true]) {
      await second.tap('提交')
      expect(second.decisions()).toEqual([])
      question.value!.answer(goesOn)
      await flushPromises()
    }
    expect(second.decisions()).toMatchObject([{ ccPersonReqList: [] }])
  })

  it('lets people be taken out of a locked list, but none be added', async () => {
    const { page, tap } = await open(PassPage, { qryTaskSetting: { changeTaskCc: false, addSign: true } })
    await tap('+添加')
    expect(notices.toast?.text).toBe('不允许修改')
    await page.find('[aria-label=移除1号]').trigger('click')
    expect(page.text()).not.toContain('1号')
    expect(page.text()).toContain('是否后加签')
  })

  it('passes nothing on to further signers before somebody is chosen', async () => {
    const { page, tap, decisions } = await open(PassPage, { qryTaskSetting: { addSign: true } })
    await page.find('[role=switch]').setValue(true)
    await tap('提交')
    expect([page.get('[role=alert]').text(), decisions()]).toEqual(['请选择加签人', []])
  })

  it('asks again what the task allows where that did not come, and leaves alone who was taken out', async () => {
    const { page, answer } = await open(PassPage, { qryTaskSetting: OFFLINE })
    await page.find('[aria-label=移除1号]').trigger('click')
    expect(page.text()).not.toContain('是否后加签')
    answer({ qryTaskSetting: { addSign: true } })
    dispatchEvent(new Event('online'))
    await flushPromises()
    expect(page.text()).toContain('是否后加签')
    expect(page.text()).not.toContain('1号')
  })
})

describe('handing a task over', () => {
  it('shows why the platform refuses, and leads back to the list when it does not', async () => {
    const { page, tap, decisions, answer } = await open(ReferralPage, {
      allOrganizationPage: { list: [{ employeeId: '1', employeeName: '1号', corpId: '5' }] },
      transfer: { success: false, errMessage: '请选择转审人员' },
    })
    await tap('确定')
    expect([notices.toast?.text, openScreens().length]).toEqual(['请选择转审人员', 3])

    answer({ transfer: null })
    await page.find('input[type=checkbox]').setValue(true)
    await tap('确定')
    expect(decisions()).toEqual([
      { taskId: '7', candidateList: [] },
      { taskId: '7', candidateList: [person('1')] },
    ])
    expect([notices.toast?.text, openScreens().length]).toEqual(['转审成功', 1])
  })

  it.each([
    [{ status: 2 }, '该任务已处理，请在“已办”中核对', 1],
    [{ status: 1, operable: true }, '请求异常，提交可能稍后生效，请先核对再重试', 3],
  ])('asks the task, when the answer is lost, whether it has gone: %o', async (qryTaskForCurrentPerson, text, left) => {
    const { tap } = await open(ReferralPage, { transfer: new Error('offline'), qryTaskForCurrentPerson })
    await tap('确定')
    expect([notices.toast?.text, openScreens().length]).toEqual([text, left])
  })

  it('finds the chosen person again after a reload', async () => {
    session.user.set({ userId: '9', accId: '1', accType: 1 })
    const list = { allOrganizationPage: { list: [{ employeeId: '1', employeeName: '1号', corpId: '5' }] } }
    await (await open(ReferralPage, list)).page.find('input[type=checkbox]').setValue(true)
    const { page, tap, decisions } = await open(ReferralPage, { transfer: null })
    expect(page.text()).toContain('已恢复上次')
    await tap('确定')
    expect(decisions()).toEqual([{ taskId: '7', candidateList: [person('1')] }])
  })

  it('tells whoever comes back to a choice that has arrived already', async () => {
    session.user.set({ userId: '9', accId: '1', accType: 1 })
    const list = { allOrganizationPage: { list: [{ employeeId: '1', employeeName: '1号', corpId: '5' }] } }
    await (await open(ReferralPage, list)).page.find('input[type=checkbox]').setValue(true)
    const { page } = await open(ReferralPage, { qryTaskForCurrentPerson: { status: 2 } })
    expect(notices.toast?.text).toContain('该任务已处理')
    expect(page.text()).not.toContain('已恢复上次')
  })

  it('leads back to the record where a link has opened it, and lets that refresh', () => {
    relaunch('/record')
    topScreen()!.refreshRequest = refresh
    openScreen('/decide')
    taskDone('转审成功')
    expect([openScreens().length, refresh.mock.calls]).toEqual([1, [[{ type: 'back' }]]])
  })
})

describe('letting others sign first', () => {
  it('sends groups in the order shown, and none that is empty', async () => {
    const people = ['1', '2'].map((id) => ({ employeeId: id, employeeName: `${id}号`, corpId: '5' }))
    const { page, tap, chooseWay, decisions } = await open(BeforeCountersign, { allOrganizationPage: { list: people } })
    const groups = () => page.text().match(/\[.*?]/g)

    await tap('添加用户分组')
    expect(notices.toast?.text).toBe('请选择通过方式')
    await chooseWay('3')
    await tap('添加用户分组')
    await tap('添加用户分组')
    await tap('提交')
    expect([notices.toast?.text, decisions()]).toEqual(['用户分组内人员为空', []])

    for (const at of [0, 1]) {
      await tap('添加', at)
      await page.findAll('input[type=checkbox]')[at]!.setValue(true)
      await tap('确定(1)')
    }
    await tap('上移', 0)
    await tap('下移', 1)
    expect(groups()).toEqual(['[1号]', '[2号]'])
    await tap('下移', 0)
    expect(notices.said).toBe('已下移')
    await tap('提交')
    const group = (id: string) => ({ type: 'person', groupName: '用户', participants: [person(id)] })
    expect(decisions()).toEqual([{ byWay: '3', taskId: '7', participantGroups: [group('2'), group('1')] }])
  })

  it('starts over with one group when any one signature will do', async () => {
    const { page, tap, chooseWay } = await open(BeforeCountersign, {})
    await chooseWay('2')
    await tap('添加用户分组')
    await chooseWay('1')
    expect(page.text()).toContain('添加用户分组')
    await tap('添加用户分组')
    expect(page.text()).not.toContain('添加用户分组')
  })
})
