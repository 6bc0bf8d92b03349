import { flushPromises, mount, type DOMWrapper, type VueWrapper } from '@vue/test-utils'
import { vi } from 'vitest'
import type { Component } from 'vue'
import type { Params } from './address'
import ScreenHost from './ScreenHost.vue'
import { installScreens, relaunch, topScreen } from './screens'

/** Starts the app for a test. Every address opens the given screen, or an empty one. */
export function startApp(path: string, screen: Component = {}, query?: Params): void {
  installScreens({ find: () => ({ load: async () => screen }) })
  relaunch(path, query)
}

/** Draws the top screen, and returns it after its first loads have ended. */
export async function drawTopScreen(): Promise<VueWrapper> {
  const page = mount(ScreenHost, { props: { screen: topScreen()! } })
  await flushPromises()
  return page
}

/** Taps the button with this text; `at` tells which of several, from the end where it is negative. */
export async function tap(page: VueWrapper<any>, text: string, at = 0): Promise<void> {
  const buttons = page.findAll('button').filter((button) => button.text() === text)
  await buttons.at(at)!.trigger('click')
  await flushPromises()
}

/** A fake call whose answers the test gives itself, in any order. */
export function byHand<Answer>() {
  const open: { resolve: (answer: Answer) => void; reject: (error: Error) => void }[] = []
  const call = vi.fn((_asked?: any) => new Promise<Answer>((resolve, reject) => open.push({ resolve, reject })))
  const answer = async (index: number, given: Answer | Error) => {
    if (given instanceof Error) open[index]!.reject(given)
    else open[index]!.resolve(given)
    await flushPromises()
  }
  return { call, answer }
}

/** A text without the asterisk of a required field. */
export const textOf = (part: Pick<DOMWrapper<Element>, 'text'>) => part.text().replaceAll('*', '')
