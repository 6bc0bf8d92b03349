import { readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, gzip } from 'node:zlib'
import type { Plugin } from 'vite'

const WAYS = { br: promisify(brotliCompress), gz: promisify(gzip) }

/** Beside each script and style sheet lie copies, smaller by up to a sixth than what a server compresses while it sends. */
export const compressed = (): Plugin => ({
  name: 'compressed',
  apply: 'build',
  async writeBundle({ dir }, bundle) {
    const files = Object.keys(bundle).filter((name) => /\.(js|css)$/.test(name))
    await Promise.all(
      files.map(async (name) => {
        const file = join(dir!, name)
        const content = await readFile(file)
        for (const [ending, compress] of Object.entries(WAYS))
          await writeFile(`${file}.${ending}`, await compress(content))
      }),
    )
  },
})
