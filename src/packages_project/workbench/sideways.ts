import { h, type VNodeChild } from 'vue'
import { card, nothing, type Row } from '@/records'
import { linksOf, rowsOf, type Block } from './blocks'
import SidewaysPages from './SidewaysPages.vue'
import StepBlocks from './StepBlocks'

interface Pages<Data> {
  ask: () => Promise<Data[]>
  name: (record: Data, all: Data[]) => string | undefined
  rows: Row<Data>[] | ((record: Data) => Row<Data>[])
  links: (record: Data) => VNodeChild
  /** The blocks below the visible record, if there is one. `seen` returns all records that were visible so far. */
  below: (record: Data | undefined, seen: () => Data[]) => (Block | false | undefined)[]
}

/** A card for each record, side by side. */
export const sidewaysBlock = <Data extends object>(
  title: string,
  { ask, name, rows, links, below }: Pages<Data>,
): Block<Data[]> => ({
  title,
  ask,
  show: (records) =>
    records.length
      ? h(SidewaysPages, {
          pages: records.map((record) => {
            const of = name(record, records)
            return {
              name: of,
              page: () => card(title, [h('h3', [of]), rowsOf(record, rows), linksOf(links(record), of)]),
              below: (seen: Set<number>) =>
                h(StepBlocks, { blocks: below(record, () => records.filter((_, index) => seen.has(index))) }),
            }
          }),
        })
      : [card(title, nothing('暂无数据')), h(StepBlocks, { blocks: below(undefined, () => []) })],
})
