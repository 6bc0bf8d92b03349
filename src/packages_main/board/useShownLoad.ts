import { useLoad } from '@/components/loading/useLoad'
import { onScreenShow } from '@/kit'

/**
 * Loads whenever the tab shows, after `begin` has reset its choices. The old figures stay meanwhile, unless they belong
 * to a choice that `begin` has just undone, for which `startOver` had loaded them.
 */
export function useShownLoad<Data>(begin: () => unknown, fetch: () => Promise<Data>) {
  let begun: Promise<unknown> | undefined
  const load = useLoad(async () => {
    await (begun ??= Promise.resolve(begin()))
    return fetch()
  })
  let isChosen = false
  function startOver() {
    isChosen = true
    return load.startOver()
  }
  onScreenShow(() => {
    if (load.isWaiting()) return
    begun = undefined
    void (isChosen ? load.startOver() : load.reload())
    isChosen = false
  })
  return { ...load, startOver }
}
