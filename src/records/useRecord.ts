import { computed, onScopeDispose, ref, shallowReactive, shallowRef } from 'vue'
import { failureOf, offerRefresh, onPullDown, onSecondChance, toastError, useQuery } from '@/kit'
import { isMyTurn, isWorkOrder, projectOf } from './task'
import { readParams, type DetailParams } from './params'

/** What a record screen loads. */
export interface Loads<Main, More extends Parts<Main>> {
  /**
   * What is asked for at once, by what a todo hands over: `businessId` and the task. Everything else waits until the
   * project is known, and gets its facts.
   */
  atOnce?: 'record' | 'all'
  /** The record is found by its own id. Its request names the project too, unless that can't be told. */
  isFoundAlone?: boolean
  /** What the parts have to know besides, such as the facts of the bid section. */
  context?: (params: DetailParams) => Promise<object | undefined> | object | undefined
  /** The record itself. Unless it comes there is nothing to show, and nothing to decide. Some consist of parts alone. */
  record?: (params: DetailParams) => Promise<Main>
  /** What belongs to the record. All parts are fetched along with it; one that depends on it waits for it. */
  more?: More
}

export type Parts<Main> = Record<string, (params: DetailParams, record: Promise<Main>) => Promise<unknown>>

/** Some of a part did not come. The rest shows, and all of it can be asked for again. */
class Incomplete extends Error {
  constructor(readonly come: unknown) {
    super()
  }
}

/** A part with an entry for each of several things, of which some may fail. */
export async function asFarAsTheyCome<Entry>(entries: Promise<Entry>[]): Promise<(Entry | undefined)[]> {
  const outcomes = await Promise.allSettled(entries)
  const come = outcomes.map((outcome) => (outcome.status === 'fulfilled' ? outcome.value : undefined))
  if (outcomes.some(({ status }) => status === 'rejected')) throw new Incomplete(come)
  return come
}

/** A part is absent until it has arrived. */
export type Arrived<More> = {
  [Name in keyof More]?: More[Name] extends (...input: any[]) => Promise<infer Part> ? NonNullable<Part> : never
}

/** A part that comes so soon after the record shows along with it, and moves nothing under the finger. */
const SOON_MS = 150
/** After a slow record, parts asked for later are slow too. Only those that arrive with it are waited for. */
const ALONG_MS = 30
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

export type LoadedRecord = ReturnType<typeof useRecord<any, any>>

/**
 * Loads a business record: whether this person may act on its task, the project that it belongs to, and the record with
 * its parts. An answer that a newer load or the end of the screen has overtaken is dropped.
 */
export function useRecord<Main, More extends Parts<Main>>(
  { atOnce, isFoundAlone, context, record: fetchRecord, more: parts = {} as More }: Loads<Main, More>,
  { detailProps, hasDecision = true }: { detailProps?: object; hasDecision?: boolean },
) {
  const query = detailProps ? {} : useQuery()
  const fromOpener = readParams(query, detailProps)
  const projectFacts = shallowRef<object>()
  const params = computed(() => readParams({ ...query, ...projectFacts.value }, detailProps))
  // A screen inside another one shows a record of its host's task, which the host has asked about.
  const hasTask = !detailProps && !!fromOpener.taskId
  /** Whoever has the task can decide on it in this screen. Other tasks need a computer. */
  const isDecidable = hasTask && hasDecision

  const record = shallowRef<Main>()
  const more = shallowReactive<Record<string, unknown>>({})
  /** Counts the records that came, so that a view can start over with each. */
  const version = ref(0)
  /** True until the last part has come or failed. */
  const isLoading = ref(true)
  /** Why the record did not come. */
  const fault = shallowRef<Error>()
  /** The parts that did not come. */
  const missing = shallowReactive(new Set<string>())
  /** Whether the task waits for this person, and why that is not known. */
  const isTheirTurn = ref(hasTask ? undefined : false)
  const taskFault = shallowRef<Error>()
  /** Nobody decides on what they can't read. */
  const isRead = () => record.value !== undefined && fault.value === undefined

  /** Counts the loads. What an older one brings is dropped. */
  let latest = 0
  onScopeDispose(() => void latest++)
  /** An overtaken load asks for nothing more. */
  function endIfOvertaken(load: number): void {
    if (load !== latest) throw new Error('overtaken')
  }

  /** The record was asked for without its project, which could not be told. */
  let isProjectMissing = false

  /** What the opener has handed over, along with what the platform tells of the project. */
  async function askForProject(load: number): Promise<DetailParams> {
    const outcome = detailProps ? undefined : await projectOf(fromOpener, isDecidable).catch(failureOf)
    endIfOvertaken(load)
    const isMissing = outcome instanceof Error
    // A record that is only read shows without its project too.
    if (isMissing && isDecidable) throw outcome
    isProjectMissing = isMissing
    projectFacts.value = isMissing ? undefined : outcome
    return params.value
  }

  /** The same, along with what the parts have to know besides. */
  async function askForContext(load: number, project: Promise<DetailParams>): Promise<DetailParams> {
    const known = await project
    if (!context) return known
    const facts = await context(known)
    endIfOvertaken(load)
    projectFacts.value = { ...projectFacts.value, ...facts }
    return params.value
  }

  /** The parameters with which the record and its parts are asked for. Some wait for the project, others don't. */
  function findParams(): Record<'forRecord' | 'forParts', Promise<DetailParams>> {
    const load = latest
    const project = askForProject(load)
    const all = askForContext(load, project)
    all.catch(() => undefined) // Each part that waits for it tells of the failure.
    const handedOver = Promise.resolve(fromOpener)
    const withoutProject = () => {
      endIfOvertaken(load)
      return fromOpener
    }

    // A work order stands for another record, whose id comes with the project.
    if (isWorkOrder(fromOpener)) return { forRecord: project, forParts: all }
    if (isFoundAlone) return { forRecord: project.catch(withoutProject), forParts: all }
    if (atOnce === 'all') return { forRecord: handedOver, forParts: handedOver }
    if (atOnce === 'record') return { forRecord: handedOver, forParts: all }
    return { forRecord: project, forParts: all }
  }
  let found: ReturnType<typeof findParams>

  /** Finds out whether the task waits for this person. The record shows before that is known. */
  async function checkTask(): Promise<void> {
    if (!hasTask) return
    const mine = latest
    const outcome = await isMyTurn(fromOpener).catch(failureOf)
    if (mine !== latest) return
    isTheirTurn.value = outcome === true
    taskFault.value = outcome instanceof Error ? outcome : undefined
  }

  async function reload(): Promise<void> {
    const mine = ++latest
    isLoading.value = true
    missing.clear()
    found = findParams()
    void checkTask()
    const recordPromise = found.forRecord.then((known) => fetchRecord?.(known)).then((data) => data ?? ({} as Main))
    const underway = Object.keys(parts).map((name) => loadPart(name, recordPromise))
    const began = performance.now()
    try {
      const data = await recordPromise
      // Parts alone have nothing to show before the first of them.
      if (!fetchRecord && underway.length) await Promise.race(underway)
      const isQuick = performance.now() - began < SOON_MS
      await Promise.race([Promise.all(underway), pause(isQuick ? SOON_MS : ALONG_MS)])
      if (mine !== latest) return
      record.value = data
      version.value = mine
      fault.value = undefined
      await Promise.all(underway)
    } catch (error) {
      if (mine !== latest) return
      fault.value = failureOf(error)
      if (record.value) toastError(error)
    }
    if (mine === latest) isLoading.value = false
  }

  /** A part shows once it and the record are there. */
  async function loadPart(name: string, recordPromise: Promise<Main>): Promise<void> {
    const mine = latest
    const fetched = found.forParts.then((known) => parts[name]!(known, recordPromise))
    const [main, part] = await Promise.allSettled([recordPromise, fetched])
    if (main.status === 'rejected' || mine !== latest) return
    if (part.status === 'fulfilled') more[name] = part.value ?? undefined
    else {
      missing.add(name)
      if (part.reason instanceof Incomplete) more[name] = part.reason.come
    }
  }

  async function retryParts(): Promise<void> {
    // Its parts were asked for without the project, and would fail again.
    if (isProjectMissing) return reload()
    const mine = latest
    const names = [...missing]
    missing.clear()
    isLoading.value = true
    // Where the project was not told, it is asked for again.
    await found.forParts.catch(() => (found = findParams()))
    await Promise.all(names.map((name) => loadPart(name, Promise.resolve(record.value!))))
    if (mine === latest) isLoading.value = false
  }

  onPullDown(reload)
  onSecondChance(() => void (missing.size && record.value && retryParts()))
  // An argument comes from a task that has been acted on. When a session ends all screens are asked, without one.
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
    /** Whether this person may decide here. Undefined until that is known. */
    canDecide: computed(() => isTheirTurn.value && isDecidable && isRead()),
    /** The task waits for this person, but can only be decided on at a computer. */
    needsPC: computed(() => !!isTheirTurn.value && !isDecidable && isRead()),
    taskFault: computed(() => (isDecidable && isRead() ? taskFault.value : undefined)),
    checkTask,
    reload,
    retryParts,
  }
}
