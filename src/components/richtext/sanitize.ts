import DOMPurify from 'dompurify'

/** Nothing that asks for input, and no style sheet: both would reach beyond the text. */
const FORBIDDEN = ['style', 'form', 'input', 'textarea', 'select', 'button', 'dialog']

/**
 * What a text's own style may say. All else could move, cover or cut off a part of it on a phone, and whoever decides on
 * the text would not read what everybody reads on a PC. So type is never tiny, and always dark on a light ground: what
 * makes other type readable there, such as a shadow or a box behind it, may be missing here.
 */
const OF_TYPE = [
  /^(font-(style|weight)|text-(align|decoration)|vertical-align|list-style-type|direction|unicode-bidi(?!.*override))/,
  /^color: (red|green|blue|rgb\(\d+, (1[0-3]\d|\d?\d), \d+\))$/,
  /^background-color: (red|yellow|rgb\(255, 255, 0\))$/,
  /^font-size: (([6-9]|\d\d)[\d.]*p[xt]|[1-9][\d.]*r?em|\d{3}[\d.]*%)$/,
  /^width: [\d.]+(px|pt|r?em|%)$/,
  /^text-indent: (\d?\d(\.\d+)?p[xt]|\d(\.\d+)?em)$/,
  /^(white-space(: pre-|-collapse)|text-wrap-mode: wrap)/,
  /^(border-\w+-style|display): none$/,
]

/** How many of them are one `rem`, as long as the phone's type has its normal size. */
const IN_REM: Record<string, number> = { px: 16, pt: 12 }

/** Sizes that an office program has fixed grow with the phone's type, like those of the app. */
DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  if (!(element instanceof HTMLElement)) return
  const { style } = element
  style.color ||= element.getAttribute('color') ?? ''
  element.removeAttribute('color')
  for (const name of Array.from(style)) {
    const said = `${name}: ${style.getPropertyValue(name)}`
    if (!OF_TYPE.some((allowed) => allowed.test(said))) style.removeProperty(name)
  }
  // What makes a tiny picture large on a PC may be missing here too.
  if (element.matches('img') && parseFloat(style.width || element.getAttribute('width') || '') < 100) {
    style.width = ''
    element.removeAttribute('width')
  }
  const [, size, unit] = /^([\d.]+)(px|pt)$/.exec(style.fontSize) ?? []
  if (size && unit) style.fontSize = `${Number(size) / IN_REM[unit]!}rem`
})

// Whoever decides on a text must not take it for the whole, or for what everybody reads on a PC.
const LEFT_OUT = '［此处内容请在电脑上查看］'
const ARRANGED = '<p>［此文的排版与电脑上不同，内容以电脑上为准］</p>'

/** What browsers show and this app leaves out, or may show in another order. */
const MISSING =
  'iframe, object, embed, math, svg:not(:empty), select, input:not([type=hidden]), ' +
  'xmp, plaintext, noscript, template[shadowrootmode], desc, foreignobject, ' +
  'annotation-xml, mi, mn, mo, ms, mtext, bdo, selectedcontent, ' +
  'title[style], script[style], style[style], noframes[style], noembed[style], datalist[style], rp[style]'
DOMPurify.addHook('uponSanitizeElement', (node) => {
  if (node instanceof Element && node.matches(MISSING)) node.before(LEFT_OUT)
})

const NOTHING = 'none|normal|auto|initial|inherit|unset|0(?!\\.)'
/** Only so far do words change places. Less sets type closer, or a letter higher. */
const FAR = '(\\d\\d|(?!0(\\.0|[^.]))[\\d.]+([^\\d.p]|pc))'
const BACKWARDS = `(.*\\(|-${FAR})`

/** Styles with which a PC adds words, draws them twice, or puts them into another order. */
const RETELLING = [
  /: .*url\(|^flex.*reverse|^unicode-bidi: .*override|^filter: drop/,
  new RegExp(`^text-shadow: (.*[a-z)],? )?-?${FAR}`),
  new RegExp(`^(content|quotes|text-emphasis-style|hyphenate-character): (?![a-z ]+$|("[^\\p{L}\\p{N}"]*" ?)+$)`, 'u'),
  new RegExp(`^(order|grid-(row|column)-\\w+): (?!${NOTHING}|span)`),
  new RegExp(`^\\w+-spacing: ${BACKWARDS}`),
]
/** Styles that put words in the place of others, such as a price in another row, or draw signs in place of letters. */
const MISPLACING = new RegExp(
  `^(top|bottom|left|right|inset-\\S+): (.*\\(|-?${FAR})|^font-family: "?(symbol|(web|wing)dings)`,
  'i',
)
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

/** A dot in a symbol font is the same one, and begins the lines of many lists. */
const hasWords = ({ textContent }: Element) => /[^\s·]/.test(textContent!)

/** Whether a PC may lay out a text into other words. Rules of its style sheets count where they apply to something. */
function isRetold(html: string): boolean {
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
    find('[face]').some((font) => hasWords(font) && MISPLACING.test(`font-family: ${font.getAttribute('face')}`)) ||
    find('[style]').some((element) => retells(element.style, [element])) ||
    find('style').some((element) => Array.from((element as HTMLStyleElement).sheet?.cssRules ?? []).some(isTelling))
  )
}

/** What the ids of a text begin with. Otherwise they would pass for elements of the app and for parts of `window`. */
export const OF_TEXT = 'user-content-'

/** Server HTML as it may be shown: no scripts, event attributes, frames or script addresses. */
export function sanitize(html: string, { keepIds = false } = {}): string {
  const harmless = DOMPurify.sanitize(html, {
    USE_PROFILES: { html: true },
    FORBID_TAGS: FORBIDDEN,
    FORBID_ATTR: [
      'class',
      'height',
      'srcset',
      'media',
      'hidden',
      'popover',
      'bgcolor',
      'background',
      ...(keepIds ? [] : ['id', 'name']),
    ],
    SANITIZE_NAMED_PROPS: true,
    // Otherwise what a text begins with could vanish into the head of a page.
    FORCE_BODY: true,
  })
  return isRetold(html) ? ARRANGED + harmless : harmless
}
