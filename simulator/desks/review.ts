import { html } from 'hono/html'
import type { World } from '../world'
import { KINDS } from '../world/applications'
import { page } from './page'

/** Here a demonstrator plays the platform's reviewer. What comes in meanwhile appears by itself. */
export function reviewDesk({ applications, people, subjects, visitor }: World) {
  const waiting = applications.find({ authStatus: 1 }).reverse()
  const rows = waiting.map(({ id, kind, personId, subjectId }) => {
    const { name, phone } = people.find((person) => person.id === personId) ?? { name: '', phone: '' }
    const subject = subjects.find((one) => one.subjectId === subjectId)?.subjectName
    return html`<form method="post" action="/__platform/review">
      <input type="hidden" name="id" value="${id}" />
      <b>${KINDS[kind]}</b> ${name} ${phone} ${subject}
      <input name="opinion" placeholder="审核意见" />
      <button name="pass" value="yes">通过</button> <button name="pass" value="no">不通过</button>
    </form>`
  })
  return page(
    '审核台',
    html`<style>
        body {
          padding: 0;
        }
        form {
          margin: 6px 0;
        }
      </style>
      <h2>待审核的申请</h2>
      ${rows.length ? rows : '目前没有。'}
      <h2>外部链接</h2>
      <form method="post" action="/__platform/visitor">
        打开链接的人
        <select name="phone">
          ${people.map(({ name, phone }) => html`<option value="${phone}" ${phone === visitor && 'selected'}>${phone} ${name}</option>`)}
        </select>
        <button>确定</button>
      </form>
      <script>
        // The phone beside this desk looks again, as it does when its person comes back to it.
        parent.document.querySelector('.phone')?.contentDocument.dispatchEvent(new Event('visibilitychange'))
        const shown = document.querySelectorAll('b').length
        setInterval(async () => {
          const { waiting } = await (await fetch('/__platform/waiting')).json()
          const isTyping = document.querySelector('[name=opinion]:not(:placeholder-shown)')
          if (waiting !== shown && !isTyping) location.reload()
        }, 2000)
      </script>`,
  )
}
