import { omit } from 'es-toolkit'
import { inject, onBeforeUnmount, onMounted, provide, type InjectionKey } from 'vue'
import { writeAddress, type Query } from './address'
import { topScreen, type OpenScreen, type Returned } from './screens'

/** The screen that a component stands on. A screen shown inside another has no place in the stack. */
interface Place {
  screen?: OpenScreen
  /** The screen around something that has a place of its own, such as a drawer. */
  around?: OpenScreen
  /** The parameters of a screen inside another one, which has no address. */
  query?: Query
  /** The state of the screen's scrolling body, and the handlers that it calls. */
  body: ScreenBodyState
}

interface ScreenBodyState {
  reload: Set<() => unknown>
  bottom: Set<() => void>
  element?: HTMLElement
}

const NEAR_END = 50

const PLACE: InjectionKey<Place> = Symbol('screen')

const newBody = (): ScreenBodyState => ({ reload: new Set(), bottom: new Set() })

export function provideScreen(screen: OpenScreen): void {
  provide(PLACE, { screen, body: newBody() })
}

/** Cuts off everything below from the screen's parameters and page events. */
export function provideEmbedded(): void {
  provide(PLACE, { around: screenAround(), body: newBody() })
}

/**
 * Gives a screen inside another one its parameters. Pulling down and scrolling count for both, unless the outer one
 * makes the inner one anew by itself (`isRemade`).
 */
export function provideInside(query: Query, isRemade = false): void {
  provide(PLACE, { around: screenAround(), query, body: isRemade ? newBody() : place().body })
}

const place = (): Place => inject(PLACE, () => ({ body: newBody() }), true)

function screenAround(): OpenScreen | undefined {
  const { screen, around } = place()
  return screen ?? around
}

/** Adds a handler, and removes it with the component. */
function keep<Handler>(handlers: Set<Handler>, handler: Handler): void {
  handlers.add(handler)
  onBeforeUnmount(() => void handlers.delete(handler))
}

/** The parameters that the screen was opened with, as texts. */
export const useQuery = (): Query => place().screen?.query ?? place().query ?? {}

/**
 * The screen's address with its parameters, the same from wherever it was opened: without the words that its opener
 * gives, and in one order. None for a screen inside another one.
 */
export function useAddress(): string | undefined {
  const { screen } = place()
  const query = Object.entries(omit(screen?.query ?? {}, ['detailTitle', 'decision'])).sort()
  return screen && writeAddress({ ...screen, query: Object.fromEntries(query) })
}

/** The screen's own title, else the one that its opener gave. */
export function useTitle(): string {
  const { screen } = place()
  return screen?.entry.title || screen?.query.detailTitle || ''
}

/** Whether this screen is the one a person sees. Embedded screens count as seen. */
export function useOnTop(): () => boolean {
  const { screen } = place()
  return () => !screen || topScreen() === screen
}

/** Runs the first time the screen shows and on every return to it. */
export function onScreenShow(run: () => void): void {
  const { screen } = place()
  if (!screen) return
  // The screen may already be covered when its code arrives.
  onMounted(() => topScreen() === screen && run())
  keep(screen.life.show, run)
}

/** Runs whenever another screen covers this one, and when it is closed. */
export function onScreenHide(run: () => void): void {
  const { screen } = place()
  if (screen) keep(screen.life.hide, run)
}

/** Runs when the person comes back to this screen from another app, or from another tab of the browser. */
export function onAppShow(run: () => void): void {
  const isOnTop = useOnTop()
  const show = () => void (document.visibilityState === 'visible' && isOnTop() && run())
  document.addEventListener('visibilitychange', show)
  onBeforeUnmount(() => document.removeEventListener('visibilitychange', show))
}

/** Runs when a failed load may work now: the phone is online again, or the person is back on the screen. */
export function onSecondChance(run: () => void, screen = screenAround()): void {
  if (screen) keep(screen.life.show, run)
  addEventListener('online', run)
  onBeforeUnmount(() => removeEventListener('online', run))
}

/** Runs on pull-down. The indicator shows until the returned promise has ended. */
export function onPullDown(reload: () => unknown): void {
  keep(place().body.reload, reload)
}

/** Runs when the screen is scrolled to within 50 px of its end. Answers whether it is there, as a short list always is. */
export function onReachBottom(run: () => void): () => boolean {
  const { body } = place()
  keep(body.bottom, run)
  return () => !!body.element && isNearEnd(body.element)
}

/** False for a hidden screen, which has no height. */
export const isNearEnd = ({ scrollHeight, scrollTop, clientHeight }: HTMLElement): boolean =>
  clientHeight > 0 && scrollHeight - scrollTop - clientHeight <= NEAR_END

/** Takes over the title bar's arrow, the hardware key and the edge swipe. Return false to let the screen close. */
export function onBack(takeOver: () => boolean | void): void {
  const { screen } = place()
  if (!screen) return
  screen.life.back.push(takeOver)
  onBeforeUnmount(() => void screen.life.back.splice(screen.life.back.indexOf(takeOver), 1))
}

/** Lets other screens ask this one to refresh: after going back to it, and, without an argument, when a login has ended. */
export function offerRefresh(refresh: (returned?: Returned) => void): void {
  const { screen } = place()
  if (screen) screen.refreshRequest = refresh
}

/** A timer that acts only while its screen is on top, and ends with it. */
export function useScreenTimer(): { start: (run: () => void, ms: number) => void; stop: () => void } {
  const onTop = useOnTop()
  let timer: ReturnType<typeof setTimeout> | undefined
  const stop = () => clearTimeout(timer)
  onBeforeUnmount(stop)
  return {
    start(run, ms) {
      stop()
      timer = setTimeout(() => onTop() && run(), ms)
    },
    stop,
  }
}

/** Scrolls the screen to its start, or to a place within it. */
export function useScroll(): (top?: number) => void {
  const { body } = place()
  return (top = 0) => body.element?.scrollTo({ top, behavior: 'smooth' })
}

export const useBody = (): ScreenBodyState => place().body
