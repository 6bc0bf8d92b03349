import { expect, it } from 'vitest'
import { missingStep, realNameText } from './standing'

const [submitted, passed] = [{ hasDoPersonRealAuth: true }, { hasDoPersonRealAuth: true, personRealPass: true }]

it.each([
  ['nobody', { isLoggedIn: false }, '未实名', 'login'],
  ['a new user', {}, '未实名', 'realName'],
  ['a name under review', { ...submitted, authStatus: 2 }, '实名中', 'realName'],
  ['a name whose review is not known', submitted, '实名中', 'realName'],
  ['a refused name', { ...submitted, authStatus: -1 }, '未实名', 'realName'],
  ['a refused name whose state is a text', { ...submitted, authStatus: '-1' as never }, '未实名', 'realName'],
  ['a person without a company', { ...passed, authStatus: 3 }, '已实名', 'subject'],
  ['a person whose company is under review', { ...passed, hasDoCorpAuth: true }, '已实名', 'applications'],
  ['a member of a company', { ...passed, authStatus: 3, corpAuthPass: true }, '已实名', undefined],
  ['a natural person', { ...passed, humanAuthPass: true }, '已实名', undefined],
])('%s learns what is missing', (_, known, badge, leadsTo) => {
  const standing = { isLoggedIn: true, ...known }
  expect([realNameText(standing), missingStep(standing)?.leadsTo]).toEqual([badge, leadsTo])
})
