import type { TenderProgress } from '@/domain/services/project'
import { isYuShenProject, POST_QUALIFICATION, PRE_QUALIFICATION } from '@/domain/purchaseMode'
import { ENDED, REACHED, type Card, type StepFacts } from './facts'

/** A qualification part of a project: its facts, its steps, and the strip that they stand in. */
export interface Part<Info> {
  title: string
  info: Info
  steps: Step[]
}

export interface Step {
  name: string
  code: number
  status: number
  card?: Card<any>
  canChoose: boolean
}

type Query = Record<string, string>

/** What sets a workbench apart from the other two. */
export interface Workbench<Info extends TenderProgress, Settings> {
  title: string
  /** By the code of the step, whose name comes from the platform. Steps may share a card. */
  cards: Record<number, Card<StepFacts<Info, Settings>>>
  settings: (query: Query) => Promise<Settings>
  /** Stands in the place of the settings until they come. */
  noSettings: Settings
  /** The facts of one part; without a stage, of the present one. */
  info: (query: Query, stage?: number | string) => Promise<Info | undefined>
  /** Whether a project in pre-qualification has a second part already. */
  hasPost: (info: Info) => boolean | undefined
  /** A section's steps can be read once they are reached, a project's at any time. */
  isWhole?: boolean
  /** The step that is shown first. */
  first: (steps: Step[], info: Info, query: Query) => Step | undefined
  /** Opens the screen behind a record. */
  open: (info: Info, code: string, record: object) => void
}

const TITLES: Record<number, string> = { [PRE_QUALIFICATION]: '资格预审', [POST_QUALIFICATION]: '资格后审' }

/** A project with pre-qualification has two parts; the present one is asked for first and tells of the other. */
export async function loadParts<Info extends TenderProgress>(bench: Workbench<Info, any>, query: Query) {
  const present = await bench.info(query, query.projectStage)
  if (!present) throw new Error('加载失败')
  const other = isYuShenProject(present) && otherStage(present, bench)
  let isIncomplete = false
  const more = other ? await bench.info(query, other).catch(() => void (isIncomplete = true)) : undefined

  const parts = [present, more]
    .flatMap((info) => (info?.stepList?.length && TITLES[info.projectStage!] ? partOf(info, bench) : []))
    .sort((one, two) => one.info.projectStage! - two.info.projectStage!)
  return { parts, isIncomplete, present: parts.find(({ info }) => info === present) }
}

function otherStage<Info extends TenderProgress>(present: Info, { hasPost }: Workbench<Info, any>) {
  if (present.projectStage === POST_QUALIFICATION) return PRE_QUALIFICATION
  const isFirst = present.projectStage === PRE_QUALIFICATION
  return isFirst && hasPost(present) === true ? POST_QUALIFICATION : undefined
}

const partOf = <Info extends TenderProgress>(info: Info, { cards, isWhole }: Workbench<Info, any>): Part<Info> => ({
  title: TITLES[info.projectStage!]!,
  info,
  steps: info.stepList!.map((entry) => ({
    ...entry,
    card: cards[entry.code],
    canChoose: isWhole || entry.status === REACHED || entry.status === ENDED,
  })),
})
