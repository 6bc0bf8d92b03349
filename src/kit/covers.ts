import { computed, nextTick, shallowReactive, type ShallowRef } from 'vue'

/** What lies over all screens, the newest last: dialogs, sheets, the busy mask. Each is kept as the way to close it. */
const covers = shallowReactive(new Set<() => void>())

/** While something covers the screens, neither keys nor a screen reader get to them. */
export const isCovered = computed(() => covers.size > 0)

/** Announces a cover. The back key closes it; whoever announced it says when it is gone. */
export function cover(close: () => void): () => void {
  const { activeElement } = document
  covers.add(close)
  return () => {
    const isLast = covers.delete(close) && !isCovered.value
    // Who uses a keyboard goes on from the same place.
    if (isLast && activeElement instanceof HTMLElement)
      void nextTick(() => activeElement.focus({ preventScroll: true }))
  }
}

/** Closes the newest cover. False when there is none. */
export function closeCover(): boolean {
  const close = [...covers].at(-1)
  close?.()
  return !!close
}

/** What a person is being asked, and where the answer goes. */
export interface Asked<What, Answer> {
  asked: What
  answer: (answer: Answer) => void
}

/** Puts a question over all screens. The back key and a newer question of its kind turn it away. */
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
      resolve(given)
    }
    const uncover = cover(() => answer(turnedAway))
    place.value = { asked, answer }
  })
}
