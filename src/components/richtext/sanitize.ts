import DOMPurify from 'dompurify'

/** Nothing that asks for input, and no style sheet: both would reach beyond the text. */
const FORBIDDEN = ['style', 'form', 'input', 'textarea', 'select', 'button', 'dialog']

/**
 * What a text's own style may say. All else, such as a height or a margin for the width of a PC, could cover or cut off a
 * part of it on a phone.
 */
const OF_TYPE = [
  /^((background-)?color|font-(size|style|weight)|text-(align|decoration)|vertical-align|list-style-type|width)/,
  /^text-indent: \d\d?(?!\d)/,
  /^(white-space(: pre-|-collapse)|text-wrap-mode: wrap)/,
  /^(border-\w+-style|display): none$/,
]

/** How many of them are one `rem`, as long as the phone's type has its normal size. */
const IN_REM: Record<string, number> = { px: 16, pt: 12 }

/** Sizes that an office program has fixed grow with the phone's type, like those of the app. */
DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  if (!(element instanceof HTMLElement)) return
  const { style } = element
  for (const name of Array.from(style)) {
    const said = `${name}: ${style.getPropertyValue(name)}`
    if (!OF_TYPE.some((allowed) => allowed.test(said))) style.removeProperty(name)
  }
  const [, size, unit] = /^([\d.]+)(px|pt)$/.exec(style.fontSize) ?? []
  if (size && unit) style.fontSize = `${Number(size) / IN_REM[unit]!}rem`
})

/** What browsers show and this app leaves out. Whoever decides on a text must not take it for the whole. */
const MISSING = 'iframe, object, embed, math, svg, select, input:not([type=hidden])'
DOMPurify.addHook('uponSanitizeElement', (node) => {
  if (node instanceof Element && node.matches(MISSING)) node.before('［此处内容请在电脑上查看］')
})

/** What the ids of a text begin with. Otherwise they would pass for elements of the app and for parts of `window`. */
export const OF_TEXT = 'user-content-'

/** Server HTML as it may be shown: no scripts, event attributes, frames or script addresses. */
export const sanitize = (html: string, { keepIds = false } = {}): string =>
  DOMPurify.sanitize(html, {
    USE_PROFILES: { html: true },
    FORBID_TAGS: FORBIDDEN,
    FORBID_ATTR: ['class', 'height', 'hidden', 'media', 'srcset', ...(keepIds ? [] : ['id', 'name'])],
    SANITIZE_NAMED_PROPS: true,
  })
