import { computed, onErrorCaptured, onScopeDispose, ref, shallowReactive, shallowRef } from 'vue'
import { failureOf, offerRefresh, onPullDown, onSecondChance, toastError, useQuery } from '@/kit'
import { NEEDS_PC } from '@/domain/words'
import { present } from '@/server/accepted'
import { hasFacts } from '@/values'
import type { Todo } from '@/domain/services/todos'
import { isWorkOrder, projectOf, todoOf } from './task'
import { readParams, type DetailParams } from './params'

/** What a record screen loads. */
export interface Loads<Main, More extends Parts<Main>, Names extends Parts<any>> {
  /**
   * What is loaded at once, because it only needs the parameters of a todo, such as `businessId`. Everything else waits
   * for the project, whose data it gets as parameters.
   */
  atOnce?: 'record' | 'all'
  /** Loads further parameters for the parts, such as those of the bid section. */
  context?: (params: DetailParams) => Promise<object | undefined> | object | undefined
  /**
   * Loads the record itself. If that fails or there is none, nothing shows and nobody can decide. Defaults belong into
   * the view: with them an empty reply would pass for a record. Some screens only have parts.
   */
  record?: (params: DetailParams) => Promise<Main | null | undefined>
  /**
   * Loads the other parts of the record, at the same time. A part that needs the record waits for it. Nobody can decide
   * until all have come. `null` stands for a part that this record does not have; undefined, as of a reply without
   * data, for one that did not come.
   */
  more?: More
  /** Loads lists with the names of codes in the same way. They may be missing: then "…" stands for the codes. */
  names?: Names
}

export type Parts<Main> = Record<string, (params: DetailParams, record: Promise<Main>) => Promise<unknown>>

/** A part that has loaded only partly. The rest can be loaded again. */
class Incomplete extends Error {
  constructor(
    readonly come: unknown,
    readonly reason: unknown,
  ) {
    super()
  }
}

/** Loads a part that consists of several requests. If some of them fail, the others still show. */
export async function asFarAsTheyCome<Entry>(entries: Promise<Entry>[]): Promise<(Entry | undefined)[]> {
  const outcomes = await Promise.allSettled(entries)
  const come = outcomes.map((outcome) => (outcome.status === 'fulfilled' ? outcome.value : undefined))
  const failed = outcomes.find((outcome) => outcome.status === 'rejected')
  if (failed) throw new Incomplete(come, failed.reason)
  return come
}

/** The loaded parts, of those that the screen names. Those that have not loaded are missing. */
export type Arrived<More> = {
  [Name in keyof More as string extends Name ? never : Name]?: More[Name] extends (
    ...input: any[]
  ) => Promise<infer Part>
    ? NonNullable<Part>
    : never
}

const NOT_WAITING = '此审批不在您当前的待办中：可能已经办理，或者属于其他公司或平台。'
/** Some parts never load on a phone, such as those that the platform refuses there. A computer may show them. */
const NOT_WHOLE = '部分内容未能加载，请重试；仍不完整时，请到PC端查看。'

/** The record waits this long for its parts, so that they show together and nothing moves. */
const SOON_MS = 150
/** After a slow record, it waits only this long. */
const ALONG_MS = 30
/** How Vue tells, in development and in a build, that something failed while it was drawn. */
const WHILE_DRAWN = /^(setup|render) function$|#runtime-[01]$/
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

export type LoadedRecord = ReturnType<typeof useRecord<any, any, any>>

/**
 * Loads a business record: its project, the record with its parts, and whether the person may decide on it. When a
 * newer load begins or the screen is closed, older answers are dropped.
 */
export function useRecord<Main, More extends Parts<Main>, Names extends Parts<any>>(
  { atOnce, context, record: fetchRecord, more: content = {} as More, names }: Loads<Main, More, Names>,
  { detailProps, hasDecision = true }: { detailProps?: object; hasDecision?: boolean },
) {
  const parts: Parts<Main> = { ...content, ...names }
  const query = detailProps ? {} : useQuery()
  const fromOpener = readParams(query, detailProps)
  const projectFacts = shallowRef<object>()
  const params = computed(() => readParams({ ...query, ...projectFacts.value }, detailProps))
  // A screen inside another one shows a record of its host's task, which the host has asked about.
  const hasTask = !detailProps && !!fromOpener.taskId
  /** Whether a task can be decided on here. All others need a computer. */
  const isDecidable = hasTask && hasDecision

  const record = shallowRef<Main>()
  const more = shallowReactive<Record<string, unknown>>({})
  /** Changes with each loaded record, so that the view starts over. */
  const version = ref(0)
  /** True until the last part has come or failed. */
  const isLoading = ref(true)
  /** Why the record did not load, or could not be drawn. */
  const fault = shallowRef<Error>()
  /** The parts that did not load, or not whole, and why. */
  const missing = shallowReactive(new Map<string, unknown>())
  /** The person's todo, false if the task does not wait for them, and why that is not known. */
  const todo = shallowRef<Todo | false | undefined>(hasTask ? undefined : false)
  const taskFault = shallowRef<Error>()
  /** Whether the record shows with all that belongs to it. Otherwise nobody can decide on it. */
  const isRead = () =>
    record.value !== undefined &&
    !fault.value &&
    Object.keys(content).every((name) => name in more && !missing.has(name))
  const lacksContent = () => Object.keys(content).some((name) => missing.has(name))
  onErrorCaptured((error, _, when) => {
    if (WHILE_DRAWN.test(when)) fault.value = error
  })

  /** Counts the loads. The answers of older ones are dropped. */
  let latest = 0
  onScopeDispose(() => void latest++)
  /** Stops a load if a newer one has begun or the screen was closed. */
  function endIfOvertaken(load: number): void {
    if (load !== latest) throw new Error('overtaken')
  }

  /** True if the record was loaded without its project, because the platform did not send that. */
  let isProjectMissing = false

  /** The parameters of the opener, together with the data of the project. */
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

  /** The same, together with the further parameters of the parts. */
  async function askForContext(load: number, project: Promise<DetailParams>): Promise<DetailParams> {
    const known = await project
    if (!context) return known
    const facts = await context(known)
    endIfOvertaken(load)
    projectFacts.value = { ...projectFacts.value, ...facts }
    return params.value
  }

  /**
   * The parameters for loading the record and its parts. Some screens wait for the project, others begin without it.
   */
  function findParams(): Record<'forRecord' | 'forParts', Promise<DetailParams>> {
    const load = latest
    const project = askForProject(load)
    const all = askForContext(load, project)
    all.catch(() => undefined) // The parts that wait for it report the error.
    const atHand = Promise.resolve(fromOpener)

    // A work order stands for another record, whose id comes with the project.
    if (isWorkOrder(fromOpener)) return { forRecord: project, forParts: all }
    if (atOnce === 'all') return { forRecord: atHand, forParts: atHand }
    if (atOnce === 'record') return { forRecord: atHand, forParts: all }
    return { forRecord: project, forParts: all }
  }
  let found: ReturnType<typeof findParams>

  /** Asks whether the person may decide on the task. The record shows before that is known. */
  async function checkTask(): Promise<void> {
    if (!hasTask) return
    const mine = latest
    const outcome = await todoOf(fromOpener).catch(failureOf)
    // What is known already stays until an answer says otherwise.
    if (mine !== latest || (todo.value && outcome instanceof Error)) return
    taskFault.value = outcome instanceof Error ? outcome : undefined
    todo.value = !(outcome instanceof Error) && (outcome ?? false)
  }

  /** Loads the record itself. Whoever is to decide on it needs at least one value to read. */
  async function loadRecord(known: DetailParams): Promise<Main> {
    if (!fetchRecord) return {} as Main
    const data = await fetchRecord(known)
    return present(isDecidable && !hasFacts(data ?? {}) ? undefined : data)
  }

  async function reload(): Promise<void> {
    const mine = ++latest
    isLoading.value = true
    found = findParams()
    void checkTask()
    const recordPromise = found.forRecord.then(loadRecord)
    const underway = Object.keys(parts).map((name) => loadPart(name, recordPromise))
    const began = performance.now()
    try {
      const data = await recordPromise
      // Without a record, there is nothing to show before the first part.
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

  /** Loads a part. It shows after the record. */
  async function loadPart(name: string, recordPromise: Promise<Main>): Promise<void> {
    const mine = latest
    const fetched = found.forParts.then((known) => parts[name]!(known, recordPromise))
    const [main, part] = await Promise.allSettled([recordPromise, fetched])
    if (main.status === 'rejected' || mine !== latest) return
    const reason = part.status === 'rejected' && part.reason
    if (part.status === 'fulfilled') more[name] = part.value ?? undefined
    else if (reason instanceof Incomplete) more[name] = reason.come
    const isWhole = part.status === 'fulfilled' && (part.value !== undefined || !isDecidable || !(name in content))
    if (isWhole) missing.delete(name)
    else missing.set(name, reason instanceof Incomplete ? reason.reason : reason)
  }

  async function retryParts(): Promise<void> {
    // The parts would fail again without the project, so everything is loaded anew.
    if (isProjectMissing || fault.value) return reload()
    const mine = latest
    isLoading.value = true
    // If the project failed to load, it is asked for again.
    await found.forParts.catch(() => (found = findParams()))
    await Promise.all([...missing.keys()].map((name) => loadPart(name, Promise.resolve(record.value!))))
    if (mine === latest) isLoading.value = false
  }

  onPullDown(reload)
  onSecondChance(() => void ((missing.size || fault.value) && record.value && retryParts()))
  // At the end of a login nothing could be loaded.
  offerRefresh((returned) => returned && reload())
  void reload()
  return {
    params,
    record,
    more: more as Arrived<More> & Arrived<Names>,
    version,
    isLoading,
    fault,
    missing,
    todo,
    /** Whether the person may decide here; undefined until that is known. */
    canDecide: computed(() => todo.value && isDecidable && (isRead() || undefined)),
    /** Why the person can't decide here. */
    taskNote: computed(() => {
      if (todo.value && isDecidable) return lacksContent() ? NOT_WHOLE : undefined
      if (todo.value) return isRead() ? NEEDS_PC : undefined
      // A link, a notification or a list may be old, or tell of another platform.
      const isChecked = todo.value === false && !taskFault.value && !isLoading.value
      return hasTask && (query.fromLink || query.waited) && isChecked ? NOT_WAITING : undefined
    }),
    taskFault: computed(() => (isDecidable && isRead() ? taskFault.value : undefined)),
    checkTask,
    reload,
    retryParts,
  }
}
