import { shallowRef } from 'vue'
import { toastError } from '@/kit'
import { accepted } from '@/server/accepted'
import { dataStatisticsApi } from '@/server/api/dataStatisticsApi'

/**
 * The blocks that a person has hidden. Two boards share the record: each of them leaves alone what it does not know, and
 * nothing is saved before it is known what was hidden so far.
 */
export function useHiddenBlocks() {
  const hidden = shallowRef<string[]>()

  async function load() {
    const saved = accepted(dataStatisticsApi.getAppBlock<{ enableModel?: string } | undefined>({}))
    await saved.then(
      // Whoever has never hidden any has no record.
      (record) => (hidden.value = (record?.enableModel ?? '').split(',').filter(Boolean)),
      () => undefined,
    )
  }
  async function save(next = hidden.value) {
    if (!hidden.value || !next) return
    hidden.value = next
    await dataStatisticsApi.setAppBlock({ enableModel: next.join(',') }).catch(toastError)
  }
  const isShown = (code: string) => !hidden.value?.includes(code)
  return { hidden, isShown, load, save }
}
