import dayjs from 'dayjs'
import { getServerTime } from '@/server/api/serverTime'
import { clock } from '@/kit'

export interface Period {
  startTime: number
  endTime: number
}

/** The year that ends now, by the platform's clock. */
export async function lastYear(): Promise<Period> {
  const endTime = await getServerTime().catch(clock.now)
  return { startTime: dayjs(endTime).subtract(1, 'year').valueOf(), endTime }
}
