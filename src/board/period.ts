import dayjs from 'dayjs'
import { timeNow } from '@/server/api/serverTime'

export interface Period {
  startTime: number
  endTime: number
}

/** The year that ends now, by the platform's clock. */
export async function lastYear(): Promise<Period> {
  const endTime = await timeNow()
  return { startTime: dayjs(endTime).subtract(1, 'year').valueOf(), endTime }
}
