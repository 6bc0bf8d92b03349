import { withTimeout } from 'es-toolkit'
import { clock } from '@/kit'
import { getServerTime } from '@/server/api/serverTime'

/** The platform's time or, where that is slow to come, the phone's: no record waits long for it. */
export const timeNow = (): Promise<number> => withTimeout(getServerTime, 3000).catch(clock.now)
