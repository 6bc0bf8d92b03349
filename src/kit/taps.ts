import { ref } from 'vue'
import { clock } from './clock'

/** After this time a person has seen what is new, and may mean a button in the same place. */
const SEEN_MS = 750
/** Taps further apart than this are no double tap. */
const DOUBLE_TAP_MS = 300
/** Two taps this close together count as the same place. */
const SAME_PLACE_PX = 48

const NOWHERE = { x: 0, y: 0, at: -Infinity, reach: 0, isAnyOfRow: false }
const ANYWHERE = { ...NOWHERE, reach: Infinity }

/** Whoever slips on one of several buttons taps the right one at once. In a sheet that can be two lines further down. */
const reachOf = (target: Element) => ({
  reach: target.closest('.van-action-sheet') ? 3 * SAME_PLACE_PX : SAME_PLACE_PX,
  isAnyOfRow: isInRow(target),
})
const isInRow = (target: Element) => !!target.closest('.button-bar, .van-action-sheet')

let lastTap = NOWHERE
/** The tap that has led to what is in view. Until `seenAt`, others in its place belong to it. */
let leading = NOWHERE
let seenAt = -Infinity
let pause = SEEN_MS

/** True while taps on the buttons at the foot are ignored. They are pale then, or the app would seem to hang. */
export const isFootEarly = ref(false)
/** How far the foot's buttons reach up from the end of the screen. */
const FOOT_PX = 64
let ready: ReturnType<typeof setTimeout> | undefined

function settle(tap: typeof NOWHERE, ms = SEEN_MS, again = ms): void {
  leading = tap
  pause = again
  seenAt = clock.lapse() + ms
  isFootEarly.value = tap.isAnyOfRow && tap.y + tap.reach > innerHeight - FOOT_PX
  clearTimeout(ready)
  ready = setTimeout(() => (isFootEarly.value = false), ms)
}
/** Call it when something new is in view: a screen, its content, a sheet, or what lay under one. */
export const noteArrival = () => settle(lastTap)
/**
 * Call it when the same can be done again in the same place: a double tap counts once, one tap after another is heard.
 * `again`: how long each ignored tap begins the pause anew; 0 where whoever taps on means it.
 */
export function noteRepeat(again = DOUBLE_TAP_MS): void {
  const isCounted = leading === lastTap || leading === ANYWHERE
  // Counted from the tap, not from its answer: after a slow one, the next tap is no double tap.
  const left = lastTap.at + DOUBLE_TAP_MS - clock.lapse()
  if (left > 0 && (!isCounted || seenAt < clock.lapse() + left)) settle(lastTap, left, again)
}
/** Call it when what is in view has moved by itself: a tap may be meant for what stood there. */
export const noteMove = () => settle(ANYWHERE)
/** Call it after the back key: then no tap has led here whose rest could follow. */
export const forgetTap = () => void (lastTap = leading = NOWHERE)

/** Who comes back may still be tapping on what lay over this page: another page can ask for that, and then close. */
document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && noteMove())

/** Whether a tap belongs to the one that led here: same place, and too soon to have read anything. */
export function isSecondTap({ detail, clientX: x, clientY: y, target }: MouseEvent): boolean {
  // Clicks from the keyboard have no position.
  if (!detail) return false
  // Nobody slips from a button to a tab or a link: whoever taps one means it.
  const isButton = isInRow(target as Element) || !!(target as Element).closest('.qk-button')
  const aside = leading.isAnyOfRow && isButton ? 0 : x - leading.x
  const isNear = Math.hypot(aside, y - leading.y) < leading.reach
  // A double tap on the back arrow means "back" twice.
  if (clock.lapse() < seenAt && isNear && !(target as Element).closest('[aria-label="返回"]')) {
    // Whoever taps on and on has read nothing yet. Only a pause ends that.
    if (pause) settle(leading, pause)
    return true
  }
  lastTap = { x, y, at: clock.lapse(), ...reachOf(target as Element) }
  return false
}

/** Ignores the second half of a double tap on what the first half has opened or uncovered. */
function listen(tap: MouseEvent): void {
  if (!isSecondTap(tap)) return
  tap.stopPropagation()
  tap.preventDefault()
}
addEventListener('click', listen, true)

/** Enter counts once, however long it is held down: it would go on with whatever comes next. Only texts get more lines. */
function listenToKeys(key: KeyboardEvent): void {
  if (!key.repeat || key.key !== 'Enter' || (key.target as Element).closest('textarea, [contenteditable]')) return
  key.stopPropagation()
  key.preventDefault()
}
addEventListener('keydown', listenToKeys, true)
