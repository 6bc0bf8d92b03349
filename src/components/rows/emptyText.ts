import { inject, provide, type InjectionKey } from 'vue'

const EMPTY: InjectionKey<string> = Symbol('empty text')

/** What read-only rows below this component show if they have no value. Without this they stay blank. */
export const provideEmptyText = (text: string) => provide(EMPTY, text)
export const useEmptyText = (): string => inject(EMPTY, '')
