import { workday, type Calendar } from '../facts/calendar'
import { recordId } from '../facts/ids'
import { PACES, type Moment } from '../facts/moments'
import type { Step } from '../facts/steps'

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
export type Announced = Purchase & { noticeStartTime: number; releasedAt?: number }

/**
 * The one timeline of a bid section: when it comes, or came, to each of its moments. Everything that is told of a section
 * takes its dates from here, so that card, record, notice, message and todo agree.
 */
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
