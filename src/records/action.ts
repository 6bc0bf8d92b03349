import { h, type VNodeChild } from 'vue'
import { submit } from '@/components/loading/submit'
import { openScreen, type ScreenPath } from '@/kit'

const textLink = (text: string, onClick: () => void): VNodeChild =>
  h('button', { type: 'button', class: 'qk-link', onClick }, text)

/** A text that does something. It runs behind a mask, once, and says why it was refused. */
export const action = (text: string, run: () => Promise<unknown>): VNodeChild => textLink(text, () => void submit(run))

/** A text that leads to a screen, which gets these parameters and no others. */
export const link = (text: string, path: ScreenPath, params: Record<string, unknown>): VNodeChild =>
  textLink(text, () => void openScreen(path, params))
