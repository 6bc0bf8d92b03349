/** Milliseconds since 1970, as the platform sends them: a number or its text. */
export type Time = number | string | null | undefined

/** Writes a time in the phone's own time zone. Unlike elsewhere, "hh" counts to 24 here. */
export function dateFormatter(time: Time, pattern = 'YYYY-MM-DD hh:mm:ss') {
  const moment = Number(time ?? 0)
  if (Number.isNaN(moment)) return String(time)
  if (!moment) return ''

  const date = new Date(moment)
  const year = String(date.getFullYear())
  const hour = date.getHours()
  return fill(pattern, {
    YYYY: year,
    yyyy: year,
    YY: year.slice(2),
    yy: year.slice(2),
    MM: date.getMonth() + 1,
    DD: date.getDate(),
    HH: hour,
    hh: hour,
    mm: date.getMinutes(),
    ss: date.getSeconds(),
  })
}

export const timestampToDate = (time: Time) => dateFormatter(time, 'YYYY-MM-DD')

export const timestampToSecond = (time: Time) => dateFormatter(time)

/** 2024-03-01 · 2024-03-01 16:05 · 2024-03-01 (周五) · without a kind to the second. */
export function timestampFormat(time: Time, kind?: 'date' | 'minute' | 'week') {
  if (kind === 'minute') return dateFormatter(time, 'YYYY-MM-DD hh:mm')
  const date = timestampToDate(time)
  if (kind === 'week' && date) return `${date} (周${'日一二三四五六'[new Date(Number(time)).getDay()]})`
  return kind ? date : dateFormatter(time)
}

/** The ends of a period in a filter: from midnight, so many days ago, until now. Without days both are empty. */
export const lastDays = (days: number | undefined, now: number): [start: number | '', end: number | ''] =>
  days === undefined ? ['', ''] : [new Date(now).setHours(0, 0, 0, 0) - days * 86_400_000, now]

/** A length of time, whichever way it runs: 90061000 gives 01 01:01:01. */
export function timeFormatter(duration: Time, pattern = 'DD hh:mm:ss') {
  if (!Number(duration)) return ''

  const seconds = Math.floor(Math.abs(Number(duration)) / 1000)
  const hour = Math.floor(seconds / 3600) % 24
  return fill(pattern, {
    DD: Math.floor(seconds / 86400),
    HH: hour,
    hh: hour,
    mm: Math.floor(seconds / 60) % 60,
    ss: seconds % 60,
  })
}

const fill = (pattern: string, parts: Record<string, string | number>) =>
  pattern.replace(/YYYY|yyyy|YY|yy|MM|DD|HH|hh|mm|ss/g, (token) => String(parts[token] ?? token).padStart(2, '0'))
