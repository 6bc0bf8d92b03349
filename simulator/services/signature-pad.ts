import { readFileSync } from 'node:fs'
import { service } from '../service'

const page = readFileSync(new URL('../pages/signature-pad.html', import.meta.url))

/** The vendor's page on which experts sign. */
export default service('/signature-pad', {
  'GET /scan open': () => new Response(page, { headers: { 'Content-Type': 'text/html; charset=utf-8' } }),
})
