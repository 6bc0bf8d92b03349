import { mapValues } from 'es-toolkit'

/** How a read is answered in place of the platform's own reply, or with that one changed. */
export interface Reply {
  change?: (reply: unknown, path: string) => unknown
  /** The screen is opened once more for each list within its replies, without that one. */
  eachList?: boolean
  /** Changes a web page. */
  html?: (page: string) => string
  status?: number
  json?: object
  abort?: boolean
  never?: boolean
  /** What it does shows only after a tap. */
  taps?: boolean
}
export type Ways = Record<string, Reply>

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null

/** Puts something else in the place of each leaf. */
export function mapLeaves(value: unknown, change: (leaf: unknown) => unknown): unknown {
  if (Array.isArray(value)) return value.map((part) => mapLeaves(part, change))
  return isRecord(value) ? mapValues(value, (part) => mapLeaves(part, change)) : change(value)
}

/** Changes what a reply brings, not the word of its success. */
export const ofData = (change: (data: unknown) => unknown) => (reply: unknown) =>
  isRecord(reply) && 'success' in reply ? { ...reply, data: change(reply.data) } : change(reply)

function withoutRows(data: unknown): unknown {
  if (Array.isArray(data)) return []
  if (!isRecord(data)) return null
  return Object.fromEntries(Object.entries(data).flatMap(([key, value]) => (Array.isArray(value) ? [[key, []]] : [])))
}

function withoutEverySecond(data: unknown): unknown {
  let count = 0
  return mapLeaves(data, (leaf) => (count++ % 2 ? leaf : null))
}

/** Null in the place of the records, or lists, that a reply holds. */
function withoutInner(isGone: (value: unknown) => boolean) {
  return function strip(value: unknown): unknown {
    if (Array.isArray(value)) return value.map(strip)
    return isRecord(value) ? mapValues(value, (part) => (isGone(part) ? null : strip(part))) : value
  }
}

/** An outer list that is gone takes along those within. */
const isInnermostList = (value: unknown): boolean =>
  Array.isArray(value) && !value.some((row) => isRecord(row) && Object.values(row).some(Array.isArray))

/** Where lists lie within the records of a reply: its path, then the keys that lead there. */
export function listsWithin(reply: unknown, path: string): string[] {
  const places = new Set<string>()
  const look = (value: unknown, place: string): void => {
    if (Array.isArray(value)) value.forEach((row) => look(row, place))
    else if (isRecord(value))
      for (const [key, each] of Object.entries(value)) {
        if (Array.isArray(each) && !OF_REPLY.includes(`${place} ${key}`.slice(path.length)))
          places.add(`${place} ${key}`)
        look(each, `${place} ${key}`)
      }
  }
  look(reply, path)
  return [...places]
}
/** Lists that are the whole reply. What is missing there is the matter of other kinds. */
const OF_REPLY = [' data', ' data list']

/** Null in the place of one of these lists. */
export const withoutList = (gone: string): Reply => ({
  change(reply, path) {
    function strip(value: unknown, place: string): unknown {
      if (place === gone) return null
      if (Array.isArray(value)) return value.map((row) => strip(row, place))
      return isRecord(value) ? mapValues(value, (part, key) => strip(part, `${place} ${key}`)) : value
    }
    return gone.startsWith(`${path} `) ? strip(reply, path) : reply
  },
})

const REFUSED = { success: false, errMessage: '演练：服务拒绝了请求', data: null }

/** The kinds of replies that a screen has to bear. Several ways of one kind are tried one after the other. */
export const KINDS: Record<string, Ways> = {
  good: { '': { change: (reply) => reply } },
  empty: { 'no rows': { change: ofData(withoutRows) }, 'no data': { change: ofData(() => null) } },
  null: {
    'each leaf': { change: ofData((data) => mapLeaves(data, () => null)) },
    'every second leaf': { change: ofData(withoutEverySecond) },
    'inner records': { change: ofData(withoutInner((each) => isRecord(each) && !Array.isArray(each))) },
    'inner lists': { change: ofData(withoutInner(Array.isArray)) },
    'innermost lists': { change: ofData(withoutInner(isInnermostList)) },
  },
  lists: { 'all there': { eachList: true } },
  refused: { '': { json: REFUSED } },
  failing: { 'status 500': { status: 500, json: { error: 'told' } }, 'no connection': { abort: true } },
  silent: { '': { never: true } },
}
