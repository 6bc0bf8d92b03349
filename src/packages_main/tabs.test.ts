import { beforeEach, expect, it } from 'vitest'
import { session, type IdentityEntry } from '@/session'
import { shownTabs } from './tabs'

const SUPERVISING_CODE = '91429099MA7557107K'
const company = (subjectId: string, regulatoryEnterprisesStatus = false) =>
  ({ subjectId, regulatoryEnterprisesStatus }) as IdentityEntry

beforeEach(() => localStorage.clear())

it.each([
  ['nobody', undefined, ['2'], []],
  ['a supervised company', company('1', true), ['3'], ['交易预警']],
  ['the same with the right to read data', company('1', true), ['2', '5'], ['数据看板', '交易预警']],
  ['the supervising organisation', company('508'), [], ['交易预警']],
  ['the same where one service sends ids as numbers', company(508 as never), [], ['交易预警']],
  ['its people while they work for another company', company('1'), ['1'], []],
])('%s has the tabs of supervisors that it may see', (_, identity, rights, expected) => {
  if (identity) {
    session.identityData.set(identity)
    session.user.set({ userId: '1', accId: '1', accType: 2, subjectInfo: { id: '508', code: SUPERVISING_CODE } })
  }
  session.userRoleArray.set(rights)
  expect(shownTabs().map(({ text }) => text)).toEqual([...expected, '交易数据', '平台资讯', '项目', '消息', '我的'])
})
