import { getRequestListener } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono, type Context } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { getPath } from 'hono/utils/url'
import { createServer, type RequestListener, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { setTimeout as pause } from 'node:timers/promises'
import { findAddresses } from './addresses'
import { control } from './control'
import { platformOf, respond, type LogEntry } from './requests'
import { createWorld } from './world'
import { platforms } from './world/companies'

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
}

interface Options {
  port?: number
  /** When the simulated world begins; its dates lie around that day. */
  today?: Date
  /** Serves the client too: as the build left it, or live with hot reload. */
  client?: 'built' | 'live'
  /** Gets a line for each request that was turned away and each text message sent. */
  report?: (line: string) => void
}

export type Platform = Awaited<ReturnType<typeof startPlatform>>

const PREFIX = new RegExp(`^/(${platforms.map(({ path }) => path).join('|')})(?=/)`)
/** The portal's own place for the client, to which links from outside lead. */
const PORTAL = /^\/web-pellmar-h5\//
const LOG_LENGTH = 2000

export async function startPlatform({ port = 0, today, client, report }: Options = {}) {
  const ahead = today ? today.getTime() - Date.now() : 0
  const now = () => Date.now() + ahead
  const log: LogEntry[] = []
  const told = new Map<string, Told>()
  let world = createWorld(now)

  const platform = {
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
    const reply = inPlace(context, how) ?? (await respond(context, declared, world, entry))
    entry.status = reply.status
    for (const remark of entry.remarks) report?.(`${reply.status} ${method} ${path}: ${remark}`)
    return reply
  }

  const addresses = await findAddresses()
  const app = new Hono({ getPath: (request) => getPath(request).replace(PREFIX, '') })
  control(app, platform, () => world)
  for (const declared of addresses) app.on(declared.method, declared.route, answer(declared))
  for (const { route } of addresses) app.all(route, answer('wrong method'))
  if (client === 'built') app.get('*', serveStatic({ root: 'dist' }))
  app.all('*', answer('unknown address'))

  const listener = getRequestListener(app.fetch)
  const own = new Set(['__platform', ...addresses.map(({ route }) => route.split('/')[1])])
  const isOwn = (url: string) => own.has(url.replace(PREFIX, '').split(/[/?]/)[1])
  const server = createServer((request, response) => {
    request.url = request.url!.replace(PORTAL, '/')
    if (live && request.method === 'GET' && !isOwn(request.url)) live(request, response)
    else void listener(request, response)
  })
  const live = client === 'live' ? await liveClient(server) : undefined
  await new Promise<void>((listening) => server.listen(port, listening))

  return {
    ...platform,
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    async close() {
      server.closeAllConnections()
      await new Promise((closed) => server.close(closed))
    },
  }
}

function inPlace(context: Context, { refuse, status, code }: Told): Response | undefined {
  if (status) return context.json({ error: 'told' }, status as ContentfulStatusCode)
  if (refuse || code) return context.json({ success: false, errMessage: refuse, code })
}

async function liveClient(server: Server): Promise<RequestListener> {
  const vite = await import('vite')
  const { middlewares } = await vite.createServer({
    appType: 'mpa',
    server: { middlewareMode: true, hmr: { server } },
  })
  return middlewares
}
