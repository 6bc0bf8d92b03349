import { computed, nextTick, shallowReactive, type ShallowRef } from 'vue'
import { noteArrival } from './taps'

/** All dialogs, sheets and masks over the screens, newest last. Each is stored as the function that closes it. */
const covers = shallowReactive(new Set<() => void>())

/** While something covers the screens, keys and screen readers can't reach them. */
export const isCovered = computed(() => covers.size > 0)

/** What gets the focus once nothing covers the screens. One cover may follow another before it has got it. */
let heir: HTMLElement | null = null

/** Adds a cover, which the back key closes. Returns the function that removes it, and gives the focus back. */
export function cover(close: () => void): () => void {
  heir ??= document.activeElement as HTMLElement | null
  covers.add(close)
  return () => {
    covers.delete(close)
    void nextTick(() => {
      if (isCovered.value) return
      giveFocus(heir)
      heir = null
    })
  }
}

/** Lets somebody go on at this element, as soon as nothing covers the screens. */
export function giveFocus(element: HTMLElement | null): void {
  if (isCovered.value) heir = element
  else element?.focus({ preventScroll: true })
}

/** Closes the newest cover. False when there is none. */
export function closeCover(): boolean {
  const close = [...covers].at(-1)
  close?.()
  return !!close
}

/** A question, and the function that takes its answer. */
export interface Asked<What, Answer> {
  asked: What
  answer: (answer: Answer) => void
}

/** Shows a question over all screens. The back key or a newer question cancels it. */
export function awaitAnswer<What, Answer>(
  place: ShallowRef<Asked<What, Answer> | undefined>,
  asked: What,
  turnedAway: Answer,
): Promise<Answer> {
  place.value?.answer(turnedAway)
  return new Promise((resolve) => {
    const answer = (given: Answer) => {
      uncover()
      place.value = undefined
      noteArrival()
      // By then the focus is back, so that a sheet that opens now can give it back again.
      void nextTick(() => resolve(given))
    }
    const uncover = cover(() => answer(turnedAway))
    place.value = { asked, answer }
    noteArrival()
  })
}
