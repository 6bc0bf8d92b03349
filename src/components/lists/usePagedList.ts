import { isEqual } from 'es-toolkit'
import { computed, nextTick, ref, shallowRef, watch } from 'vue'
import { failureOf, noteMove, onPullDown, onReachBottom, onSecondChance, toastError, useOnTop } from '@/kit'
import { accepted, listOf, totalOf, type Page } from '@/server/accepted'
import type { Reply } from '@/server/request'

export type { Page }

/**
 * A list that loads its next page when the screen is scrolled to its end. Answers to an older query are dropped. If
 * several lists share a screen, `isActive` says which of them shows: the others don't load.
 */
export function usePagedList<Row>(
  fetchPage: (page: { pageNum: number; pageSize: number }) => Promise<Reply<Page<Row>>>,
  {
    pageSize = 10,
    isActive = () => true,
    goesOn,
    keyOf,
    pulled,
  }: {
    pageSize?: number
    isActive?: () => boolean
    /** Whether there may be more behind so many pages. */
    goesOn?: (pages: number, total: number) => boolean
    /** Tells rows apart, so that a page that is asked for again can replace its old rows. */
    keyOf?: (row: Row) => string
    /** What a pull-down does instead of asking for the first page. */
    pulled?: () => unknown
  } = {},
) {
  const rows = shallowRef<Row[]>([])
  const total = ref(0)
  const isLoading = ref(false)
  /** Why the last page did not come. */
  const fault = shallowRef<Error>()
  const pagesArrived = ref(0)
  /** The rows of a full page. A platform may send more than it was asked for. */
  const fullPage = ref(pageSize)
  /** The last page has made the list longer. Behind its end, a platform may send nothing or that page again. */
  const isGrowing = ref(false)
  /** The platform may send fewer rows a page than it was asked for. */
  const hasMore = computed(
    () =>
      goesOn?.(pagesArrived.value, total.value) ??
      (pagesArrived.value * fullPage.value < total.value || (isGrowing.value && rows.value.length < total.value)),
  )
  /** The last request, which is repeated if it fails. */
  let wanted = { pageNum: 1, startsOver: true }
  let latest = 0
  const isOnTop = useOnTop()

  /** Loads a page. `startsOver`: it replaces the whole list, not only its own rows. */
  async function load(pageNum: number, startsOver = pageNum === 1) {
    const mine = ++latest
    wanted = { pageNum, startsOver }
    isLoading.value = true
    fault.value = undefined
    try {
      const page = await accepted(fetchPage({ pageNum, pageSize }))
      const found = listOf(page?.list)
      if (mine !== latest) return
      if (startsOver) fullPage.value = Math.max(pageSize, found.length)
      const next = startsOver ? found : placed(found, (pageNum - 1) * fullPage.value)
      const hasMoved = keyOf && rows.value.some((row, at) => !next[at] || keyOf(row) !== keyOf(next[at]))
      if (hasMoved && isOnTop()) noteMove()
      if (startsOver || pageNum > pagesArrived.value)
        isGrowing.value = next.length > (startsOver ? 0 : rows.value.length)
      show(next)
      total.value = totalOf(page, isGrowing.value ? pageSize : Infinity)
      pagesArrived.value = startsOver ? 1 : Math.max(pagesArrived.value, pageNum)
      if (found.length) void nextTick(() => void (isAtEnd() && more()))
    } catch (error) {
      if (mine === latest) fault.value = failureOf(error)
    } finally {
      if (mine === latest) isLoading.value = false
    }
  }

  /** If the list gets shorter, rows of the next page have moved up, so that page is asked for once more. */
  function show(next: Row[]) {
    if (next.length < rows.value.length) pagesArrived.value = Math.floor(next.length / fullPage.value)
    rows.value = next
  }

  /** Removes a row that is settled, without asking the server. */
  function remove(at: number) {
    if (!rows.value[at]) return
    show(rows.value.filter((_, index) => index !== at))
    total.value--
  }

  /**
   * The list with a page that was asked for again. Its rows replace the old ones between the first and the last row
   * that both have. Rows that are gone disappear, new ones come at the end.
   */
  function placed(found: Row[], start: number): Row[] {
    // Behind the end, the last page can come again.
    if (start >= rows.value.length && isEqual(found, rows.value.slice(-found.length))) return rows.value
    const keys = new Set(found.map((row) => keyOf?.(row)))
    const known = rows.value.flatMap((row, at) => (keyOf && keys.has(keyOf(row)) ? at : []))
    const isLast = !known.length || found.length < fullPage.value
    const from = Math.min(start, known[0] ?? rows.value.length)
    const to = isLast ? rows.value.length : known.at(-1)! + 1
    return [...rows.value.slice(0, from), ...found, ...rows.value.slice(to)]
  }

  /** The next page, or once more the one that did not come. */
  async function more() {
    if (isLoading.value || !isActive()) return
    // If rows were removed meanwhile, the page that failed has a smaller number now.
    if (fault.value) await load(Math.min(wanted.pageNum, pagesArrived.value + 1), wanted.startsOver)
    else if (hasMore.value) await load(pagesArrived.value + 1)
  }

  /** Starts over for another query. What was shown for the old one goes at once. */
  async function startOver() {
    latest++
    rows.value = []
    total.value = pagesArrived.value = 0
    if (isActive()) await load(1)
  }

  /** Asks anew for the same query. What is shown stays until the answer has come. */
  const reload = () => load(1)

  /** Asks again for the page on which a row stands. The list stays where it is. */
  const renew = (at = 0) => load(Math.floor(at / fullPage.value) + 1, false)

  onPullDown(async () => {
    if (!isActive()) return
    await (pulled ?? reload)()
    // The old rows stay, so the reason shows as a toast.
    if (fault.value && rows.value.length) toastError(fault.value)
  })
  onSecondChance(() => void (fault.value && more()))
  /** Who has come to the button below the list by keys presses it. Loading now would take it away under the finger. */
  const isAtEnd = onReachBottom(() => void (document.activeElement?.closest('.paged-rows-foot') || more()))
  watch(isActive, (active) => active && !pagesArrived.value && load(1), { immediate: true })

  return { rows, keyOf, total, isLoading, fault, hasMore, more, reload, startOver, renew, remove }
}

export type PagedList<Row> = ReturnType<typeof usePagedList<Row>>
