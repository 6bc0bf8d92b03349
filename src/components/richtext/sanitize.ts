import DOMPurify from 'dompurify'

/** Nothing that asks for input, and no style sheet: both would reach beyond the text. */
const FORBIDDEN = ['style', 'form', 'input', 'textarea', 'select', 'button', 'dialog']

/** How many of them are one `rem`, as long as the phone's type has its normal size. */
const IN_REM: Record<string, number> = { px: 16, pt: 12 }

/**
 * With `position` marked as important, a text could cover the app. Sizes that an office program has fixed grow with the
 * phone's type, like those of the app.
 */
DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  if (!(element instanceof HTMLElement)) return
  element.style.removeProperty('position')
  for (const name of ['font-size', 'line-height']) {
    const [, size, unit] = /^([\d.]+)(px|pt)$/.exec(element.style.getPropertyValue(name)) ?? []
    if (size && unit) element.style.setProperty(name, `${Number(size) / IN_REM[unit]!}rem`)
  }
})

/**
 * What browsers show and this app leaves out. The place says so: whoever decides on the text must not take it for the
 * whole.
 */
const LEFT_OUT = 'iframe, object, embed, math, svg:not(:empty), select, input:not([type=hidden])'
DOMPurify.addHook('uponSanitizeElement', (node) => {
  if (node instanceof Element && node.matches(LEFT_OUT)) node.before('［此处内容请在电脑上查看］')
})

/** What the ids of a text begin with. Otherwise they would pass for elements of the app and for parts of `window`. */
export const OF_TEXT = 'user-content-'

/** Server HTML as it may be shown: no scripts, event attributes, frames or script addresses. */
export const sanitize = (html: string, { keepIds = false } = {}): string =>
  DOMPurify.sanitize(html, {
    USE_PROFILES: { html: true },
    FORBID_TAGS: FORBIDDEN,
    FORBID_ATTR: keepIds ? [] : ['id', 'name'],
    SANITIZE_NAMED_PROPS: true,
  })
