/** What stands in a document: its title, some facts, and clauses. */
interface Paper {
  title: string
  /** Below the title, such as the section it belongs to. */
  about?: string
  facts?: Record<string, string | undefined>
  clauses?: string[]
}

const WIDTH = 595
const HEIGHT = 842
const MARGIN = 56
/** Large enough to be read on a phone. */
const SIZE = 16

interface Line {
  text: string
  size: number
  x: number
  /** Free space above it. */
  gap: number
}

/** Latin letters and figures are half as wide as Chinese ones. */
const widthOf = (text: string, size: number) =>
  [...text].reduce((sum, letter) => sum + (letter < '\u0100' ? 0.5 : 1), 0) * size

/** These never begin a line; there is room for one of them in the margin. */
const ENDING = '，。；：、）》”'

function broken(text: string, size: number, width: number): string[] {
  const lines = ['']
  /** Figures and Latin words stay whole. */
  for (const part of text.match(/[!-ÿ]+|[^!-ÿ]/gu) ?? []) {
    const longer = lines.at(-1)! + part
    if (widthOf(longer, size) > width && !ENDING.includes(part)) lines.push(part)
    else lines[lines.length - 1] = longer
  }
  return lines
}

function linesOf({ title, about = '', facts = {}, clauses = [] }: Paper): Line[] {
  const centred = (text: string, size: number, gap: number) =>
    broken(text, size, WIDTH - 2 * MARGIN).map((part, at) => ({
      ...{ text: part, size, x: (WIDTH - widthOf(part, size)) / 2, gap: at ? 0 : gap },
    }))
  const flowing = (text: string, x: number, gap: number) =>
    broken(text, SIZE, WIDTH - MARGIN - x).map((part, at) => ({ text: part, size: SIZE, x, gap: at ? 0 : gap }))
  const rows = Object.entries(facts).filter(([, value]) => value)
  const labels = Math.max(0, ...rows.map(([label]) => widthOf(`${label}：`, SIZE)))
  return [
    ...centred(title, 28, 20),
    ...centred(about, 17, 10),
    ...rows.flatMap(([label, value], row) => [
      { text: `${label}：`, size: SIZE, x: MARGIN, gap: row ? 8 : 32 },
      ...flowing(value!, MARGIN + labels, 0).map((line, at) => (at ? line : { ...line, gap: -SIZE * 1.6 })),
    ]),
    ...clauses.flatMap((clause, at) => flowing(`${at + 1}. ${clause}`, MARGIN, at ? 8 : 28)),
  ]
}

/** Sets a document on as many pages as it takes, in the song type that every viewer has or replaces. */
export function pdfOf(paper: Paper): Uint8Array<ArrayBuffer> {
  const pages: string[][] = [[]]
  let y = HEIGHT - MARGIN
  for (const { text, size, x, gap } of linesOf(paper)) {
    y -= gap + size * 1.6
    if (y < MARGIN) {
      pages.push([])
      y = HEIGHT - MARGIN - size
    }
    const letters = Buffer.from(text, 'utf16le').swap16().toString('hex')
    pages.at(-1)!.push(`BT /F ${size} Tf ${x.toFixed(1)} ${y.toFixed(1)} Td <${letters}> Tj ET`)
  }

  const FIRST_PAGE = 5
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, at) => `${FIRST_PAGE + 2 * at} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UTF16-H /DescendantFonts [4 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /DW 1000 /W [1 95 500] ' +
      '/CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 4 >> ' +
      '/FontDescriptor << /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] ' +
      '/ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >> >>',
    ...pages.flatMap((lines, at) => {
      const content = lines.join('\n')
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] ` +
          `/Resources << /Font << /F 3 0 R >> >> /Contents ${FIRST_PAGE + 2 * at + 1} 0 R >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ]
    }),
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, at) => {
    const place = file.length
    file += `${at + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`
  const end = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return new Uint8Array(Buffer.from(file + table + end, 'latin1'))
}
