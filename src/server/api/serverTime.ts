import { withTimeout } from 'es-toolkit'
import { clock } from '@/kit'
import { prefix } from '@/session'
import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'PURCHASE_PATH' })

/** The platform's time in milliseconds, against which deadlines are held; the phone's where the platform has none. */
export async function getServerTime(): Promise<number> {
  const phoneTime = clock.now()
  const { success, data } = await get(`/${prefix() || 'cg'}/homepage/systemTime`)<number>()
  return (success && Number(data)) || phoneTime
}

/** The platform's time or, where that is slow to come or fails, the phone's: nobody waits long for it. */
export const timeNow = (): Promise<number> => withTimeout(getServerTime, 3000).catch(clock.now)
