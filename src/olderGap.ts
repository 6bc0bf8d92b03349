/**
 * Flex rows keep their distance on phones that know `gap` only in grids: what each rule asks for becomes margins, in a
 * rule of its own right behind it. Style sheets that come with a screen are read as they arrive.
 */
export function keepGaps(): void {
  const probe = document.createElement('div')
  probe.style.cssText = 'display:flex;flex-direction:column;row-gap:1px;position:absolute'
  probe.append(document.createElement('i'), document.createElement('i'))
  document.body.append(probe)
  const isKnown = probe.scrollHeight === 1
  probe.remove()
  if (isKnown) return

  const seen = new Set<CSSStyleSheet>()
  function read() {
    for (const sheet of document.styleSheets) {
      if (seen.has(sheet)) continue
      seen.add(sheet)
      for (let at = sheet.cssRules.length; at--;) {
        const margins = marginsOf(sheet.cssRules[at] as CSSStyleRule)
        if (margins) sheet.insertRule(margins, at + 1)
      }
    }
  }
  read()
  document.head.addEventListener('load', read, true)
}

/** The rule that does with margins what this one does with `gap`. */
export function marginsOf({ selectorText, style }: CSSStyleRule): string | undefined {
  if (!selectorText || selectorText.includes('::') || !/flex/.test(style.display)) return undefined
  const [row = '', column = row] = style.getPropertyValue('gap').match(/[\w.-]+\([^)]*\)|[^\s()]+/g) ?? []
  if (!row) return undefined
  const each = (items: string, margins: string) =>
    `${selectorText.split(',').map((selector) => selector + items)}{${margins}}`
  if (/column/.test(style.flexDirection)) return each('>*+*', `margin-top:${row}`)
  // In further lines nobody can tell which item comes first.
  if (style.flexWrap === 'wrap') return each('>*', `margin-right:${column};margin-bottom:${row}`)
  return each('>*+*', `margin-left:${column}`)
}
