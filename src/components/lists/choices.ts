import { shallowRef } from 'vue'

export interface Choice {
  code: string
  name: string
}

/** The choice of all, and after `load` what the platform offers besides. What could not be had is asked for at the next `load`. */
export function useChoices<Row extends { id: string }>(fetch: () => Promise<Row[]>, nameKey: keyof Row, all = '全部') {
  const ALL: Choice = { code: '', name: all }
  const choices = shallowRef([ALL])
  async function load() {
    if (choices.value.length > 1) return
    const rows = await fetch().catch(() => [])
    choices.value = [ALL, ...rows.map((row) => ({ code: row.id, name: String(row[nameKey] ?? '') }))]
  }
  return { choices, load }
}
