import type { Plugin } from 'vite'

/** Names to `ahead.js` the scripts that these screens consist of, beside what the app starts with. */
export const ahead = (screen: string): Plugin => ({
  name: 'ahead',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(_, { bundle, chunk: entry }) {
      const chunks = Object.values(bundle!).filter((file) => file.type === 'chunk')
      const first = chunks.find(({ moduleIds }) => moduleIds.some((id) => id.includes(screen)))
      // The benchmark's own page is built without it.
      if (!first) return []
      const files = [first.fileName, ...first.imports].filter((file) => !entry!.imports.includes(file))
      const attrs = {
        src: '/ahead.js',
        async: true,
        fetchpriority: 'high',
        'data-files': files.map((file) => `/${file}`).join(' '),
      }
      return [{ tag: 'script', attrs, injectTo: 'head' }]
    },
  },
})
