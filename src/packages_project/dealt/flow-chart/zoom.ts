import { reactive } from 'vue'

const SPEED = 0.0001
const SMALLEST = 0.3
const LARGEST = 5

/** Lets one finger drag a chart and two fingers scale it. The chart lies top centre in the area that is touched. */
export function useFlowChartZoom() {
  const place = reactive({ x: 0, y: 0, scale: 1 })
  let span = 0
  let grabbed = { x: 0, y: 0 }

  /** Fingers were put down or lifted. */
  function move({ touches }: TouchEvent): void {
    if (touches.length === 2) span = distance(touches)
    else if (touches[0]) grabbed = { x: touches[0].clientX - place.x, y: touches[0].clientY - place.y }
  }

  function moving({ touches, currentTarget }: TouchEvent): void {
    if (touches.length === 2) return pinch(touches, currentTarget as HTMLElement)
    place.x = touches[0]!.clientX - grabbed.x
    place.y = touches[0]!.clientY - grabbed.y
  }

  /** The span stays that of the beginning, so the chart grows the faster the further the fingers have gone. */
  function pinch(touches: TouchList, area: HTMLElement): void {
    const now = distance(touches)
    const wanted = place.scale + SPEED * (now - span)
    const scale = Math.min(LARGEST, Math.max(SMALLEST, wanted))
    if (wanted <= SMALLEST || wanted >= LARGEST) span = now

    // What lies between the fingers stays there.
    const { left, top, width } = area.getBoundingClientRect()
    const x = (touches[0]!.clientX + touches[1]!.clientX) / 2 - left - width / 2
    const y = (touches[0]!.clientY + touches[1]!.clientY) / 2 - top
    const growth = scale / place.scale
    Object.assign(place, { x: x - (x - place.x) * growth, y: y - (y - place.y) * growth, scale })
  }

  return { place, move, moving }
}

const distance = ([one, other]: Iterable<Touch> & TouchList): number =>
  Math.hypot(one!.clientX - other!.clientX, one!.clientY - other!.clientY)
