import { computed, onScopeDispose, ref, shallowReactive, shallowRef } from 'vue'
import { offerRefresh, onPullDown, reasonOf, toastError, useQuery } from '@/kit'
import { taskContext } from './task'
import { readParams, type DetailParams } from './params'

/** What a record screen loads. */
export interface Loads<Main, More extends Parts<Main>> {
  /** Parameters that have to be found out first, such as the facts of the bid section. */
  context?: (params: DetailParams) => Promise<object | undefined> | object | undefined
  /** The record itself. Unless it comes there is nothing to show, and nothing to decide. Some consist of parts alone. */
  record?: (params: DetailParams) => Promise<Main>
  /** What belongs to the record. All parts are fetched along with it; one that depends on it waits for it. */
  more?: More
}

export type Parts<Main> = Record<string, (params: DetailParams, record: Promise<Main>) => Promise<unknown>>

/** A part is absent until it has arrived. */
export type Arrived<More> = {
  [Name in keyof More]?: More[Name] extends (...input: any[]) => Promise<infer Part> ? NonNullable<Part> : never
}

export type LoadedRecord = ReturnType<typeof useRecord<any, any>>

/**
 * Loads a business record: whether this person may act on its task, the project that it belongs to, then the record
 * with its parts. An answer that a newer load or the end of the screen has overtaken is dropped.
 */
export function useRecord<Main, More extends Parts<Main>>(
  { context, record: fetchRecord = async () => ({}) as Main, more: parts = {} as More }: Loads<Main, More>,
  { detailProps, hasDecision = true }: { detailProps?: object; hasDecision?: boolean },
) {
  const query = detailProps ? {} : useQuery()
  const paramsWith = (facts?: object) => readParams({ ...query, ...facts }, detailProps)
  const found = shallowRef<object>()
  const params = computed(() => paramsWith(found.value))

  const record = shallowRef<Main>()
  const more = shallowReactive<Record<string, unknown>>({})
  /** Counts the records that came, so that a view can start over with each. */
  const version = ref(0)
  /** True until the last part has come or failed. */
  const isLoading = ref(true)
  /** Why the record did not come. */
  const fault = ref<string>()
  /** The parts that did not come. */
  const missing = shallowReactive(new Set<string>())
  const canDecide = ref(false)

  let latest = 0
  onScopeDispose(() => void latest++)

  async function reload(): Promise<void> {
    const mine = ++latest
    const inTime = async <Answer>(answer: Promise<Answer> | Answer) => {
      const got = await answer
      if (mine !== latest) throw new Error('overtaken')
      return got
    }
    const tell = (error: unknown) => {
      if (mine === latest) toastError(error)
      throw error
    }
    isLoading.value = true
    missing.clear()
    try {
      // A screen inside another one shows a record of its host's task, which the host has asked about.
      const task = detailProps ? undefined : await inTime(taskContext(paramsWith(), hasDecision).catch(tell))
      found.value = { ...task?.context, ...(await inTime(context?.(paramsWith(task?.context)))) }

      const asked = fetchRecord(params.value).then((data) => data ?? ({} as Main))
      const underway = Object.keys(parts).map((name) => loadPart(name, asked))
      record.value = await inTime(asked)
      version.value = mine
      fault.value = undefined
      canDecide.value = task?.canDecide ?? false
      await Promise.all(underway)
    } catch (error) {
      if (mine !== latest) return
      fault.value = reasonOf(error)
      canDecide.value = false
      if (record.value) toastError(error)
    }
    if (mine === latest) isLoading.value = false
  }

  /** A part shows once it and the record are there. */
  async function loadPart(name: string, asked: Promise<Main>): Promise<void> {
    const mine = latest
    const [main, part] = await Promise.allSettled([asked, parts[name]!(params.value, asked)])
    if (main.status === 'rejected' || mine !== latest) return
    if (part.status === 'fulfilled') more[name] = part.value ?? undefined
    else missing.add(name)
  }

  async function retryParts(): Promise<void> {
    const [mine, names] = [latest, [...missing]]
    missing.clear()
    isLoading.value = true
    await Promise.all(names.map((name) => loadPart(name, Promise.resolve(record.value!))))
    if (mine === latest) isLoading.value = false
  }

  onPullDown(reload)
  // Its task has been acted on. When a session ends all screens are asked, without an argument.
  offerRefresh((argument) => argument && reload())
  void reload()
  return {
    params,
    record,
    more: more as Arrived<More>,
    version,
    isLoading,
    fault,
    missing,
    canDecide,
    reload,
    retryParts,
  }
}
