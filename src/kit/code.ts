import { retry } from 'es-toolkit'
import { http } from './http'

const PAUSE_MS = 1000

/** Fetches code that is needed only now. A dead spot of a second does no harm. */
export async function fetchCode<Code>(load: () => Promise<Code>): Promise<Code> {
  try {
    return await retry(load, { retries: 1, delay: PAUSE_MS })
  } catch {
    throw new Error('加载失败，请检查网络')
  }
}

/** Where the server answers and only the code is gone, a newer app has taken the place of this one. */
export const renewApp = (): Promise<void> =>
  http({ method: 'GET', url: location.pathname, reply: 'text' }).then(
    () => location.reload(),
    () => {},
  )
