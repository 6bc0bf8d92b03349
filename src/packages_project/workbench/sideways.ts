import { h, type VNodeChild } from 'vue'
import { card, nothing, type Row } from '@/records'
import { one } from './blocks'
import SidewaysPages from './SidewaysPages.vue'

interface Page<Data> {
  name: (record: Data) => string | undefined
  rows: (record: Data) => Row<Data>[]
  links: (record: Data) => VNodeChild[]
  /** What belongs to the record in view; null where there is none. It is told all that have been in view. */
  below: (record: Data | null | undefined, seen: Data[]) => VNodeChild
}

/** A card for each record, side by side. */
export const sideways = <Data extends object>(
  title: string,
  records: Data[] | undefined,
  { name, rows, links, below }: Page<Data>,
): VNodeChild =>
  records?.length
    ? h(SidewaysPages, {
        pages: records.map((record) => ({
          page: () => card(title, [h('h3', name(record)), one('', record, rows(record), ...links(record))]),
          below: (seen: Set<number>) =>
            below(
              record,
              records.filter((_, at) => seen.has(at)),
            ),
        })),
      })
    : [card(title, records && nothing('暂无数据')), below(records && null, [])]
