import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'

const PACKAGE = /^.*\/node_modules\/(?:@[^/]+\/)?[^/]+/

/** What a package wants to be handed on: its licence, its notice, and the licences of what it has taken over itself. */
const noticesIn = (folder: string): string[] =>
  readdirSync(folder, { withFileTypes: true })
    .filter(({ name }) => /^(licen[cs]e|copying|notice)/i.test(name))
    .flatMap((entry) => {
      const path = join(folder, entry.name)
      return entry.isDirectory() ? readdirSync(path).map((file) => join(path, file)) : path
    })

/** The notices of all packages that the client is built of, in a file beside it. */
export const licences = (): Plugin => ({
  name: 'licences',
  apply: 'build',
  generateBundle() {
    const folders = new Set([...this.getModuleIds()].flatMap((id) => id.match(PACKAGE) ?? []))
    const notices = [...folders].sort().map((folder) => {
      const { name, version, license } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'))
      const texts = noticesIn(folder).map((file) => readFileSync(file, 'utf8').trim())
      return [`${name} ${version} (${license})`, ...texts].join('\n\n')
    })
    this.emitFile({ type: 'asset', fileName: 'licences.txt', source: notices.join(`\n\n${'-'.repeat(80)}\n\n`) })
  },
})
