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
