/** Kinds of phones: their width and height, and how much larger than usual their person has set the type. */
export interface Shape {
  width: number
  height: number
  type?: number
}
export const SHAPES: Record<string, Shape> = {
  usual: { width: 390, height: 844 },
  narrow: { width: 320, height: 640 },
  large: { width: 320, height: 640, type: 2 },
  landscape: { width: 844, height: 390 },
}

/** Runs in the page as soon as it begins. */
export function enlargeType(type: number) {
  document.addEventListener('DOMContentLoaded', () => (document.documentElement.style.fontSize = `${type * 100}%`))
}

export interface LayoutFault {
  what: 'text over text' | 'out of the screen' | 'cut' | 'broken in the middle' | 'moves under the finger'
  cause: string
  detail: string
}

/** Runs in the page, and measures all that stands on the screen in view, also further down. */
export async function judgeLayout(): Promise<LayoutFault[]> {
  const faults: LayoutFault[] = []
  const isSeen = (element: Element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true })
  const screen = [...document.querySelectorAll('.screen')].filter(isSeen).at(-1)
  if (!screen) return faults

  const place = (element: Element) => `${element.localName} in .${element.closest('[class]')?.getAttribute('class')}`
  const note = (what: LayoutFault['what'], element: Element, words: string) =>
    void faults.push({ what, cause: place(element), detail: words.trim().replace(/\s+/g, ' ').slice(0, 80) })

  /** What scrolls can be brought into view, and moves as one. What sticks in view lies over the rest on purpose. */
  const scroller = (element: Element): Element => {
    const { overflow, position } = getComputedStyle(element)
    const isEnd = element === screen || /auto|scroll/.test(overflow) || position === 'sticky'
    return isEnd ? element : scroller(element.parentElement!)
  }
  /** What runs out of a strip can be brought into view on it. */
  const isOnStrip = (element: Element): boolean => {
    if (element.matches('.screen, .screen-body')) return false
    const isStrip = /auto|scroll/.test(getComputedStyle(element).overflowX) && element.scrollWidth > element.clientWidth
    return isStrip || isOnStrip(element.parentElement!)
  }
  /** The part of a text that nothing around it hides. */
  function shown(text: DOMRect, element: Element, end: Element) {
    let { left, right, top, bottom } = text
    for (let around = element; around !== end; around = around.parentElement!) {
      if (getComputedStyle(around).overflow === 'visible') continue
      const edge = around.getBoundingClientRect()
      left = Math.max(left, edge.left)
      right = Math.min(right, edge.right)
      top = Math.max(top, edge.top)
      bottom = Math.min(bottom, edge.bottom)
    }
    return { left, right, top, bottom }
  }

  const lines: { text: string; element: Element; within: Element; box: ReturnType<typeof shown> }[] = []
  const texts = document.createTreeWalker(screen, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const node = texts.currentNode as Text
    const element = node.parentElement!
    if (!node.data.trim() || !isSeen(element) || element.closest('[inert], svg')) continue
    const within = scroller(element)
    const range = document.createRange()
    range.selectNodeContents(node)
    for (const rect of range.getClientRects()) {
      const box = shown(rect, element, within)
      if (box.right - box.left > 2 && box.bottom - box.top > 2) lines.push({ text: node.data, element, within, box })
      if (!isOnStrip(element) && (rect.left < -1 || rect.right > innerWidth + 1))
        note('out of the screen', element, node.data)
    }
    // Numbers, dates and addresses that have room in a line of their own stay whole.
    for (const { 0: word, index } of node.data.matchAll(/[A-Za-z\d][\w.,:/@-]*[A-Za-z\d]/g)) {
      range.setStart(node, index)
      range.setEnd(node, index + word.length)
      const parts = [...range.getClientRects()]
      const width = parts.reduce((sum, part) => sum + part.width, 0)
      const isBroken = parts.some(({ top }) => top > parts[0]!.bottom - 2)
      let block = element
      while (getComputedStyle(block).display === 'inline') block = block.parentElement!
      if (isBroken && width < block.clientWidth) note('broken in the middle', element, word)
    }
  }
  for (const [at, one] of lines.entries())
    for (const other of lines.slice(at + 1)) {
      if (one.element === other.element || one.within !== other.within) continue
      const width = Math.min(one.box.right, other.box.right) - Math.max(one.box.left, other.box.left)
      const height = Math.min(one.box.bottom, other.box.bottom) - Math.max(one.box.top, other.box.top)
      const least = Math.min(one.box.bottom - one.box.top, other.box.bottom - other.box.top)
      if (width > 3 && height > least / 2) note('text over text', one.element, `${one.text} × ${other.text}`)
    }

  const pen = document.createElement('canvas').getContext('2d')!
  for (const element of screen.querySelectorAll<HTMLElement>('*')) {
    if (!isSeen(element) || element.closest('[inert], svg')) continue
    const { overflow, font, paddingLeft, paddingRight } = getComputedStyle(element)
    if (element instanceof HTMLInputElement) {
      const words = element.value || element.placeholder
      pen.font = element.value ? font : getComputedStyle(element, '::placeholder').font
      const room = element.clientWidth - parseFloat(paddingLeft) - parseFloat(paddingRight)
      if (/text|tel|password/.test(element.type) && pen.measureText(words).width > room + 1) note('cut', element, words)
      continue
    }
    const hasText = [...element.childNodes].some((node) => node instanceof Text && node.data.trim())
    if (!hasText || !/hidden|clip/.test(overflow)) continue
    // A tap brings the whole of what is folded, or of an excerpt below its title.
    const isFolded = element.parentElement!.querySelector(':scope > [aria-expanded=false]')
    const row = element.closest('button')
    const isExcerpt = !!row && !row.textContent.trim().startsWith(element.textContent.trim())
    const isCut = element.scrollWidth > element.clientWidth + 1 || element.scrollHeight > element.clientHeight + 3
    if (isCut && !isFolded && !isExcerpt) note('cut', element, element.textContent)
  }

  // What has moved since the page began, in shares of the screen. More than this is seen, and leads taps astray.
  const MOST = 0.05
  const shifts = await new Promise<any[]>((resolve) => {
    const observer = new PerformanceObserver((list) => resolve(list.getEntries()))
    observer.observe({ type: 'layout-shift', buffered: true })
    setTimeout(() => resolve([]), 100)
  })
  const moved = shifts.reduce((sum, { value }) => sum + value, 0)
  const [most] = shifts.toSorted((one, other) => other.value - one.value)
  const node = most?.sources[0]?.node
  if (moved > MOST)
    note(
      'moves under the finger',
      node?.parentElement ? (node.closest?.('*') ?? node.parentElement) : screen,
      `${moved.toFixed(3)}`,
    )
  return faults
}
