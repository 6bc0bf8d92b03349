import { beforeEach, describe, expect, it, vi } from 'vitest'
import { goBack, openScreen, openScreens, storage, topScreen, vault } from '@/kit'
import { startApp } from '@/kit/app.testing'
import {
  backPageRefresh,
  clearStorageSync,
  fetchApiPre,
  getAggregateUrl,
  intoSomePage,
  prefix,
  session,
  workingIdentity,
} from '.'

const routes = () => openScreens().map((screen) => screen.route)

/** Opens screens on top of each other and answers the refresh calls that they get. */
function open(...names: string[]) {
  return names.map((name) => {
    openScreen(`/${name}`)
    return (topScreen()!.refreshRequest = vi.fn())
  })
}

beforeEach(() => {
  localStorage.clear()
  startApp('/home')
})

describe('a local logout', () => {
  beforeEach(() => {
    for (const place of [session.token, session.changePath, session.localPlatform]) storage.set(place.key, 'kept?')
    storage.set('industryList', [1])
    vault.set('secret')
  })

  it('forgets the session, its caches and the password, but not what outlives sessions or is of others', () => {
    localStorage.setItem('industryList', 'of the portal')
    session.viewers.set({ 2: '/certificate.pdf' })
    session.drafts.set({ form: { option: '同意' } })
    clearStorageSync()
    expect(Object.keys(localStorage).sort()).toEqual(['industryList', 'qk_change_path', 'qk_local_platform'])
    expect([vault.get(), session.viewers.get()]).toEqual([undefined, undefined])
  })

  it('lets every open screen refresh without argument, also when one of them fails', () => {
    const [first, second, third] = open('a', 'b', 'c')
    second!.mockImplementation(() => {
      throw new Error('broken')
    })
    clearStorageSync()
    expect([first, second, third].map((refresh) => refresh!.mock.calls)).toEqual([
      [[undefined]],
      [[undefined]],
      [[undefined]],
    ])
  })
})

describe('going back', () => {
  it('refreshes the screen that comes to the top, with the argument', () => {
    const [first, second] = open('a', 'b', 'c')
    backPageRefresh(2, { type: 'back' })
    expect(routes()).toEqual(['home', 'a'])
    expect(first).toHaveBeenCalledWith({ type: 'back' })
    expect(second).not.toHaveBeenCalled()
  })

  it('finds a screen that is open already, else starts over with it', () => {
    open('a', 'b', 'c')
    intoSomePage('/a')
    expect(routes()).toEqual(['home', 'a'])
    intoSomePage('/login')
    expect(routes()).toEqual(['login'])
    expect(goBack()).toBe(false)
  })
})

describe('the path segment of an identity', () => {
  it.each([
    ['purchaseSystem-zbdl', 'cg', 'cg'],
    ['supplierSystem', 'tb', 'tb'],
    ['contractSystem', 'ht', 'ht'],
    ['corpCenterSystem', 'center', 'center/corp'],
    ['constructor', '', ''],
  ])('of %s is "%s", and "%s" for approvals', (code, business, approval) => {
    expect(prefix(code)).toBe(business)
    expect(fetchApiPre(code)).toBe(approval)
  })

  it('comes from the screen before it comes from the session', () => {
    session.identity.set('purchaseSystem')
    openScreen('/supervision', { prefix: 'superviseSystem' })
    expect([prefix(), prefix('supplierSystem'), fetchApiPre()]).toEqual(['jd', 'tb', 'cg'])
  })

  it('stays that of a screen while others lie over it', () => {
    session.identity.set('purchaseSystem')
    open('a')
    openScreen('/supervision', { prefix: 'superviseSystem' })
    openScreen('/b')
    expect([prefix(), workingIdentity()]).toEqual(['jd', 'purchaseSystem'])
    goBack(2)
    openScreen('/search', { prefix: 'supplierSystem' })
    openScreen('/b')
    expect([prefix(), workingIdentity()]).toEqual(['tb', 'supplierSystem'])
    goBack(2)
    expect(prefix()).toBe('cg')
  })
})

it('bundled services have a short name in front of their paths', () => {
  expect(getAggregateUrl('purchase-cost', '/cg/a')).toBe('/cost/cg/a')
  expect(getAggregateUrl('saas-dict', '/cg/a')).toBe('/cg/a')
})
