import { shallowRef } from 'vue'
import { toastError } from '@/kit'
import { accepted } from '@/server/accepted'
import { dataStatisticsApi } from '@/server/api/dataStatisticsApi'

/**
 * The blocks that a person has hidden. Two boards share the record, so each keeps the codes that it doesn't know, and
 * saves only once the record has loaded.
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
