import type { Reply } from '@/server/request'

/** The data of a reply. Where the service refuses there is none, or the given text is thrown. */
export async function ask<Data>(call: Promise<Reply<Data>>, refused?: string): Promise<Data | undefined> {
  const { success, data } = await call
  if (success) return data
  if (refused) throw new Error(refused)
  return undefined
}

/** The same for a list: whatever is none counts as an empty one. */
export async function askList<Row>(call: Promise<Reply<Row[]>>, refused?: string): Promise<Row[]> {
  const rows = await ask(call, refused)
  return Array.isArray(rows) ? rows : []
}

/** How the services of business options say that an operation was refused. */
export const portFailure = (operation: string) => `portService "${operation}" fail`
