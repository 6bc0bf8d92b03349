// Everything that must hold before a change lands. Says in one line each what held, and shows the output of what did not.
import { spawn } from 'node:child_process'

const STEPS = [
  { name: 'types', command: 'npm run -s types' },
  { name: 'lint and format', command: 'npm run -s lint' },
  { name: 'unit tests', command: 'npm run -s unit' },
  { name: 'production build', command: 'npm run -s build' },
  { name: 'walks in Chromium', command: 'npm run -s walk', after: 'production build' },
]

let passed = 0
let failed = 0

function run(command) {
  return new Promise((resolve) => {
    const started = Date.now()
    const child = spawn(command, { shell: true, env: { ...process.env, FORCE_COLOR: '0', NO_COLOR: '1' } })
    let output = ''
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (chunk) => (output += chunk))
    child.on('close', (code) => resolve({ ok: code === 0, output, seconds: Math.round((Date.now() - started) / 1000) }))
  })
}

/** A test runner's own figures count as they are; any other step counts as one. */
function count({ ok, output }) {
  const summary = output.match(/^\s*Tests\s.*$/m)?.[0]
  const figure = (word) => Number(summary?.match(new RegExp(`(\\d+) ${word}`))?.[1] ?? 0)
  passed += summary ? figure('passed') : Number(ok)
  failed += summary ? Math.max(figure('failed'), Number(!ok)) : Number(!ok)
}

async function check({ name, command }) {
  const result = await run(command)
  count(result)
  console.log(`${result.ok ? 'ok    ' : 'FAILED'} ${name} (${result.seconds} s)`)
  if (!result.ok) console.log(`\n${result.output.trim()}\n`)
  return result.ok
}

const first = STEPS.filter((step) => !step.after)
const held = new Map(await Promise.all(first.map(async (step) => [step.name, await check(step)])))
for (const step of STEPS.filter((each) => each.after && held.get(each.after))) await check(step)

console.log(`${passed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)
