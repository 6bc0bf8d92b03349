/*
 * A text that somebody has written by hand, as HTML, can read otherwise on a PC than on a phone, which leaves out most
 * styles. What follows knows the usual means. There will always be others: only the platform can refuse such texts.
 */

const NOTHING = 'none|normal|auto|initial|inherit|unset|0(?!\\.)'
/** Only so far do words change places. Less sets type closer, or a letter higher. */
const FAR = '(\\d\\d|(?!0(\\.0|[^.]))[\\d.]+([^\\d.p]|pc))'
const BACKWARDS = `(.*\\(|-${FAR})`

/** Styles with which a PC adds words, draws them twice, or puts them into another order. */
const RETELLING = [
  /: .*url\(|^flex.*reverse|^unicode-bidi: .*override|^filter: drop/,
  // Its third length only blurs.
  new RegExp(`^text-shadow: (.*[a-z)], )?(.*\\) |[a-z]+ )?([\\w.-]+ )?-?${FAR}`),
  new RegExp(`^(content|quotes|text-emphasis-style|hyphenate-character): (?![a-z ]+$|("[^\\p{L}\\p{N}"]*" ?)+$)`, 'u'),
  new RegExp(`^(order|grid-(row|column)-\\w+): (?!${NOTHING}|span)`),
  new RegExp(`^\\w+-spacing: ${BACKWARDS}`),
]
/** Styles that put words in the place of others, such as a price in another row. */
const MISPLACING = new RegExp(`^(top|bottom|left|right|inset-\\S+): (.*\\(|-?${FAR})`)
/** Fonts that draw signs in place of letters. */
const OF_SIGNS = /^font-family: "?(symbol\b|(web|wing)dings)/i
/** Styles that move words within a line. What stands on lines of its own does so on a phone, too. */
const MOVING = [
  new RegExp(`^(float|left|right|inset-inline\\S+|transform|translate|rotate|scale): (?!${NOTHING})`),
  new RegExp(`^margin-\\S+: ${BACKWARDS}|^position: (absolute|fixed)`),
]
const OWN_LINES =
  'address, article, aside, blockquote, body, center, dd, div, dl, dt, figure, footer, h1, h2, h3, h4, h5, h6, header, html, ' +
  'li, main, nav, ol, p, pre, section, table, tbody, td, th, thead, tr, ul'
/** Styles that a phone takes from an element itself, but not from a style sheet. */
const OF_SHEETS = /^(text-decoration-line: .*through|vertical-align: su)/

const hasWords = ({ textContent }: Element) => /\S/.test(textContent!)
/** Office programs write bullets, ticks and boxes as single letters of such a font. */
const isSpelled = ({ textContent }: Element) => /\w\w/.test(textContent!)

/** Whether a PC may lay out a text into other words. Rules of its style sheets count where they apply to something. */
export function isRetold(html: string): boolean {
  const text = new DOMParser().parseFromString(html, 'text/html')
  function find(selector: string): HTMLElement[] {
    try {
      return Array.from(text.querySelectorAll(selector))
    } catch {
      // What stands before or after any element has no selector of its own.
      return [text.body]
    }
  }

  const retells = (style: CSSStyleDeclaration, elements: Element[], telling = RETELLING) =>
    Array.from(style, (name) => `${name}: ${style.getPropertyValue(name)}`).some(
      (said) =>
        telling.some((rule) => rule.test(said)) ||
        (MISPLACING.test(said) && elements.some(hasWords)) ||
        (OF_SIGNS.test(said) && elements.some(isSpelled)) ||
        (MOVING.some((rule) => rule.test(said)) &&
          elements.some((element) => !element.matches(OWN_LINES) && hasWords(element))),
    )
  function isTelling({ selectorText, style, cssRules, cssText = '' }: Partial<CSSStyleRule>): boolean {
    if (Array.from(cssRules ?? []).some(isTelling)) return true
    if (!selectorText || !style) return !cssRules && /^@counter|(url|local)\(/.test(cssText)
    const elements = find(selectorText.replace(/::?(before|after)|&/g, ''))
    return !!elements.length && retells(style, elements, [...RETELLING, OF_SHEETS])
  }

  return (
    /[\u202D\u202E]/.test(text.body.textContent!) ||
    !!text.querySelector('[srcset], source[media], [background], script') ||
    find('[face]').some((font) => isSpelled(font) && OF_SIGNS.test(`font-family: ${font.getAttribute('face')}`)) ||
    find('[style]').some((element) => retells(element.style, [element])) ||
    find('style').some((element) => Array.from((element as HTMLStyleElement).sheet?.cssRules ?? []).some(isTelling))
  )
}
