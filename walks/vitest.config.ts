import { defineConfig } from 'vitest/config'

export default defineConfig({
  test: {
    include: ['walks/**/*.walk.ts'],
    root: new URL('..', import.meta.url).pathname,
    testTimeout: 30_000,
    hookTimeout: 30_000,
  },
})
