import vue from '@vitejs/plugin-vue'
import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** DEPLOYMENT names the settings file below deployments/ that the client is built with. */
const deployment = process.env.DEPLOYMENT ?? 'demo'

export default defineConfig({
  plugins: [vue()],
  resolve: { alias: { '@deployment': here(`./deployments/${deployment}.ts`), '@': here('./src') } },
  build: { target: 'es2022', cssCodeSplit: true, chunkSizeWarningLimit: 900 },
  test: {
    environment: 'happy-dom',
    include: ['src/**/*.test.ts', 'simulator/**/*.test.ts'],
    env: { TZ: 'Asia/Shanghai' },
    restoreMocks: true,
    // Its style sheets are imported by module; Node alone can't read them.
    server: { deps: { inline: ['vant'] } },
  },
})
