import { expectTapSoon, useQuery, useScreenTimer } from '@/kit'
import { backPageRefresh, HOME_TAB, switchTab } from '@/session'

const SEEN_MS = 1500
const UNWIND_MS = 500

/**
 * Platform and identity are chosen on screens that lie on top of each other. The page type says where the chain was
 * begun: on the road from a login ("login") and on that of another company ("index") it ends on the home tab, otherwise
 * it leads back, screen by screen, to where it was opened.
 */
export function useChoiceChain() {
  const { type = '' } = useQuery()
  const timer = useScreenTimer()
  return {
    type,
    /** Leaves once the person has seen the choice. A later choice takes the place of an earlier one. */
    leave(home = type === 'login') {
      expectTapSoon()
      timer.start(() => (home ? switchTab(HOME_TAB) : backPageRefresh(1, { type: 'back' })), SEEN_MS)
    },
    /** For the refresh with which the screen above leads back. After a logout there is none. */
    unwind: (argument: unknown) =>
      argument && timer.start(() => (type === 'index' ? switchTab(HOME_TAB) : backPageRefresh(1, argument)), UNWIND_MS),
  }
}
