import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { emitEvent, openScreen, openScreens, relaunch } from '@/kit'
import { installScreens } from '@/kit/screens'
import ScreenStack from '@/kit/ScreenStack.vue'
import { HOME_TAB, session } from '@/session'
import IdentityManage from './pages/identity-manage/identity-manage.vue'

enableAutoUnmount(afterEach)

const top = () => openScreens().at(-1)!.route

describe('the identity on a platform', () => {
  let offered: string[]

  beforeEach(() => {
    vi.useFakeTimers()
    localStorage.clear()
    session.token.set('token')
    session.user.set({ userId: '1', accId: '2', accType: 2 })
    session.tenantId.set('1001')
    vi.stubGlobal('fetch', async () =>
      Response.json({ success: true, data: offered.map((subSystemCode) => ({ subSystemCode })) }),
    )
    const component = (route: string) => (route === 'identity' ? IdentityManage : { render: () => null })
    installScreens({ find: (route) => ({ tab: `/${route}` === HOME_TAB, load: async () => component(route) }) })
    relaunch('/platforms')
  })

  async function choose(codes: string[], before?: string) {
    offered = codes
    if (before) session.identity.set(before)
    openScreen('/identity', { type: 'login' })
    const app = mount(ScreenStack)
    await vi.advanceTimersByTimeAsync(100)
    return app
  }

  it.each([
    [
      'the purchaser',
      ['supplierSystem', 'purchaseSystem'],
      undefined,
      'purchaseSystem',
      ['供应商', '采购人', '招标代理'],
    ],
    [
      'the operator',
      ['purchaseSystem', 'tradePlatformControlSystem'],
      undefined,
      'tradePlatformControlSystem',
      ['采购人', '平台运营商', '招标代理'],
    ],
    [
      'the supplier, who was one before',
      ['supplierSystem', 'financeService'],
      'supplierSystem',
      'supplierSystem',
      ['供应商'],
    ],
  ])('is chosen without a tap for %s', async (_, codes, before, chosen, names) => {
    const app = await choose(codes, before)
    expect(app.findAll('li').map((row) => row.text())).toEqual(names)
    expect(session.identity.get()).toBe(chosen)
    await vi.advanceTimersByTimeAsync(1500)
    expect(`/${top()}`).toBe(HOME_TAB)
  })

  it('waits for the tap of a new supplier', async () => {
    const app = await choose(['supplierSystem'])
    await vi.advanceTimersByTimeAsync(5000)
    expect([top(), session.identity.get()]).toEqual(['identity', undefined])
    await app.get('li button').trigger('click')
    await vi.advanceTimersByTimeAsync(1500)
    expect([`/${top()}`, session.identity.get()]).toEqual([HOME_TAB, 'supplierSystem'])
  })

  it('is the tapped one, also when the list is loaded again meanwhile', async () => {
    const app = await choose(['supplierSystem', 'purchaseSystem'])
    await app.get('li button').trigger('click')
    emitEvent('platformChange')
    await vi.advanceTimersByTimeAsync(1500)
    expect([`/${top()}`, session.identity.get()]).toEqual([HOME_TAB, 'supplierSystem'])
  })
})
