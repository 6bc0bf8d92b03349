import { replaceScreen, scanCode, toast } from '@/kit'
import { session } from '@/session'

/** Reads a code, and leads to the screen that answers it. */
export async function scan(): Promise<void> {
  if (!session.token.get()) return void toast('您未登录，请登录后重试')
  const code = await scanCode()
  if (code) answerCode(code.result)
}

/** A request is a record with its id and address. Any other text is for vendors who know what to do with it. */
export function answerCode(text: string): void {
  const { guid, url } = recordIn(text)
  if (guid && url) replaceScreen('/packages_certificate/pages/ca-use', { guid, url })
  else replaceScreen('/packages_certificate/pages/ca-other-use', { result: text })
}

function recordIn(text: string): { guid?: unknown; url?: unknown } {
  try {
    return text.startsWith('{') ? JSON.parse(text) : {}
  } catch {
    return {}
  }
}
