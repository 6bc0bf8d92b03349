import { differenceBy } from 'es-toolkit'
import { nextTick, ref, shallowRef, watch } from 'vue'
import { failureOf, noteMove, onPullDown, onReachBottom, onSecondChance, toastError, useOnTop } from '@/kit'
import { accepted, listOf, totalOf, type PageResult } from '@/server/accepted'
import type { ResponseEnvelope } from '@/server/request'

export type { PageResult }

/**
 * A list that loads its next page when the screen is scrolled to its end. Answers to an older query are dropped. If
 * several lists share a screen, `isActive` says which of them shows: the others don't load.
 */
export function usePagedList<Row>(
  fetchPage: (page: { pageNum: number; pageSize: number }) => Promise<ResponseEnvelope<PageResult<Row>>>,
  {
    pageSize = 10,
    isActive = () => true,
    goesOn,
    keyOf,
    pulled,
  }: {
    pageSize?: number
    isActive?: () => boolean
    /** Whether to ask for more behind so many pages. */
    goesOn?: (pages: number, total: number) => boolean
    /** Tells rows apart. Without it, those with the same content count as one. */
    keyOf?: (row: Row) => string
    /** What a pull-down does instead of asking for the first page. */
    pulled?: () => unknown
  } = {},
) {
  const identify: (row: Row) => string = keyOf ?? ((row) => JSON.stringify(row))
  const rows = shallowRef<Row[]>([])
  const hasMore = ref(false)
  const isLoading = ref(false)
  /** Why the last page did not come. */
  const fault = shallowRef<Error>()
  /** How many rows of the platform's list have been read. At 0, the first page replaces all that is shown. */
  let reached = 0
  /** How many rows the platform's list had then, without those that were removed here since. */
  let known = 0
  /** The place in the list that was asked for last. */
  let wanted = 0
  let latest = 0
  const isOnTop = useOnTop()

  /** Loads the page with this place in the list: one that has been read before, or else the next one. */
  async function load(place: number) {
    const mine = ++latest
    wanted = place
    isLoading.value = true
    fault.value = undefined
    try {
      const start = pageSize * Math.floor(Math.min(place, reached) / pageSize)
      const page = await accepted(fetchPage({ pageNum: start / pageSize + 1, pageSize }))
      const whole = totalOf(page) < known && (await readAgain(page, Math.max(reached, start + pageSize)))
      if (mine !== latest) return
      // Beyond the end, the platform may leave out how many rows there are. Then the list is as long as it was.
      if (!whole || totalOf(whole) >= known) return take(page, start)
      reached = 0
      take(whole, 0, Math.max(pageSize, listOf(whole.list).length))
    } catch (error) {
      if (mine === latest) fault.value = failureOf(error)
    } finally {
      if (mine === latest) isLoading.value = false
    }
  }

  /**
   * Where the platform has fewer rows than before, some were settled elsewhere, and others have moved up into pages that were
   * read already. So all that was read comes again, as one page.
   */
  const readAgain = async (page: PageResult<Row> | null, size: number) =>
    size > pageSize ? accepted(fetchPage({ pageNum: 1, pageSize: size })).catch(() => undefined) : page

  /** Adds the next page, or puts one that was asked for again in its place. */
  function take(page: PageResult<Row> | null, start: number, end = start + pageSize) {
    const found = listOf(page?.list)
    const isNext = start >= reached
    const old = reached ? rows.value : []
    const count = totalOf(page)
    // While nothing moves, rows without a key can be alike and still be several.
    const areOthers = !keyOf && count === known && start < count
    const next = isNext ? [...(areOthers ? old : differenceBy(old, found, identify)), ...found] : renewed(found, start)
    const hasMoved = keyOf && rows.value.some((row, at) => !next[at] || keyOf(row) !== keyOf(next[at]))
    if (hasMoved && isOnTop()) noteMove()
    show(next, end)
    known = count
    const total = totalOf(page, pageSize)
    hasMore.value = goesOn?.(end / pageSize, total) ?? next.length < total
    // Without new rows this is the end, unless the platform hides the whole page from this person.
    if (isNext && next.length <= old.length) hasMore.value = end < count
    if (found.length) void nextTick(() => void (isAtEnd() && more()))
  }

  /** The list with a page that was asked for again. What followed the last row that both have still follows it. */
  function renewed(found: Row[], start: number): Row[] {
    const before = differenceBy(rows.value.slice(0, start), found, identify)
    const behind = rows.value.slice(start)
    const keys = new Set(found.map(identify))
    const joint = behind.findLast((row) => keys.has(identify(row)))
    const following = joint && found.length >= pageSize ? behind.slice(behind.indexOf(joint) + 1) : []
    return [...before, ...found, ...following]
  }

  /** If the list gets shorter, rows of the next page have moved up, so the page at its end is asked for once more. */
  function show(next: Row[], end = 0) {
    rows.value = next
    reached = Math.max(end, Math.min(reached, next.length))
  }

  /** Removes a row that is settled, without asking the server. */
  function remove(at: number) {
    if (rows.value[at]) known--
    show(rows.value.filter((_, index) => index !== at))
  }

  /** The next page, or once more the one that did not come. */
  async function more() {
    if (isLoading.value || !isActive()) return
    if (fault.value) await load(wanted)
    else if (hasMore.value) await load(reached)
  }

  /** Asks anew for the same query. What is shown stays until the answer has come. */
  function reload() {
    reached = known = 0
    return load(0)
  }

  /** Starts over for another query. What was shown for the old one goes at once. */
  async function startOver() {
    latest++
    show([])
    hasMore.value = false
    if (isActive()) await reload()
  }

  /** Asks again for the page on which a row stands. The list stays where it is. */
  const renew = (at = 0) => load(at)

  onPullDown(async () => {
    if (!isActive()) return
    await (pulled ?? reload)()
    // The old rows stay, so the reason shows as a toast.
    if (fault.value && rows.value.length) toastError(fault.value)
  })
  onSecondChance(() => void (fault.value && more()))
  /** Who has come to the button below the list by keys presses it. Loading now would take it away under the finger. */
  const isAtEnd = onReachBottom(() => void (document.activeElement?.closest('.paged-rows-foot') || more()))
  watch(isActive, (active) => active && !reached && load(0), { immediate: true })

  return { rows, keyOf, isLoading, fault, hasMore, more, reload, startOver, renew, remove }
}

export type PagedList<Row> = ReturnType<typeof usePagedList<Row>>
