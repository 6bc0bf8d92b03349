export type Calendar = ReturnType<typeof calendar>

const [MINUTE, DAY] = [60_000, 86_400_000]
/** Offices keep Chinese time, wherever this server runs. */
const ZONE = 8 * 60 * MINUTE

/** Dates of the simulated world lie around the day on which it begins. */
export function calendar(now: () => number) {
  const today = Math.floor((now() + ZONE) / DAY) * DAY - ZONE
  return {
    now,
    ago: (hours: number) => now() - hours * 60 * MINUTE,
    /** A moment some days from today, such as `day(-3, '14:30')`, in milliseconds. */
    day(offset: number, time = '09:00'): number {
      const [hours = 0, minutes = 0] = time.split(':').map(Number)
      return today + offset * DAY + (hours * 60 + minutes) * MINUTE
    },
  }
}

/** A time as the services write it into texts, such as "2026-03-18 09:30". */
export const timeText = (time: number) => new Date(time + ZONE).toISOString().slice(0, 16).replace('T', ' ')
