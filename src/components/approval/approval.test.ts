import { flushPromises, mount } from '@vue/test-utils'
import { h } from 'vue'
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { goBack, openScreen, pressBack, topScreen } from '@/kit'
import { notices } from '@/kit/notices'
import { drawTopScreen, startApp, tap } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import { session } from '@/session'
import AddPeople from './AddPeople.vue'
import PeopleDrawer from './PeopleDrawer.vue'
import QkTodoDealt from './QkTodoDealt.vue'

beforeEach(() => {
  session.token.set('mine')
  session.identity.set('purchaseSystem')
  startApp('/home')
})

describe('the foot of a record', () => {
  it.each([
    [{ transfer: true, addSign: true, approveType: 1 }, ['更多', '不通过', '通过']],
    [{ transfer: true, addSign: true, approveType: '2' }, ['不通过', '通过']],
    [{ transfer: true }, ['转审', '不通过', '通过']],
    [{ counterSignNode: true }, ['不同意', '同意']],
    [{ success: false, data: { transfer: true } }, ['不通过', '通过']],
    [new Error('offline'), ['不通过', '通过']],
  ])('offers what the workflow allows: %o', async (qryTaskSetting, buttons) => {
    answerCalls({ qryTaskSetting })
    const foot = mount(QkTodoDealt, { props: { detailProps: { taskId: '7' } } })
    await flushPromises()
    expect(foot.findAll('button').map((button) => button.text())).toEqual(buttons)

    await foot.findAll('button').at(-2)!.trigger('click')
    expect(topScreen()?.query).toEqual({ approvalType: 'refuse', taskId: '7', decision: buttons.at(-2) })
  })

  it('lets a person decide while the workflow doesn’t say what else it allows', async () => {
    vi.useFakeTimers()
    onTestFinished(() => void vi.useRealTimers())
    answerCalls({ qryTaskSetting: () => new Promise(() => {}) })
    const foot = mount(QkTodoDealt, { props: { detailProps: { taskId: '7' } } })
    await vi.advanceTimersByTimeAsync(3000)
    expect(foot.text()).toBe('不通过通过')
  })

  it.each([
    [{ bidSectionName: '一标段', messageTitle: '一标段招标文件' }, '一标段 招标文件'],
    [{ messageTitle: '电缆采购合同起草' }, '电缆采购合同起草'],
    [{}, '招标文件'],
  ])('names what is decided on: %o', async (detailProps, name) => {
    answerCalls({ qryTaskSetting: {} })
    const foot = mount(QkTodoDealt, { props: { detailProps, title: '招标文件' } })
    await flushPromises()
    await tap(foot, '通过')
    expect(topScreen()?.query.detailTitle).toBe(name)
  })
})

describe('choosing people', () => {
  const people = ['甲', '乙'].map((name, id) => ({
    employeeId: `${id}`,
    employeeName: name,
    corpId: '5',
    corpName: '城投',
  }))
  const setup = async (props: InstanceType<typeof AddPeople>['$props']) => {
    const sent = answerCalls({
      getAllOrganizationCorp: [{ corpId: '5', corpName: '城投' }],
      getAllOrganizationDept: [
        { deptId: '51', deptName: '采购部', subNodeList: [{ deptId: '511', deptName: '一组', subNodeList: null }] },
      ],
      allOrganizationPage: { list: people },
    })
    startApp('/home', () => h(AddPeople, props))
    openScreen('/choose')
    const picker = (await drawTopScreen()).findComponent(AddPeople)
    const titles = () => picker.findAll('h1').map((title) => title.text())
    return { picker, sent, titles }
  }

  it('goes down the organisation and back, one level at a time', async () => {
    const { picker, sent, titles } = await setup({})
    for (const place of ['城投', '采购部', '一组']) await tap(picker, place, -1)
    expect(titles()).toEqual(['人员选择', '城投', '采购部', '一组'])
    expect(
      sent.filter(({ path }) => path.endsWith('Page')).map(({ data }) => [data.cordIds, data.corpId, data.deptId]),
    ).toEqual([
      [['5'], '', ''],
      [['5'], '5', ''],
      [['5'], '5', '51'],
      [['5'], '5', '511'],
    ])
    pressBack()
    await flushPromises()
    expect([titles().length, topScreen()?.route]).toEqual([3, 'choose'])
  })

  it('tells those who can not see the screen what a search has found, also the second time', async () => {
    const { picker } = await setup({})
    const heard = []
    for (const list of [people, [], []]) {
      answerCalls({ allOrganizationPage: { list } })
      await picker.get('form').trigger('submit')
      await flushPromises()
      heard.push(notices.said)
      notices.said = ''
    }
    expect(heard).toEqual(['已加载2条', '没有数据哦~', '没有数据哦~'])
  })

  it('goes on when the person comes back from a login', async () => {
    const { picker } = await setup({})
    answerCalls({ getAllOrganizationDept: new Error('offline') })
    await tap(picker, '城投')
    openScreen('/login')
    answerCalls({ getAllOrganizationDept: [{ deptId: '51', deptName: '采购部' }] })
    goBack()
    await flushPromises()
    expect(picker.text()).toContain('采购部')
  })

  it('keeps whoever was chosen before the usual people had arrived', async () => {
    await setup({})
    const [usual, picked] = ['丙', '甲'].map((name, id) => ({ id: `${id}`, name, enterpriseId: '5' }))
    const drawer = mount(PeopleDrawer, { props: { modelValue: [], visible: false }, attachTo: document.body })
    await drawer.setProps({ visible: true })
    await flushPromises()
    const list = drawer.findComponent(AddPeople)
    list.vm.$emit('update:modelValue', [picked])
    await drawer.setProps({ modelValue: [usual!] })
    await tap(list, '确定(2)')
    expect(drawer.emitted('update:modelValue')).toEqual([[[usual, picked]]])
  })

  it('keeps one person where only one may be chosen, and says so', async () => {
    const { picker } = await setup({ isreferral: true })
    for (const box of picker.findAll('input[type=checkbox]')) await box.setValue(true)
    expect(notices.said).toBe('只能选择一人，已改为乙')
    await tap(picker, '确定')
    expect(picker.emitted('confirm')).toEqual([[[{ id: '1', name: '乙', enterpriseId: '5' }]]])
  })

  it('says when nobody is chosen, and hands that on', async () => {
    const { picker } = await setup({})
    await tap(picker, '确定(0)')
    expect([notices.toast?.text, picker.emitted('confirm')]).toEqual(['请选择数据', [[[]]]])
  })
})
