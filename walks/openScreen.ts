import type { Page } from 'playwright-core'

/** Opens a screen over the one in view, as the browser's forward key brings one back. Few open by a mere link. */
export const openScreen = (page: Page, address: string) =>
  page.evaluate((to) => {
    const [route, query] = to.slice(1).split('?')
    const screen = { id: to + history.length, route, query: Object.fromEntries(new URLSearchParams(query)) }
    history.pushState({ screens: [...history.state.screens, screen] }, '')
    dispatchEvent(new PopStateEvent('popstate'))
  }, address)
