import { Hono, type Context } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { getPath } from 'hono/utils/url'
import { setTimeout as pause } from 'node:timers/promises'
import { findAddresses } from './addresses'
import { control } from './control'
import { platforms } from './facts/companies'
import { platformOf, respond, type LogEntry } from './requests'
import { createWorld } from './world'
import { letColleaguesAgree } from './world/decisions'

/** How an address answers in place of its own way. */
export interface Told {
  /** Refuses with this text. */
  refuse?: string
  status?: number
  /** A business code, such as 1016 for an account that has logged in elsewhere. */
  code?: number
  /** Milliseconds until the answer. */
  delay?: number
  never?: boolean
  /** Does what it is asked to, but its answer doesn't get through. */
  lost?: boolean
}

const PREFIX = new RegExp(`^/(${platforms.map(({ path }) => path).join('|')})(?=/)`)
const LOG_LENGTH = 2000

/** The platform's world with everything that answers for it; `report` gets a line for each remark in the log. */
export async function simulate(now: () => number, report?: (line: string) => void) {
  const log: LogEntry[] = []
  const told = new Map<string, Told>()
  let world = createWorld(now)

  const simulation = {
    /** All requests, oldest first. */
    log,
    /** Makes every address that ends like this answer otherwise. An empty record brings it back. */
    tell: (address: string, how: Told) => void told.set(address, how),
    /** Begins a new world, and forgets what was told and logged. */
    reset() {
      log.length = 0
      told.clear()
      world = createWorld(now)
    },
  }

  const answer = (declared: Parameters<typeof respond>[1]) => async (context: Context) => {
    const { method, path, url } = context.req
    const { platformId } = platformOf(url)
    const entry: LogEntry = { time: now(), method, path, platformId, params: {}, status: 0, remarks: [] }
    log.push(entry)
    if (log.length > LOG_LENGTH) log.shift()

    const [, how = {}] = [...told].find(([end]) => path.endsWith(end)) ?? []
    if (how.never) return new Promise<Response>(() => {})
    if (how.delay) await pause(how.delay)
    letColleaguesAgree(world)
    const answered = inPlace(context, how) ?? (await respond(context, declared, world, entry))
    const reply = how.lost ? context.json({ error: 'lost' }, 504) : answered
    entry.status = reply.status
    for (const remark of entry.remarks) report?.(`${reply.status} ${method} ${path}: ${remark}`)
    return reply
  }

  const addresses = await findAddresses()
  const app = new Hono({ getPath: (request) => getPath(request).replace(PREFIX, '') })
  control(app, simulation, () => world)
  for (const declared of addresses) app.on(declared.method, declared.route, answer(declared))
  for (const { route } of addresses) app.all(route, answer('wrong method'))
  app.notFound(answer('unknown address'))

  const rooms = new Set(['__platform', ...addresses.map(({ route }) => route.split('/')[1])])
  return {
    simulation,
    app,
    /** Whether an address belongs to the platform, not to the client's own files. */
    owns: (url: string) => rooms.has(url.replace(PREFIX, '').split(/[/?]/)[1]),
  }
}

function inPlace(context: Context, { refuse, status, code }: Told): Response | undefined {
  if (status) return context.json({ error: 'told' }, status as ContentfulStatusCode)
  if (refuse || code) return context.json({ success: false, errMessage: refuse, code })
}
