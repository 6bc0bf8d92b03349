import { execFileSync, execSync } from 'node:child_process'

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
