import { defineComponent, h, type DefineSetupFnComponent, type VNodeChild } from 'vue'
import { hasDecision, type Approval } from './approval'
import type { DetailParams } from './params'
import RecordFrame from './RecordFrame.vue'
import { useRecord, type Arrived, type Loads, type Parts } from './useRecord'

/**
 * A screen that shows one business record: what it loads, and what it shows of it. It stands alone or, given
 * `detailProps`, inside another screen.
 */
export function recordScreen<Main, More extends Parts<Main>>(
  description: Loads<Main, More> & {
    /** `canDecide` tells whether the person holds the record's task, as soon as that is known. */
    view: (record: Main, more: Arrived<More>, params: DetailParams, canDecide?: boolean) => VNodeChild
    approval?: Approval
    /** In place of the one that the page table or the opener gives. */
    title?: string | ((params: DetailParams) => string)
  },
): DefineSetupFnComponent<{ detailProps?: object }> {
  const { view, approval, title } = description
  return defineComponent(
    (props: { detailProps?: object }) => {
      const loaded = useRecord(description, { ...props, hasDecision: hasDecision(approval) })
      // A component of its own: a drawer that opens beside it draws nothing of the record anew.
      const Content = () => view(loaded.record.value as Main, loaded.more, loaded.params.value, loaded.canDecide.value)
      return () =>
        h(
          RecordFrame,
          { loaded, approval, ownTitle: typeof title === 'function' ? title(loaded.params.value) : title },
          { default: () => h(Content) },
        )
    },
    { props: ['detailProps'] },
  )
}
