// Each room of src/ may use the rooms above it, never one below; a package of screens never uses another one. A `pages`
// folder holds screens only, and they are reached by their address: only a screen beside it imports one. What tests are
// written with ends in `.testing.ts`, and is used by nothing else. The simulator's folders keep an order too. Nobody goes
// on without looking at an answer, uses what phones of 2020 lack, or shows a server's text as HTML without cleaning it.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

const ROOMS = [
  'kit',
  'values',
  'session',
  'server',
  'account',
  'domain',
  'components',
  'forms',
  'records',
  'board',
  'portal',
]

/** What is so from the beginning, what happens, what is told of it, and who answers. */
const SIMULATOR = ['facts', 'world', 'records', 'services']

const roomOf = (path) => path.split('/')[0]
/** Below the rooms lie the packages of screens, and below them the app that shows them all. */
const rank = (room) => (room === 'app' ? ROOMS.length + 1 : ROOMS.includes(room) ? ROOMS.indexOf(room) : ROOMS.length)
const pagesOf = (path) => path.match(/^(pages|packages_\w+\/pages[\w-]*)\//)?.[1]

/** The files that the page table names. */
const screens = new Set()
let folder = ''
for (const [, above, name] of readFileSync('src/app/names.ts', 'utf8').matchAll(
  /^ {2}'?([\w/-]+)'?: \{|^ {4}'?([\w-]+)'?:/gm,
)) {
  if (above) folder = above
  else for (const kind of ['ts', 'vue']) screens.add(`${folder}/${name}.${kind}`)
}

/** What a file imports, and whether only a type. */
const importsOf = (source) =>
  source.matchAll(/(?:^(import type)\b[^']+|\bfrom\s*|\bimport\(?\s*)'((?:@|\.\.?)\/[^']+)'/gm)

/** A reply that nobody looks at can be a refusal, and a promise is never false. The type check finds neither. */
const CARELESS = [
  [/^ *await (\w+Api\.\w+)\((?!.*\.catch\()/gm, 'accepted'],
  [/!(submit|ask|[\w.!?]+\.validate)\(/g, 'await'],
]

/** The type check knows these for the simulator's sake. What `src/older.ts` brings may be used. */
const TOO_NEW =
  /\.(?:toSorted|toReversed|toSpliced|with|findLastIndex|randomUUID|replaceChildren|canParse)\(|\(\?<[=!]/g

const faults = []
for (const file of readdirSync('src', { recursive: true })) {
  if (!file.includes('/') || !/\.(ts|vue)$/.test(file)) continue
  const room = roomOf(file)
  const isTest = /\.test(ing)?\.ts$/.test(file)
  if (pagesOf(file) && !isTest && !screens.has(file))
    faults.push(
      `src/${file} needs a line in src/app/names.ts if it is a screen, or else belongs beside ${pagesOf(file)}/`,
    )

  const source = readFileSync(`src/${file}`, 'utf8')
  for (const [careless, missing] of CARELESS)
    for (const [, call] of isTest ? [] : source.matchAll(careless))
      faults.push(`src/${file} goes on whatever ${call} answers: it needs \`${missing}\``)
  for (const [found] of isTest ? [] : source.matchAll(TOO_NEW))
    faults.push(`src/${file} uses ${found}, which phones of 2020 lack and src/older.ts doesn't bring`)
  if (source.includes('v-html=') && !source.includes('sanitize('))
    faults.push(`src/${file} shows HTML that may run scripts: it needs components/richtext/ZoVaZivi.vue`)
  for (const [, type, given] of importsOf(source)) {
    const used = given.startsWith('@') ? given.slice(2) : join(dirname(file), given)
    const other = roomOf(used)
    if (used.endsWith('.testing') && !isTest) faults.push(`src/${file} uses ${used}, which is for tests`)
    if (other !== room && rank(other) >= rank(room))
      faults.push(`src/${file} uses ${other}/, which lies below ${room}/`)
    else if (pagesOf(used) && pagesOf(used) !== pagesOf(file) && !isTest && !type)
      faults.push(`src/${file} imports a screen of ${pagesOf(used)}/: what both need belongs beside the screens`)
  }
}
for (const [index, room] of SIMULATOR.entries())
  for (const file of readdirSync(`simulator/${room}`, { recursive: true }).filter((name) => name.endsWith('.ts')))
    for (const [, , given] of importsOf(readFileSync(`simulator/${room}/${file}`, 'utf8'))) {
      const other = roomOf(join(room, dirname(file), given))
      if (SIMULATOR.indexOf(other) > index)
        faults.push(`simulator/${room}/${file} uses ${other}/, which lies below ${room}/`)
    }
for (const fault of faults) console.error(fault)
process.exit(faults.length ? 1 : 0)
