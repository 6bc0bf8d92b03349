// Each room of src/ may use the rooms above it, never one below; a package of screens never uses another one.
import { readdirSync, readFileSync } from 'node:fs'

const ROOMS = ['kit', 'values', 'session', 'server', 'account', 'domain', 'components', 'forms', 'records']

const roomOf = (path) => path.split('/')[0]
/** Below the rooms lie the packages of screens, and below them the app that shows them all. */
const rank = (room) => (room === 'app' ? ROOMS.length + 1 : ROOMS.includes(room) ? ROOMS.indexOf(room) : ROOMS.length)

const faults = []
for (const file of readdirSync('src', { recursive: true })) {
  if (!file.includes('/') || !/\.(ts|vue)$/.test(file)) continue
  const room = roomOf(file)
  for (const [, used] of readFileSync(`src/${file}`, 'utf8').matchAll(/(?:from|import\(?)\s*'@\/([^']+)'/g)) {
    const other = roomOf(used)
    if (other !== room && rank(other) >= rank(room))
      faults.push(`src/${file} uses ${other}/, which lies below ${room}/`)
  }
}
for (const fault of faults) console.error(fault)
process.exit(faults.length ? 1 : 0)
