import { computed, ref, watch } from 'vue'
import { usePagedList, type Page } from '@/components/lists/usePagedList'
import type { Reply } from '@/server/request'

export type ProjectTab = 'project' | 'bidding'

/** The fields of the filter drawer. An empty text asks for all. */
export const emptyForm = () => ({
  status: '' as number | '',
  purchaseModeId: '',
  purchaseProjectType: '',
  purchaseProjectName: '',
  purchaseProjectCode: '',
  bidSectionName: '',
  bidSectionCode: '',
})
export type ProjectFilterForm = ReturnType<typeof emptyForm>

const NO_NAMES = { purchaseProjectName: '', bidSectionName: '' }
const EVERYTHING = { ...NO_NAMES, tradeModeId: '', purchasePatternId: '' }
const filterFields = Object.keys(emptyForm()) as (keyof ProjectFilterForm)[]

/** What narrows the lists of a screen. The drawer's fields belong to it from the first confirmed filter on. */
export type ProjectTabQuery = typeof EVERYTHING & Partial<ProjectFilterForm>

/**
 * A screen's query, and its lists, which start over whenever the query changes. Where they can't be pulled, they stay
 * until the person works as somebody else or elsewhere.
 */
export function useProjectQuery({ canPull }: { canPull: boolean }) {
  const query = ref<ProjectTabQuery>(EVERYTHING)
  /** Whether a field of the drawer narrows the lists. */
  const isFiltered = computed(() => filterFields.some((field) => (query.value[field] ?? '') !== ''))

  /** Names that were searched for count only until the lists are looked at in another way. */
  function startOver(changed: Partial<ProjectTabQuery> = {}) {
    query.value = { ...query.value, ...NO_NAMES, ...changed }
  }

  function useList<Row>(fetch: (query: object) => Promise<Reply<Page<Row>>>, isActive?: () => boolean) {
    const list = usePagedList((page) => fetch({ ...page, ...query.value }), {
      isActive,
      pulled: () => canPull && startOver(),
    })
    watch(query, list.startOver)
    return list
  }

  return { query, isFiltered, startOver, useList }
}
