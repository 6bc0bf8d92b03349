/*
 * ANSWERING ANOTHER ADDRESS
 *
 * Each file below services/ answers about one subject, and is found by itself. What several addresses tell belongs into a
 * file of that subject below records/.
 *
 *     export default service('/api/purchase-execute', {
 *       'GET /{p}/contract/bid/view': ofSection((section, world) => ({ ...section, status: 3 })),
 *       'POST /{p}/contract/page': (query, { world }) => paged(world.sections.filter(...)),
 *     })
 *
 * the section or project of any id   sectionOf(id, call), projectOf(id, call); a section knows its project's fields
 * an id for a record                 recordId(section.bidSectionId, 'winContract') leads back to the section
 * an examination before a tender     has ids of its own, "9151-pre"; the section that they lead to stands as it stood then
 * when something comes or came       datesOf(section).opened, and hasCome(section, 'opened', world)
 * companies and what they offered    biddersOf(section, world), winnersOf(section, world), subjectOf(world.subjects, id)
 * files                              any id of world/files.ts: 'idCard', 'licence'; a document of a section: paper(section, '评标报告')
 * a purchase                         a row in facts/projectList.ts, with the moment that comes next; for goods also one in world/materials.ts
 * a todo and its approval            a row in `WAITING` of facts/matters.ts, about a section right before its moment
 * a new kind of todo                 first a row in `MATTERS` there, with the moment that needs it
 * a record that is decided on        drafted('notified', 'contracted', 'frameAgreement', ...) of records/drafts.ts
 * any other date                     world.time.workday(-3, '14:30'), three working days ago
 * who asks                           call.account.person, call.account.subject
 * saying no                          refuse('该标段已开标')
 *
 * Times are milliseconds, amounts cents. GET /__platform/log lists what was asked; an address that nobody has declared
 * stands there with status 404.
 */

import { refuse } from './refusal'
import type { Account, Platform, World } from './world'
import { isRegulator } from './world/accounts'
import type { Project, Section } from './world/projects'
import { hasCome, inPart } from './world/timeline'

export { refuse }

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

/** The world as a caller may look into its trade. Supervised companies see what is told of themselves. */
export function seenBy({ account, world }: Pick<Call, 'account' | 'world'>): World {
  const isSeen = (one: { tendererId: string }) => isRegulator(account) || one.tendererId === account.subject?.subjectId
  return { ...world, projects: world.projects.filter(isSeen), sections: world.sections.filter(isSeen) }
}

/** The bid section of an id, or of any record's id. */
export const sectionOf = (id: unknown, { world }: Call): Section => world.section(id) ?? refuse('记录不存在')

/** The project of an id, or of any record's id. */
export const projectOf = (id: unknown, { world }: Call): Project => world.project(id) ?? refuse('项目不存在')

/** The section that a caller asks for, whatever its field is called: "bidSectionId", "id", "businessId" ... */
const sectionAskedFor = (params: Params, call: Call): Section =>
  sectionOf(
    Object.values(params).findLast((value) => call.world.section(value)),
    call,
  )

/**
 * Answers with what is known about the section that the caller asks for, by the section's id or by that of a record:
 * `'GET /{p}/contract/bid/view': ofSection(contractOf)`.
 */
export const ofSection =
  (tell: (section: Section, world: World, params: Params, call: Call) => unknown): Answer =>
  (params, call) =>
    tell(sectionAskedFor(params, call), call.world, params, call)

/** Answers with a row for each section of the project that the caller asks for. */
export const ofEachSection =
  (tell: (section: Section, world: World, params: Params, call: Call) => unknown): Answer =>
  (params, call) => {
    const { purchaseProjectId, projectStage } = sectionAskedFor(params, call)
    return call.world.sections
      .filter((section) => section.purchaseProjectId === purchaseProjectId)
      .map((section) => tell(inPart(section, projectStage), call.world, params, call))
      .filter((row) => row !== null)
  }

/** The same for the sections that have been announced. */
export const ofEachAnnounced = (tell: Parameters<typeof ofEachSection>[0]): Answer =>
  ofEachSection((section, ...asked) => (hasCome(section, 'announced', asked[0]) ? tell(section, ...asked) : null))

/** A long list; the caller gets the page that it asks for, and only its rows are told in full. */
export class Paged {
  constructor(
    private readonly rows: unknown[],
    private readonly tell: (row: any) => unknown,
  ) {}

  page({ pageNo = 1, pageNum = pageNo, pageSize = 10 }: Params) {
    const [first, length] = [(pageNum - 1) * pageSize, Number(pageSize)]
    return { list: this.rows.slice(first, first + length).map((row) => this.tell(row)), totalCount: this.rows.length }
  }
}

export const paged = <Row>(rows: Row[], tell: (row: Row) => unknown = (row) => row) => new Paged(rows, tell)
