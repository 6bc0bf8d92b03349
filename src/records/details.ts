import { provide, reactive, watch, type InjectionKey, type VNodeChild } from 'vue'
import { tabStorage, topScreen, useAddress } from '@/kit'
import type { DetailPageParams } from './params'

/** The content of the drawer over a record. It is made anew at each opening. */
export interface Details {
  title: string
  content: (params: DetailPageParams) => VNodeChild
}

/** The open tab. It stays open when the record loads again. */
export const OPEN_TAB: InjectionKey<{ name?: string }> = Symbol('tab')

const READ = 'tab-being-read'

/** Keeps the open tab through a reload of the page, but not for a record inside another screen. */
export function keepTab(): void {
  const screen = useAddress() && topScreen()!.id
  const kept = tabStorage.get<{ screen: string; name: string }>(READ)
  const tab = reactive({ name: screen && kept?.screen === screen ? kept.name : undefined })
  provide(OPEN_TAB, tab)
  if (screen) watch(tab, ({ name }) => tabStorage.set(READ, { screen, name }))
}

export const OPEN_DETAILS: InjectionKey<(details: Details) => void> = Symbol('details')
