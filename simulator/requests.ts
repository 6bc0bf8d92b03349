import type { Context } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import type { Declared } from './addresses'
import { platforms } from './facts/companies'
import { Refusal } from './refusal'
import { Paged, type Call } from './service'
import type { World } from './world'

export interface LogEntry {
  time: number
  method: string
  /** Without the platform's own prefix. */
  path: string
  platformId: string
  params: unknown
  status: number
  /** Why the request was turned away, or what its person would have got by text message. */
  remarks: string[]
}

const CONTENT_TYPES = {
  json: 'application/json',
  form: 'application/x-www-form-urlencoded',
  multipart: 'multipart/form-data',
}

/** Ends a request with a failing status instead of the services' envelope. */
class TurnedAway extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    message: string,
  ) {
    super(message)
  }
}

/** Answers a request by its declared address, after the checks that every address shares. */
export async function respond(
  context: Context,
  declared: Declared | 'unknown address' | 'wrong method',
  world: World,
  entry: LogEntry,
): Promise<Response> {
  try {
    if (declared === 'unknown address') throw new TurnedAway(404, declared)
    if (declared === 'wrong method') throw new TurnedAway(405, declared)
    const call = callOf(context, world, entry)
    if (!declared.open) void call.account
    const params = await paramsOf(context, declared)
    entry.params = withoutSecrets(params)
    const data = await declared.answer(params, call)
    if (data instanceof Response) return data
    return context.json({ success: true, data: data instanceof Paged ? data.page(params) : (data ?? null) })
  } catch (error) {
    if (error instanceof Refusal) return context.json({ success: false, errMessage: error.message })
    const status = error instanceof TurnedAway ? error.status : 500
    entry.remarks.push(status === 500 ? String((error as Error).stack) : (error as Error).message)
    return context.json({ error: 'refused', error_description: (error as Error).message }, status)
  }
}

/** The platform that an address names. What all platforms share answers for the one on which its caller works. */
export const platformOf = (url: string, workplace = platforms[0]) =>
  platforms.find(({ path }) => new URL(url).pathname.startsWith(`/${path}/`)) ?? workplace

function callOf(context: Context, world: World, entry: LogEntry): Call {
  const { p: _identity, ...path } = context.req.param() as Record<string, string>
  const token = context.req.header('Authorization')?.replace('Bearer ', '') ?? ''
  return {
    world,
    token,
    path,
    platform: platformOf(context.req.url, world.workplaces.get(token)),
    origin: new URL(context.req.url).origin,
    remark: (text) => entry.remarks.push(text),
    get account() {
      const account = world.logins.get(token)
      if (!account) throw new TurnedAway(401, token ? 'expired token' : 'missing token')
      return account
    },
  }
}

async function paramsOf({ req }: Context, { method, type }: Declared) {
  if (method === 'GET') return req.query()
  const sent = req.header('Content-Type') ?? 'none'
  if (!sent.startsWith(CONTENT_TYPES[type])) throw new TurnedAway(415, `content type ${sent} instead of ${type}`)
  return type === 'json' ? req.json() : req.parseBody()
}

const withoutSecrets = (params: object) =>
  Object.fromEntries(
    Object.entries(params).map(([key, value]) => [key, /password|secret|token|^pin$/i.test(key) ? '***' : value]),
  )
