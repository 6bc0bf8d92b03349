import { toQuery, type Params } from './address'
import { NoReply } from './errors'

type ReplyKind = 'json' | 'text' | 'bytes'

export interface HttpRequest {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  url: string
  /** Sent as query by GET, as a form if the content type says so, otherwise as JSON. */
  data?: unknown
  headers?: Record<string, string>
  reply?: ReplyKind
  timeout?: number
  /** Cookies go along to other servers too. */
  withCookies?: boolean
  /** A low one lets all others pass. Older phones keep to the order. */
  priority?: RequestPriority
}

export interface HttpReply {
  status: number
  headers: Headers
  body: any
}

export const REQUEST_TIMEOUT = 60_000

export async function http(request: HttpRequest): Promise<HttpReply> {
  const { method, headers = {}, data, reply = 'json', timeout = REQUEST_TIMEOUT, withCookies, priority } = request
  const asQuery = method === 'GET'
  const isForm = headers['Content-Type']?.startsWith('application/x-www-form-urlencoded')
  try {
    const answer = await fetch(asQuery ? withQuery(request.url, data) : request.url, {
      method,
      headers,
      body: asQuery ? undefined : isForm ? formText(data) : JSON.stringify(data ?? {}),
      signal: AbortSignal.timeout(timeout),
      credentials: withCookies ? 'include' : 'same-origin',
      priority,
    })
    return { status: answer.status, headers: answer.headers, body: await readBody(answer, reply) }
  } catch {
    throw new NoReply()
  }
}

/** Fetches a page's text, such as the HTML body of an announcement, without headers or token. No page is empty. */
export async function httpText(url: string): Promise<string> {
  const { status, body } = await http({ method: 'GET', url, reply: 'text' })
  if (status !== 200 || !body) throw new NoReply()
  return body
}

async function readBody(answer: Response, reply: ReplyKind): Promise<unknown> {
  if (reply === 'bytes') return answer.arrayBuffer()
  const text = await answer.text()
  if (reply === 'text') return text
  try {
    return parseJson(text)
  } catch {
    return text
  }
}

/**
 * Reads what others have written. A record with Vue's own marks would be drawn as a part of the screen, with the markup
 * and the scripts of its author. Phones look for them slowly, so only texts that may have some are searched.
 */
export const parseJson = (text: string) => JSON.parse(text, /__v_|\\u00[57]/.test(text) ? withoutMarks : undefined)
const withoutMarks = (key: string, value: unknown) => (key.startsWith('__v_') ? undefined : value)

/** `key=value` pairs, as the parameters of a screen. */
const formText = (data: unknown): string => new URLSearchParams(toQuery((data ?? {}) as Params)).toString()

function withQuery(url: string, data: unknown): string {
  const query = formText(data)
  return query ? url + (url.includes('?') ? '&' : '?') + query : url
}
