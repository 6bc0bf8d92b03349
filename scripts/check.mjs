// Everything that must hold before a change lands. Says in one line each what held, then shows the output of what did not.
import { spawn } from 'node:child_process'

let passed = 0
let failed = 0
const faults = []

async function check(name, script) {
  const started = Date.now()
  const { ok, output } = await run(`npm run -s ${script}`)
  console.log(`${ok ? 'ok    ' : 'FAILED'} ${name} (${Math.round((Date.now() - started) / 1000)} s)`)
  if (!ok) faults.push({ name, output })

  // A test runner's own figures count as they are; any other step counts as one.
  const summary = output.match(/^\s*Tests\s.*$/m)?.[0]
  const figure = (word) => Number(summary?.match(new RegExp(`(\\d+) ${word}`))?.[1] ?? 0)
  passed += summary ? figure('passed') : Number(ok)
  failed += ok ? 0 : Math.max(figure('failed'), 1)
  return ok
}

function run(command) {
  return new Promise((resolve) => {
    const child = spawn(command, { shell: true, env: { ...process.env, FORCE_COLOR: '0', NO_COLOR: '1' } })
    let output = ''
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (chunk) => (output += chunk))
    child.on('close', (code) => resolve({ ok: code === 0, output }))
  })
}

const [isBuilt] = await Promise.all([
  check('production build', 'build'),
  check('lint and format', 'lint'),
  check('types', 'types'),
  check('unit tests', 'unit -- --reporter=dot'),
])
if (isBuilt) await check('walks in Chromium', 'walk -- --reporter=dot')

for (const { name, output } of faults) console.log(`\n━━ ${name} ━━\n\n${output.trim()}`)
const where = faults.map(({ name }) => name).join(', ')
console.log(`\n${passed} passed, ${failed} failed${where && `: ${where}`}`)
process.exit(failed ? 1 : 0)
