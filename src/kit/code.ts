import { retry } from 'es-toolkit'
import { http } from './http'
import { ask } from './notices'

const PAUSE_MS = 1000

/** Loads code on demand, and tries again after a short failure of the network. */
export async function fetchCode<Code>(load: () => Promise<Code>): Promise<Code> {
  try {
    return await retry(load, { retries: 1, delay: PAUSE_MS })
  } catch {
    throw new Error('加载失败，请检查网络')
  }
}

/** Reloads the app if the server no longer has this code, because a newer version was installed. */
export const renewApp = (): Promise<void> =>
  http({ method: 'GET', url: location.pathname, reply: 'text' }).then(
    () => location.reload(),
    () => {},
  )

/** For code that a tap has asked for, and that has no place on the screen to say that it did not come. */
export async function offerRenewal({ message }: Error): Promise<undefined> {
  if (await ask({ text: message, confirm: '重新加载' })) await renewApp()
}
