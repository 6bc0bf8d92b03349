import { clock } from './clock'

/** After this time a person has seen a new screen, and may mean a button in the same place. */
const SEEN_MS = 600
/** A sheet comes and goes with the tap itself. There only the rest of a double tap is not meant. */
const DOUBLE_TAP_MS = 400
/** Two taps this close together count as the same place. */
const SAME_PLACE_PX = 48

const ANYWHERE = { x: 0, y: 0, reach: Infinity }

/** Where the last tap fell that counted, and the one before unless there was a pause: people have two thumbs. */
let heard: (typeof ANYWHERE)[] = []
let tappedAt = -Infinity
/** Until then, a tap in one of these places belongs to those before. */
let settledAt = -Infinity

const settleIn = (ms: number) => void (settledAt = Math.max(settledAt, clock.lapse() + ms))
/** Call it when a new screen, or its content, has appeared. */
export const noteArrival = () => settleIn(SEEN_MS)
/** Call it when something over the screen, such as a sheet or a question, has opened or closed. */
export const noteSheet = () => settleIn(DOUBLE_TAP_MS)

/** Call it after the back key: then no tap has led here whose rest could follow. */
export const forgetTap = () => void (heard = [])
/** Call it when what is in view has moved by itself: a tap may be meant for what stood there. */
export function noteMove(): void {
  heard = [ANYWHERE]
  noteArrival()
}

/** Who comes back may still be tapping on what lay over this page: another page can ask for that, and then close. */
document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && noteMove())

/** Whether a tap belongs to those that led here: same place, and too soon to have read anything. */
export function isSecondTap({ detail, clientX: x, clientY: y, target }: MouseEvent): boolean {
  // Clicks from the keyboard have no position.
  if (!detail) return false
  const now = clock.lapse()
  const hasPaused = now - tappedAt >= SEEN_MS
  tappedAt = now
  // A double tap on the back arrow means "back" twice.
  const goesBack = !!(target as Element).closest('[aria-label="返回"]')
  const isNear = heard.some((tap) => Math.hypot(x - tap.x, y - tap.y) < tap.reach)
  if (now < settledAt && isNear && !goesBack) {
    // Whoever taps on and on has read nothing yet. Only a pause ends that.
    noteArrival()
    return true
  }
  heard = [{ x, y, reach: SAME_PLACE_PX }, ...(hasPaused || goesBack ? [] : heard.slice(0, 1))]
  // Any other tap was meant. None is ignored from now on: a browser repeats the tap on a label for its field.
  settledAt = -Infinity
  return false
}

/** Ignores the second half of a double tap on what the first half has opened or uncovered. */
function listen(tap: MouseEvent): void {
  if (!isSecondTap(tap)) return
  tap.stopPropagation()
  tap.preventDefault()
}
addEventListener('click', listen, true)
