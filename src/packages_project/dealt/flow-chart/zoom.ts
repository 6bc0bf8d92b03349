import { reactive } from 'vue'
import { clock } from '@/kit/clock'

const SPEED = 0.0001
const SMALLEST = 0.3
const LARGEST = 5
const DOUBLE_TAP_MS = 300

/**
 * Lets one finger drag a chart and two fingers scale it; two quick taps bring it back. The chart lies top centre in the
 * area that is touched.
 */
export function useFlowChartZoom() {
  const place = reactive({ x: 0, y: 0, scale: 1 })
  let span = 0
  let grabbed = { x: 0, y: 0 }
  /** The time of the last touch that has not moved yet. */
  let tappedAt = -Infinity

  function touch(fingers: TouchEvent): void {
    const now = clock.lapse()
    if (fingers.touches.length === 1 && now - tappedAt < DOUBLE_TAP_MS) Object.assign(place, { x: 0, y: 0, scale: 1 })
    tappedAt = now
    move(fingers)
  }

  /** Call it when fingers were put down or lifted. */
  function move({ touches }: TouchEvent): void {
    if (touches.length === 2) span = distance(touches)
    else if (touches[0]) grabbed = { x: touches[0].clientX - place.x, y: touches[0].clientY - place.y }
  }

  /** Call it when fingers move: one drags the chart, two scale it. */
  function moving({ touches, currentTarget }: TouchEvent): void {
    const area = currentTarget as HTMLElement
    tappedAt = -Infinity
    if (touches.length === 2) return pinch(touches, area)
    const { clientX, clientY } = touches[0]!
    grabbed.y += scrollPage(area, clientY - grabbed.y - place.y)
    Object.assign(place, { x: clientX - grabbed.x, y: clientY - grabbed.y })
  }

  /** Scales the chart by the distance of the fingers, compared with that at the beginning. */
  function pinch(touches: TouchList, area: HTMLElement): void {
    const now = distance(touches)
    const wanted = place.scale + SPEED * (now - span)
    const scale = Math.min(LARGEST, Math.max(SMALLEST, wanted))
    if (wanted <= SMALLEST || wanted >= LARGEST) span = now

    // The point between the fingers keeps its place.
    const { left, top, width } = area.getBoundingClientRect()
    const x = (touches[0]!.clientX + touches[1]!.clientX) / 2 - left - width / 2
    const y = (touches[0]!.clientY + touches[1]!.clientY) / 2 - top
    const growth = scale / place.scale
    Object.assign(place, { x: x - (x - place.x) * growth, y: y - (y - place.y) * growth, scale })
  }

  return { place, touch, move, moving }
}

/** Scrolls the page first, as far as it can. Returns how far it has moved. */
function scrollPage(area: HTMLElement, wanted: number): number {
  const page = area.closest('.screen-body')
  if (!page) return 0
  const before = page.scrollTop
  page.scrollTop -= wanted
  return before - page.scrollTop
}

const distance = ([one, other]: Iterable<Touch> & TouchList): number =>
  Math.hypot(one!.clientX - other!.clientX, one!.clientY - other!.clientY)
