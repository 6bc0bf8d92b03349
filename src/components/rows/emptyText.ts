import { inject, provide, type InjectionKey } from 'vue'

const EMPTY: InjectionKey<string> = Symbol('empty text')

/** What read-only rows without a value show from here on down. Without a word of it they stay blank. */
export const provideEmptyText = (text: string) => provide(EMPTY, text)
export const useEmptyText = (): string => inject(EMPTY, '')
