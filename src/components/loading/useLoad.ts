import { ref, shallowRef } from 'vue'
import { onPullDown, onScreenShow, reasonOf, toast } from '@/kit'

/** What a screen loads: at once, and again on pull-down. An answer that a newer load has overtaken is dropped. */
export function useLoad<Data>(fetch: () => Promise<Data>) {
  const data = shallowRef<Data>()
  const isLoading = ref(true)
  /** Why there is nothing to show. */
  const fault = ref<string>()
  let latest = 0

  async function reload() {
    const mine = ++latest
    isLoading.value = true
    const outcome = await fetch().then(
      (got) => ({ got, reason: undefined }),
      (error: unknown) => ({ got: data.value, reason: reasonOf(error) }),
    )
    if (mine !== latest) return
    data.value = outcome.got
    fault.value = outcome.reason
    isLoading.value = false
  }
  onPullDown(async () => {
    await reload()
    // What was there before stands where the reason would.
    if (fault.value && data.value !== undefined) toast(fault.value)
  })
  void reload()
  return { data, isLoading, fault, reload }
}

/** The same for what the screens behind this one may change: it loads anew on every return from them. */
export function useFreshLoad<Data>(fetch: () => Promise<Data>) {
  const load = useLoad(fetch)
  onScreenShow(() => void (!load.isLoading.value && load.reload()))
  return load
}

export type Load<Data> = ReturnType<typeof useLoad<Data>>
