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

/** Pictures that depend on the screen, or stand behind the words, and what could write any words there. */
const OTHERS_ON_PC = '[srcset], [media], [background], script'

/** Elements that read the same on a phone as on a PC, and at the end some that say nothing. */
const PLAIN =
  'a, abbr, address, article, aside, audio, b, big, blockquote, body, br, caption, center, cite, code, col, colgroup, dd, ' +
  'del, div, dl, dt, em, figcaption, figure, font, footer, h1, h2, h3, h4, h5, h6, header, hr, i, img, ins, kbd, label, li, ' +
  'main, mark, nobr, ol, p, pre, q, s, section, small, source, span, strike, strong, sub, sup, table, tbody, td, tfoot, th, ' +
  'thead, tr, tt, u, ul, var, video, form, style, script, meta, base, title:not([style]), svg:empty, input[type=hidden]'

/** What the names of styles begin with that tell how a text looks, or hide some of it on a PC. */
const LOOKS = [
  'align|justify|flex|gap|row-gap|display|position|clear|box|overflow|visibility|opacity|z-index|cursor|page|break|size',
  'width|height|min-|max-|margin|padding|border(?!-image-source)|outline|background-(?!image)|table|list-style-position',
  'line-|letter-|word-|white-space|hyphens|orphans|widows|text-(?!decoration-line|transform)|-webkit-text-stroke',
].join('|')

/** Strings, pictures, turned orders and long steps back could add words on a PC, or put them into another order. */
const TELLING = /["(]|reverse|-(\d\d|(?!0\.0)[\d.]+([^\d.p]|pc))/.source

const HARMLESS = [
  new RegExp(`^(${LOOKS})[\\w-]*: (?!.*(${TELLING}))`),
  /^(font|text-indent|[\w-]*(color|shadow))/,
  /^(vertical-align: (?!su)|text-decoration-line: underline)/,
  /^(?!counter)[\w-]+: (initial|inherit|unset|none|normal|auto|0|0px|0%|"")$/,
]

/** Whether a style, or a style sheet with all its rules, leaves a text's words as they are. */
function isHarmless({ style, cssRules }: Partial<CSSStyleRule>, kept: RegExp[] = []): boolean {
  const said = Array.from(style ?? [], (name) => `${name}: ${style!.getPropertyValue(name)}`)
  const isKnown = !!(style ?? cssRules) && said.every((each) => [...HARMLESS, ...kept].some((rule) => rule.test(each)))
  return isKnown && Array.from(cssRules ?? []).every((rule) => isHarmless(rule as CSSStyleRule))
}

/** Whether the text now being read is laid out in a way that can change what it says. */
let isArranged = false

DOMPurify.addHook('uponSanitizeElement', (node) => {
  if (node instanceof HTMLElement) {
    // Beside which words a picture stands tells nothing.
    if (node.matches('img')) node.style.float = ''
    const sheet = (node as HTMLStyleElement).sheet as Partial<CSSStyleRule> | null | undefined
    isArranged ||= node.matches(OTHERS_ON_PC) || !isHarmless(node, OF_TYPE) || !!(sheet && !isHarmless(sheet))
  } else isArranged ||= /[\u202D\u202E]/.test(node.nodeValue ?? '')
  // Office programs have elements of their own, such as `o:p`.
  if (node instanceof Element && !node.matches(PLAIN) && !node.localName.includes(':')) node.before(LEFT_OUT)
})

/** What the ids of a text begin with. Otherwise they would pass for elements of the app and for parts of `window`. */
export const OF_TEXT = 'user-content-'

/** Server HTML as it may be shown: no scripts, event attributes, frames or script addresses. */
export function sanitize(html: string, { keepIds = false } = {}): string {
  isArranged = false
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
  return isArranged ? ARRANGED + harmless : harmless
}
