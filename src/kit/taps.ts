import { clock } from './clock'
import { stackChanged } from './screens'

const SECOND_TAP_MS = 1000
/** As far as a finger strays between two taps. */
const SAME_PLACE_PX = 48

let heard: { x: number; y: number } | undefined
let arrivedAt = -Infinity

/** Another screen has come into view, or the content that it waited for. */
export const noteArrival = () => void (arrivedAt = clock.lapse())
stackChanged.add(noteArrival)

const DOUBLE_TAP_MS = 400

/** Where a screen leaves by itself, nobody has a second to lose: only the rest of a double tap is dropped. */
export const expectTapSoon = () => void (arrivedAt -= SECOND_TAP_MS - DOUBLE_TAP_MS)

/** The phone's own back key has led here, and no tap. */
export const forgetTap = () => void (heard = undefined)

/** Whether this is the rest of the tap that led here: the same place again, before anybody could read what stands there. */
export function isSecondTap({ detail, clientX: x, clientY: y, target }: MouseEvent): boolean {
  // Keys have no place.
  if (!detail) return false
  const isSame =
    !!heard && clock.lapse() - arrivedAt < SECOND_TAP_MS && Math.hypot(x - heard.x, y - heard.y) < SAME_PLACE_PX
  // Whoever taps the arrow twice wants to go back twice.
  if (isSame && !(target as Element).closest('[aria-label="返回"]')) return true
  heard = { x, y }
  // Whoever taps anything else has seen what stands here. A browser repeats the tap on a label for its field.
  arrivedAt = -Infinity
  return false
}
