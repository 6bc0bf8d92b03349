import { randomInt, randomUUID } from 'node:crypto'
import { png, type Colour } from './png'
import type { Call } from './service'
import type { World } from './world'

/** Figures that a person can read and that sway a little. */
export function drawDigits(text: string): Buffer<ArrayBuffer> {
  const sway = Math.random() * 6
  return png(30 * text.length + 20, 44, (x, y) => {
    const [left, top] = [x - 14 + 3 * Math.sin(y / 9 + sway), y - 7 + 3 * Math.sin(x / 14 + sway)]
    const [column, row] = [Math.floor((left % 30) / 7), Math.floor(top / 6)]
    const digit = DIGITS[Number(text[Math.floor(left / 30)])]
    const inked = left >= 0 && column < 3 && row >= 0 && row < 5 && digit?.[row * 3 + column] === '1'
    const line = Math.abs(y - 22 - 14 * Math.sin(x / 21 + sway)) < 1
    return inked ? [42, 76, 140] : line ? [150, 170, 205] : [238, 243, 250]
  })
}

/** Three by five points each, row by row. */
const DIGITS = [
  '111101101101111',
  '010110010010111',
  '111001111100111',
  '111001111001111',
  '101101111001001',
  '111100111001111',
  '111100111101111',
  '111001010010010',
  '111101111101111',
  '111101111001111',
]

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
  const [vkey = '', place = ''] = answer.split(':')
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
