import { defineAsyncComponent, h, shallowRef, type Component } from 'vue'
import { fetchCode, failureOf, renewApp } from '@/kit'
import LoadFailed from './LoadFailed.vue'
import QkSkeleton from './QkSkeleton.vue'

/**
 * A component whose code is fetched when it first shows. Where it does not come, its place says so and offers to load it
 * again, which also happens by itself as soon as it may work.
 */
export function late<Late extends Component>(load: () => Promise<{ default: Late }>): Late {
  const failure = shallowRef<{ reason: Error; onRetry: (byHand?: boolean) => void }>()
  let wasByHand = false
  return defineAsyncComponent({
    loader: async () => (await fetchCode(load)).default,
    loadingComponent: () => (failure.value ? h(LoadFailed, failure.value) : h(QkSkeleton)),
    onError(error, again) {
      if (wasByHand) void renewApp()
      const onRetry = (byHand = false) => {
        wasByHand = byHand
        failure.value = undefined
        again()
      }
      failure.value = { reason: failureOf(error), onRetry }
    },
  })
}
