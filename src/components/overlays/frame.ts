import { inject, nextTick, onMounted, provide, watch, type InjectionKey, type Ref } from 'vue'
import { focused, giveFocus, isCovered, noteArrival, onScreenHide, onScreenShow, topScreen, useOnTop } from '@/kit'

/** The element of the screen's frame. What opens over the screen is put there, out of reach of the scrolling body. */
const FRAME: InjectionKey<Readonly<Ref<HTMLElement | null>>> = Symbol('frame')

export const useFrame = () => inject(FRAME, undefined)

/** Makes this element the frame of the screen. Without a title the screen is called by its heading. */
export function frameScreen(element: Readonly<Ref<HTMLElement | null>>, title = () => ''): void {
  provide(FRAME, element)
  announce(element, title)
  keepFocus(element)
}

/** While it is open, the title bar's arrow, the back key and the edge swipe close this before anything else. */
export function closeOnBack(open: Ref<boolean>): void {
  watch(
    open,
    (isOpen, _, onCleanup) => {
      const back = isOpen ? topScreen()?.life.back : undefined
      if (!back) return
      const close = () => void (open.value = false)
      back.push(close)
      noteArrival()
      onCleanup(() => {
        back.splice(back.indexOf(close), 1)
        noteArrival()
      })
    },
    { immediate: true },
  )
}

/** While something lies over the screen, keys and screen readers stay inside it. Then they go on where they were. */
export function holdFocus(over: () => HTMLElement | undefined): void {
  watch(
    over,
    (element, _, onCleanup) => {
      if (!element) return
      const before = document.activeElement as HTMLElement | null
      // The mask right before it stays, as a tap on it may close what it belongs to.
      const behind = ([...element.parentElement!.children] as HTMLElement[]).filter(
        (each) => each !== element && each !== element.previousElementSibling && !each.inert,
      )
      for (const each of behind) each.inert = true
      const heading = element.querySelector('h1, h2')
      if (!element.ariaLabel) element.ariaLabel = heading?.textContent?.trim() || '选择'
      const first = element.querySelector<HTMLElement>('[autofocus]') ?? element
      first.focus({ preventScroll: true })
      onCleanup(() => {
        for (const each of behind) each.inert = false
        giveFocus(before)
      })
    },
    { flush: 'post' },
  )
}

/**
 * Screen readers hear where they are: the document's title follows the screen, and the focus goes to its heading. Whoever
 * comes back goes on where they were, unless that would bring up the keyboard, or was the way to another tab.
 */
function announce(frame: Readonly<Ref<HTMLElement | null>>, title: () => string): void {
  const isOnTop = useOnTop()
  const heading = () => frame.value?.querySelector<HTMLElement>('h1')
  const tell = () => isOnTop() && (document.title = title() || heading()?.textContent?.trim() || document.title)
  watch(title, tell, { flush: 'post' })

  let before: Element | null = null
  onScreenHide(() => (before = focused()))
  onScreenShow(async () => {
    await nextTick()
    tell()
    // Behind a mask or a question nothing takes the focus.
    if (isCovered.value) await new Promise((resolve) => watch(isCovered, resolve, { once: true, flush: 'post' }))
    if (frame.value?.contains(document.activeElement)) return
    if (before?.matches('a, button') && !before.closest('.bottom-bar') && frame.value?.contains(before))
      (before as HTMLElement).focus({ preventScroll: true })
    else focusHeading(heading())
  })
}

/** Whether the heading, or what takes its place, could take the focus. */
function focusHeading(heading?: HTMLElement | null): boolean {
  if (heading?.matches('h1, h2, h3')) heading.tabIndex = -1
  heading?.focus({ preventScroll: true })
  return document.activeElement === heading
}

/**
 * What has the focus may go: it was deleted, or loads anew. Then the nearest heading above it takes the focus, so that
 * keys and screen readers go on from there. Within a field, or where only the screen has a heading, it is the nearest
 * thing to tap.
 */
function keepFocus(frame: Readonly<Ref<HTMLElement | null>>): void {
  const all = (what: string, within = frame.value) => [...(within?.querySelectorAll<HTMLElement>(what) ?? [])]
  const isOnTop = useOnTop()
  let last: HTMLElement | undefined
  let above: HTMLElement[] = []

  function note({ target }: FocusEvent) {
    last = target as HTMLElement
    const controls = (around: string) => all('a, button, [type=checkbox]', last!.closest<HTMLElement>(around))
    above = [...all('h1'), ...controls('.screen-body'), ...all('h2, h3'), ...controls('.qk-row')]
      .filter((each) => each.compareDocumentPosition(last!) & Node.DOCUMENT_POSITION_FOLLOWING)
      .reverse()
  }
  function check() {
    if (!last || (last.isConnected && !last.closest('[inert]'))) return
    if (!isOnTop() || isCovered.value || ![last, document.body].includes(document.activeElement as HTMLElement)) return
    // A heading that is shut off can't take it. Then the first one on the screen that can does.
    ;[...above, ...all('h1, h2, h3')].find(focusHeading)
  }
  watch(isCovered, check, { flush: 'post' })
  onMounted(() => {
    frame.value!.addEventListener('focusin', note)
    new MutationObserver(check).observe(frame.value!, { childList: true, subtree: true, attributeFilter: ['inert'] })
  })
}
