/** What browsers leave to the page when somebody goes through it with keys alone. */
export {}

/** The keys that scroll, and how much of what is in view. */
const LEAPS: Record<string, number> = {
  ArrowUp: -0.1,
  ArrowDown: 0.1,
  PageUp: -0.9,
  PageDown: 0.9,
  Home: -1e4,
  End: 1e4,
}

/** Browsers scroll what is around the focus. On a new screen it is on the title, where there is nothing to scroll. */
addEventListener('keydown', ({ key, target }) => {
  const focused = target as Element
  if (!LEAPS[key] || focused.closest('.screen-body, input')) return
  const body = focused.closest('[role=dialog], .screen')?.querySelector('.screen-body')
  body?.scrollBy(0, LEAPS[key] * body.clientHeight)
})

/**
 * What the Tab key has reached comes wholly into view, and so does the title of its card in a list. By themselves
 * browsers leave a part of it behind an edge.
 */
addEventListener('keyup', ({ key, target }) => {
  if (key !== 'Tab') return
  const reached = target as Element
  for (const each of [reached.closest('article'), reached])
    each?.scrollIntoView({ block: 'nearest', inline: 'nearest' })
})
