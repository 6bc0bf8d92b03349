import type { InjectionKey } from 'vue'

/** The level of headings inside a card, or inside anything else that has a heading itself. */
export const HEADING_BELOW: InjectionKey<'h3'> = Symbol('heading below')
