import { computed, ref, shallowRef, watch } from 'vue'
import { onPullDown, onReachBottom } from '@/kit'
import { accepted, reasonOf } from '@/server/accepted'
import type { Reply } from '@/server/request'

export interface Page<Row> {
  list?: Row[]
  totalCount?: number
}

/**
 * A list that grows by a page whenever the screen's end is reached. The page number moves on only when its page has
 * arrived, and an answer to an older query is dropped. Where several lists share a screen, `isActive` tells which of
 * them is shown: the others wait.
 */
export function usePagedList<Row>(
  fetchPage: (page: { pageNum: number; pageSize: number }) => Promise<Reply<Page<Row>>>,
  { pageSize = 10, isActive = () => true } = {},
) {
  const rows = shallowRef<Row[]>([])
  const total = ref(0)
  const isLoading = ref(false)
  /** Why the last page did not come. */
  const fault = ref<string>()
  const arrived = ref(0)
  const hasMore = computed(() => arrived.value * pageSize < total.value)
  let wanted = 0
  let latest = 0

  async function load(pageNum: number) {
    const mine = ++latest
    wanted = pageNum
    isLoading.value = true
    fault.value = undefined
    try {
      const { list = [], totalCount = 0 } = await accepted(fetchPage({ pageNum, pageSize }))
      if (mine !== latest) return
      rows.value = pageNum === 1 ? list : [...rows.value, ...list]
      total.value = totalCount
      arrived.value = pageNum
    } catch (error) {
      if (mine === latest) fault.value = reasonOf(error)
    } finally {
      if (mine === latest) isLoading.value = false
    }
  }

  /** The next page, or once more the one that did not come. */
  async function more() {
    if (isLoading.value || !isActive()) return
    if (fault.value !== undefined) await load(wanted)
    else if (hasMore.value) await load(arrived.value + 1)
  }

  /** Starts over for another query. What was shown for the old one goes at once. */
  async function reload() {
    rows.value = []
    total.value = arrived.value = 0
    if (isActive()) await load(1)
  }

  onPullDown(() => isActive() && load(1))
  onReachBottom(more)
  watch(isActive, (active) => active && !arrived.value && load(1), { immediate: true })

  return { rows, total, isLoading, fault, hasMore, more, reload }
}

export type PagedList<Row> = ReturnType<typeof usePagedList<Row>>
