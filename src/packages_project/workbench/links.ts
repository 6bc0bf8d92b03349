import { defineComponent, h, inject, type InjectionKey, type VNodeChild } from 'vue'
import { toast } from '@/kit'

/** Opens the screen of a business code for the record that a card has shown. */
export const OPEN_STEP: InjectionKey<(code: string, record: object) => void> = Symbol('step')

const StepLink = defineComponent(
  (props: { text: string; code: string; record: object }) => {
    const open = inject(OPEN_STEP)
    return () =>
      h('button', { type: 'button', class: 'qk-link', onClick: () => open?.(props.code, props.record) }, props.text)
  },
  { props: ['text', 'code', 'record'] },
)

/** What can be opened from a card. */
export const link = (text: string, code: string, record: object = {}): VNodeChild => h(StepLink, { text, code, record })

/** The most frequent one. */
export const details = (code: string, record?: object): VNodeChild => link('查看详情', code, record)

/** What is done at a desk only. */
export const atDesk = (text: string): VNodeChild =>
  h('button', { type: 'button', class: 'qk-link', onClick: () => toast('请到PC端办理。') }, text)
