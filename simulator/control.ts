import type { Hono } from 'hono'
import { serveStatic } from '@hono/node-server/serve-static'
import { fileURLToPath } from 'node:url'
import { codesDesk } from './desks/codes'
import { reviewDesk } from './desks/review'
import { startDesk } from './desks/start'
import type { LogEntry } from './requests'
import type { World } from './world'
import { review } from './world/newcomers'

const PDF_LIBRARY = fileURLToPath(new URL('.', import.meta.resolve('pdfjs-dist/package.json')))

/** What can be done with the simulation from outside. */
interface Simulation {
  log: LogEntry[]
  tell: (address: string, how: object) => void
  reset: () => void
}

/** What tests and demonstrators ask of the simulation itself, below "/__platform/". */
export function control(app: Hono, { log, tell, reset }: Simulation, world: () => World): void {
  app.get('/__platform/log', ({ json }) => json(log))

  app.post('/__platform/tell', async ({ req, json }) => {
    const { address, ...how } = await req.json()
    tell(address, how)
    return json({ address, ...how })
  })

  app.post('/__platform/reset', ({ json }) => {
    reset()
    return json({})
  })

  app.get('/__platform/', (context) => context.html(startDesk(world().people)))

  app.get('/__platform/desk', (context) => context.html(reviewDesk(world())))

  app.get('/__platform/codes', (context) => context.html(codesDesk(world(), new URL(context.req.url).origin)))

  app.get('/__platform/waiting', ({ json }) => json({ waiting: world().applications.find({ authStatus: 1 }).length }))

  /** Passes or refuses what waits for a review: the one named, or all. */
  app.post('/__platform/review', async ({ req, redirect }) => {
    const { id, pass, opinion } = (await req.parseBody()) as Record<string, string | undefined>
    for (const waiting of world().applications.find({ authStatus: 1, ...(id && { id }) }))
      review(waiting, pass !== 'no', opinion || undefined, world())
    return redirect('/__platform/desk', 303)
  })

  /** What draws documents on phones that have no viewer for them. */
  app.get(
    '/__platform/pdf/*',
    serveStatic({ root: PDF_LIBRARY, rewriteRequestPath: (path) => path.replace('/__platform/pdf', '') }),
  )

  app.post('/__platform/visitor', async ({ req, redirect }) => {
    world().visitor = String((await req.parseBody()).phone)
    return redirect('/__platform/desk', 303)
  })
}
