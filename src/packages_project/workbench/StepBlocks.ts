import { defineComponent, h, shallowRef, watch } from 'vue'
import QkSkeleton from '@/components/loading/QkSkeleton.vue'
import { startLoad, type Load } from '@/components/loading/useLoad'
import { onSecondChance } from '@/kit'
import { card, nothing } from '@/records'
import type { Block } from './blocks'

type Shown = Block & Load<unknown>

/**
 * Blocks that load side by side. What is false is left out. `more` may bring others later; those that were there before
 * keep what they have loaded.
 */
export default defineComponent(
  (props: { blocks: (Block | false | undefined)[]; more?: Load<unknown> }) => {
    const loads: Record<string, Load<unknown>> = {}
    const shown = shallowRef<(Shown | undefined)[]>([])
    const withLoad = (block: Block | false | undefined, index: number): Shown | undefined => {
      if (!block || block.when === false) return undefined
      // A block that depended on an answer, and whose place is certain now, loads anew.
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
    // What failed for an earlier card may come for this one.
    retry()

    const missing = (reason: string) =>
      h('button', { type: 'button', class: 'record-missing', onClick: retry }, `${reason}，点击重试`)
    const draw = ({ title, when, show, data, isLoading, fault }: Shown) => {
      if (data.value !== undefined) return show(data.value)
      if (typeof when === 'function') return undefined
      return card(
        title,
        isLoading.value ? h(QkSkeleton, { class: 'record-more' }) : missing(fault.value?.message || '加载失败'),
      )
    }

    return () => {
      // What may turn out not to be there has no place of its own until it comes.
      const uncertain = [props.more, ...shown.value.filter((block) => typeof block?.when === 'function')]
      const awaited = uncertain.filter((load) => !!load).filter(({ data }) => data.value === undefined)
      const content = [
        awaited.some(({ isLoading, fault }) => !isLoading.value && fault.value !== undefined) &&
          missing('部分内容未能加载'),
        ...shown.value.map((block) => block && draw(block)),
        awaited.some(({ isLoading }) => isLoading.value) && h(QkSkeleton, { class: 'record-more' }),
      ]
      return content.some(Boolean) ? content : nothing('暂无数据')
    }
  },
  { props: ['blocks', 'more'] },
)

const answerTo = async ({ when, ask }: Block) => (typeof when === 'function' && !(await when()) ? undefined : ask())
