import { h, type VNodeChild } from 'vue'
import { blocks, card, nothing, rows, type Row } from '@/records'
import { hasFacts, transformYuan } from '@/values'

/** A part of a step's card: whether it exists, what it loads, and how it shows that. */
export interface Block<Answer = any> {
  title: string
  /** Whether the card has this block. A function asks the platform first. */
  when?: boolean | (() => Promise<boolean>)
  ask: () => Promise<Answer>
  show: (answer: Answer) => VNodeChild
}

type Asked<Answer> = Pick<Block<Answer>, 'when' | 'ask'>

const NOTHING = '暂无数据'

type Rows<Data> = Row<Data>[] | ((record: Data) => Row<Data>[])

interface Shown<Data> {
  rows: Rows<Data>
  /** Links to screens that belong to the record. */
  links?: (record: Data) => VNodeChild
}

/** A block with one record. */
export const recordBlock = <Data extends object>(
  title: string,
  { when, ask, rows, links }: Asked<Data> & Shown<NoInfer<Data>>,
): Block<Data> => block(title, { when, ask, show: (record) => [factsOf(record, rows)], links })

/**
 * A block with several records. Each has its first row as heading, with `action` at its end, and `more` between its rows
 * and its links.
 */
export const listBlock = <Data extends object>(
  title: string,
  {
    when,
    ask,
    rows,
    links,
    more,
    action,
  }: Asked<Data[]> & Shown<NoInfer<Data>> & Partial<Record<'more' | 'action', (record: NoInfer<Data>) => VNodeChild>>,
): Block<Data[]> => ({
  title,
  when,
  ask,
  show: (records) =>
    blocks(title, records, rows, {
      empty: NOTHING,
      plain: true,
      details: action,
      foot: (record) => [more?.(record), links && linksOf(links(record), title)],
    }),
})

/** A block that shows its answer in its own way, with links below. */
export const block = <Answer>(
  title: string,
  { show, links, ...asked }: Asked<Answer> & Partial<Record<'show' | 'links', (answer: NoInfer<Answer>) => VNodeChild>>,
): Block<Answer> => ({
  ...asked,
  title,
  show: (answer) => card(title, links ? [show?.(answer), linksOf(links(answer), title)] : show?.(answer)),
})

/** The rows of a record, or "暂无数据" for an empty one, whose rows would say 0 or "no". */
export const factsOf = <Data extends object>(record: Data, list: Rows<Data>): VNodeChild =>
  hasFacts(record) ? rowsOf(record, list) : nothing(NOTHING)

/** The rows of a record. Values stand as they come: what is missing leaves its place empty. */
export const rowsOf = <Data extends object>(record: Data, list: Rows<Data>): VNodeChild =>
  rows('', record, typeof list === 'function' ? list(record) : list, { plain: true })

/** Links as a group with the name of their block, because several blocks have links of the same words. */
export const linksOf = (links: VNodeChild, of: string | undefined): VNodeChild =>
  [links].flat().some(Boolean) && h('footer', { class: 'step-links', role: 'group', 'aria-label': of }, [links])

/** A count with its unit. A missing count is 0. */
export const counted =
  (unit: string) =>
  (value?: unknown): string =>
    `${value || 0}${unit}`

/** How many of all questions are not answered yet, such as "2/3"; "0/0" if there are none. */
export const unanswered = (answered: unknown, all: unknown, divider = '/'): string => {
  const total = Number(all) || 0
  const open = total && total - (Number(answered) || 0)
  return [open, total].join(divider)
}

export const price = (cents?: number): string => `${transformYuan(cents)} 元`
