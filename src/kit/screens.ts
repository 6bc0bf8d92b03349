import { computed, markRaw, shallowReactive, shallowRef, type Component } from 'vue'
import { readAddress, toQuery, writeAddress, type Address, type Params, type Query } from './address'
import { clock } from './clock'
import { closeCover } from './covers'
import { noteArrival } from './taps'

/** The app declares the addresses of its screens here, so that the kit can check them. */
export interface App {}
/** The address of a screen, as the page table knows it. */
export type ScreenPath = App extends { address: infer Known extends string } ? Known : string
/** Checks that an address written in the code exists, or one that ends like a relative one. Computed ones can't be checked. */
type Written<Path extends string> = Path extends `/packages_${string}`
  ? Path extends ScreenPath
    ? Path
    : ScreenPath
  : Path extends `${'./' | '../'}${infer End}`
    ? Extract<ScreenPath, `${string}/${End}`> extends never
      ? ScreenPath
      : Path
    : Path

/** One entry of the page table: how a screen's component is fetched, and how the stack treats it. */
export interface ScreenEntry {
  load: () => Promise<Component>
  /** The title. Without one, the opener names the screen (`detailTitle`), or the screen itself does. */
  title?: string
  /** Tab pages are created once, live on, and always lie at the bottom. */
  tab?: boolean
  /** Going back from here leaves the app. */
  quit?: boolean
}

/** The screen above has closed after something was chosen or decided there ("back"), or after it has changed something. */
export interface Returned {
  type: 'back' | 'refresh'
}

/** An open screen. It stays mounted, with its fields and scroll position, until it is closed. */
export interface OpenScreen {
  id: string
  route: string
  query: Query
  entry: ScreenEntry
  /** False until it has been on top. After a reload, a screen is only built when the person returns to it. */
  seen: boolean
  /** Lets other screens refresh this one. */
  refreshRequest?: (returned?: Returned) => void
  life: { show: Set<() => void>; hide: Set<() => void>; back: (() => boolean | void)[] }
}

/** The part of a screen that survives a reload. */
export type ScreenTrace = Pick<OpenScreen, 'id' | 'route' | 'query'>

let findEntry: (route: string) => ScreenEntry | undefined = () => undefined
let opened: (route: string) => void = () => {}
let quit: () => void = () => {}
let count = 0

const SECOND_TAP_MS = 1000
let changedAt = -Infinity

const stack = shallowRef<OpenScreen[]>([])
const tabs = shallowReactive(new Map<string, OpenScreen>())

/** Called after each change of the stack; the host keeps its own history in line here. */
export const stackChanged = new Set<() => void>()

export function installScreens(host: {
  find: (route: string) => ScreenEntry | undefined
  opened?: (route: string) => void
  leaveApp?: () => void
}): void {
  findEntry = host.find
  opened = host.opened ?? opened
  quit = host.leaveApp ?? quit
}

/** The open screens, bottom to top. */
export const openScreens = (): readonly OpenScreen[] => stack.value
export const topScreen = (): OpenScreen | undefined => stack.value.at(-1)
export const bottomQuery = (): Query => stack.value[0]?.query ?? {}

/** All screens that stay mounted: the open ones and the tab pages in the background. */
export const mountedScreens = computed(() => [...new Set([...tabs.values(), ...stack.value])].filter((s) => s.seen))

/** Opens a screen on top, or switches to a tab page. False if there is no such screen. */
export function openScreen<Path extends string>(path: Written<Path>, params?: Params): boolean {
  const next = find(path, params)
  if (next?.entry.tab) return showTab(next.route)
  if (!next || isAskedForTwice(next)) return !!next
  return change([...stack.value, next])
}

/** True for the second of two quick taps, which would open the same screen twice. */
const isAskedForTwice = (next: OpenScreen): boolean =>
  clock.lapse() - changedAt < SECOND_TAP_MS && writeAddress(next) === writeAddress(topScreen()!)

/** Opens a screen in place of the top one. */
export function replaceScreen<Path extends string>(path: Written<Path>, params?: Params): boolean {
  const next = find(path, params)
  if (next?.entry.tab) return showTab(next.route)
  return next ? change([...stack.value.slice(0, -1), next]) : false
}

/** Closes everything, tab pages included, and starts over with one screen. */
export function relaunch<Path extends string>(path: Written<Path>, params?: Params): boolean {
  const next = find(path, params)
  if (!next) return false
  tabs.clear()
  return change([next])
}

/** Closes all screens but the top one, tab pages included. */
export function closeOthers(): void {
  tabs.clear()
  change(stack.value.slice(-1))
}

/** Shows a tab page as it was left, and closes every screen above the tabs. */
export function showTab<Path extends string>(path: Written<Path>): boolean {
  const next = find(path)
  if (!next?.entry.tab) return false
  const kept = tabs.get(next.route) ?? next
  return topScreen() === kept || change([kept])
}

/** Goes back by this number of screens, at most to the lowest. False if nothing moved. */
export function goBack(screens = 1): boolean {
  const depth = Math.max(1, stack.value.length - screens)
  if (depth === stack.value.length) return false
  return change(stack.value.slice(0, depth))
}

/** One step back, as the phone's key and the edge swipe want it. False where only the app is left to leave. */
export const stepBack = (): boolean => closeOverlay() || goBack()

/** The title bar's arrow. A screen that was opened by a link has nothing below it and leads to the entry screen. */
export function pressBack(): void {
  if (stepBack()) return
  if (topScreen()?.entry.quit) quit()
  else relaunch('/pages/index')
}

/** Closes what is on top: a dialog, a drawer, or something in the screen. False if there is nothing. */
export const closeOverlay = (): boolean =>
  closeCover() || !!topScreen()?.life.back.findLast((takeOver) => takeOver() !== false)

export const leaveApp = (): void => quit()

/** Puts back the screens that an earlier page of the browser had open. Living ones are kept. */
export function restoreScreens(traces: ScreenTrace[]): void {
  const screens = traces.flatMap(
    (trace) => stack.value.find((open) => open.id === trace.id) ?? create(trace, trace.id) ?? [],
  )
  if (screens.length) change(screens)
}

function find(path: string, params?: Params): OpenScreen | undefined {
  const { route, query } = readAddress(path, topScreen()?.route)
  return create({ route, query: { ...query, ...toQuery(params) } })
}

function create({ route, query }: Address, id = `${Date.now().toString(36)}-${++count}`): OpenScreen | undefined {
  const entry = findEntry(route)
  if (!entry) return undefined
  const life: OpenScreen['life'] = { show: new Set(), hide: new Set(), back: [] }
  return markRaw({ id, route, query, entry, seen: false, life })
}

function change(screens: OpenScreen[]): true {
  const before = topScreen()
  const top = screens.at(-1)!
  const isNew = !top.seen
  top.seen = true
  if (top.entry.tab) tabs.set(top.route, top)
  stack.value = screens
  changedAt = clock.lapse()
  if (before !== top) {
    for (const hide of before?.life.hide ?? []) hide()
    if (!isNew) for (const show of top.life.show) show()
  }
  if (isNew) opened(top.route)
  noteArrival()
  for (const listener of stackChanged) listener()
  return true
}

/** The page table's entry of an address, for showing the screen inside another one. */
export const entryOf = (path: string): ScreenEntry | undefined => findEntry(readAddress(path).route)
