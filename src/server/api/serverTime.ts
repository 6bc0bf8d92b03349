import { withTimeout } from 'es-toolkit'
import { clock } from '@/kit'
import { prefix } from '@/session'
import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'PURCHASE_PATH' })

/** The platform's time in milliseconds, which decides about deadlines. If the platform sends none, the phone's time. */
export async function getServerTime(): Promise<number> {
  const phoneTime = clock.now()
  const { success, data } = await get(`/${prefix() || 'cg'}/homepage/systemTime`)<number>()
  return (success && Number(data)) || phoneTime
}

/** The platform's time; if that does not come within three seconds, the phone's. */
export const timeNow = (): Promise<number> => withTimeout(getServerTime, 3000).catch(clock.now)
