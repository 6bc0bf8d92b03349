import { crc32, deflateSync } from 'node:zlib'

export type Colour = [red: number, green: number, blue: number]

/** A PNG whose every point is asked for. */
export function png(width: number, height: number, colour: (x: number, y: number) => Colour): Buffer<ArrayBuffer> {
  const rows = Buffer.alloc(height * (width * 3 + 1))
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) rows.set(colour(x, y), y * (width * 3 + 1) + 1 + x * 3)
  }
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 2, 0, 0, 0])
  header.writeUInt32BE(width)
  header.writeUInt32BE(height, 4)
  const signature = Buffer.from('\x89PNG\r\n\x1a\n', 'latin1')
  return Buffer.concat([signature, chunk('IHDR', header), chunk('IDAT', deflateSync(rows)), chunk('IEND')])
}

function chunk(type: string, data: Uint8Array = Buffer.alloc(0)): Buffer {
  const content = Buffer.concat([Buffer.from(type), data])
  const frame = Buffer.alloc(8)
  frame.writeUInt32BE(data.length)
  frame.writeUInt32BE(crc32(content), 4)
  return Buffer.concat([frame.subarray(0, 4), content, frame.subarray(4)])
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
