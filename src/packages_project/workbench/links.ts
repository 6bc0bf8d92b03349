import { defineComponent, h, inject, type InjectionKey, type VNodeChild } from 'vue'
import { toast } from '@/kit'
import { isPresent } from '@/values'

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

/**
 * A text in a card that opens the screen of a business code for a record. Where the record has not come there is nothing
 * to open, unless the screen belongs to the section, and is given its id.
 */
export const stepLink = (text: string, code: string, record: object): VNodeChild =>
  Object.values(record).some(isPresent) && h(StepLink, { text, code, record })

/** `stepLink` with the text 查看详情. */
export const details = (code: string, record: object): VNodeChild => stepLink('查看详情', code, record)

/** A text for what can only be done at a desk: a tap says so. */
export const atDesk = (text: string): VNodeChild =>
  h('button', { type: 'button', class: 'qk-link', onClick: () => toast('请到PC端办理。') }, text)
