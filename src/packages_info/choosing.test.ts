import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import deployment from '@deployment'
import { emitEvent, openScreen, openScreens, relaunch } from '@/kit'
import { installScreens } from '@/kit/screens'
import ScreenStack from '@/kit/ScreenStack.vue'
import { byHand, tap } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import { backPageRefresh, HOME_TAB, session, type PlatformRecord } from '@/session'
import IdentityManage from './pages/identity-manage/identity-manage.vue'
import PlatformManage from './pages/platform-manage/platform-manage.vue'
import SubjectManage from './pages/subject-manage/subject-manage.vue'

enableAutoUnmount(afterEach)

const top = () => openScreens().at(-1)!.route

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
  session.token.set('token')
})

/** Opens a screen of choice on top of another one. */
async function open(choice: Component, type?: string) {
  const component = (route: string) => (route === 'choice' ? choice : { render: () => null })
  installScreens({ find: (route) => ({ tab: `/${route}` === HOME_TAB, load: async () => component(route) }) })
  relaunch('/below')
  openScreen('/choice', { type })
  const app = mount(ScreenStack)
  await vi.advanceTimersByTimeAsync(100)
  return app
}

it.each([SubjectManage, IdentityManage])(
  '%# what was chosen stays while only the login has lapsed, which is offered',
  async (screen) => {
    session.token.remove()
    session.identity.set('purchaseSystem')
    answerCalls({})
    const app = await open(screen)
    expect([/登录失效|未登录/.test(app.text()), session.identity.get()]).toEqual([true, 'purchaseSystem'])
    expect(app.findAll('button').at(-1)!.text()).toBe('登录')
  },
)

it.each([
  ['stays on a screen that was opened meanwhile', true, 'form'],
  ['is led to the home tab', false, HOME_TAB.slice(1)],
])('whoever has no company %s', async (_, hasLeft, screen) => {
  const { call, answer } = byHand()
  session.user.set({ userId: '1', accId: '2', accType: 1 })
  answerCalls({ getIdentityListModify: [], getTenantId: call, getHostType: 0 })
  await open(SubjectManage)
  if (hasLeft) openScreen('/form')
  await answer(0, '1001' as never)
  await vi.advanceTimersByTimeAsync(100)
  expect([top(), session.identity.get()]).toEqual([screen, 'purchaseSystem'])
})

it('whoever works without a company stays where one can be added', async () => {
  session.identity.set('purchaseSystem')
  answerCalls({ getIdentityListModify: [], getTenantId: '1001', getHostType: 0 })
  await open(SubjectManage)
  expect(top()).toBe('choice')
})

describe('the identity on a platform', () => {
  beforeEach(() => {
    session.user.set({ userId: '1', accId: '2', accType: 2 })
    session.tenantId.set('1001')
  })

  function choose(codes: string[], list: unknown = codes.map((subSystemCode) => ({ subSystemCode }))) {
    answerCalls({ getSystemInfoByAccountIdAndTenantId: list })
    session.loginParam.set({ username: '139' })
    return open(IdentityManage, 'login')
  }

  it.each([
    ['the purchaser', ['supplierSystem', 'purchaseSystem'], 'purchaseSystem', ['供应商', '采购人', '招标代理']],
    [
      'the operator',
      ['purchaseSystem', 'tradePlatformControlSystem', 'financeService'],
      'tradePlatformControlSystem',
      ['采购人', '平台运营商', '招标代理'],
    ],
  ])('is chosen without a tap for %s', async (_, codes, chosen, names) => {
    const app = await choose(codes)
    expect(app.findAll('li').map((row) => row.text())).toEqual(names)
    expect(session.identity.get()).toBe(chosen)
    await vi.advanceTimersByTimeAsync(1500)
    expect(`/${top()}`).toBe(HOME_TAB)
  })

  it('can still be changed by whoever has just touched the screen, also while the list was on its way', async () => {
    const { call, answer } = byHand()
    const app = await choose([], call)
    await app.get('.qk-box').trigger('pointerdown')
    await answer(0, [{ subSystemCode: 'purchaseSystem' }] as never)
    await vi.advanceTimersByTimeAsync(1000)
    await app.get('li').trigger('pointerdown')
    await vi.advanceTimersByTimeAsync(500)
    await app.get('li').trigger('pointerdown')
    await vi.advanceTimersByTimeAsync(1400)
    expect(`/${top()}`).not.toBe(HOME_TAB)
    await tap(app, '招标代理')
    await vi.advanceTimersByTimeAsync(1500)
    expect([session.identity.get(), `/${top()}`]).toEqual(['purchaseSystem-zbdl', HOME_TAB])
  })

  it('waits for the tap of a supplier', async () => {
    const app = await choose(['supplierSystem'])
    await vi.advanceTimersByTimeAsync(5000)
    expect([top(), session.identity.get()]).toEqual(['choice', undefined])
    await app.get('li button').trigger('click')
    await vi.advanceTimersByTimeAsync(1500)
    expect([`/${top()}`, session.identity.get()]).toEqual([HOME_TAB, 'supplierSystem'])
    expect(session.changePath.get()).toMatchObject({ 139: { identity: 'supplierSystem' } })
  })

  it('is the tapped one, also when the list is loaded again meanwhile', async () => {
    const app = await choose(['supplierSystem', 'purchaseSystem'])
    await app.get('li button').trigger('click')
    emitEvent('platformChange')
    await vi.advanceTimersByTimeAsync(1500)
    expect([`/${top()}`, session.identity.get()]).toEqual([HOME_TAB, 'supplierSystem'])
  })
})

describe('the platform', () => {
  const platform = (platformId: string): PlatformRecord => ({
    platformId,
    platformName: `平台${platformId}`,
    domainName: 'localhost',
  })
  const present = platform('1001')
  const other = platform('1002')

  beforeEach(() => {
    session.identityData.set({ accountId: '2', subjectId: '502', subjectName: '乙公司', subjectType: 2 })
    session.service.set(present)
    answerCalls({ getTenantId: '1002', getHostType: 0, findSubjectTenantRelInfo: [present, other] })
  })
  afterEach(() => void (deployment.operatorPlatformName = ''))

  it('is the operator’s own, without a tap, for whoever has joined it', async () => {
    deployment.operatorPlatformName = other.platformName
    await open(PlatformManage, 'login')
    expect(openScreens().at(-1)).toMatchObject({
      route: expect.stringMatching(/identity-manage$/),
      query: { type: 'false' },
    })
    expect([session.service.get(), session.tenantId.get()]).toEqual([other, '1002'])
  })

  it.each([
    ['login', HOME_TAB],
    ['back', '/below'],
  ])('and the identity chosen after it lead on, whatever lies below (type %s)', async (type, next) => {
    deployment.operatorPlatformName = other.platformName
    await open(PlatformManage, type)
    backPageRefresh(1, { type: 'back' })
    await vi.advanceTimersByTimeAsync(500)
    expect(`/${top()}`).toBe(next)
  })

  it.each([
    ['login', HOME_TAB],
    [undefined, '/below'],
  ])('stays the same while another one is looked at (type %s)', async (type, next) => {
    session.localPlatform.set([other])
    const app = await open(PlatformManage, type)
    await tap(app, '可查看')
    await app.get('li button').trigger('click')
    await vi.advanceTimersByTimeAsync(1500)
    expect(`/${top()}`).toBe(next)
    expect([session.service.get(), session.indexService.get()]).toEqual([present, other])
  })
})
