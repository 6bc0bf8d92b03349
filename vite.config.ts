import vue from '@vitejs/plugin-vue'
import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** DEPLOYMENT names the settings file below deployments/ that the client is built with. */
const deployment = process.env.DEPLOYMENT ?? 'demo'

/** What every screen is built of travels as one file: on a slow network each further one costs time. */
const COMMON = /\/src\/(kit|values|session|server\/\w+\.|account|components\/\w+\.)/

export default defineConfig({
  plugins: [vue()],
  resolve: { alias: { '@deployment': here(`./deployments/${deployment}.ts`), '@': here('./src') } },
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 900,
    rolldownOptions: { output: { codeSplitting: { groups: [{ name: 'common', test: COMMON }] } } },
  },
  test: {
    environment: 'happy-dom',
    include: ['src/**/*.test.ts', 'simulator/**/*.test.ts'],
    env: { TZ: 'Asia/Shanghai' },
    restoreMocks: true,
    // Its style sheets are imported by module; Node alone can't read them.
    server: { deps: { inline: ['vant'] } },
  },
})
