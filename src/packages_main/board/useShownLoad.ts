import { useLoad } from '@/components/loading/useLoad'
import { onScreenShow } from '@/kit'

/**
 * Loads whenever the tab is shown, after calling `begin`, which resets its choices. Reloading in between keeps them, and
 * what was chosen with `startOver` goes with its choice.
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
