import { computed, ref, shallowRef } from 'vue'
import { failureOf, onPullDown, onScreenShow, onSecondChance, toastError } from '@/kit'
import { session } from '@/session'

const worksFor = () => `${session.identityData.get()?.accountId} ${session.tenantId.get()}`

/**
 * Loads at once, and again whenever it is told to. An answer that a newer load has overtaken is dropped, and so is what a
 * tab has loaded for another company or platform.
 */
export function startLoad<Data>(fetch: () => Promise<Data>) {
  const data = shallowRef<Data>()
  const isLoading = ref(true)
  /** Why there is nothing to show. */
  const fault = shallowRef<Error>()
  let latest = 0
  let owner = worksFor()
  /** Whether an answer is on its way, and not for the company or platform that was chosen before. */
  const isWaiting = () => isLoading.value && owner === worksFor()

  async function reload() {
    const mine = ++latest
    if (owner !== worksFor()) data.value = undefined
    owner = worksFor()
    isLoading.value = true
    const outcome = await fetch().then(
      (got) => ({ got, failure: undefined }),
      (error: unknown) => ({ got: data.value, failure: failureOf(error) }),
    )
    if (mine !== latest) return
    data.value = outcome.got
    fault.value = outcome.failure
    isLoading.value = false
  }
  /** Loads something else. What was shown before goes at once. */
  function startOver() {
    data.value = undefined
    return reload()
  }
  void reload()
  return { data, isLoading, isWaiting, fault, reload, startOver }
}

/** Loads data for a screen: at once, and again on pull-down. */
export function useLoad<Data>(fetch: () => Promise<Data>) {
  const load = startLoad(fetch)
  const { data, fault, reload } = load
  onPullDown(async () => {
    await reload()
    // The old data stay, so the reason shows as a toast.
    if (fault.value && data.value !== undefined) toastError(fault.value)
  })
  return load
}

/** Loads data that other screens can change: it loads again each time that the person returns from one. */
export function useFreshLoad<Data>(fetch: () => Promise<Data>) {
  const load = useLoad(fetch)
  onScreenShow(() => void (!load.isWaiting() && load.reload()))
  return load
}

/** Names for what shows without them too. If they fail to load, the next chance tries again. */
export function useNames<Row>(fetch: () => Promise<Row[]>) {
  const load = useLoad(fetch)
  onSecondChance(() => void (load.fault.value && load.reload()))
  return { ...load, rows: computed(() => load.data.value ?? []) }
}

export type Load<Data> = ReturnType<typeof startLoad<Data>>
