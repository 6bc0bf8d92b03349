import { delay } from 'es-toolkit'
import { onErrorCaptured, onScopeDispose, shallowReactive, shallowRef } from 'vue'
import { failureOf } from '@/kit'
import { present } from '@/server/accepted'
import { hasFacts } from '@/values'
import { readParams, type DetailPageParams } from './params'
import { outcomeOf, type Arrived, type Loads, type Parts } from './parts'
import { isWorkOrder, projectOf } from './project'

/** What has come of a record. */
interface Content<Main, More> {
  params: DetailPageParams
  record?: Main
  more: More
  /**
   * The parts that are not there, or not whole, and why; undefined until they have come or failed once. What an earlier
   * load has brought of them still shows.
   */
  missing: Map<string, unknown>
  /** Why the record did not load, or could not be drawn. */
  fault?: Error
  /** True from when it could not be drawn until it has come again. */
  isUndrawn?: boolean
  /** True until the last part has come or failed. */
  isLoading: boolean
  /** Changes with each record, so that the view starts over. */
  version: number
}

/** The record waits this long for its parts, so that they show together and nothing moves. */
const SOON_MS = 150
/** After a slow record, it waits only this long. */
const ALONG_MS = 30

/** Loads a record with its parts. */
export function useContent<Main, More extends Parts<Main>>(
  description: Loads<Main, More>,
  { opened, detailProps, isForDecision }: { opened: DetailPageParams; detailProps?: object; isForDecision: boolean },
) {
  const { record: fetchRecord, more: parts = {} as More, context } = description

  type Mine = Content<Main, Arrived<More>>
  const shown = shallowRef<Mine>({
    params: opened,
    more: {} as Mine['more'],
    missing: new Map(Object.keys(parts).map((name) => [name, undefined])),
    isLoading: true,
    version: 0,
  })
  /** Goes on with a copy of what is there. What an older load still brings is written where nobody looks any more. */
  function overtake(): Mine {
    const missing = shallowReactive(new Map(shown.value.missing))
    return (shown.value = shallowReactive({ ...shown.value, missing, isLoading: true }))
  }
  onScopeDispose(overtake)
  onErrorCaptured((fault) => void Object.assign(shown.value, { fault, isUndrawn: true }))

  /** Whether the record can be read: false if it could not be drawn, undefined while it is not there. */
  const isRead = () => !shown.value.isUndrawn && (shown.value.record !== undefined || undefined)

  /** What the record and its parts are asked for with: `opened`, then with the project's data, then with those of `context`. */
  function paramsFor(mine: Mine): Record<'forRecord' | 'forParts', Promise<DetailPageParams>> {
    function add(facts?: object): DetailPageParams {
      // An overtaken load asks for nothing more.
      if (mine !== shown.value) throw new Error('overtaken')
      return (mine.params = readParams({ ...mine.params, ...facts }, detailProps))
    }
    const project = Promise.resolve(detailProps ? undefined : projectOf(opened, isForDecision)).then(add)
    const all = context ? project.then(async (known) => add(await context(known))) : project
    all.catch(() => undefined) // The parts that wait for it report the error.
    const atHand = Promise.resolve(opened)
    const atOnce = isWorkOrder(opened) ? undefined : description.atOnce
    return { forRecord: atOnce ? atHand : project, forParts: atOnce === 'all' ? atHand : all }
  }

  /** Whoever is to decide on a record needs at least one value to read. */
  async function loadRecord(params: DetailPageParams): Promise<Main> {
    if (!fetchRecord) return {} as Main
    const data = await fetchRecord(params)
    return present(isForDecision && !hasFacts(data ?? {}) ? undefined : data)
  }

  async function fetchPart(name: string, params: DetailPageParams, record: Promise<Main>): Promise<unknown> {
    const part = await parts[name]!(params, record)
    if (part === undefined && isForDecision) throw new Error('没有数据')
    return part ?? undefined
  }

  /** Loads a part. It shows after the record. */
  async function loadPart(mine: Mine, name: string, known: Promise<DetailPageParams>, record: Promise<Main>) {
    const outcome = outcomeOf(known.then((params) => fetchPart(name, params, record)))
    await record
    const { come, reason } = await outcome
    if (come || !reason) mine.more = { ...mine.more, [name]: come }
    if (reason) mine.missing.set(name, reason)
    else mine.missing.delete(name)
  }

  async function load(): Promise<void> {
    const mine = overtake()
    const began = performance.now()
    const { forRecord, forParts } = paramsFor(mine)
    const record = forRecord.then(loadRecord)
    const underway = Object.keys(parts).map((name) => loadPart(mine, name, forParts, record))
    const all = Promise.allSettled(underway)
    try {
      const data = await record
      // Without a record, there is nothing to show before the first part.
      if (!fetchRecord) await Promise.race([all, ...underway])
      const isQuick = performance.now() - began < SOON_MS
      await Promise.race([all, delay(isQuick ? SOON_MS : ALONG_MS)])
      Object.assign(mine, { record: data, fault: undefined, isUndrawn: false, version: mine.version + 1 })
      await all
    } catch (error) {
      mine.fault = failureOf(error)
    }
    mine.isLoading = false
  }

  /** Loads what is missing. The project is asked for again too: a part may be missing for want of it. */
  async function retry(): Promise<void> {
    const mine = shown.value
    if (mine.isLoading) return
    if (mine.fault) return load()
    mine.isLoading = true
    const { forParts } = paramsFor(mine)
    const record = Promise.resolve(mine.record!)
    await Promise.all([...mine.missing.keys()].map((name) => loadPart(mine, name, forParts, record)))
    mine.isLoading = false
  }

  void load()
  return { shown, isRead, load, retry }
}
