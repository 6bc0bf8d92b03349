import { clock } from '@/kit'
import { prefix } from '@/session'
import type { Asking, Verbs } from '../endpoints'

/** The platform's time in milliseconds, against which deadlines are held; the phone's where the platform has none. */
export const serverTime =
  ({ get }: Verbs) =>
  async (params?: unknown, { kind = 'cg', ...asking }: Asking = {}): Promise<number> => {
    const phoneTime = clock.now()
    const ask = get(`/${prefix() || kind}/homepage/systemTime`, 'PURCHASE_PATH')
    const { success, data } = await ask<number>(params, asking)
    return (success && Number(data)) || phoneTime
  }
