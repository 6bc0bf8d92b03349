import { replaceScreen, scanCode, toast } from '@/kit'
import { session } from '@/session'
import { readJson } from '@/values/texts'

/** Scans a code and opens the screen that answers it. `prepare` runs before that screen, if a certificate is needed. */
export async function scan(prepare?: () => void): Promise<void> {
  if (!session.token.get()) return void toast('您未登录，请登录后重试')
  const code = await scanCode()
  if (code) initScanCode(code.result, prepare)
}

/** The result goes to this address, so it must hide no other server, as "https://platform.cn@other.cn" does. */
const READABLE = /^[\w:/.,;=+%~-]+([?#]|$)/

/**
 * Opens the screen for a scanned text. A request is JSON with an id and an address; any other text is for certain
 * vendors.
 */
export function initScanCode(text: string, prepare?: () => void): void {
  const { guid, url } = readJson<{ guid?: unknown; url?: string }>(text) ?? {}
  if (!guid || !url || !READABLE.test(url))
    return void replaceScreen('/packages_certificate/pages/ca-other-use', { result: text })
  prepare?.()
  replaceScreen('/packages_certificate/pages/ca-use', { guid, url })
}
