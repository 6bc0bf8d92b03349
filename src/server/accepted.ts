import { Refused } from '@/kit'
import { whyNot, type Reply } from './request'

/**
 * The data of a reply. A refusal becomes an error, in the given words or else in the server's own, and so does a reply
 * that says nothing.
 */
export async function accepted<Data>(call: Reply<Data> | Promise<Reply<Data>>, refusal?: string): Promise<Data> {
  const reply = await call
  if (reply.success) return reply.data as Data
  throw whyNot(reply) ?? new Refused(refusal || reply.errMessage || '请求失败，请稍后重试')
}

/** The same for a list. Anything else that stands in its place counts as an empty one. */
export const acceptedList = async <Row>(call: Promise<Reply<Row[]>>, refusal?: string): Promise<Row[]> =>
  listOf(await accepted(call, refusal))

/** The same where a refusal is no error: it only means that there is nothing. */
export async function ifAccepted<Data>(call: Promise<Reply<Data>>): Promise<Data | undefined> {
  const { success, data } = await call
  return success ? data : undefined
}

export const listIfAccepted = async <Row>(call: Promise<Reply<Row[]>>): Promise<Row[]> => listOf(await ifAccepted(call))

const listOf = <Row>(rows?: Row[]): Row[] => (Array.isArray(rows) ? rows : [])
