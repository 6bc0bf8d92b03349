import { h, type VNodeChild } from 'vue'
import { submit } from '@/components/loading/submit'
import { openScreen, type ScreenPath } from '@/kit'

const textLink = (text: string, onClick: () => void): VNodeChild =>
  h('button', { type: 'button', class: 'qk-link', onClick }, text)

/** A link that runs something behind a mask, and shows the reason if it fails. */
export const action = (text: string, run: () => Promise<unknown>): VNodeChild => textLink(text, () => void submit(run))

/** A link to a screen, which gets exactly these parameters. */
export const link = (text: string, path: ScreenPath, params: Record<string, unknown>): VNodeChild =>
  textLink(text, () => void openScreen(path, params))
