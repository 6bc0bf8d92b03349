import { workday, type Calendar } from '../facts/calendar'
import { recordId } from '../facts/ids'
import { MOMENTS, PACES, type Moment } from '../facts/moments'
import { isOfOne, type Step } from '../facts/steps'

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
 * follows from it. `decided` has the moments that somebody decides on: when they really came, or 0 until then.
 */
export type Announced = Purchase & { noticeStartTime: number; decided?: Partial<Record<Moment, number>> }

/**
 * The one timeline of a bid section: when it comes, or came, to each of its moments. Everything that is told of a section
 * takes its dates from here, so that card, record, notice, message and todo agree.
 *
 * A moment that has been decided on takes the place of the planned one. What follows comes as it was told, or keeps its
 * distance where that came too late.
 */
export function datesOf(section: Announced): Record<Moment, number> {
  const { noticeStartTime, decided = {} } = section
  const moments = momentsOf(section)
  const dates = {} as Record<Moment, number>
  let [from, since] = [noticeStartTime, 0]
  for (const moment of MOMENTS) {
    const [days, clock] = moments[moment]
    const real = decided[moment]
    if (real) [from, since] = [real, days]
    const planned = Math.max(workday(noticeStartTime, days, clock), workday(from, days - since, clock))
    /** The document comes out with the announcement, or later. */
    dates[moment] = moment === 'issued' ? Math.max(dates.announced, from) : real || planned
  }
  return dates
}

/** The times that follow from an announcement, under the names that the records of a section have for them. */
export function announcedAt(purchase: Purchase, noticeStartTime: number) {
  const { registered, opened } = datesOf({ ...purchase, noticeStartTime })
  return { noticeStartTime, noticeEndTime: registered, bidEndTime: opened, bidOpenTime: opened }
}

/** Brings a section to a moment at once. */
export function bringTo(section: Announced, moment: Moment, now: number): void {
  section.decided = { ...section.decided, [moment]: now }
  Object.assign(section, announcedAt(section, Math.max(section.noticeStartTime, section.decided.announced ?? 0)))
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
export function inPart<Section extends Announced & { bidSectionId: string }>(
  section: Section,
  stage: unknown,
): Section {
  if (section.qualificationExaminationType !== 1 || section.projectStage !== 3 || !['1', '2'].includes(String(stage)))
    return section
  const bidSectionId = recordId(section.bidSectionId, 'pre')
  const early = { ...section, bidSectionId, projectStage: 1, decided: undefined }
  return { ...early, ...announcedAt(early, workday(section.noticeStartTime, -15, '10:00')) }
}

/** Moments that come soon after the one before. A day later, their decision would have been asked for too early. */
const SOON = ['visitsAnnounced', 'changed', 'candidates', 'confirmed', 'result', 'notified']

/**
 * The announcement of a section for which a moment comes in some working days, or came some ago. Where that may come a day
 * later, nobody opens bids right before days off, as their evaluation takes two days.
 */
export function announcedFor(purchase: Purchase, moment: Moment, days: number, time: Calendar): number {
  const announcedOn = (day: number) => time.workday(day - momentsOf(purchase)[moment][0], '10:00')
  const { opened } = datesOf({ ...purchase, noticeStartTime: announcedOn(days) })
  const isTorn = workday(opened, 1, '09:30') - opened > 86_400_000
  return announcedOn(isTorn && !SOON.includes(moment) ? days + 1 : days)
}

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

/** Tells of each moment whether a section has come to it by now. */
function cameTo(section: Announced & { twist?: string }, { time }: { time: Calendar }) {
  const dates = datesOf(section)
  const last = section.projectStage < 3 ? dates.candidates : section.twist === 'failed' ? dates.opened : Infinity
  const undecided = MOMENTS.findIndex((moment) => section.decided?.[moment] === 0)
  return (moment: Moment) =>
    dates[moment] <= Math.min(last, time.now()) && !(undecided >= 0 && undecided <= MOMENTS.indexOf(moment))
}

/**
 * Whether a section has come to a moment by now. Nothing comes before it has been decided on. Where too few bid, nothing
 * comes after the opening; an examination ends with its result.
 */
export const hasCome = (section: Parameters<typeof cameTo>[0], moment: Moment, world: { time: Calendar }): boolean =>
  cameTo(section, world)(moment)

/** The step on which a section stands: that of the moment for which it waits, in the end that of the last one. */
export function stepOf(section: Parameters<typeof cameTo>[0], world: { time: Calendar }): Step {
  const hasPassed = cameTo(section, world)
  const next = MOMENTS.find((moment) => !hasPassed(moment)) ?? MOMENTS.at(-1)!
  const [, , step] = momentsOf(section)[next]
  if (step === 'notice' && isInvited(section)) return 'invitation'
  if (isOfOne(section) && ['opening', 'evaluation'].includes(step)) return 'award'
  if (step === 'award' && section.projectStage < 3) return 'qualification'
  return step === 'award' && section.purchaseMode === 22 ? 'collection' : step
}

/** 1 before something begins, 2 while it lasts, 3 once it is over. */
export const stateFrom = (
  section: Parameters<typeof hasCome>[0],
  world: { time: Calendar },
  begins: Moment,
  ends: Moment,
) => (hasCome(section, ends, world) ? 3 : hasCome(section, begins, world) ? 2 : 1)
