import type { Account, Platform, World } from './world'

/** What an address sees of a request besides its parameters. */
export interface Call {
  world: World
  /** Who is logged in. Asking for it without a login answers 401. */
  account: Account
  token: string
  /** The trading platform whose address was called. */
  platform: Platform
  /** What stands in the place of `{kind}` and the like in the declared path. */
  path: Record<string, string>
  /** Scheme and host under which the caller reaches this server. */
  origin: string
  /** Leaves a remark in the log, such as the text message that a person would get. */
  remark: (text: string) => void
}

export type Params = Record<string, any>

/** A result is wrapped into the services' usual envelope; a `Response` goes out as it is. */
export type Answer = (params: Params, call: Call) => unknown

/**
 * Method and path as the client has to send them. `{p}` is the prefix of whichever identity calls. Behind the path may
 * stand the content type where it is not JSON ("form" or "multipart"), and "open" where nobody has to be logged in;
 * below "/noauth/" nobody ever has to.
 */
export type Address = `${'GET' | 'POST'} /${string}`

export interface Service {
  base: string
  addresses: Record<Address, Answer>
}

/** Declares a service's addresses. Every module below services/ exports one; nothing has to be registered. */
export const service = (base: string, addresses: Record<Address, Answer>): Service => ({ base, addresses })

export class Refusal extends Error {}

/** Answers `success` false with a text for the person. */
export function refuse(text: string): never {
  throw new Refusal(text)
}

/** The bid section of an id, or of any record's id. */
export const sectionOf = (id: string, { world }: Call) => world.section(id) ?? refuse('记录不存在')

/** The project of an id, or of any record's id. */
export const projectOf = (id: string, { world }: Call) =>
  world.projects.find(({ purchaseProjectId }) => String(id).startsWith(purchaseProjectId)) ?? refuse('项目不存在')

/** A long list; the caller gets the page that it asks for. */
export class Paged {
  constructor(private readonly rows: unknown[]) {}

  page({ pageNo = 1, pageNum = pageNo, pageSize = 10 }: Params) {
    const [first, length] = [(pageNum - 1) * pageSize, Number(pageSize)]
    return { list: this.rows.slice(first, first + length), totalCount: this.rows.length }
  }
}

export const paged = (rows: unknown[]) => new Paged(rows)
