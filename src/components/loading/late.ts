import { defineAsyncComponent, h, shallowRef, type Component } from 'vue'
import { fetchCode, failureOf } from '@/kit'
import LoadFailed from './LoadFailed.vue'
import QkSkeleton from './QkSkeleton.vue'

/**
 * A component whose code is fetched when it first shows. Where it does not come, its place says so and offers to load it
 * again, which also happens by itself as soon as it may work.
 */
export function late<Late extends Component>(load: () => Promise<{ default: Late }>): Late {
  const failure = shallowRef<{ reason: Error; onRetry: () => void }>()
  return defineAsyncComponent({
    loader: async () => (await fetchCode(load)).default,
    loadingComponent: () => (failure.value ? h(LoadFailed, failure.value) : h(QkSkeleton)),
    onError(error, again) {
      const onRetry = () => {
        failure.value = undefined
        again()
      }
      failure.value = { reason: failureOf(error), onRetry }
    },
  })
}
