import { execFileSync, execSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { brotliDecompressSync } from 'node:zlib'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

function onPath(): string | undefined {
  for (const name of NAMES) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8' }).trim()
    } catch {
      // not under this name
    }
  }
  return undefined
}

/** The system's Chromium: the one that CHROMIUM names, the one on PATH, or one installed now. */
export function findChromium(): string {
  const found = process.env.CHROMIUM || onPath()
  if (found) return found
  try {
    console.log('Chromium is missing; installing it …')
    execSync('apt-get update && apt-get install -y --no-install-recommends chromium', { stdio: 'ignore' })
  } catch {
    // said below
  }
  const installed = onPath()
  if (installed) return installed
  console.error('The walks need Chromium, and it could not be installed here. Install it, or name it in CHROMIUM.')
  process.exit(1)
}

/** The oldest Chromium that the app serves lies in a package that was made for servers of its time. */
const OLDEST = 'chrome-aws-lambda@2.1.1'
const SHA512 = 'Wer2QuygxsCov5bM2+8CLa6qYpNsc5AxYTlgTne00aFoxFP491LGJRxOQtGnYtsJP6UG4pB0SfrwTyPnLys1Lw=='

/** Chromium 80, fetched when it is needed for the first time. None where the registry can't be reached. */
export function findOldestChromium(): string | undefined {
  const place = 'node_modules/.cache/chromium-80'
  const program = join(place, 'chromium')
  if (existsSync(program)) return program
  mkdirSync(place, { recursive: true })
  try {
    execFileSync('npm', ['pack', OLDEST, '--pack-destination', place], { stdio: 'ignore' })
  } catch {
    return undefined
  }
  const archive = join(place, `${OLDEST.replace('@', '-')}.tgz`)
  const sum = createHash('sha512').update(readFileSync(archive)).digest('base64')
  if (sum !== SHA512) throw new Error(`${archive} is not what it was`)
  execFileSync('tar', ['xzf', archive, '-C', place, 'package/bin/chromium.br'])
  writeFileSync(`${program}.part`, brotliDecompressSync(readFileSync(join(place, 'package/bin/chromium.br'))), {
    mode: 0o755,
  })
  renameSync(`${program}.part`, program)
  rmSync(archive)
  return program
}
