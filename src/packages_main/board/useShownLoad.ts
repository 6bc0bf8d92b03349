import { useLoad } from '@/components/loading/useLoad'
import { onScreenShow } from '@/kit'

/** A load that begins anew whenever its tab is shown. What is chosen in between holds until then. */
export function useShownLoad<Data>(begin: () => unknown, fetch: () => Promise<Data>) {
  let begun: Promise<unknown> | undefined
  const load = useLoad(async () => {
    await (begun ??= Promise.resolve(begin()))
    return fetch()
  })
  onScreenShow(() => {
    if (load.isLoading.value) return
    begun = undefined
    void load.reload()
  })
  return load
}
