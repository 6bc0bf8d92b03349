import { NoReply, Refused } from '@/kit'
import type { ResponseEnvelope } from './request'

/*
 * The platform can refuse a request and still send data. These functions differ in what they do then. `accepted` and
 * its kind throw an error. `…Anyway` returns the data, and throws only without any. `…IfAccepted` returns nothing, as if
 * there were no data: only for what nobody misses.
 */

const FAILED = '请求失败，请稍后重试'

/** The data of a reply. A refusal throws an error with `refusal` as its text, or with the server's own. */
export async function accepted<Data>(
  call: ResponseEnvelope<Data> | Promise<ResponseEnvelope<Data>>,
  refusal?: string,
): Promise<Data> {
  const reply = await answered(call, refusal || FAILED)
  if (reply.success) return reply.data as Data
  throw new Refused(refusal || reply.errMessage || FAILED)
}

/**
 * A reply, accepted or refused. A reply that says neither throws `NoReply`, because the server may have done its work.
 */
export async function answered<Data>(
  call: ResponseEnvelope<Data> | Promise<ResponseEnvelope<Data>>,
  words?: string,
): Promise<ResponseEnvelope<Data>> {
  const reply = await call
  if (reply.success === undefined && !reply.errMessage) throw new NoReply(words)
  return reply
}

/** What a screen can't show anything without. If nothing came, the screen says so, as of a refusal. */
export function present<Data>(data: Data): NonNullable<Data> {
  if (data) return data
  throw new Error('没有数据')
}

/** The list in a reply. Anything else counts as an empty list. */
export const acceptedList = async <Row>(call: Promise<ResponseEnvelope<Row[]>>, refusal?: string): Promise<Row[]> =>
  listOf(await accepted(call, refusal))

/** The record in a reply. None counts as an empty one. */
export const acceptedRecord = async <Data extends object>(call: Promise<ResponseEnvelope<Data>>): Promise<Data> =>
  (await accepted(call)) ?? ({} as Data)

/** The list in a reply that has one page. */
export const acceptedPage = async <Row>(call: Promise<ResponseEnvelope<{ list?: Row[] } | null>>): Promise<Row[]> =>
  listOf((await accepted(call))?.list)

/** A page of a list. */
export interface PageResult<Row> {
  list?: Row[] | null
  totalCount?: number | null
}

/** How many rows a list has. Without a total, others may follow each full page. */
export const totalOf = (page: PageResult<unknown> | null | undefined, pageSize = Infinity): number =>
  page?.totalCount ?? (listOf(page?.list).length < pageSize ? 0 : Infinity)

const MANY = 1000

/**
 * The reply with all rows of a list that comes in pages, or a refusal: a part never passes for the whole. If the first
 * page lacks some, all are asked for at once. A platform may refuse that, or send fewer; then the pages behind follow.
 */
export async function wholeList<Data extends PageResult<unknown> | null>(
  ask: (query: object) => Promise<ResponseEnvelope<Data>>,
  query: { pageSize?: number; [key: string]: unknown },
): Promise<ResponseEnvelope<Data>> {
  const first = await ask(query)
  const total = totalOf(first.data, query.pageSize)
  if (listOf(first.data?.list).length >= total) return first
  const number = 'pageNo' in query ? 'pageNo' : 'pageNum'
  const whole = await ask({ ...query, [number]: 1, pageSize: Math.min(total, MANY) })
  const reply = whole.success ? whole : first
  const rows = [...listOf(reply.data?.list)]
  const pageSize = rows.length
  for (let page = 2; pageSize && rows.length < total; page++) {
    const more = await ask({ ...query, [number]: page, pageSize })
    if (!more.success) return more
    const known = new Set(rows.map((row) => JSON.stringify(row)))
    const next = listOf(more.data?.list).filter((row) => !known.has(JSON.stringify(row)))
    // Behind its end, it may send nothing or the last page again. It may also count rows that it hides.
    if (!next.length) break
    rows.push(...next)
  }
  return { ...reply, data: { ...reply.data, list: rows } as Data }
}

export async function ifAccepted<Data>(call: Promise<ResponseEnvelope<Data>>): Promise<Data | undefined> {
  const { success, data } = await call
  return success ? data : undefined
}

export const listIfAccepted = async <Row>(call: Promise<ResponseEnvelope<Row[]>>): Promise<Row[]> =>
  listOf(await ifAccepted(call))

export const recordIfAccepted = async <Data extends object>(call: Promise<ResponseEnvelope<Data>>): Promise<Data> =>
  (await ifAccepted(call)) ?? ({} as Data)

/** Like `accepted`, but also takes the data of a refusal. */
export async function acceptedAnyway<Data>(call: Promise<ResponseEnvelope<Data>>): Promise<Data> {
  const reply = await call
  return reply.data ?? accepted(reply)
}

export const recordAnyway = async <Data extends object>(call: Promise<ResponseEnvelope<Data>>): Promise<Data> =>
  (await acceptedAnyway(call)) ?? ({} as Data)

export const listAnyway = async <Row>(call: Promise<ResponseEnvelope<Row[]>>): Promise<Row[]> =>
  listOf(await acceptedAnyway(call))

/** All rows of a list that comes in pages. A page that brings data counts as accepted. */
export const wholeListAnyway = <Row>(
  ask: (query: object) => Promise<ResponseEnvelope<{ list?: Row[] } | null>>,
  query: { pageSize?: number; [key: string]: unknown },
): Promise<Row[]> =>
  acceptedPage(
    wholeList(async (page) => {
      const reply = await ask(page)
      return reply.data ? { ...reply, success: true } : reply
    }, query),
  )

export const listOf = <Row>(rows?: readonly Row[] | null): Row[] => (Array.isArray(rows) ? rows : [])
