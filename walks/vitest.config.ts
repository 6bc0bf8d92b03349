import { defineConfig } from 'vitest/config'
import { findChromium } from '../scripts/chromium.ts'

export default defineConfig({
  test: {
    include: ['walks/**/*.walk.ts'],
    root: new URL('..', import.meta.url).pathname,
    env: { CHROMIUM: findChromium() },
    testTimeout: 120_000,
    hookTimeout: 60_000,
    // Only faults take that long, however busy the machine is.
    expect: { poll: { timeout: 30_000 } },
  },
})
