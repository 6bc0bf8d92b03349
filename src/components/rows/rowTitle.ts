import { inject, provide, type InjectionKey } from 'vue'

const TITLE: InjectionKey<() => string> = Symbol('title of the row')

/** The title of a row, for the sheets that open from within it. */
export const provideRowTitle = (title: () => string) => provide(TITLE, title)
export const useRowTitle = (): string => inject(TITLE, () => '')()
