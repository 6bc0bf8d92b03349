import type { Component } from 'vue'
import type { ScreenEntry } from '@/kit'
import { TABS } from '@/packages_main/tabs'
import { SCREENS } from './names'

/** Every screen is the file that its address names. What lies beside a package's `pages` is never loaded through here. */
const files = import.meta.glob<{ default: Component }>([
  '/src/{pages,packages_*/pages*}/**/*.{vue,ts}',
  '!/src/**/*.test.ts',
])
/** The app starts with one of these. Their code travels with it, so that nothing has to be awaited before they stand. */
const first = import.meta.glob<{ default: Component }>(
  ['/src/pages/index.vue', '/src/packages_info/pages/user-login/login.vue'],
  { eager: true },
)

const table = new Map<string, ScreenEntry>()
for (const [folder, names] of Object.entries(SCREENS)) {
  for (const [name, title] of Object.entries(names)) {
    const route = `${folder}/${name}`
    const file = `/src/${route}.vue`
    const load = files[file] ?? files[`/src/${route}.ts`]!
    const tab = TABS.some(({ pagePath }) => pagePath === `/${route}`)
    table.set(route, {
      title,
      tab,
      quit: tab || route === 'pages/index',
      load: async () => (first[file] ?? (await load())).default,
    })
  }
}
if (import.meta.env.DEV) {
  table.set('gallery', { title: '组件', load: async () => (await import('@/gallery/gallery.vue')).default })
}

export const findScreen = (route: string): ScreenEntry | undefined => table.get(route)

/**
 * While a person looks at a screen, the packages behind it are fetched, after all that the screen itself needs. They come
 * one after the other, so that whoever taps meanwhile waits for one at the most.
 */
const AHEAD: Record<string, string[]> = {
  'pages/index': ['packages_main'],
  'packages_info/pages/user-login/login': ['packages_main', 'packages_info'],
  'packages_main/pages/tabbar/index': ['packages_nformation'],
  'packages_main/pages/tabbar/dealt': ['packages_subtree_business', 'packages_project/pages-dealt'],
  'packages_main/pages/tabbar/info': ['packages_info'],
  'packages_main/pages/tabbar/nformation': ['packages_nformation'],
  'packages_main/pages/tabbar/project': ['packages_project'],
}
/** Code that is no screen, fetched after those packages: what forms are filled in with, and what reads codes. */
const PARTS_AHEAD: Record<string, () => Promise<unknown>> = {
  'packages_info/pages/user-login/login': () => import('@/forms/FieldInputs.vue'),
  'packages_main/pages/tabbar/index': () => import('@/kit/Scanner.vue'),
  'packages_main/pages/tabbar/info': () => import('@/forms/FieldInputs.vue'),
}
const SETTLED_MS = 3000

export function loadAhead(opened: string): void {
  const roots = AHEAD[opened]
  if (!roots) return
  const fetchAll = async () => {
    for (const root of roots) {
      for (const [route, { load }] of table) if (route.startsWith(`${root}/`)) await load()
    }
    await PARTS_AHEAD[opened]?.()
  }
  // Where one file doesn't come, the others hardly will: a newer app may have taken their place.
  setTimeout(() => fetchAll().catch(() => {}), SETTLED_MS)
}
