import { replaceScreen, scanCode, toast } from '@/kit'
import { session } from '@/session'

/** Reads a code, and leads to the screen that answers it. `prepare` runs where that takes a certificate. */
export async function scan(prepare?: () => void): Promise<void> {
  if (!session.token.get()) return void toast('您未登录，请登录后重试')
  const code = await scanCode()
  if (code) answerCode(code.result, prepare)
}

/** A request is a record with its id and address. Any other text is for vendors who know what to do with it. */
export function answerCode(text: string, prepare?: () => void): void {
  const { guid, url } = recordIn(text)
  if (!guid || !url) return void replaceScreen('/packages_certificate/pages/ca-other-use', { result: text })
  prepare?.()
  replaceScreen('/packages_certificate/pages/ca-use', { guid, url })
}

function recordIn(text: string): { guid?: unknown; url?: unknown } {
  try {
    return text.startsWith('{') ? JSON.parse(text) : {}
  } catch {
    return {}
  }
}
