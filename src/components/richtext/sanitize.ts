import DOMPurify from 'dompurify'

/** Nothing that asks for input, and no style sheet: both would reach beyond the text. */
const FORBIDDEN = ['style', 'form', 'input', 'textarea', 'select', 'button', 'dialog']

/** With `position` marked as important, a text could cover the app. */
DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  if (element instanceof HTMLElement) element.style.removeProperty('position')
})

/** Server HTML as it may be shown: no scripts, event attributes, frames or script addresses. */
export const sanitize = (html: string, { keepIds = false } = {}): string =>
  DOMPurify.sanitize(html, {
    USE_PROFILES: { html: true },
    FORBID_TAGS: FORBIDDEN,
    FORBID_ATTR: keepIds ? [] : ['id', 'name'],
  })
