import type { Hono } from 'hono'
import type { Platform } from './server'
import type { World } from './world'

/** What tests and demonstrators ask of the simulation itself, below "/__platform/". */
export function control(
  app: Hono,
  { log, tell, reset }: Pick<Platform, 'log' | 'tell' | 'reset'>,
  world: () => World,
): void {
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

  /** Passes or refuses what waits for a review: the one named, or all. */
  app.post('/__platform/review', async ({ req, json }) => {
    const { id, pass = true, opinion } = await req.json()
    const { find, review } = world().applications
    const waiting = find({ authStatus: 1, ...(id ? { id } : {}) })
    for (const application of waiting) review(application, pass, opinion)
    return json({ reviewed: waiting.length })
  })
}
