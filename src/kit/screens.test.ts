import { beforeEach, describe, expect, it, vi } from 'vitest'
import { readAddress, writeAddress } from './address'
import { byHand } from './app.testing'
import { clock } from './clock'
import { GivenUp } from './errors'
import { ask, busy, fetchForTap, notices, whileBusy } from './notices'
import { nativePlugin, registerPlugin } from './plugins'
import {
  bottomQuery,
  goBack,
  installScreens,
  mountedScreens,
  openScreen,
  openScreens,
  pressBack,
  relaunch,
  replaceScreen,
  showTab,
  topScreen,
} from './screens'

const leaveApp = vi.fn()
const routes = () => openScreens().map((screen) => screen.route)

beforeEach(() => {
  const load = async () => ({})
  installScreens({
    find: (route) => {
      if (!/^(pages\/index|tab\/\w+|info\/[\w/]+)$/.test(route)) return undefined
      const tab = route.startsWith('tab/')
      return { load, tab, quit: tab || route === 'pages/index' }
    },
    leaveApp,
  })
  relaunch('/tab/home')
})

describe('addresses', () => {
  it('carry any text there and back, and leave out what is absent', () => {
    openScreen('/info/detail', { name: 'A&B=50%#甲\ud83d', id: 7, none: undefined, nil: null })
    expect(topScreen()!.query).toEqual({ name: 'A&B=50%#甲', id: '7' })
    expect(readAddress(writeAddress(topScreen()!))).toMatchObject({ query: topScreen()!.query, route: 'info/detail' })
  })

  it('are read tolerantly when they come from outside', () => {
    expect(readAddress('/info/a?rate=100%&flag&=x').query).toEqual({ rate: '100%', flag: '' })
  })

  it('start from the folder of the screen on top', () => {
    openScreen('/info/log/list')
    openScreen('./about')
    openScreen('../login')
    expect(routes()).toEqual(['tab/home', 'info/log/list', 'info/log/about', 'info/login'])
  })
})

describe('the stack of screens', () => {
  it('opens nothing for an unknown path', () => {
    expect([openScreen('/info-x'), replaceScreen('/nowhere'), relaunch('')]).toEqual([false, false, false])
    expect(routes()).toEqual(['tab/home'])
  })

  it('gives a fresh screen for the same path and stops at the bottom', () => {
    openScreen('/info/a', { n: 1 })
    openScreen('/info/a', { n: 2 })
    expect(openScreens().map((screen) => screen.query.n)).toEqual([undefined, '1', '2'])
    expect([goBack(9), goBack()]).toEqual([true, false])
    expect(routes()).toEqual(['tab/home'])
  })

  it('opens a screen once for two quick taps', () => {
    const opened = clock.now()
    for (const later of [0, 900, 1000]) {
      clock.set(() => opened + later)
      expect(openScreen('/info/a', { n: 1 })).toBe(true)
    }
    clock.reset()
    expect(routes()).toEqual(['tab/home', 'info/a', 'info/a'])
  })

  it('keeps tab pages alive, never pushes them, and ends what lies above', () => {
    const home = topScreen()
    openScreen('/info/a')
    expect(openScreen('/tab/mine')).toBe(true)
    expect(routes()).toEqual(['tab/mine'])
    expect(mountedScreens.value.map((screen) => screen.route)).toEqual(['tab/home', 'tab/mine'])
    showTab('/tab/home')
    expect(topScreen()).toBe(home)
    relaunch('/info/login')
    expect(mountedScreens.value.map((screen) => screen.route)).toEqual(['info/login'])
  })

  it('reads the queries of the top and the bottom screen', () => {
    relaunch('/info/a', { prefix: 'bottom' })
    openScreen('/info/b', { prefix: 'top' })
    expect([bottomQuery().prefix, topScreen()!.query.prefix]).toEqual(['bottom', 'top'])
  })
})

describe('the back key', () => {
  it('asks the screen first, and leaves the app only from where that is the way out', () => {
    openScreen('/info/a')
    const takeOver = vi.fn(() => true)
    topScreen()!.life.back.push(takeOver)
    pressBack()
    expect(takeOver).toHaveBeenCalledOnce()
    expect(routes()).toEqual(['tab/home', 'info/a'])

    takeOver.mockReturnValue(false)
    pressBack()
    expect(leaveApp).not.toHaveBeenCalled()
    pressBack()
    expect(leaveApp).toHaveBeenCalledOnce()
  })

  it('stops waiting for a plugin that never answers', async () => {
    openScreen('/info/a')
    registerPlugin('silent', { call: () => new Promise(() => {}) })
    const work = whileBusy(() => nativePlugin('silent').call('open'))
    pressBack()
    await expect(work).rejects.toThrow(GivenUp)
    expect([notices.busy.length, topScreen()!.route]).toEqual([0, 'info/a'])
  })

  it('stops waiting for what a tap asked for, which does not open later', async () => {
    const list = byHand<string>()
    const show = vi.fn()
    const end = fetchForTap(list.call, show)
    pressBack()
    await end
    await list.answer(0, 'late')
    expect([show.mock.calls, notices.busy, notices.toast]).toEqual([[], [], undefined])
  })

  it('answers an open question with no, and does nothing while the app is busy', async () => {
    openScreen('/info/a')
    const answer = ask({ text: '确定删除吗？' })
    const end = busy()
    pressBack()
    end()
    pressBack()
    expect(await answer).toBe(false)
    expect(routes()).toEqual(['tab/home', 'info/a'])
    pressBack()
    expect(routes()).toEqual(['tab/home'])
  })

  it('leads from a screen that a link opened to the entry of the app', () => {
    relaunch('/info/a')
    pressBack()
    expect(routes()).toEqual(['pages/index'])
  })
})
