import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { topScreen } from '@/kit'
import { notices, question } from '@/kit/notices'
import { startApp } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import { session, type IdentityEntry, type UserRecord } from '@/session'
import { openFunction, shownFunctions } from './functions'

beforeEach(() => {
  localStorage.clear()
  startApp('/home')
})

const open = async (text: string) => {
  openFunction(shownFunctions().find((one) => one.text === text)!)
  await flushPromises()
}

it.each([
  ['a purchaser', 2, false, ['数字证书', '扫一扫']],
  ['a supervised company', 2, true, ['数字证书', '扫一扫', '数据统计', '项目监督']],
  ['a regulator', 7, false, ['数字证书', '扫一扫', '数据统计', '项目监督']],
])('%s is led to what concerns them', (_, accType, regulatoryEnterprisesStatus, expected) => {
  session.user.set({ accType } as UserRecord)
  session.identityData.set({ subjectId: '1', regulatoryEnterprisesStatus } as IdentityEntry)
  expect(shownFunctions().map(({ text }) => text)).toEqual(expected)
})

it('whoever is not logged in is told so', async () => {
  await open('扫一扫')
  expect(notices.toast?.text).toBe('您未登录，请登录后重试')
})

it('certificates need a proven name, and one that has just been proven counts', async () => {
  session.token.set('mine')
  answerCalls({ getSubjectAuthStatus: { hasDoPersonRealAuth: true, personRealPass: false } })
  await open('数字证书')
  expect(question.value?.asked.text).toBe('请先实名认证！')
  question.value?.answer(true)
  await flushPromises()
  expect(topScreen()?.route).toBe('packages_info/pages/certification/certification-info')

  startApp('/home')
  answerCalls({ getSubjectAuthStatus: { hasDoPersonRealAuth: true, personRealPass: true } })
  await open('数字证书')
  expect(topScreen()?.route).toBe('packages_certificate/pages/ca-login')
})
