import { mergeConfig } from 'vite'
import { fileURLToPath } from 'node:url'
import app from '../vite.config.ts'

export default mergeConfig(app, {
  root: fileURLToPath(new URL('page', import.meta.url)),
  build: { outDir: '../../dist/bench', emptyOutDir: true },
  base: '/bench/',
  // What a keystroke renders is counted by a mixin.
  define: { __VUE_OPTIONS_API__: 'true' },
  logLevel: 'error',
})
