import { computed, ref, watch } from 'vue'
import { usePagedList, type PageResult } from '@/components/lists/usePagedList'
import { onEvent } from '@/kit'
import type { ResponseEnvelope } from '@/server/request'
import { isEmpty } from '@/values'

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

/** The two fields that any other change clears. */
const NO_NAMES = { purchaseProjectName: '', bidSectionName: '' }
const EVERYTHING = { ...NO_NAMES, tradeModeId: '', purchasePatternId: '' }
const filterFields = Object.keys(emptyForm()) as (keyof ProjectFilterForm)[]

/** The query of a screen's lists. The fields of the drawer are part of it after it was confirmed for the first time. */
export type ProjectTabQuery = typeof EVERYTHING & Partial<ProjectFilterForm>

/**
 * The query of a screen and its lists, which start over when it changes. `canPull`: a pull-down clears the searched
 * names, and loads the list again; without it a pull-down does nothing.
 */
export function useProjectQuery({ canPull }: { canPull: boolean }) {
  const query = ref<ProjectTabQuery>(EVERYTHING)
  /** Whether any field of the drawer is set. */
  const isFiltered = computed(() => filterFields.some((field) => !isEmpty(query.value[field])))

  function startOver(changed: Partial<ProjectTabQuery> = {}) {
    query.value = { ...query.value, ...NO_NAMES, ...changed }
  }

  function useList<Row>(
    fetch: (query: object) => Promise<ResponseEnvelope<PageResult<Row>>>,
    isActive?: () => boolean,
  ) {
    const list = usePagedList((page) => fetch({ ...page, ...query.value }), {
      isActive,
      pulled: () => canPull && startOver(),
    })
    watch(query, list.startOver)
    // A decision may have moved a project on, and its tab has no other way to show that.
    onEvent('dealtChange', list.startOver)
    return list
  }

  return { query, isFiltered, startOver, useList }
}
