import { beforeEach, expect, it, vi } from 'vitest'
import deployment from '@deployment'
import { pageAddress } from '@/kit'
import { startApp } from '@/kit/app.testing'
import { question } from '@/kit/notices'
import { answerCalls } from '@/server/answerCalls.testing'
import { clearStorageSync, session } from '@/session'
import { leaveForLogin, loginByCode } from '.'

const HERE = `${location.origin}/#/todo?id=1`

let answers: Record<string, unknown>
const leave = vi.fn<(url: string) => void>()

/** What the login page gives back of the state that it was sent. */
function leaveAndComeBack(): string {
  leaveForLogin(HERE)
  return new URL(leave.mock.lastCall![0]).searchParams.get('state')!
}

function isHere(userId: string) {
  session.user.set({ userId, accId: '', accType: 2 })
  session.lastUser.set(userId)
}

beforeEach(() => {
  localStorage.clear()
  startApp('/todo')
  session.token.set('old')
  vi.spyOn(pageAddress, 'leaveFor').mockImplementation(leave)
  answers = {
    token: Response.json({ access_token: 'new' }),
    userInfo4show: Response.json({ user: { userId: '1' } }),
    getHostType: 0,
    getTenantId: '1001',
  }
  answerCalls(answers)
})

it('begins a purchaser’s session on the own platform, and keeps no secret', async () => {
  await loginByCode({ code: 'c', state: leaveAndComeBack() }, HERE)
  expect([session.token.get(), session.identity.get(), session.tenantId.get()]).toEqual([
    'new',
    'purchaseSystem',
    '1001',
  ])
  expect(session.baseUrl.get()).toBe(deployment.requestUrl)
  expect(session.loginParam.get()).toEqual({})
})

it('keeps nothing of another platform, on which the login before has lapsed', async () => {
  session.token.remove()
  session.loginParam.set({})
  isHere('1')
  session.service.set({ platformId: '2', platformName: '乙平台' })
  session.tenantId.set('1002')
  await loginByCode({ code: 'c', state: leaveAndComeBack() }, HERE)
  expect([session.service.get(), session.tenantId.get()]).toEqual([undefined, '1001'])
})

it.each([
  ['finds what they had typed', '1', { form: { option: '同意' } }],
  ['finds nothing of somebody else', '2', undefined],
])('whoever follows a link %s', async (_, before, typed) => {
  isHere(before)
  session.drafts.set({ form: { option: '同意' } })
  const login = loginByCode({ code: 'c', state: leaveAndComeBack() }, HERE)
  if (before !== '1') await vi.waitFor(() => question.value!.answer(true))
  await login
  expect(session.drafts.get()).toEqual(typed)
})

it('never works for somebody else whom the login page still knows, unless that is meant', async () => {
  isHere('2')
  session.drafts.set({ form: { option: '同意' } })
  const login = loginByCode({ code: 'c', state: leaveAndComeBack() }, HERE)
  await vi.waitFor(() => question.value!.answer(false))
  await expect(login).rejects.toThrow('已取消登录')
  expect([session.token.get(), session.drafts.get()]).toEqual(['old', { form: { option: '同意' } }])
})

it('asks whoever comes after a logout, although the login page still knows the one before', async () => {
  isHere('1')
  clearStorageSync()
  const login = loginByCode({ code: 'c', state: leaveAndComeBack() }, HERE)
  await vi.waitFor(() => question.value!.answer(false))
  await expect(login).rejects.toThrow('已取消登录')
  expect(session.token.get()).toBeUndefined()
})

it('takes a code only once, and only if this tab has asked for it', async () => {
  await expect(loginByCode({ code: 'c', state: 'foreign' }, HERE)).rejects.toThrow()
  const state = leaveAndComeBack()
  await loginByCode({ code: 'c', state }, HERE)
  await expect(loginByCode({ code: 'c', state }, HERE)).rejects.toThrow()
})

it('takes the code of a link although another tab has followed one since', async () => {
  const state = leaveAndComeBack()
  const own = { ...sessionStorage }
  sessionStorage.clear()
  leaveAndComeBack()
  Object.assign(sessionStorage, own)
  await loginByCode({ code: 'c', state }, HERE)
  expect(session.token.get()).toBe('new')
})

it.each([
  ['the code is refused', '授权码已失效', { token: Response.json({ errMessage: '授权码已失效' }) }],
  ['the platform refuses', '平台已停用', { getTenantId: { success: false, errMessage: '平台已停用' } }],
])('leaves the present session alone when %s', async (_, reason, refusal) => {
  isHere('2')
  const before = { ...localStorage }
  Object.assign(answers, refusal)
  await expect(loginByCode({ code: 'c', state: leaveAndComeBack() }, HERE)).rejects.toThrow(reason)
  expect({ ...localStorage }).toEqual(before)
})

it('hands the code in where it is told to, with the cookies of that server', async () => {
  const fetch = vi.spyOn(globalThis, 'fetch')
  await loginByCode({ code: 'c', state: leaveAndComeBack() }, HERE, 'https://login.example')
  const [address, request] = fetch.mock.calls[0]!
  expect([address, request?.credentials]).toEqual(['https://login.example/uaa/oauth/token', 'include'])
})
