import { h, type VNodeChild } from 'vue'
import { blocks, card, nothing, rows, type Row } from '@/records'
import { isPresent, transformYuan } from '@/values'

/** A block of a card: when there is one, what it asks the platform, and what it shows of the answer. */
export interface Block<Answer = any> {
  title: string
  /** Whether the card has this block. A function asks the platform for that first. */
  when?: boolean | (() => Promise<boolean>)
  ask: () => Promise<Answer>
  show: (answer: Answer) => VNodeChild
}

type Asked<Answer> = Pick<Block<Answer>, 'when' | 'ask'>

const NOTHING = '暂无数据'

type Rows<Data> = Row<Data>[] | ((record: Data) => Row<Data>[])

interface Shown<Data> {
  rows: Rows<Data>
  /** What can be opened from a record. */
  links?: (record: Data) => VNodeChild
}

/** A block with one record. */
export const recordBlock = <Data extends object>(
  title: string,
  { when, ask, rows, links }: Asked<Data> & Shown<NoInfer<Data>>,
): Block<Data> =>
  block(title, { when, ask, show: (record) => [factsOf(record, rows), links && linksOf(links(record))] })

/** A block with several records, each under its first row; `more` stands between its rows and its links. */
export const listBlock = <Data extends object>(
  title: string,
  {
    when,
    ask,
    rows,
    links,
    more,
  }: Asked<Data[]> & Shown<NoInfer<Data>> & { more?: (record: NoInfer<Data>) => VNodeChild },
): Block<Data[]> => ({
  title,
  when,
  ask,
  show: (records) =>
    blocks(title, records, rows, {
      empty: NOTHING,
      plain: true,
      foot: (record) => [more?.(record), links && linksOf(links(record))],
    }),
})

/** A block with whatever it shows of the answer. */
export const block = <Answer>(title: string, { when, ask, show }: Omit<Block<Answer>, 'title'>): Block<Answer> => ({
  title,
  when,
  ask,
  show: (answer) => card(title, show(answer)),
})

/** What a record tells. Before it tells anything, its rows would make a 0 or a "no" of that. */
export const factsOf = <Data extends object>(record: Data, list: Rows<Data>): VNodeChild =>
  Object.values(record).some(isPresent) ? rowsOf(record, list) : nothing(NOTHING)

/** The rows of a record. Values stand as they come: what is missing leaves its place empty. */
export const rowsOf = <Data extends object>(record: Data, list: Rows<Data>): VNodeChild =>
  rows('', record, typeof list === 'function' ? list(record) : list, { plain: true })

export const linksOf = (links: VNodeChild): VNodeChild =>
  [links].flat().some(Boolean) && h('footer', { class: 'step-links' }, [links])

/** A count with its unit. Where a record tells no count it is 0. */
export const counted =
  (unit: string) =>
  (value?: unknown): string =>
    `${value || 0}${unit}`

/** How many of all are still without an answer: "2/3". Where there are none, replies don't count. */
export const unanswered = (answered: unknown, all: unknown, divider = '/'): string => {
  const total = Number(all) || 0
  const open = total && total - (Number(answered) || 0)
  return [open, total].join(divider)
}

export const price = (cents?: number): string => `${transformYuan(cents)} 元`
