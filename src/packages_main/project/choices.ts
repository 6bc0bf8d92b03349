import { shallowRef } from 'vue'

interface Choice {
  code: string
  name: string
}

const ALL: Choice = { code: '', name: '全部' }

/** "全部", and after `load` what the platform offers besides. What could not be had is asked for at the next `load`. */
export function useChoices<Row extends { id: string }>(fetch: () => Promise<Row[]>, nameKey: keyof Row) {
  const choices = shallowRef([ALL])
  async function load() {
    if (choices.value.length > 1) return
    const rows = await fetch().catch(() => [])
    choices.value = [ALL, ...rows.map((row) => ({ code: row.id, name: String(row[nameKey]) }))]
  }
  return { choices, load }
}
