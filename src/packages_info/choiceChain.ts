import type { ChoiceOrigin } from '@/account'
import { useQuery, useScreenTimer, type Returned } from '@/kit'
import { backPageRefresh, HOME_TAB, switchTab } from '@/session'

const SEEN_MS = 1500
const UNWIND_MS = 500

/**
 * The screens for choosing a platform and an identity lie on top of each other. After the last choice, each one closes
 * itself.
 */
export function useChoiceChain() {
  const origin = useQuery().type as ChoiceOrigin | undefined
  const leadsHome = origin === 'login' || origin === 'index'
  const timer = useScreenTimer()
  return {
    origin,
    /** Closes the screen after a moment, in which the person sees the choice and can still change it. */
    leave(home = origin === 'login') {
      timer.start(() => (home ? switchTab(HOME_TAB) : backPageRefresh(1, { type: 'back' })), SEEN_MS)
    },
    /** Call it when the screen refreshes: if the one above has closed itself, this one closes too. */
    unwind: (returned?: Returned) =>
      returned?.type === 'back' &&
      timer.start(() => (leadsHome ? switchTab(HOME_TAB) : backPageRefresh(1, returned)), UNWIND_MS),
  }
}
