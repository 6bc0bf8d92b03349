export type Calendar = ReturnType<typeof calendar>

const [MINUTE, DAY] = [60_000, 86_400_000]
/** Offices keep Chinese time, wherever this server runs. */
const ZONE = 8 * 60 * MINUTE

const dayOf = (time: number) => Math.floor((time + ZONE) / DAY)

/** A time of the day, such as "14:30", on a day that is counted from 1970 on. */
function clockOn(day: number, clock: string): number {
  const [hours = 0, minutes = 0] = clock.split(':').map(Number)
  return day * DAY - ZONE + (hours * 60 + minutes) * MINUTE
}

const HOLIDAYS = /-(01-01|04-05|05-0[1-5]|10-0[1-7])T/
/** By the lunar calendar: the new year's first week, the dragon boats, mid-autumn. */
const FEASTS = /^(1\/[1-7]|5\/5|8\/15)$/
const LUNAR = new Intl.DateTimeFormat('en-u-ca-chinese', { month: 'numeric', day: 'numeric', timeZone: 'UTC' })
const isOff = (date: Date) =>
  date.getUTCDay() % 6 === 0 || HOLIDAYS.test(date.toISOString()) || FEASTS.test(LUNAR.format(date))

/** Some years around this one. */
const FIRST = dayOf(Date.UTC(new Date().getFullYear() - 3, 0))
const WORKDAYS: number[] = []
/** The place that the last working day up to each day has among all of them. */
const PLACES = Array.from({ length: 10 * 365 }, (_, index) => {
  if (!isOff(new Date((FIRST + index) * DAY))) WORKDAYS.push(FIRST + index)
  return WORKDAYS.length - 1
})

/** A time on the day that lies some working days after another one, or before it. Days off count as the one before. */
export const workday = (from: number, days: number, clock: string): number =>
  clockOn(WORKDAYS[PLACES[dayOf(from) - FIRST]! + days]!, clock)

/** Dates of the simulated world lie around the day on which it begins. */
export function calendar(now: () => number) {
  const today = dayOf(now())
  return {
    now,
    /** A moment some days from today, such as `day(-3, '14:30')`, in milliseconds. */
    day: (offset: number, clock = '09:00') => clockOn(today + offset, clock),
    /** The same by working days. */
    workday: (offset: number, clock: string) => workday(clockOn(today, clock), offset, clock),
  }
}

/** A time as the services write it into texts, such as "2026-03-18 09:30", and the time that a text or a figure tells. */
export const timeText = (time: number) => new Date(time + ZONE).toISOString().slice(0, 16).replace('T', ' ')
export const timeOf = (text: unknown) => Number(text) || new Date(`${text}+08:00`.replace(' ', 'T')).getTime()
