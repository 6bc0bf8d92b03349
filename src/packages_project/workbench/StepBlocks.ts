import { defineComponent, h, shallowRef, watch } from 'vue'
import { partsMissing } from '@/components/loading/partsMissing'
import QkSkeleton from '@/components/loading/QkSkeleton.vue'
import { startLoad, type Load } from '@/components/loading/useLoad'
import { onSecondChance, Refused } from '@/kit'
import { card, nothing } from '@/records'
import type { Block } from './blocks'

type Shown = Block & Load<unknown>

/**
 * Shows blocks, which load at the same time. `more` loads something that may bring further blocks; the earlier ones
 * keep their data then.
 */
export default defineComponent(
  (props: { blocks: (Block | false | undefined)[]; more?: Load<unknown> }) => {
    const loads: Record<string, Load<unknown>> = {}
    const shown = shallowRef<(Shown | undefined)[]>([])
    const withLoad = (block: Block | false | undefined, index: number): Shown | undefined => {
      if (!block || block.when === false) return undefined
      // With the settings, `when` can turn from a function into a plain yes. The block then loads again.
      const key = `${index} ${block.title} ${typeof block.when}`
      return { ...block, ...(loads[key] ??= startLoad(() => answerTo(block))) }
    }
    watch(
      () => props.blocks,
      (blocks) => (shown.value = blocks.map(withLoad)),
      { immediate: true },
    )

    /** Blocks often fail for the same reason, so one tap tries all of them again. */
    const retry = () =>
      [props.more, ...shown.value].forEach((load) => load?.fault.value !== undefined && void load.reload())
    onSecondChance(retry)
    // The settings belong to all cards, and may have failed to load for an earlier one.
    retry()

    const missing = (reason: string, faults: unknown[]) => {
      const isRefused = faults.every((fault) => fault instanceof Refused)
      const look = ['record-missing', { 'record-refused': isRefused }]
      return h('button', { type: 'button', class: look, onClick: retry }, `${reason}，点击重试`)
    }
    const draw = ({ title, when, show, data, isLoading, fault }: Shown) => {
      if (data.value !== undefined) return show(data.value)
      if (typeof when === 'function') return undefined
      return card(
        title,
        isLoading.value
          ? h(QkSkeleton, { class: 'record-more' })
          : missing(fault.value?.message || '加载失败', [fault.value]),
      )
    }

    return () => {
      // Blocks that may not exist get no room until they have loaded.
      const uncertain = [props.more, ...shown.value.filter((block) => typeof block?.when === 'function')]
      const awaited = uncertain.filter((load) => !!load).filter(({ data }) => data.value === undefined)
      const faults = awaited.flatMap(({ isLoading, fault }) => (!isLoading.value && fault.value) || [])
      const content = [
        faults.length > 0 && missing(partsMissing(faults), faults),
        ...shown.value.map((block) => block && draw(block)),
        awaited.some(({ isLoading }) => isLoading.value) && h(QkSkeleton, { class: 'record-more' }),
      ]
      return content.some(Boolean) ? content : nothing('暂无数据')
    }
  },
  { props: ['blocks', 'more'] },
)

const answerTo = async ({ when, ask }: Block) => (typeof when === 'function' && !(await when()) ? undefined : ask())
