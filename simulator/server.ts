import { getRequestListener } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import type { MiddlewareHandler } from 'hono'
import { compress } from 'hono/compress'
import { once } from 'node:events'
import { createServer, type RequestListener, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { simulate } from './simulation'

interface Options {
  port?: number
  /** When the simulated world begins; its dates lie around that day. */
  today?: Date
  /** Serves the client too: as the build left it, or live with hot reload. */
  client?: 'built' | 'live'
  /** Where the built client lies. */
  dist?: string
  /** May answer in place of the platform, or change its answer. None at all cuts the connection. */
  between?: (request: Request, answer: () => Promise<Response>) => Promise<Response | undefined>
  /** Gets a line for each request that was turned away and each text message sent. */
  report?: (line: string) => void
}

/**
 * Files under `assets` have a new name with each change. The page asks each time, runs no script but the client's,
 * stands in no foreign page, and no other window can send it elsewhere.
 */
const sentAlong: MiddlewareHandler = async (context, next) => {
  await next()
  const isKept = context.req.path.startsWith('/assets/')
  context.header('Cache-Control', isKept ? 'public, max-age=31536000, immutable' : 'no-cache')
  context.header('Content-Security-Policy', POLICY)
  context.header('Cross-Origin-Opener-Policy', 'same-origin-allow-popups')
}
const POLICY = "script-src 'self'; object-src 'none'; base-uri 'none'; frame-ancestors 'self'"

/** The portal's own place for the client, to which links from outside lead. */
const PORTAL = /^\/web-pellmar-h5\//

export async function startPlatform({ port = 0, today, client, dist = 'dist', between, report }: Options = {}) {
  const ahead = today ? today.getTime() - Date.now() : 0
  const { simulation, app, owns } = await simulate(() => Date.now() + ahead, report)
  if (client === 'built') app.get('*', compress(), sentAlong, serveStatic({ root: dist, precompressed: true }))

  const platform = getRequestListener(async (request, env) => {
    const answer = async () => app.fetch(request, env)
    const reply = between ? await between(request, answer) : await answer()
    if (reply) return reply
    env.outgoing.destroy()
    return RESPONSE_ALREADY_SENT
  })
  const server = createServer((request, response) => {
    request.url = request.url!.replace(PORTAL, '/')
    const asksForFile = request.method === 'GET' && !request.headers.authorization && !owns(request.url)
    const answer = live && asksForFile ? live : platform
    void answer(request, response)
  })
  const live = client === 'live' ? await liveClient(server) : undefined
  server.listen(port)
  await once(server, 'listening')

  return {
    ...simulation,
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    async close() {
      server.closeAllConnections()
      server.close()
      await once(server, 'close')
    },
  }
}

async function liveClient(server: Server): Promise<RequestListener> {
  const vite = await import('vite')
  const { middlewares } = await vite.createServer({
    appType: 'mpa',
    server: { middlewareMode: true, hmr: { server } },
  })
  return middlewares
}
