import { inject, provide, type InjectionKey } from 'vue'

const TITLE: InjectionKey<() => string> = Symbol('title of the row')

/** What a row is called, for whatever opens from within it. */
export const provideRowTitle = (title: () => string) => provide(TITLE, title)
export const useRowTitle = (): string => inject(TITLE, () => '')()
