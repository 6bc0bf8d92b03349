import { computed, ref, shallowReactive, shallowRef, type ComputedRef, type Ref } from 'vue'
import { onPullDown, toastError, useQuery } from '@/kit'
import { reasonOf } from '@/components/accepted'
import { taskContext } from './task'
import { readParams, type DetailParams } from './params'

/** What a record screen loads. */
export interface Loads<Main, More extends Parts<Main>> {
  /** Parameters that have to be found out first, such as the facts of the bid section. */
  context?: (params: DetailParams) => Promise<object | undefined> | object
  /** The record itself. Without it there is nothing to show, and nothing to decide. */
  record: (params: DetailParams) => Promise<Main>
  /** What belongs to the record. These are fetched side by side and appear as they arrive. */
  more?: More
}

export type Parts<Main> = Record<string, (params: DetailParams, record: Main) => Promise<unknown>>

/** A part is absent until it has arrived. */
export type Arrived<More> = {
  [Name in keyof More]?: More[Name] extends (...input: any[]) => Promise<infer Part> ? NonNullable<Part> : never
}

export interface LoadedRecord<Main, More> {
  params: ComputedRef<DetailParams>
  record: Ref<Main | undefined>
  more: Arrived<More>
  /** Counts the records that came, so that a view can start over with each. */
  version: Ref<number>
  isLoading: Ref<boolean>
  /** Why the record did not come. */
  fault: Ref<string | undefined>
  /** Whether parts of it did not come. */
  isPartial: Ref<boolean>
  canDecide: Ref<boolean>
  reload: () => Promise<void>
}

/**
 * Loads a business record: whether this person may act on its task, the project that it belongs to, the record, and
 * then its parts. Answers to an older load are dropped.
 */
export function useRecord<Main, More extends Parts<Main>>(
  { context, record: fetchRecord, more: parts = {} as More }: Loads<Main, More>,
  detailProps: object | undefined,
): LoadedRecord<Main, More> {
  const query = useQuery()
  const found = shallowRef<object>({})
  const params = computed(() => readParams({ ...query, ...found.value }, detailProps))

  const record = shallowRef<Main>()
  const more = shallowReactive<Record<string, unknown>>({})
  const version = ref(0)
  let latest = 0
  const isLoading = ref(true)
  const fault = ref<string>()
  const isPartial = ref(false)
  const canDecide = ref(false)

  async function reload() {
    const mine = ++latest
    const isLate = () => mine !== latest
    isLoading.value = true
    try {
      // A screen inside another one shows a record of its host's task, which the host has asked about.
      const asked = readParams(query, detailProps)
      const task = detailProps ? undefined : await taskContext(asked)
      if (isLate()) return
      const facts = { ...task?.context, ...(await context?.(readParams({ ...query, ...task?.context }, detailProps))) }
      if (isLate()) return
      found.value = facts
      const fetched = await fetchRecord(params.value)
      if (isLate()) return
      record.value = fetched
      version.value = mine
      fault.value = undefined
      canDecide.value = !!task?.canDecide
      isPartial.value = false
      isLoading.value = false
      await Promise.all(
        Object.entries(parts).map(([name, fetch]) => loadPart(name, () => fetch(params.value, fetched))),
      )
    } catch (error) {
      if (isLate()) return
      fault.value = reasonOf(error)
      canDecide.value = false
      isLoading.value = false
      if (record.value) toastError(error)
    }

    async function loadPart(name: string, fetch: () => Promise<unknown>) {
      try {
        const part = await fetch()
        if (!isLate()) more[name] = part
      } catch {
        if (!isLate()) isPartial.value = true
      }
    }
  }

  if (!detailProps) onPullDown(reload)
  void reload()
  return { params, record, more: more as Arrived<More>, version, isLoading, fault, isPartial, canDecide, reload }
}
