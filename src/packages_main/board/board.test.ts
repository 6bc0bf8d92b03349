import { enableAutoUnmount, flushPromises } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { PullRefresh } from 'vant'
import { nextTick } from 'vue'
import { clock, goBack, openScreen, pageAddress } from '@/kit'
import { byHand, tap } from '@/kit/app.testing'
import { openPage } from '@/server/openPage.testing'
import { session, type IdentityEntry } from '@/session'
import DataStatistics from '../pages/tabbar/data-statistics.vue'
import EarlyWarning from '../pages/tabbar/eisk-early-warning.vue'

const SUPERVISOR = '91429099MA7557107K'
const companies = [
  { companyName: '城投', companyCode: ['c1'] },
  { companyName: '水务', companyCode: ['c2'] },
]
let answers: Record<string, unknown>

function as(code: string, rights: string[], more: Partial<IdentityEntry> = {}) {
  session.token.set('mine')
  session.user.set({ userId: '1', accId: '1', accType: 2, subjectInfo: { id: '5', code } })
  session.identityData.set({ subjectId: '5', subjectName: '城投', ...more } as IdentityEntry)
  session.userRoleArray.set(rights)
}

enableAutoUnmount(afterEach)
beforeEach(() => {
  localStorage.clear()
  session.baseUrl.set('https://p')
  answers = { getRegulateCompany: companies, getData: { publishNumber: 3, publishAmount: 98765 } }
})

it.each([
  ['the supervising organisation', SUPERVISOR, ['1', '2'], {}, [SUPERVISOR]],
  ['one that may only look at single companies', SUPERVISOR, ['2'], {}, ['c1']],
  ['a supervised company', 'c9', ['1'], { regulatoryEnterprisesStatus: true }, ['c9']],
  ['anybody else', 'c9', ['1'], {}, undefined],
])('asks for the figures of %s', async (_, code, rights, more, companyCode) => {
  as(code, rights, more)
  const { page, sentTo } = await openPage(DataStatistics, {}, answers)
  const query = sentTo('getData').at(-1)
  expect(query).toMatchObject({ largeScreenType: 9, dataType: 1, fieldType: 1 })
  expect(query.companyCode).toEqual(companyCode)
  expect(page.text()).toContain('9.8765万元')
})

it('says that there are no figures, not that they are 0', async () => {
  as('c9', ['1'])
  const { page } = await openPage(DataStatistics, {}, { ...answers, getData: null })
  expect(page.text()).toContain('没有数据')
  expect(page.text()).not.toContain('万元')
})

it('offers another period once the usual one is known', async () => {
  as('c9', ['1'])
  const { call: systemTime, answer } = byHand()
  const { page } = await openPage(DataStatistics, {}, { ...answers, systemTime })
  const filter = page.findAll('button').find((button) => button.text() === '筛选')!
  expect(filter.attributes()).toHaveProperty('disabled')
  await answer(0, 1_772_000_000_000)
  expect(filter.attributes()).not.toHaveProperty('disabled')
})

it('asks for the year up to now when it is pulled down a day later', async () => {
  as('c9', ['1'])
  const { page, sentTo } = await openPage(DataStatistics, {}, { ...answers, systemTime: () => clock.now() })
  const tomorrow = Date.now() + 86_400_000
  clock.set(() => tomorrow)
  page.findComponent(PullRefresh).vm.$emit('refresh')
  await flushPromises()
  clock.reset()
  expect(sentTo('getData').at(-1).endTime).toBe(tomorrow)
})

it('asks for nobody while there is no company to look at', async () => {
  as(SUPERVISOR, ['2'])
  answers.getRegulateCompany = null
  const { page, sentTo } = await openPage(DataStatistics, {}, answers)
  expect(page.text()).toContain('暂无监管企业')
  expect(sentTo('getData')).toEqual([])
})

it('shows the warnings of the company that is chosen', async () => {
  as(SUPERVISOR, ['3', '4'])
  const { page, sentTo } = await openPage(EarlyWarning, {}, answers)
  await tap(page, '监管企业')
  await tap(page, '水务')
  await flushPromises()
  expect(sentTo('getEntWarningStatus').map(({ purchaserName }) => purchaserName)).toEqual(['城投', '水务'])
  expect(sentTo('getEntWarningDetail').at(-1).purchaserName).toBe('水务')
})

it('leaves the chosen company alone where there is nothing else to look at', async () => {
  as(SUPERVISOR, ['4'])
  const { page, sentTo } = await openPage(EarlyWarning, {}, answers)
  await tap(page, '水务')
  await tap(page, '监管企业')
  await flushPromises()
  expect(sentTo('getEntWarningStatus').at(-1).purchaserName).toBe('水务')
})

it('asks for the present warnings whenever the tab is shown again, and never for those of nobody', async () => {
  as(SUPERVISOR, ['4'])
  const { sentTo } = await openPage(EarlyWarning, {}, answers)
  openScreen('/messages')
  goBack()
  await flushPromises()
  expect(sentTo('getEntWarningDetail').map(({ purchaserName }) => purchaserName)).toEqual(['城投', '城投'])
})

it('never shows the warnings of one company as those of all', async () => {
  as(SUPERVISOR, ['3', '4'])
  const { page } = await openPage(EarlyWarning, {}, { ...answers, getEntWarningStatus: { highNum: 7 } })
  await tap(page, '监管企业')
  await flushPromises()
  expect(page.text()).toContain('红色预警: 7')
  openScreen('/messages')
  goBack()
  await nextTick()
  expect(page.text()).not.toMatch(/红色预警: 7|加载失败/)
})

it('lists no warnings for whoever has no company to look at', async () => {
  as('c9', ['3', '4'])
  const { sentTo } = await openPage(EarlyWarning, {}, answers)
  expect(sentTo('getEntWarningDetail')).toEqual([])
})

it('never shows the figures of the company that was chosen before', async () => {
  as('c9', ['1'], { accountId: '1', regulatoryEnterprisesStatus: true })
  const { page } = await openPage(DataStatistics, {}, answers)
  openScreen('/companies')
  as('c8', ['1'], { accountId: '2', regulatoryEnterprisesStatus: true })
  answers.getData = new Error('offline')
  goBack()
  await flushPromises()
  expect(page.text()).not.toContain('9.8765万元')
  expect(page.text()).toContain('重新加载')
})

it('never waits for the figures of the company that was chosen before', async () => {
  as('c9', ['1'], { accountId: '1', regulatoryEnterprisesStatus: true })
  const { call: getData, answer } = byHand()
  const { page } = await openPage(DataStatistics, {}, { ...answers, getData })
  openScreen('/companies')
  as('c8', ['1'], { accountId: '2', regulatoryEnterprisesStatus: true })
  goBack()
  await flushPromises()
  await answer(0, answers.getData)
  expect(page.text()).not.toContain('9.8765万元')
  await answer(1, { publishNumber: 3, publishAmount: 12345 })
  expect(page.text()).toContain('1.2345万元')
})

it('leads whoever comes by a link through the login page', async () => {
  const leave = vi.spyOn(pageAddress, 'leaveFor').mockImplementation(() => {})
  const { sent } = await openPage(DataStatistics, { from: 'mail' }, answers)
  expect(leave).toHaveBeenCalledWith(expect.stringMatching(/\/uaa\/oauth\/authorize1\?client_id=purchaseSystem/))
  expect(sent).toEqual([])
})
