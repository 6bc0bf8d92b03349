import { defineComponent, h, inject, type InjectionKey, type VNodeChild } from 'vue'
import type { BusinessKey } from '@/domain/businessRoutes'
import { toast } from '@/kit'
import { hasFacts } from '@/values'
import type { SupplierKey } from './openSupplierDetail'

/** Opens the screen that belongs to a business code, with a record of the card. */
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
 * A link to the screen that belongs to a business code. Without a record there is no link, unless the screen only needs
 * the section's id. Only what `openDetail` and `openSupplierDetail` name goes along, not the whole record.
 */
export const stepLink = (text: string, code: BusinessKey | SupplierKey, record: object): VNodeChild =>
  hasFacts(record) && h(StepLink, { text, code, record })

/** `stepLink` with the text 查看详情. */
export const details = (code: BusinessKey | SupplierKey, record: object): VNodeChild =>
  stepLink('查看详情', code, record)

/** A text for something that only works on a PC. A tap on it says so. */
export const atDesk = (text: string): VNodeChild =>
  h('button', { type: 'button', class: 'qk-link', onClick: () => toast('请到PC端办理。') }, text)
