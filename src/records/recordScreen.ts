import { defineComponent, h, watch, type DefineSetupFnComponent, type VNodeChild } from 'vue'
import { offersDecision, type Approval } from './approval'
import type { DetailPageParams } from './params'
import type { Arrived, Loads, Parts } from './parts'
import RecordFrame from './RecordFrame.vue'
import { useRecord } from './useRecord'

/**
 * Makes a screen for a business record from what it loads and how it shows that. With `detailProps` it is shown inside
 * another screen, which `update:loading` tells once that all has come or failed.
 */
export function recordScreen<Main, More extends Parts<Main>>(
  description: Loads<Main, More> & {
    /** `canDecide`: whether the person can decide on the record; undefined until that is known. */
    view: (record: Main, more: Arrived<More>, params: DetailPageParams, canDecide?: boolean) => VNodeChild
    approval?: Approval
    /** Replaces the title of the page table or the opener. */
    title?: string | ((params: DetailPageParams) => string)
  },
): DefineSetupFnComponent<{ detailProps?: object }, { 'update:loading': (isLoading: boolean) => void }> {
  const { view, approval, title } = description
  return defineComponent(
    (props: { detailProps?: object }, { emit }) => {
      const loaded = useRecord(description, { ...props, offersDecision: offersDecision(approval) })
      const { shown, task } = loaded
      watch(
        () => shown.value.isLoading,
        (isLoading) => emit('update:loading', isLoading),
        { once: true },
      )
      // This is a separate component, so that opening a drawer does not render the record again.
      const Content = () => {
        const { record, more, params } = shown.value
        return view(record as Main, more, params, task.canDecide.value)
      }
      return () =>
        h(
          RecordFrame,
          { loaded, approval, ownTitle: typeof title === 'function' ? title(shown.value.params) : title },
          { default: () => h(Content) },
        )
    },
    { props: ['detailProps'], emits: ['update:loading'] },
  )
}
