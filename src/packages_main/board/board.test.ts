import { enableAutoUnmount, flushPromises } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { goBack, openScreen, pageAddress } from '@/kit'
import { drawTopScreen, startApp, tap } from '@/kit/app.testing'
import { session, type IdentityEntry } from '@/session'
import DataStatistics from '../pages/tabbar/data-statistics.vue'
import EarlyWarning from '../pages/tabbar/eisk-early-warning.vue'

const SUPERVISOR = '91429099MA7557107K'
const companies = [
  { companyName: '城投', companyCode: ['c1'] },
  { companyName: '水务', companyCode: ['c2'] },
]
let answers: Record<string, unknown>
const server = vi.fn(async (url: string, _init: RequestInit) => {
  const name = Object.keys(answers).find((key) => url.includes(key))
  return Response.json({ success: true, data: name ? answers[name] : null })
})
const bodies = (name: string) =>
  server.mock.calls.filter(([url]) => url.includes(name)).map(([, { body }]) => JSON.parse(String(body)))
const urls = (name: string) =>
  server.mock.calls.map(([url]) => decodeURIComponent(url)).filter((url) => url.includes(name))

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
  server.mockClear()
  vi.stubGlobal('fetch', server)
})

it.each([
  ['the supervising organisation', SUPERVISOR, ['1', '2'], {}, [SUPERVISOR]],
  ['one that may only look at single companies', SUPERVISOR, ['2'], {}, ['c1']],
  ['a supervised company', 'c9', ['1'], { regulatoryEnterprisesStatus: true }, ['c9']],
  ['anybody else', 'c9', ['1'], {}, undefined],
])('asks for the figures of %s', async (_, code, rights, more, companyCode) => {
  as(code, rights, more)
  startApp('/board', DataStatistics)
  const page = await drawTopScreen()
  expect(bodies('getData').at(-1)).toMatchObject({ largeScreenType: 9, dataType: 1, fieldType: 1 })
  expect(bodies('getData').at(-1).companyCode).toEqual(companyCode)
  expect(page.text()).toContain('9.8765万元')
})

it('offers another period once the usual one is known', async () => {
  as('c9', ['1'])
  let answer!: (reply: Response) => void
  const time = new Promise<Response>((resolve) => (answer = resolve))
  vi.stubGlobal('fetch', (url: string, init: RequestInit) => (url.includes('systemTime') ? time : server(url, init)))
  startApp('/board', DataStatistics)
  const page = await drawTopScreen()
  const filter = page.findAll('button').find((button) => button.text() === '筛选')!
  expect(filter.attributes()).toHaveProperty('disabled')
  answer(Response.json({ success: true, data: 1_772_000_000_000 }))
  await flushPromises()
  expect(filter.attributes()).not.toHaveProperty('disabled')
})

it('asks for nobody while there is no company to look at', async () => {
  as(SUPERVISOR, ['2'])
  answers.getRegulateCompany = null
  startApp('/board', DataStatistics)
  expect((await drawTopScreen()).text()).toContain('暂无监管企业')
  expect(bodies('getData')).toEqual([])
})

it('shows the warnings of the company that is chosen', async () => {
  as(SUPERVISOR, ['3', '4'])
  startApp('/warnings', EarlyWarning)
  const page = await drawTopScreen()
  await tap(page, '监管企业')
  await tap(page, '水务')
  await flushPromises()
  expect(urls('getEntWarningStatus').map((url) => url.split('purchaserName=')[1])).toEqual(['城投', '水务'])
  expect(urls('getEntWarningDetail').at(-1)).toContain('purchaserName=水务')
})

it('leaves the chosen company alone where there is nothing else to look at', async () => {
  as(SUPERVISOR, ['4'])
  startApp('/warnings', EarlyWarning)
  const page = await drawTopScreen()
  await tap(page, '水务')
  await tap(page, '监管企业')
  await flushPromises()
  expect(urls('getEntWarningStatus').at(-1)).toContain('purchaserName=水务')
})

it('asks for the present warnings whenever the tab is shown again, and never for those of nobody', async () => {
  as(SUPERVISOR, ['4'])
  startApp('/warnings', EarlyWarning)
  await drawTopScreen()
  openScreen('/messages')
  goBack()
  await flushPromises()
  expect(urls('getEntWarningDetail').map((url) => url.match(/purchaserName=([^&]*)/)![1])).toEqual(['城投', '城投'])
})

it('leads whoever comes by a link through the login page', async () => {
  const leave = vi.spyOn(pageAddress, 'leaveFor').mockImplementation(() => {})
  startApp('/board', DataStatistics, { from: 'mail' })
  await drawTopScreen()
  expect(leave).toHaveBeenCalledWith(expect.stringMatching(/\/uaa\/oauth\/authorize1\?client_id=purchaseSystem/))
  expect(server).not.toHaveBeenCalled()
})
