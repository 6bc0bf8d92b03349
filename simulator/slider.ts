import { randomInt, randomUUID } from 'node:crypto'
import { png, type Colour } from './pictures'
import type { Call } from './service'
import type { World } from './world'

/** The picture counts as 500 wide, and the piece has the size at which the phone draws it. */
const WIDTH = 500
const HEIGHT = 300
const PIECE = { width: 55, height: 45 }
const TOLERANCE = 8

/** A landscape with a gap, and the piece that fits into it. */
export function puzzle({ world: { codes }, remark }: Call) {
  const [left, top] = [randomInt(120, WIDTH - PIECE.width - 20), randomInt(40, HEIGHT - PIECE.height - 40)]
  const vkey = randomUUID()
  codes.set(vkey, String(left))
  remark(`拼图位置 ${left}`)
  const inGap = (x: number, y: number) => x >= 0 && y >= 0 && x < PIECE.width && y < PIECE.height
  const onEdge = (x: number, y: number) => !inGap(x - 2, y - 2) || !inGap(x + 2, y + 2)
  const background = png(WIDTH, HEIGHT, (x, y) =>
    inGap(x - left, y - top) ? (landscape(x, y).map((part) => part * 0.45) as Colour) : landscape(x, y),
  )
  const piece = png(PIECE.width, PIECE.height, (x, y) =>
    onEdge(x, y) ? [255, 255, 255] : landscape(x + left, y + top),
  )
  return { vkey, y: top, b: background.toString('base64'), s: piece.toString('base64') }
}

/** Judges an answer "key:x,y". A puzzle that was solved is used up. */
export function solved({ codes }: World, answer: string): boolean {
  const [vkey, place] = answer.split(':')
  const near = Math.abs(Number(codes.get(vkey)) - parseInt(place)) <= TOLERANCE
  if (near) codes.delete(vkey)
  return near
}

function landscape(x: number, y: number): Colour {
  if (Math.hypot(x - 380, y - 70) < 28) return [255, 226, 160]
  if (y > 225 + 18 * Math.sin(x / 60)) return [66, 122, 116]
  if (y > 170 + 40 * Math.sin(x / 85 + 2)) return [104, 160, 158]
  if (y > 130 + 45 * Math.sin(x / 120 + 4)) return [158, 196, 204]
  return [206 + y / 6, 224 + y / 12, 240]
}
