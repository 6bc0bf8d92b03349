import type { InjectionKey, VNodeChild } from 'vue'
import type { DetailParams } from './params'

/** What slides in over a record. It is made anew at each opening. */
export interface Details {
  title: string
  content: (params: DetailParams) => VNodeChild
}

/** The tab that is being read, which a reload of the record leaves open. */
export const OPEN_TAB: InjectionKey<{ name?: string }> = Symbol('tab')

export const OPEN_DETAILS: InjectionKey<(details: Details) => void> = Symbol('details')
