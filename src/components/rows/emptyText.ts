import { computed, inject, provide, toValue, type InjectionKey, type MaybeRefOrGetter } from 'vue'

const EMPTY: InjectionKey<MaybeRefOrGetter<string>> = Symbol('empty text')

/** What read-only rows below this component show if they have no value. Without this they stay blank. */
export const provideEmptyText = (text: MaybeRefOrGetter<string>) => provide(EMPTY, text)
export function useEmptyText() {
  const text = inject(EMPTY, '')
  return computed(() => toValue(text))
}

/** Stands for a value of which nobody knows whether it is there. */
export const NOT_COME = '未获取到'
