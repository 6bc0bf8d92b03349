import { retry } from 'es-toolkit'
import { ToldError } from './errors'
import { httpText } from './http'
import { ask } from './notices'

const PAUSE_MS = 1000

/**
 * Loads code on demand, and tries again after a short failure of the network. Where the server answers but no longer has
 * the code, a newer version was installed: then it offers to reload the app.
 */
export async function fetchCode<Code>(load: () => Promise<Code>): Promise<Code> {
  try {
    return await retry(() => load().catch(forgetFailure), { retries: 1, delay: PAUSE_MS })
  } catch {
    await httpText(location.pathname).catch(() => {
      throw new Error('无法连接服务器，请稍后重试')
    })
    void offerReload()
    throw new ToldError('应用已更新')
  }
}

/**
 * iPhones keep the failure of a file that was asked for ahead, also through a reload, and never ask for it again. Asking
 * for it in another way ends that.
 */
async function forgetFailure(failure: unknown): Promise<never> {
  const ahead = document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]')
  await Promise.allSettled([...ahead].map(({ href }) => fetch(href)))
  throw failure
}

async function offerReload(): Promise<void> {
  if (await ask({ text: '应用已更新', confirm: '重新加载' })) location.reload()
}
