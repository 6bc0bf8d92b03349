import { inject, provide, type InjectionKey } from 'vue'

interface EmptyText {
  text: string
  /** Whether an amount of zero reads as empty too. */
  alsoZero: boolean
}

const EMPTY: InjectionKey<EmptyText> = Symbol('empty text')

/** What read-only rows without a value show from here on down. Without a word of it they stay blank. */
export const provideEmptyText = (text: string, alsoZero = false) => provide(EMPTY, { text, alsoZero })
export const useEmptyText = (): EmptyText => inject(EMPTY, { text: '', alsoZero: false })
