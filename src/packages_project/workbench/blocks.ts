import { h, type VNodeChild } from 'vue'
import { blocks, card, rows, type Row } from '@/records'
import { transformYuan } from '@/values'

/** The blocks of a card. Their values stand as they come: what is missing leaves its place empty. */

type Links = VNodeChild[]

export const linksOf = (...links: Links) => links.some(Boolean) && h('footer', { class: 'step-links' }, links)

/** One record with what can be opened from it. Until it has come, only its labels show. */
export const one = <Data extends object>(
  title: string,
  record: Data | undefined,
  list: Row<Data>[],
  ...links: Links
): VNodeChild => {
  const labels: Row<object>[] = list.map((row) => row && [row[0], () => ''])
  return card(
    title,
    record ? [rows('', record, list, { plain: true }), linksOf(...links)] : rows('', {}, labels, { plain: true }),
  )
}

/** A block for each record, under its first row; `more` stands between its rows and its links. */
export const each = <Data extends object>(
  title: string,
  records: Data[] | undefined,
  list: Row<Data>[] | ((record: Data) => Row<Data>[]),
  links?: (record: Data) => VNodeChild,
  more?: (record: Data) => VNodeChild,
): VNodeChild =>
  blocks(title, records, list, {
    empty: '暂无数据',
    plain: true,
    foot: (record) => [more?.(record), links && linksOf(...[links(record)].flat())],
  })

export interface OfSection {
  bidSectionName?: string
  bidSectionCode?: string
}

/** Which section of the project a record belongs to. */
export const section: Row<OfSection>[] = [
  ['标段/包名称', 'bidSectionName'],
  ['标段/包编号', 'bidSectionCode'],
]

/** What stands behind a value, also where there is none. */
export const followedBy =
  (unit: string) =>
  (value?: unknown): string =>
    `${value ?? ''}${unit}`

/** The same for what counts as 0 until somebody has counted. */
export const counted =
  (unit: string) =>
  (value?: unknown): string =>
    `${value || 0}${unit}`

/** How much of it is still open: "2 / 3". */
export const unanswered = (answered: unknown, all: unknown, divider = '/'): string => {
  const [done, total] = [Number(answered) || 0, Number(all) || 0]
  return [total - done, total].join(divider)
}

export const price = (cents?: number): string => `${transformYuan(cents)} 元`
