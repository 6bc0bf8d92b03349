import { execSync } from 'node:child_process'
import { gzipSync } from 'node:zlib'
import { chromium, type CDPSession } from 'playwright-core'
import { findChromium } from '../scripts/chromium'
import { startPlatform } from '../simulator/server'
import { openAll, waitForBoard } from './wholeApp'
import { waitForLogin, waitForRecord } from './slowNetwork'

/** The budgets of the house, measured within one run. */
declare const bench: {
  record: () => number
  workbench: () => number
  feed: () => number
  keystroke: () => Promise<number>
  screens: (count: number) => Promise<void>
}

execSync('npx vite build --logLevel error && npx vite build --config bench/vite.config.ts', { stdio: 'inherit' })
const platform = await startPlatform({ client: 'built' })
const browser = await chromium.launch({ executablePath: findChromium() })
const page = await browser.newPage({ viewport: { width: 390, height: 844 } })

const results: [what: string, measured: string, budget: string, held: boolean][] = []

{
  const bodies: Promise<Buffer>[] = []
  page.on('response', (response) => {
    if (/\.(js|css)$/.test(new URL(response.url()).pathname)) bodies.push(response.body())
  })
  await page.goto(platform.url)
  await page.locator('form input').first().waitFor()
  const sizes = (await Promise.all(bodies)).map((body) => gzipSync(body).length)
  const kilobytes = sizes.reduce((sum, size) => sum + size, 0) / 1000
  results.push(['code before the login screen stands', `${kilobytes.toFixed(0)} KB`, '100 KB', kilobytes <= 100])
}

const login = await waitForLogin(browser, platform.url)
results.push(['login fields on 4G', `${login.toFixed(1)} round trips`, '3.2', login <= 3.2])

const facts = await waitForRecord(browser, platform.url)
results.push(['first facts of a tapped todo on 4G', `${facts.toFixed(1)} round trips`, '2.6', facts <= 2.6])

await page.goto(`${platform.url}/bench/index.html`)
await page.waitForFunction(() => 'bench' in window)

for (const [name, what] of [
  ['record', 'a record of 100 rows'],
  ['workbench', 'a workbench with 40 sections'],
  ['feed', 'the feed with 500 notices'],
] as const) {
  const ratio = await page.evaluate((name) => bench[name](), name)
  results.push([`${what}, against plain elements`, `${ratio.toFixed(1)} times`, '3 times', ratio <= 3])
}

const updates = await page.evaluate(() => bench.keystroke())
results.push(['components rendered by a keystroke, of 100 fields', String(updates), '3', updates <= 3])

{
  const devtools = await page.context().newCDPSession(page)
  await page.evaluate(() => bench.screens(100))
  const before = await measure(devtools)
  await page.evaluate(() => bench.screens(200))
  const after = await measure(devtools)
  const grown = (name: string) => after[name]! / before[name]!
  for (const [name, label] of Object.entries({
    Nodes: 'nodes',
    JSEventListeners: 'listeners',
    JSHeapUsedSize: 'memory',
  })) {
    results.push([
      `${label} after 200 screens, against before`,
      `${grown(name).toFixed(2)} times`,
      '1.1 times',
      grown(name) <= 1.1,
    ])
  }
}

{
  const again = await waitForBoard(browser, platform.url)
  results.push([
    'the data board opened again, against the first time',
    `${again.toFixed(1)} times`,
    '1 time',
    again <= 1,
  ])
  const grown = await openAll(browser, platform.url)
  results.push(['nodes after all addresses were open again', `${grown.toFixed(2)} times`, '1.1 times', grown <= 1.1])
}

await browser.close()
await platform.close()

for (const [what, measured, budget, held] of results) {
  console.log(`${held ? 'held  ' : 'BROKEN'}  ${what.padEnd(52)} ${measured.padStart(15)}   budget ${budget}`)
}

async function measure(devtools: CDPSession): Promise<Record<string, number>> {
  await devtools.send('Performance.enable')
  // What one collection sets free may hold more.
  for (let round = 0; round < 3; round++) await devtools.send('HeapProfiler.collectGarbage')
  const { metrics } = await devtools.send('Performance.getMetrics')
  return Object.fromEntries(metrics.map(({ name, value }) => [name, value]))
}
