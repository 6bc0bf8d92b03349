import { vi } from 'vitest'

export interface SentCall {
  method: string
  path: string
  /** The body, or the query of a GET. */
  data: any
}

/**
 * Lets a test play the platform. Each call is answered by the last part of its path: with data, with a whole reply where
 * there is a word of `success`, with a `Response` as it is, or not at all where an error is given. A function makes its
 * answer of what was sent, at once or with a promise. Tells what was asked, in order.
 */
export function answerCalls(answers: Record<string, unknown>): SentCall[] {
  const sent: SentCall[] = []
  vi.stubGlobal('fetch', async (address: string, { method = 'GET', body }: RequestInit) => {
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
