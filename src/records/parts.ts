import type { DetailPageParams } from './params'

/** What a record screen loads. */
export interface Loads<Main, More extends Parts<Main>> {
  /**
   * What is loaded at once, because it only needs the parameters of a todo, such as `businessId`. Everything else waits
   * for the project, whose data it gets as parameters.
   */
  atOnce?: 'record' | 'all'
  /** Loads further parameters for the parts, such as those of the bid section. */
  context?: (params: DetailPageParams) => Promise<object | undefined> | object | undefined
  /**
   * Loads the record itself. Defaults belong into the view: with them an empty reply would pass for a record. Some
   * screens only have parts.
   */
  record?: (params: DetailPageParams) => Promise<Main | null | undefined>
  /**
   * Loads the other parts at the same time, also the names of codes, for which "…" stands until they come. A part that
   * needs the record waits for it. `null` stands for a part that this record does not have; undefined, as of a reply
   * without data, for one that did not come.
   */
  more?: More
}

export type Parts<Main> = Record<string, (params: DetailPageParams, record: Promise<Main>) => Promise<unknown>>

/** The loaded parts, of those that the screen names. Those that have not loaded are missing. */
export type Arrived<More> = {
  [Name in keyof More as string extends Name ? never : Name]?: More[Name] extends (
    ...input: any[]
  ) => Promise<infer Part>
    ? NonNullable<Part>
    : never
}

/** A part of which only some has come, and why not all. */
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

/** What has come of a part, and why it is not there or not whole. */
export const outcomeOf = (part: Promise<unknown>): Promise<{ come?: unknown; reason?: unknown }> =>
  part.then(
    (come) => ({ come }),
    (reason) => (reason instanceof Incomplete ? reason : { reason }),
  )
