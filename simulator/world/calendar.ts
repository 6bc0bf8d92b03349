export type Calendar = ReturnType<typeof calendar>

/** Dates of the simulated world lie around the day on which it begins. */
export function calendar(now: () => number) {
  const today = new Date(now())
  return {
    now,
    ago: (hours: number) => now() - hours * 3_600_000,
    /** A moment some days from today, such as `day(-3, '14:30')`, in milliseconds. */
    day(offset: number, time = '09:00'): number {
      const [hours, minutes] = time.split(':').map(Number)
      return new Date(today.getFullYear(), today.getMonth(), today.getDate() + offset, hours, minutes).getTime()
    },
  }
}
