import type { ChoiceOrigin } from '@/account'
import { expectTapSoon, useQuery, useScreenTimer } from '@/kit'
import { backPageRefresh, HOME_TAB, switchTab } from '@/session'

const SEEN_MS = 1500
const UNWIND_MS = 500

/** Platform and identity are chosen on screens that lie on top of each other, and are left one by one. */
export function useChoiceChain() {
  const origin = useQuery().type as ChoiceOrigin | undefined
  const timer = useScreenTimer()
  return {
    origin,
    /** Leaves once the person has seen the choice. A later choice takes the place of an earlier one. */
    leave(home = origin === 'login') {
      expectTapSoon()
      timer.start(() => (home ? switchTab(HOME_TAB) : backPageRefresh(1, { type: 'back' })), SEEN_MS)
    },
    /** For the refresh with which the screen above leads back. After a logout there is none. */
    unwind: (argument: unknown) =>
      argument &&
      timer.start(() => (origin === 'index' ? switchTab(HOME_TAB) : backPageRefresh(1, argument)), UNWIND_MS),
  }
}
