import { shallowRef } from 'vue'
import { failureOf } from '@/kit'

export interface Choice {
  code: string
  name: string
}

/** The choice of all, and after `load` what the platform offers besides. What could not be had is asked for at the next `load`. */
export function useChoices<Row extends { id: string }>(fetch: () => Promise<Row[]>, nameKey: keyof Row, all = '全部') {
  const ALL: Choice = { code: '', name: all }
  const choices = shallowRef([ALL])
  /** Why there is nothing besides. */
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
