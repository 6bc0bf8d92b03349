import type { Plugin } from 'vite'

/** Records with a form ask for its fields by themselves, which lie in a file of their own. */
const isRecords = (name: string) => name.startsWith('subtree_business-')
const isForms = (name: string) => name === 'business'

/** Names to `ahead.js` the files of each package of screens, beside those that the app starts with. */
export const ahead = (): Plugin => ({
  name: 'ahead',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(_, { bundle, chunk: entry }) {
      const chunks = Object.values(bundle!).filter((file) => file.type === 'chunk')
      const filesOf = (needed: typeof chunks) => {
        const files = new Set(needed.map(({ fileName }) => fileName))
        for (const file of files) {
          const { imports = [], viteMetadata } = chunks.find(({ fileName }) => fileName === file) ?? {}
          for (const other of [...imports, ...(viteMetadata?.importedCss ?? [])]) files.add(other)
        }
        return [...files]
      }
      const atStart = filesOf([entry!])
      const packages = chunks
        .filter(({ name }) => /-pages/.test(name))
        .map((own) => {
          const needed = chunks.filter((chunk) => chunk === own || (isRecords(own.name) && isForms(chunk.name)))
          return { name: own.name, files: filesOf(needed).filter((file) => !atStart.includes(file)) }
        })
      // The benchmark's own page is built without any.
      if (!packages.length) return []
      /** Every file stands once, and packages name it by its place: the page has to be short. */
      const files = [...new Set(packages.flatMap((own) => own.files))]
      const attrs = {
        src: 'ahead.js',
        async: true,
        fetchpriority: 'high',
        'data-files': files.join(' '),
        'data-packages': packages
          .map((own) => [own.name, ...own.files.map((file) => files.indexOf(file))].join(' '))
          .join(),
      }
      return [{ tag: 'script', attrs, injectTo: 'head' }]
    },
  },
})
