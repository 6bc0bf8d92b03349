import { spawnSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import type { Page } from 'playwright-core'
import { allScreens } from './addresses'
import { causesIn } from './causes'
import { SHAPES } from './layout'
import { KINDS } from './replies'
import { listCauses } from './report'
import { INJECTIONS } from './samples'
import { visitAll, type Finding } from './visits'

const HELP = `Opens every screen at phone size under each kind of replies, and reports what breaks. Ends with 1 if anything does.

  npm run walk-all --                    all screens, all kinds
    --screens REGEX                      only these
    --kinds ${Object.keys(KINDS).join(',')} only these
    --taps                               also taps whatever can be tapped
    --inject                             in place of the kinds: script samples in every text
    --account 13900000003                who has logged in
    --shape ${Object.keys(SHAPES).join('|').padEnd(28)} on such a phone; large has type at 200 %
    --workers 3                          how many phones at the same time
    --skip 'tabbar/index still loading'  leaves out findings whose "ADDRESS CAUSE" matches
    --shots DIR                          a picture of each screen with findings`

const { values } = parseArgs({
  options: {
    screens: { type: 'string', default: '' },
    kinds: { type: 'string', default: Object.keys(KINDS).join() },
    taps: { type: 'boolean', default: false },
    inject: { type: 'boolean', default: false },
    account: { type: 'string' },
    shape: { type: 'string', default: 'usual' },
    workers: { type: 'string', default: '8' },
    skip: { type: 'string' },
    shots: { type: 'string' },
    help: { type: 'boolean' },
  },
})
if (values.help) {
  console.log(HELP)
  process.exit()
}

const began = Date.now()
const dist = mkdtempSync(join(tmpdir(), 'walk-all-'))
process.on('exit', () => rmSync(dist, { recursive: true, force: true }))
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(130))

// A development build warns, and its errors can be traced back to their lines.
const { status } = spawnSync(
  'npx',
  ['vite', 'build', '--mode', 'development', '--sourcemap', '--outDir', dist, '--emptyOutDir', '--logLevel', 'error'],
  { stdio: 'inherit', env: { ...process.env, NODE_ENV: 'development' } },
)
if (status) process.exit(status)

const screens = allScreens().filter(({ route }) => new RegExp(values.screens).test(route))
const chosen = values.kinds.split(',').map((kind) => [kind, KINDS[kind]!] as const)
const kinds = values.inject ? { inject: INJECTIONS } : Object.fromEntries(chosen)

async function shoot(page: Page, { route, kind, way }: Finding) {
  if (!values.shots) return
  mkdirSync(values.shots, { recursive: true })
  await page.screenshot({
    path: join(values.shots, `${[route, kind, way].join(' ').trim().replace(/[/ ]/g, '_')}.png`),
  })
}
const findings = await visitAll({
  dist,
  screens,
  kinds,
  phones: Number(values.workers),
  account: values.account,
  shape: SHAPES[values.shape],
  taps: values.taps,
  onFindings: shoot,
})

/** Among garbage all kinds of things go wrong; these must not. */
const OF_INJECTION = ['script ran', 'script address', 'token sent away', 'uncaught error', 'visit failed']
const causeOf = causesIn(dist)
const left = findings
  .filter(({ what }) => !values.inject || OF_INJECTION.includes(what))
  .map((finding) => {
    const place = finding.what === 'uncaught error' && causeOf(finding.detail)
    return place ? { ...finding, cause: `${finding.cause} · ${place}` } : finding
  })
  .filter(({ route, what, cause }) => !values.skip || !new RegExp(values.skip).test(`${route} ${what}: ${cause}`))

const seconds = Math.round((Date.now() - began) / 1000)
console.log(`${screens.length} screens; ${seconds} s\n`)
for (const kind of Object.keys(kinds)) {
  const its = left.filter((finding) => finding.kind === kind)
  const count = new Set(its.map(({ route }) => route)).size
  console.log(
    `${its.length ? 'FAULTS' : 'ok    '} ${kind.padEnd(8)} ${count} screens with findings, ${its.length} findings`,
  )
}
console.log(listCauses(left))
process.exit(left.length ? 1 : 0)
