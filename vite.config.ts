import vue from '@vitejs/plugin-vue'
import { fileURLToPath } from 'node:url'
import { loadEnv, type Rolldown } from 'vite'
import { defineConfig } from 'vitest/config'
import { ahead } from './scripts/ahead.ts'
import { compressed } from './scripts/compressed.ts'
import { filledIn } from './scripts/filledIn.ts'
import { licences } from './scripts/licences.ts'
import { version } from './scripts/version.ts'

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** DEPLOYMENT names the settings file below deployments/ that the client is built with. */
const deployment = process.env.DEPLOYMENT ?? 'demo'
if (!process.env.DEPLOYMENT && loadEnv('production', here('.')).VITE_PLATFORM_HOST)
  throw new Error('Set DEPLOYMENT in the environment: production for a real platform, demo for the demonstration')

/** A person meets these first. */
const FIRST = ['main.ts', 'pages/index.vue', 'packages_info/pages/user-login/login.vue'].map((file) =>
  here(`./src/${file}`),
)

/**
 * What the first screens are built of, and nothing else, travels as one file: on a slow network each further one costs
 * time. The table of all screens comes beside it: browsers are through with two sooner than with one. The small functions
 * of es-toolkit come along, or else the first screens would wait for the file of others that use them.
 */
const commonOf = (file: string, build: Rolldown.ChunkingContext) =>
  !BESIDE_COMMON.test(file) && usedFirst(build).has(file) ? 'common' : null
const BESIDE_COMMON = /\/(node_modules\/(?!es-toolkit)|src\/main|src\/app\/\w+\.ts)/

const first = new Set<string>()
function usedFirst(build: Rolldown.ChunkingContext) {
  if (!first.size) {
    for (const file of FIRST) first.add(file)
    for (const file of first) build.getModuleInfo(file)?.importedIds.forEach((used) => first.add(used))
  }
  return first
}

/** What draws charts is larger than all else, and is fetched with the first one. */
const CHARTS = /\/node_modules\/(echarts|zrender)\/|\/src\/components\/charts\/(draw|ChartDrawing)/

/** What else several screens use. A package never fetches another one for it. */
const isShared = (file: string) => !CHARTS.test(file) && !file.includes('/src/packages_')

/** Records are opened most, often by a link, and fetch only what they are built of. */
const recordsOf = (file: string, build: Rolldown.ChunkingContext) => (isOfRecords(file, build) ? 'records' : null)

const known = new Map<string, boolean>()
function isOfRecords(file: string, build: Rolldown.ChunkingContext): boolean {
  if (file.includes('/src/packages_subtree_business/')) return true
  if (!known.has(file)) {
    known.set(file, false)
    const users = build.getModuleInfo(file)?.importers ?? []
    const isUsed = users.some((user) => isOfRecords(user, build))
    known.set(file, isUsed)
  }
  return known.get(file)!
}

/** The screens of one `pages` folder travel together, and take along what only they use. */
const packageOf = (file: string) => {
  const [, room, pages] = file.match(/\/src\/packages_(\w+)\/(pages[\w-]*)\//) ?? []
  return room ? `${room}-${pages}` : null
}

/** In bytes of its sources, of which a tenth travels. A larger package comes in several files. */
const PACKAGE_SIZE = 600_000

export default defineConfig({
  plugins: [
    // Machines that build have NODE_ENV set for other programs. Vite would take it for a wish.
    { name: 'production', apply: 'build', config: () => void (process.env.NODE_ENV = 'production') },
    vue(),
    licences(),
    version(),
    ahead(),
    compressed(),
    deployment !== 'demo' && filledIn(),
  ],
  // Its files name each other by relative addresses, so that the client runs below any path.
  base: './',
  // A `.env` file would cut secrets off at "$" and "#".
  envDir: false,
  resolve: { alias: { '@deployment': here(`./deployments/${deployment}.ts`), '@': here('./src') } },
  // Nothing here is written in Vue's older style, which need not travel then.
  define: { __VUE_OPTIONS_API__: 'false' },
  build: {
    target: ['chrome80', 'safari14'],
    chunkSizeWarningLimit: 900,
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            // Phones keep it when the client changes, and read it while the rest still travels.
            { name: 'vue', test: /\/node_modules\/@vue\// },
            { name: commonOf, debugName: 'common' },
            { name: recordsOf, debugName: 'records', test: isShared, minShareCount: 2 },
            { name: 'shared', test: isShared, minShareCount: 2 },
            { name: 'charts', test: CHARTS },
            { name: packageOf, debugName: 'packages', maxSize: PACKAGE_SIZE },
          ],
        },
      },
    },
  },
  test: {
    environment: 'happy-dom',
    include: ['src/**/*.test.ts', 'simulator/**/*.test.ts'],
    env: { TZ: 'Asia/Shanghai' },
    restoreMocks: true,
    // Screens are drawn more slowly where other checks run beside.
    testTimeout: 30_000,
    setupFiles: 'src/patience.testing.ts',
    // Its style sheets are imported by module; Node alone can't read them.
    server: { deps: { inline: ['vant'] } },
  },
})
