import { clock } from './clock'
import { stackChanged } from './screens'

/** After this time a person has seen the new screen, and may mean a button in the same place. */
const SECOND_TAP_MS = 600
/** Two taps this close together count as the same place. */
const SAME_PLACE_PX = 48

let heard: { x: number; y: number } | undefined
let arrivedAt = -Infinity

/** Call it when a new screen, or its content, has appeared. */
export const noteArrival = () => void (arrivedAt = clock.lapse())
stackChanged.add(noteArrival)

/** Call it after the back key: then no tap has led here whose rest could follow. */
export const forgetTap = () => void (heard = undefined)

/** Whether a tap belongs to the one that opened this screen: same place, and too soon to have read anything. */
export function isSecondTap({ detail, clientX: x, clientY: y, target }: MouseEvent): boolean {
  // Clicks from the keyboard have no position.
  if (!detail) return false
  const isSame =
    !!heard && clock.lapse() - arrivedAt < SECOND_TAP_MS && Math.hypot(x - heard.x, y - heard.y) < SAME_PLACE_PX
  // A double tap on the back arrow means "back" twice.
  if (isSame && !(target as Element).closest('[aria-label="返回"]')) return true
  heard = { x, y }
  // Any other tap was meant. None is ignored from now on: a browser repeats the tap on a label for its field.
  arrivedAt = -Infinity
  return false
}
