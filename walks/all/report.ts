import type { Finding } from './visits'

/** What a finding is, the heaviest first. */
const WEIGHTS = [
  'script ran',
  'token sent away',
  'script address',
  'visit failed',
  'uncaught error',
  'no way back',
  'blank screen',
  'still loading',
  'text over text',
  'out of the screen',
  'cut',
  'broken in the middle',
  'moves under the finger',
  'leaves the app',
  'answered with',
  'odd value sent',
  'odd text',
  'console error',
  'Vue warning',
]
const weightOf = (line: string) => WEIGHTS.findIndex((what) => line.startsWith(what))

function groupBy<Item>(items: Item[], keyOf: (item: Item) => string): Map<string, Item[]> {
  const groups = new Map<string, Item[]>()
  for (const item of items) groups.set(keyOf(item), [...(groups.get(keyOf(item)) ?? []), item])
  return groups
}

/** Findings by their cause, each with the screens that have it. */
export function listCauses(findings: Finding[]): string {
  const causes = [...groupBy(findings, ({ what, cause }) => `${what}: ${cause}`)]
  causes.sort(([one, all], [other, others]) => weightOf(one) - weightOf(other) || others.length - all.length)
  return causes
    .map(([line, all]) => {
      const screens = [...groupBy(all, ({ route }) => route)].map(([route, its]) => {
        const ways = its.map(
          ({ kind, way, tap }) => [kind, way].filter(Boolean).join(': ') + (tap ? `, after a tap on “${tap}”` : ''),
        )
        return `    ${route} (${[...new Set(ways)].slice(0, 9).join('; ')})`
      })
      if (screens.length > 8) screens.splice(8, Infinity, `    and ${screens.length - 8} more`)
      const { detail, cause } = all[0]!
      if (detail && detail !== cause) screens.push(`    … ${detail.replace(/\s+/g, ' ').slice(0, 300)}`)
      return `\n━ ${line}\n${screens.join('\n')}`
    })
    .join('\n')
}
