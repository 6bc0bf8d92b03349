import { range } from 'es-toolkit'
import { computed, nextTick, ref, shallowRef, watch } from 'vue'
import { onPullDown, onReachBottom, onSecondChance, toast } from '@/kit'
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
  {
    pageSize = 10,
    isActive = () => true,
    goesOn = (pages, total) => pages * pageSize < total,
    pulled,
  }: {
    pageSize?: number
    isActive?: () => boolean
    /** Whether there may be more behind so many pages. */
    goesOn?: (pages: number, total: number) => boolean
    /** What a pull-down does instead of asking for the first page. */
    pulled?: () => unknown
  } = {},
) {
  const rows = shallowRef<Row[]>([])
  const total = ref(0)
  const isLoading = ref(false)
  /** Why the last page did not come. */
  const fault = ref<string>()
  const arrived = ref(0)
  const hasMore = computed(() => goesOn(arrived.value, total.value))
  let wanted: [first: number, last?: number]
  let latest = 0

  async function load(first: number, last = first) {
    const mine = ++latest
    wanted = [first, last]
    isLoading.value = true
    fault.value = undefined
    try {
      const asked = range(first, last + 1).map((pageNum) => accepted(fetchPage({ pageNum, pageSize })))
      const pages = await Promise.all(asked)
      if (mine !== latest) return
      const found = pages.flatMap(({ list = [] }) => list)
      rows.value = first === 1 ? found : [...rows.value, ...found]
      total.value = pages.at(-1)?.totalCount ?? 0
      arrived.value = last
      if (found.length) void nextTick(() => void (isAtEnd() && more()))
    } catch (error) {
      if (mine === latest) fault.value = reasonOf(error)
    } finally {
      if (mine === latest) isLoading.value = false
    }
  }

  /** The next page, or once more the one that did not come. */
  async function more() {
    if (isLoading.value || !isActive()) return
    if (fault.value !== undefined) await load(...wanted)
    else if (hasMore.value) await load(arrived.value + 1)
  }

  /** Starts over for another query. What was shown for the old one goes at once. */
  async function reload() {
    latest++
    rows.value = []
    total.value = arrived.value = 0
    if (isActive()) await load(1)
  }

  /** Asks again for all that is shown, which stays until then: the list stands where it was. */
  const refresh = () => load(1, Math.max(1, arrived.value))

  onPullDown(async () => {
    if (!isActive()) return
    await (pulled ? pulled() : load(1))
    // The rows that were there before stand where the reason would.
    if (fault.value && rows.value.length) toast(fault.value)
  })
  onSecondChance(() => void (fault.value !== undefined && more()))
  const isAtEnd = onReachBottom(more)
  watch(isActive, (active) => active && !arrived.value && load(1), { immediate: true })

  return { rows, total, isLoading, fault, hasMore, more, reload, refresh }
}

export type PagedList<Row> = ReturnType<typeof usePagedList<Row>>
