import type { TenderProgress } from '@/domain/services/project'
import { isYuShenProject, isYuShenStage, POST_QUALIFICATION, PRE_QUALIFICATION } from '@/domain/purchaseMode'
import { lookUp } from '@/values'
import { isReached, STEPS, type Card, type Cards, type StepFacts } from './facts'

/** A part of a project, before or after the pre-qualification, with its data and steps. */
export interface Part<Info> {
  title: string
  info: Info
  steps: WorkbenchStep[]
}

export interface WorkbenchStep {
  name: string
  code: number
  status: number
  card?: Card<any>
  canChoose: boolean
}

type Query = Record<string, string>

/** The differences between the three workbenches. */
export interface Workbench<Info extends TenderProgress, Settings> {
  title: string
  /** Several steps can have the same card. */
  cards: Cards<StepFacts<Info, Settings>>
  settings: (query: Query) => Promise<Settings>
  /** Used until the settings have loaded. */
  noSettings: Settings
  /** Loads one part of the project; without a stage, the present one. */
  info: (query: Query, stage?: number | string) => Promise<Info | undefined>
  /** Whether the part after the pre-qualification exists already. */
  hasPost: (info: Info) => boolean | undefined
  /**
   * True for a whole project, whose steps can be opened at any time. Those of a section can only be opened once they
   * are reached.
   */
  isWhole?: boolean
  first: (steps: WorkbenchStep[], info: Info, query: Query) => WorkbenchStep | undefined
  /** Opens the screen that belongs to a business code, with a record of the card. */
  open: (info: Info, code: string, record: object) => void
}

/** A project with pre-qualification has two parts; the present one is asked for first and tells of the other. */
export async function loadParts<Info extends TenderProgress>(bench: Workbench<Info, any>, query: Query) {
  const present = await bench.info(query, query.projectStage)
  if (!present) throw new Error('加载失败')
  const other = isYuShenProject(present) && otherStage(present, bench)
  let isIncomplete = false
  const more = other ? await bench.info(query, other).catch(() => void (isIncomplete = true)) : undefined

  const parts = [present, more]
    .flatMap((info) => (info?.stepList?.length ? partOf(info, bench) : []))
    .sort((one, two) => Number(isYuShenStage(two.info)) - Number(isYuShenStage(one.info)))
  return { parts, isIncomplete, present: parts.find(({ info }) => info === present) }
}

function otherStage<Info extends TenderProgress>(present: Info, { hasPost }: Workbench<Info, any>) {
  if (!isYuShenStage(present)) return PRE_QUALIFICATION
  return hasPost(present) === true ? POST_QUALIFICATION : undefined
}

const partOf = <Info extends TenderProgress>(info: Info, { cards, isWhole }: Workbench<Info, any>): Part<Info> => ({
  title: isYuShenStage(info) ? '资格预审' : '资格后审',
  info,
  steps: info.stepList!.map((entry) => {
    const step = lookUp(STEPS, entry.code)
    return { ...entry, card: step && cards[step], canChoose: isWhole || isReached(entry) }
  }),
})
