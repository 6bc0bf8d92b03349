import dayjs from 'dayjs'
import { projectCommonApi } from '@/server/api/projectCommonApi'
import { clock } from '@/kit'

export interface Period {
  startTime: number
  endTime: number
}

/** The year that ends now, by the platform's clock. */
export async function lastYear(): Promise<Period> {
  const endTime = await projectCommonApi.getServerTime().catch(clock.now)
  return { startTime: dayjs(endTime).subtract(1, 'year').valueOf(), endTime }
}
