import { spawnSync } from 'node:child_process'
import type { Plugin } from 'vite'

/** What a client was built of and when, in a file beside it. Without git, or its history, nobody can tell the commit. */
export const version = (): Plugin => ({
  name: 'version',
  apply: 'build',
  generateBundle() {
    const { stdout } = spawnSync('git', ['describe', '--always', '--dirty= with changes'], { encoding: 'utf8' })
    const source = `${stdout?.trim() || 'unknown commit'}, built at ${new Date().toISOString()}\n`
    this.emitFile({ type: 'asset', fileName: 'version.txt', source })
  },
})
