import { clock } from './clock'

/** After this time a person has seen a new screen, and may mean a button in the same place. */
const SEEN_MS = 600
/** A sheet comes and goes with the tap itself. There only the rest of a double tap is not meant. */
const DOUBLE_TAP_MS = 400
/** Two taps this close together count as the same place. */
const SAME_PLACE_PX = 48

/** The last tap that counted. */
let heard: { x: number; y: number } | 'anywhere' | undefined
/** Until then, a tap in the same place belongs to the one before. */
let settledAt = -Infinity

const settleIn = (ms: number) => void (settledAt = Math.max(settledAt, clock.lapse() + ms))
/** Call it when a new screen, or its content, has appeared. */
export const noteArrival = () => settleIn(SEEN_MS)
/** Call it when something over the screen, such as a sheet or a question, has opened or closed. */
export const noteSheet = () => settleIn(DOUBLE_TAP_MS)

/** Call it after the back key: then no tap has led here whose rest could follow. */
export const forgetTap = () => void (heard = undefined)

/** Who comes back may still be tapping on what lay over this page: another page can ask for that, and then close. */
document.addEventListener('visibilitychange', () => {
  if (document.visibilityState !== 'visible') return
  heard = 'anywhere'
  noteArrival()
})

const isNear = (x: number, y: number): boolean =>
  heard === 'anywhere' || (!!heard && Math.hypot(x - heard.x, y - heard.y) < SAME_PLACE_PX)

/** Whether a tap belongs to the one that led here: same place, and too soon to have read anything. */
export function isSecondTap({ detail, clientX: x, clientY: y, target }: MouseEvent): boolean {
  // Clicks from the keyboard have no position.
  if (!detail) return false
  // A double tap on the back arrow means "back" twice.
  if (clock.lapse() < settledAt && isNear(x, y) && !(target as Element).closest('[aria-label="返回"]')) {
    // Whoever taps on and on has read nothing yet. Only a pause ends that.
    noteArrival()
    return true
  }
  heard = { x, y }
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
