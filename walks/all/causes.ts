import { readFileSync } from 'node:fs'
import { SourceMap } from 'node:module'
import { join } from 'node:path'

/** Leads an error of the built client back to the first line of the app's own code. */
export function causesIn(dist: string) {
  const maps = new Map<string, SourceMap>()
  function mapOf(file: string) {
    const map = maps.get(file) ?? new SourceMap(JSON.parse(readFileSync(join(dist, 'assets', `${file}.map`), 'utf8')))
    maps.set(file, map)
    return map
  }
  return (stack: string): string | undefined => {
    const places = [...stack.matchAll(/\/assets\/([^/\s:]+):(\d+):(\d+)/g)].map(([, file, line, column]) => {
      const found = mapOf(file!).findEntry(Number(line) - 1, Number(column) - 1)
      return 'originalSource' in found
        ? `${found.originalSource.replace(/^(\.\.\/)+/, '')}:${found.originalLine + 1}`
        : ''
    })
    return places.find((place) => /(^|\/)src\//.test(place))?.replace(/^.*?(?=src\/)/, '') ?? places[0]
  }
}
