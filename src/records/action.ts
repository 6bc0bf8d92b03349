import { h, type VNodeChild } from 'vue'
import { fetchForTap, openScreen, type ScreenPath } from '@/kit'
import { askForLogin, session } from '@/session'

const textLink = (text: string, onClick: () => void): VNodeChild =>
  h('button', { type: 'button', class: 'qk-link', onClick }, text)

/** A link that fetches something behind a mask, and shows it, or the reason if that fails. */
export const action = <T>(text: string, fetch: () => Promise<T>, show: (fetched: T) => unknown): VNodeChild =>
  textLink(text, () => void (session.token.get() ? fetchForTap(fetch, show) : askForLogin()))

/** A link to a screen, which gets exactly these parameters. */
export const link = (text: string, path: ScreenPath, params: Record<string, unknown>): VNodeChild =>
  textLink(text, () => void openScreen(path, params))
