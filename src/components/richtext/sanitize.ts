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
  // A drawing within the text can repeat its parts so often that the page stands still.
  if (/^data:\s*image\/svg/i.test(element.getAttribute('src') ?? '')) element.replaceWith(LEFT_OUT)
})

// Whoever decides on a text must not take it for the whole.
const LEFT_OUT = '［此处内容请在电脑上查看］'

/** What browsers show and this app leaves out, or may show in another order. */
const MISSING =
  'iframe, object, embed, math, svg:not(:empty), select, input:not([type=hidden]), ' +
  'xmp, plaintext, noscript, template[shadowrootmode], desc, foreignobject, ' +
  'annotation-xml, mi, mn, mo, ms, mtext, bdo, selectedcontent, ' +
  'title[style], script[style], style[style], noframes[style], noembed[style], datalist[style], rp[style]'
DOMPurify.addHook('uponSanitizeElement', (node) => {
  if (node instanceof Element && node.matches(MISSING)) node.before(LEFT_OUT)
})

/** What the ids of a text begin with. Otherwise they would pass for elements of the app and for parts of `window`. */
export const OF_TEXT = 'user-content-'

/** Server HTML as it may be shown: no scripts, event attributes, frames or script addresses. */
export function sanitize(html: string, { keepIds = false } = {}): string {
  return DOMPurify.sanitize(html, {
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
}
