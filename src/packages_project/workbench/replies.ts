import { ifAccepted } from '@/server/accepted'
import type { Reply } from '@/server/request'

/** A record. One that the platform doesn't have is empty, unlike one that has not come. */
export const recordOf = async <Data extends object>(call: Promise<Reply<Data>>): Promise<Data> =>
  (await ifAccepted(call)) ?? ({} as Data)

/** Some count whenever they are there, whatever the reply says of its success. */
export const given = async <Data extends object>(call: Promise<Reply<Data>>): Promise<Data> =>
  (await call).data ?? ({} as Data)

export const givenList = async <Row>(call: Promise<Reply<Row[]>>): Promise<Row[]> => {
  const rows = await given(call)
  return Array.isArray(rows) ? rows : []
}
