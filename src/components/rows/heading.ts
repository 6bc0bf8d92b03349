import type { InjectionKey } from 'vue'

/** What heads the parts of a card, or of whatever else has a heading of its own. Elsewhere they head the screen's parts. */
export const HEADING_BELOW: InjectionKey<'h3'> = Symbol('heading below')
