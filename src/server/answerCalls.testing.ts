import { vi } from 'vitest'

export interface SentCall {
  method: string
  path: string
  /** The body, or the query of a GET. */
  data: any
}

/**
 * Plays the platform in a test. Each call gets the answer under the last part of its path: data, a whole reply (if it
 * has `success`), a `Response`, or an `Error` for no answer. A function gets what was sent, and returns the answer.
 * Returns the list of calls.
 */
export function answerCalls(answers: Record<string, unknown>): SentCall[] {
  const sent: SentCall[] = []
  vi.stubGlobal('fetch', async (address: string, { method = 'GET', body, headers }: RequestInit) => {
    // Browsers send none either.
    if (/[^\0-\xff]/.test(JSON.stringify(headers))) throw new TypeError('a header with other signs than Latin ones')
    const { pathname: path, searchParams } = new URL(address, location.href)
    const text = String(body ?? searchParams)
    const isJson = /^[[{]/.test(text)
    const data = isJson ? JSON.parse(text) : Object.fromEntries(new URLSearchParams(text))
    sent.push({ method, path, data })
    const given = answers[path.split('/').at(-1)!]
    const answer = await (typeof given === 'function' ? given(data) : given)
    if (answer instanceof Error) throw answer
    if (answer instanceof Response) return answer.clone()
    const isReply = answer instanceof Object && 'success' in answer
    return Response.json(isReply ? answer : { success: true, data: answer })
  })
  return sent
}
