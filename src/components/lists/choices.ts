import { shallowRef } from 'vue'
import { failureOf } from '@/kit'

export interface Choice {
  code: string
  name: string
}

/** Choices for a filter: "all", and after `load` those of the platform. If these fail, the next `load` asks again. */
export function useChoices<Row extends { id: string }>(fetch: () => Promise<Row[]>, nameKey: keyof Row, all = '全部') {
  const ALL: Choice = { code: '', name: all }
  const choices = shallowRef([ALL])
  /** Why the platform's choices did not load. */
  const fault = shallowRef<Error>()
  let underway: Promise<void> | undefined
  const load = () => (choices.value.length > 1 ? undefined : (underway ??= ask().finally(() => (underway = undefined))))
  async function ask() {
    try {
      const rows = await fetch()
      choices.value = [ALL, ...rows.map((row) => ({ code: row.id, name: String(row[nameKey] ?? '') }))]
      fault.value = undefined
    } catch (error) {
      fault.value = failureOf(error)
    }
  }
  return { choices, fault, load }
}
