import { workday, type Calendar } from './calendar'
import { recordId } from './ids'
import type { Step } from './steps'

/**
 * The one timeline of a bid section. Everything that is told of a section takes its dates from here, so that card,
 * record, notice, message and todo agree.
 *
 * Each moment has the working days that lie between the announcement and it, the time of that day, and the step on
 * which a section waits for it. The day before a moment is free, so that a section can stand right before it.
 */
type Moments<Name extends string> = Record<Name, [days: number, clock: string, step: Step]>

/** A tender has twenty days at least; questions end ten days before the deadline, changes fifteen. */
const TENDER = {
  approved: [-14, '09:40', 'plan'],
  planned: [-10, '15:20', 'plan'],
  announced: [0, '10:00', 'plan'],
  visitsAnnounced: [2, '15:00', 'notice'],
  visited: [4, '09:00', 'notice'],
  changed: [6, '16:20', 'notice'],
  registered: [8, '17:00', 'notice'],
  asked: [10, '17:00', 'document'],
  opened: [18, '09:30', 'tender'],
} satisfies Moments<string>

/** Every other way of purchase, and the examination before a tender, for which suppliers have five days at least. */
const SHORT: Moments<keyof typeof TENDER> = {
  approved: [-9, '09:40', 'plan'],
  planned: [-6, '15:20', 'plan'],
  announced: [0, '10:00', 'plan'],
  visitsAnnounced: [1, '15:00', 'notice'],
  visited: [2, '09:00', 'notice'],
  changed: [3, '16:20', 'notice'],
  registered: [4, '17:00', 'notice'],
  asked: [5, '17:00', 'document'],
  opened: [9, '09:30', 'tender'],
}

const AFTER_OPENING = {
  evaluation: [0, '13:30', 'opening'],
  evaluated: [1, '16:30', 'evaluation'],
  candidates: [4, '09:30', 'evaluation'],
  candidatesEnd: [7, '17:30', 'award'],
  confirmed: [10, '10:30', 'award'],
  result: [12, '09:30', 'award'],
  resultEnd: [15, '17:30', 'award'],
  notified: [18, '14:30', 'award'],
  contracted: [24, '15:30', 'after'],
  filed: [25, '16:20', 'after'],
  bondsReturned: [27, '11:00', 'after'],
  archived: [31, '13:30', 'after'],
} satisfies Moments<string>

export type Moment = keyof typeof TENDER | keyof typeof AFTER_OPENING

const whole = (before: Moments<keyof typeof TENDER>): Moments<Moment> => ({
  ...before,
  ...(Object.fromEntries(
    Object.entries(AFTER_OPENING).map(([name, [days, ...more]]) => [name, [before.opened[0] + days, ...more]]),
  ) as Moments<keyof typeof AFTER_OPENING>),
})
const PACES = {
  tender: whole(TENDER),
  short: whole(SHORT),
  compete: {
    ...whole(SHORT),
    evaluation: [SHORT.opened[0], '09:30', 'opening'],
    evaluated: [SHORT.opened[0], '10:55', 'opening'],
  } satisfies Partial<Moments<Moment>>,
}

export interface Purchase {
  purchaseMode: number
  purchaseType: number
  qualificationExaminationType: number
  projectStage: number
}

const momentsOf = (purchase: Purchase) =>
  PACES[
    isCompetition(purchase) ? 'compete' : purchase.purchaseMode <= 2 && purchase.projectStage === 3 ? 'tender' : 'short'
  ]

/**
 * A section that is announced, or will be: `noticeStartTime` is from when on suppliers can register, and all else
 * follows from it. The notice goes out then, or earlier, as soon as it has passed.
 */
type Announced = Purchase & { noticeStartTime: number; releasedAt?: number }

/** When a section comes, or came, to each of its moments. */
export function datesOf(purchase: Announced): Record<Moment, number> {
  const { noticeStartTime, releasedAt: announced = noticeStartTime } = purchase
  const moments = Object.entries(momentsOf(purchase)).map(([name, [days, clock]]) => [
    name,
    workday(noticeStartTime, days, clock),
  ])
  return { ...Object.fromEntries(moments), announced }
}

/** The times that follow from an announcement, under the names that the records of a section have for them. */
export function announcedAt(purchase: Purchase, noticeStartTime: number) {
  const { registered, opened } = datesOf({ ...purchase, noticeStartTime })
  return { noticeStartTime, noticeEndTime: registered, bidEndTime: opened, bidOpenTime: opened }
}

/** A section as its first notice or letter told it: changed ones have put off the opening by two days. */
export function firstTold<Section extends { twist?: string; bidEndTime: number; bidOpenTime: number }>(
  section: Section,
): Section {
  if (section.twist !== 'changed') return section
  const bidOpenTime = workday(section.bidOpenTime, -2, '09:30')
  return { ...section, bidEndTime: bidOpenTime, bidOpenTime }
}

/**
 * A section as it stood in one part of its purchase: suppliers were examined some weeks before they could bid. Its id
 * tells that part, so whatever is asked about next is told of the same one.
 */
export function inPart<Section extends Purchase & { bidSectionId: string; noticeStartTime: number; step: Step }>(
  section: Section,
  stage: unknown,
): Section {
  if (section.qualificationExaminationType !== 1 || section.projectStage !== 3 || !['1', '2'].includes(String(stage)))
    return section
  const bidSectionId = recordId(section.bidSectionId, 'pre')
  const early = { ...section, bidSectionId, projectStage: 1, step: 'qualification' as const }
  return { ...early, ...announcedAt(early, workday(section.noticeStartTime, -15, '10:00')) }
}

/** The announcement of a section for which a moment comes in some working days, or came some ago. */
export const announcedFor = (purchase: Purchase, moment: Moment, days: number, time: Calendar): number =>
  time.workday(days - momentsOf(purchase)[moment][0], '10:00')

/** Whether several companies are shortlisted, instead of one that wins. */
export const isShortlist = ({
  purchasePatternCode,
  purchaseMode,
}: {
  purchasePatternCode: number
  purchaseMode: number
}) => purchasePatternCode === 3 || purchaseMode === 22

/** Whether suppliers bid prices online, against each other. They hand in no files then, and no committee evaluates them. */
export const isCompetition = ({ purchaseMode }: { purchaseMode: number }) => purchaseMode === 10
/** There, and where prices are asked for once, the lowest one wins. */
export const isByPrice = ({ purchaseMode }: { purchaseMode: number }) => [7, 10].includes(purchaseMode)

/** Whether a letter tells suppliers of a section, in place of a notice. */
export const isInvited = ({
  purchaseType,
  qualificationExaminationType,
  projectStage,
}: Omit<Purchase, 'purchaseMode'>) => purchaseType === 2 || (qualificationExaminationType === 1 && projectStage === 3)

/** The step on which a section waits for a moment. */
export function stepBefore(purchase: Purchase, moment: Moment): Step {
  const step: Step = momentsOf(purchase)[moment][2]
  if (step === 'notice' && isInvited(purchase)) return 'invitation'
  return step === 'award' && purchase.purchaseMode === 22 ? 'collection' : step
}

/**
 * Whether a section has come to a moment by now. Where too few bid, nothing comes after the opening; an examination ends
 * with its result.
 */
export function hasCome(
  section: Announced & { twist?: string },
  moment: Moment,
  { time }: { time: Calendar },
): boolean {
  const dates = datesOf(section)
  const last = section.projectStage < 3 ? dates.candidates : section.twist === 'failed' ? dates.opened : Infinity
  return dates[moment] <= Math.min(last, time.now())
}

/** 1 before something begins, 2 while it lasts, 3 once it is over. */
export const stateFrom = (
  section: Parameters<typeof hasCome>[0],
  world: { time: Calendar },
  begins: Moment,
  ends: Moment,
) => (hasCome(section, ends, world) ? 3 : hasCome(section, begins, world) ? 2 : 1)
