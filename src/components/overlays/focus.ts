import { nextTick, onMounted, watch, type Ref } from 'vue'
import { giveFocus, isCovered, onScreenShow, useOnTop } from '@/kit'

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
 * Keys and screen readers always have a place on the screen to go on from: its heading when it opens, and where they were
 * for whoever comes back. If that goes, deleted or loaded anew, it is the nearest heading above it. Within a field, or
 * where only the screen has a heading, it is the nearest thing to tap.
 */
export function keepFocus(frame: Readonly<Ref<HTMLElement | null>>): void {
  const isOnTop = useOnTop()
  const all = (what: string, within: Element | null = frame.value) => [
    ...(within?.querySelectorAll<HTMLElement>(what) ?? []),
  ]
  /** What had the focus last. Nothing yet for somebody who arrives. */
  let last: HTMLElement | undefined
  /** What takes it next, the best first. */
  let heirs: HTMLElement[] = []

  function note(focused: HTMLElement) {
    last = focused
    const above = (what: string, within?: Element | null) =>
      all(what, within)
        .filter((each) => each.compareDocumentPosition(focused) & Node.DOCUMENT_POSITION_FOLLOWING)
        .reverse()
    const toTap = 'a, button, [type=checkbox]'
    heirs = [
      ...above(toTap, focused.closest('.qk-row')),
      ...above('h2, h3'),
      ...above(toTap, focused.closest('.screen-body')),
      ...above('h1'),
    ]
  }

  function goOn() {
    // Whoever has tapped beside everything is still where they were, though nothing has the focus.
    if (last?.isConnected && !last.closest('[inert]')) return
    // Behind another screen, a mask or a question nothing takes it.
    if (!isOnTop() || frame.value?.closest('[inert]')) return
    ;[...heirs, ...all('h1, h2, h3')].find(takeFocus)
  }

  onScreenShow(() => {
    // A field would bring up the keyboard, and the bar at the foot was the way to another tab.
    heirs = last?.matches('a, button') && !last.closest('.bottom-bar') ? [last, ...heirs] : []
    last = undefined
    void nextTick(goOn)
  })
  watch(isCovered, goOn, { flush: 'post' })
  onMounted(() => {
    frame.value!.addEventListener('focusin', ({ target }) => note(target as HTMLElement))
    new MutationObserver(goOn).observe(frame.value!, { childList: true, subtree: true, attributeFilter: ['inert'] })
  })
}

/** Whether this could take the focus. What has gone or is shut off can't. */
function takeFocus(element: HTMLElement): boolean {
  if (element.matches('h1, h2, h3')) element.tabIndex = -1
  element.focus({ preventScroll: true })
  return document.activeElement === element
}
