import type { Plugin } from 'vite'

/** Names to `ahead.js` the scripts that this screen consists of, beside what the app starts with, and those of all packages. */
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
      const packages = chunks
        .filter(({ name }) => /-pages/.test(name))
        .map(({ name, fileName }) => [name, `/${fileName}`])
      const attrs = {
        src: '/ahead.js',
        async: true,
        fetchpriority: 'high',
        'data-files': files.map((file) => `/${file}`).join(' '),
        'data-packages': JSON.stringify(Object.fromEntries(packages)),
      }
      return [{ tag: 'script', attrs, injectTo: 'head' }]
    },
  },
})
