import dayjs, { type Dayjs } from 'dayjs'

/** How a period is chosen: a range of days, or one unit of the calendar. Weeks count within their month. */
export type TimeType = 'day' | 'week' | 'month' | 'quarter' | 'halfYear' | 'year'
/** First and last moment, in milliseconds. */
export type Period = [start: number, end: number]

/** The columns from which each kind of period is chosen. */
const COLUMNS: Record<TimeType, TimeType[]> = {
  day: ['year', 'month', 'day'],
  week: ['year', 'month', 'week'],
  month: ['year', 'month'],
  quarter: ['year', 'quarter'],
  halfYear: ['year', 'halfYear'],
  year: ['year'],
}

/** The days between which a period may be chosen. */
export type Bounds = [earliest: Dayjs, latest: Dayjs]

/** The columns as they stand on a day: each entry is a day that lies in the unit it names. */
export function calendarColumns(type: TimeType, time: Dayjs, [from, to]: Bounds) {
  const day = latest(from, earliest(to, time))
  return COLUMNS[type].map((name, index, names) => {
    const unit = UNITS[name]
    const above = names[index - 1]
    const end = above ? earliest(to, UNITS[above].last(day)) : to
    const days: Dayjs[] = []
    let next = above ? latest(from, UNITS[above].first(day)) : from
    while (!next.isAfter(end)) {
      days.push(next)
      // By the calendar, not by the clock: Shanghai's clocks were set back in the night to 1901.
      next = unit.last(next).add(1, 'day').startOf('day')
    }
    return {
      unit,
      days,
      texts: days.map((each) => unit.text(unit.number(each))),
      at: days.findIndex((each) => unit.number(each) === unit.number(day)),
    }
  })
}

/** The day after one column has been turned. Those behind it stay where they are, as far as they still reach. */
export function turnedDay(type: TimeType, time: Dayjs, bounds: Bounds, column: number, at: number): Dayjs {
  const before = calendarColumns(type, time, bounds)
  return before.slice(column + 1).reduce((day, { unit, days, at }, index) => {
    const number = unit.number(days[at]!)
    const choices = calendarColumns(type, day, bounds)[column + 1 + index]!.days
    return choices.findLast((each) => unit.number(each) <= number) ?? choices[0]!
  }, before[column]!.days[at]!)
}

/** From the first second of the first day to the last second of the last one. */
export const periodOf = (type: TimeType, first: Dayjs, last = first): Period => [
  UNITS[type].first(first).valueOf(),
  UNITS[type].last(last).startOf('second').valueOf(),
]

/** How a field names the period that a moment lies in. */
export const periodLabel = (type: TimeType, time: number): string => UNITS[type].label(dayjs(time))

const earliest = (a: Dayjs, b: Dayjs) => (a.isBefore(b) ? a : b)
const latest = (a: Dayjs, b: Dayjs) => (a.isAfter(b) ? a : b)

interface Unit {
  /** Its number within the unit above it, from 1; years by their own figure. */
  number: (day: Dayjs) => number
  first: (day: Dayjs) => Dayjs
  last: (day: Dayjs) => Dayjs
  /** In a column. */
  text: (number: number) => string
  /** In the field, on its own. */
  label: (day: Dayjs) => string
}

const FIGURES = ['', '一', '二', '三', '四', '五', '六']
const twoDigits = (number: number) => String(number).padStart(2, '0')

/** A unit of so many months, counted from January. */
const months = (length: number): Pick<Unit, 'number' | 'first' | 'last'> => {
  const index = (day: Dayjs) => Math.floor(day.month() / length)
  const first = (day: Dayjs) => day.startOf('year').month(index(day) * length)
  return {
    number: (day) => index(day) + 1,
    first,
    last: (day) =>
      first(day)
        .add(length - 1, 'month')
        .endOf('month'),
  }
}

/** Monday is 0. */
const weekday = (day: Dayjs) => (day.day() + 6) % 7

const UNITS: Record<TimeType, Unit> = {
  year: {
    ...months(12),
    number: (day) => day.year(),
    text: (number) => `${number}年`,
    label: (day) => `${day.year()}`,
  },
  halfYear: {
    ...months(6),
    text: (number) => `${' 上下'[number]}半年`,
    label: (day) => `${day.year()}年${day.month() < 6 ? '上' : '下'}半年`,
  },
  quarter: {
    ...months(3),
    text: (number) => `第${FIGURES[number]}季度`,
    label: (day) => `${day.year()}年第${UNITS.quarter.number(day)}季度`,
  },
  month: { ...months(1), text: (number) => `${twoDigits(number)}月`, label: (day) => day.format('YYYY-M') },
  week: {
    number: (day) => Math.ceil((day.date() + weekday(day.startOf('month'))) / 7),
    first: (day) => latest(day.subtract(weekday(day), 'day').startOf('day'), day.startOf('month')),
    last: (day) => earliest(day.add(6 - weekday(day), 'day').endOf('day'), day.endOf('month')),
    text: (number) => `第${FIGURES[number]}周`,
    label: (day) => `${day.year()}年${day.month() + 1}月第${UNITS.week.number(day)}周`,
  },
  day: {
    number: (day) => day.date(),
    first: (day) => day.startOf('day'),
    last: (day) => day.endOf('day'),
    text: (number) => `${twoDigits(number)}日`,
    label: (day) => day.format('YYYY-M-D'),
  },
}
