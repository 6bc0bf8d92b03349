import type { Step } from './steps'

/**
 * Each moment of a bid section has the working days that lie between the announcement and it, the time of that day, and
 * the step on which a section waits for it. The day before a moment is free, so that a section can stand right before it.
 */
type Moments<Name extends string> = Record<Name, [days: number, clock: string, step: Step]>

/** A tender has twenty days at least; questions end ten days before the deadline, changes fifteen. */
const TENDER = {
  approved: [-14, '09:40', 'plan'],
  planned: [-10, '15:20', 'plan'],
  announced: [0, '10:00', 'notice'],
  issued: [0, '10:00', 'document'],
  visitsAnnounced: [2, '15:00', 'tender'],
  visited: [4, '09:00', 'tender'],
  changed: [6, '16:20', 'tender'],
  registered: [8, '17:00', 'tender'],
  asked: [10, '17:00', 'tender'],
  opened: [18, '09:30', 'tender'],
} satisfies Moments<string>

/** Every other way of purchase, and the examination before a tender, for which suppliers have five days at least. */
const SHORT: Moments<keyof typeof TENDER> = {
  approved: [-9, '09:40', 'plan'],
  planned: [-6, '15:20', 'plan'],
  announced: [0, '10:00', 'notice'],
  issued: [0, '10:00', 'document'],
  visitsAnnounced: [1, '15:00', 'tender'],
  visited: [2, '09:00', 'tender'],
  changed: [3, '16:20', 'tender'],
  registered: [4, '17:00', 'tender'],
  asked: [5, '17:00', 'tender'],
  opened: [9, '09:30', 'tender'],
}

const AFTER_OPENING = {
  evaluation: [0, '13:30', 'opening'],
  evaluated: [1, '14:30', 'evaluation'],
  candidates: [3, '09:30', 'award'],
  candidatesEnd: [7, '17:30', 'award'],
  confirmed: [10, '10:30', 'award'],
  result: [12, '09:30', 'award'],
  resultEnd: [15, '17:30', 'award'],
  notified: [18, '14:30', 'award'],
  contracted: [24, '15:30', 'after'],
  effective: [24, '15:30', 'after'],
  filed: [25, '16:20', 'after'],
  bondsReturned: [27, '11:00', 'after'],
  archived: [31, '13:30', 'after'],
} satisfies Moments<string>

export type Moment = keyof typeof TENDER | keyof typeof AFTER_OPENING

/** All of them in the order in which they come. */
export const MOMENTS = Object.keys({ ...TENDER, ...AFTER_OPENING }) as Moment[]

const whole = (before: Moments<keyof typeof TENDER>): Moments<Moment> => ({
  ...before,
  ...(Object.fromEntries(
    Object.entries(AFTER_OPENING).map(([name, [days, ...more]]) => [name, [before.opened[0] + days, ...more]]),
  ) as Moments<keyof typeof AFTER_OPENING>),
})

/** How fast the ways of purchase go. */
export const PACES = {
  tender: whole(TENDER),
  short: whole(SHORT),
  compete: {
    ...whole(SHORT),
    evaluation: [SHORT.opened[0], '09:30', 'opening'],
    evaluated: [SHORT.opened[0], '10:55', 'opening'],
  } satisfies Partial<Moments<Moment>>,
}
