import { h, type VNodeChild } from 'vue'
import { submit } from '@/components/loading/submit'

/** A text that does something. It runs behind a mask, once, and says why it was refused. */
export const action = (text: string, run: () => Promise<unknown>): VNodeChild =>
  h('button', { type: 'button', class: 'qk-link', onClick: () => void submit(run) }, text)
