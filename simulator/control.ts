import type { Hono } from 'hono'
import { html } from 'hono/html'
import { codesDesk } from './codesDesk'
import type { Simulation } from './simulation'
import type { World } from './world'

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

  app.get('/__platform/', (context) => context.html(reviewDesk(world())))

  app.get('/__platform/codes', (context) => context.html(codesDesk(world(), new URL(context.req.url).origin)))

  /** Passes or refuses what waits for a review: the one named, or all. */
  app.post('/__platform/review', async ({ req, redirect }) => {
    const { id, pass, opinion } = (await req.parseBody()) as Record<string, string | undefined>
    const { find, review } = world().applications
    for (const waiting of find({ authStatus: 1, ...(id && { id }) }))
      review(waiting, pass !== 'no', opinion || undefined)
    return redirect('/__platform/', 303)
  })

  app.post('/__platform/visitor', async ({ req, redirect }) => {
    world().visitor = String((await req.parseBody()).phone)
    return redirect('/__platform/', 303)
  })
}

const KINDS = { realName: '实名认证', corp: '企业认证', human: '自然人认证', join: '加入企业', role: '业务开通' }

/** The page on which a demonstrator plays the platform's reviewer. */
function reviewDesk({ applications, people, subjects, visitor }: World) {
  const rows = applications.find({ authStatus: 1 }).map(({ id, kind, personId, subjectId }) => {
    const { name, phone } = people.find((person) => person.id === personId) ?? { name: '', phone: '' }
    const subject = subjects.find((one) => one.subjectId === subjectId)?.subjectName
    return html`<form method="post" action="/__platform/review">
      <input type="hidden" name="id" value="${id}" />
      <b>${KINDS[kind]}</b> ${name} ${phone} ${subject}
      <input name="opinion" placeholder="审核意见" />
      <button name="pass" value="yes">通过</button> <button name="pass" value="no">不通过</button>
    </form>`
  })
  return html`<!doctype html>
    <html lang="zh-CN">
      <meta charset="utf-8" />
      <title>审核台</title>
      <style>
        body {
          font: 16px/2.6 system-ui;
          max-width: 860px;
          margin: 32px auto;
        }
      </style>
      <p><a href="/__platform/codes">证书二维码</a></p>
      <h1>待审核的申请</h1>
      ${rows.length ? rows : '目前没有。'}
      <h1>外部链接</h1>
      <form method="post" action="/__platform/visitor">
        打开链接的人
        <select name="phone">
          ${people.map(({ name, phone }) => html`<option value="${phone}" ${phone === visitor && 'selected'}>${phone} ${name}</option>`)}
        </select>
        <button>确定</button>
      </form>
    </html>`
}
