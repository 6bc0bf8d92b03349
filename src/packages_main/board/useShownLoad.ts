import { useLoad } from '@/components/loading/useLoad'
import { onScreenShow } from '@/kit'

/**
 * Loads whenever the tab is shown, after calling `begin`, which resets its choices. Reloading in between keeps them.
 */
export function useShownLoad<Data>(begin: () => unknown, fetch: () => Promise<Data>) {
  let begun: Promise<unknown> | undefined
  const load = useLoad(async () => {
    await (begun ??= Promise.resolve(begin()))
    return fetch()
  })
  onScreenShow(() => {
    if (load.isWaiting()) return
    begun = undefined
    void load.reload()
  })
  return load
}
