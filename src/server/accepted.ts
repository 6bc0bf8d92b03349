import { NoReply, Refused } from '@/kit'
import { whyNot, type Reply } from './request'

/*
 * There are three ways to take a refusal. For `accepted` and its kind it is an error. Where a name ends in `IfAccepted`, it
 * only means that there is nothing. Where it ends in `Anyway`, what comes along with a refusal counts all the same.
 */

const FAILED = '请求失败，请稍后重试'

/** The data of a reply. A refusal becomes an error, in the given words or else in the server's own. */
export async function accepted<Data>(call: Reply<Data> | Promise<Reply<Data>>, refusal?: string): Promise<Data> {
  const reply = await answered(call, refusal || FAILED)
  if (reply.success) return reply.data as Data
  throw whyNot(reply) ?? new Refused(refusal || reply.errMessage || FAILED)
}

/** A reply, whether it says yes or no. One that says nothing is none: the server may have done its work. */
export async function answered<Data>(call: Reply<Data> | Promise<Reply<Data>>, words?: string): Promise<Reply<Data>> {
  const reply = await call
  if (reply.success === undefined && !reply.errMessage) throw whyNot(reply) ?? new NoReply(words)
  return reply
}

/** The rows of a reply whose data are a list. Anything else that stands in its place counts as an empty one. */
export const acceptedList = async <Row>(call: Promise<Reply<Row[]>>, refusal?: string): Promise<Row[]> =>
  listOf(await accepted(call, refusal))

/** The rows of a reply that brings one page of a list. */
export const acceptedPage = async <Row>(call: Promise<Reply<{ list?: Row[] } | null>>): Promise<Row[]> =>
  listOf((await accepted(call))?.list)

export async function ifAccepted<Data>(call: Promise<Reply<Data>>): Promise<Data | undefined> {
  const { success, data } = await call
  return success ? data : undefined
}

export const listIfAccepted = async <Row>(call: Promise<Reply<Row[]>>): Promise<Row[]> => listOf(await ifAccepted(call))

export const recordIfAccepted = async <Data extends object>(call: Promise<Reply<Data>>): Promise<Data> =>
  (await ifAccepted(call)) ?? ({} as Data)

export const recordAnyway = async <Data extends object>(call: Promise<Reply<Data>>): Promise<Data> =>
  (await call).data ?? ({} as Data)

export const listAnyway = async <Row>(call: Promise<Reply<Row[]>>): Promise<Row[]> => listOf((await call).data)

/** Here a refusal is an error all the same where nothing comes along with it. */
export async function acceptedAnyway<Data>(call: Promise<Reply<Data>>): Promise<Data> {
  const reply = await call
  return reply.data ?? accepted(reply)
}

const listOf = <Row>(rows?: Row[]): Row[] => (Array.isArray(rows) ? rows : [])
