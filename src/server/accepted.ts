import type { Reply } from './request'

/** The data of a reply; a refusal becomes an error with the server's reason. */
export async function accepted<Data>(call: Reply<Data> | Promise<Reply<Data>>): Promise<Data> {
  const { success, data, errMessage } = await call
  if (success) return data as Data
  // A reply without a word of success was stopped on its way, and whoever stopped it has told the person why.
  throw new Error(errMessage ?? (success === false ? '操作失败，请稍后重试' : ''))
}

/** The same for a list. Anything else that stands in its place counts as an empty one. */
export async function acceptedList<Row>(call: Promise<Reply<Row[]>>): Promise<Row[]> {
  const rows = await accepted(call)
  return Array.isArray(rows) ? rows : []
}

export const reasonOf = (error: unknown) => (error instanceof Error ? error.message : String(error))
