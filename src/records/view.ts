import { h, type Component, type VNodeChild } from 'vue'
import {
  dateFormatter,
  isPresent,
  optionReflect,
  transformYuan,
  translateData,
  type CodeNameOption,
  type Time,
} from '@/values'
import QkAbnormal from '@/components/QkAbnormal.vue'
import QkCard from '@/components/QkCard.vue'
import QkListItem from '@/components/QkListItem.vue'
import RecordBlock from '@/components/RecordBlock.vue'
import QkUpload from '@/components/files/QkUpload.vue'
import OpenDetails from './OpenDetails.vue'
import RecordTabs from './RecordTabs.vue'

/** The builders of record screens. They return ordinary nodes, so whatever is special stands among them. */

/**
 * A row of a record: its label, the key of its value and how that value reads, or a function that draws it. What is
 * false is left out.
 */
export type Row<Data> =
  | [label: string, key: keyof Data & string, as?: (value: any) => VNodeChild]
  | [label: string, draw: (data: Data) => VNodeChild]
  | false
  | undefined

const EMPTY = '--'
const LONG = 50

/** `onlyFilled` leaves out the rows that have no value. */
export function rows<Data extends object>(data: Data, list: Row<Data>[], { onlyFilled = false } = {}): VNodeChild {
  return list.map((row) => {
    if (!row) return undefined
    const [label, source, as] = row
    if (typeof source === 'function') return line(label, source(data))
    const value = data[source]
    if (onlyFilled && !value) return undefined
    return line(label, as ? as(value) : (value as VNodeChild) || EMPTY)
  })
}

function line(title: string, value: VNodeChild): VNodeChild {
  if (typeof value === 'string' && value.length > LONG) {
    return h(QkListItem, { title, ruleData: { value }, rule: 'value', disabled: true })
  }
  return h('div', { class: 'qk-row' }, [
    h('span', { class: 'qk-row-title' }, title),
    h('div', { class: 'qk-row-value' }, [isEmpty(value) ? EMPTY : value]),
  ])
}

const isEmpty = (value: VNodeChild) =>
  value === '' || value === undefined || value === null || (Array.isArray(value) && !value.some(Boolean))

/** A titled block of the screen, which folds unless told otherwise. */
export const card = (title: string, content: VNodeChild, { folds = true, tip = '' } = {}): VNodeChild =>
  h(QkCard, { key: title, title, titleTip: tip, isCollapse: folds }, { default: () => content })

export const nothing = (text?: string): VNodeChild => h(QkAbnormal, { text })

/** The link at the end of an entry that opens its details. */
interface DetailsOf<Data> {
  text?: string
  title: string
  screen: Component
  props: (entry: Data) => object
}

/**
 * One numbered block an entry. An empty list says so; an absent one shows nothing, because it may still be on its way.
 */
export function blocks<Data extends object>(
  list: readonly Data[] | undefined | null,
  describe: Row<Data>[] | ((entry: Data, index: number) => VNodeChild),
  { empty, title, details }: { empty?: string; title?: (entry: Data) => string; details?: DetailsOf<Data> } = {},
): VNodeChild {
  if (!list) return undefined
  if (!list.length) return nothing(empty)
  return list.map((entry, index) =>
    h(
      RecordBlock,
      { key: index, number: index + 1, title: title?.(entry) },
      {
        default: () => (Array.isArray(describe) ? rows(entry, describe) : describe(entry, index)),
        action: details && (() => h(OpenDetails, { ...details, props: details.props(entry) })),
      },
    ),
  )
}

/** Content behind a strip of tabs. Only the chosen one is drawn. */
export const tabs = (list: ([name: string, content: () => VNodeChild] | false | undefined)[]): VNodeChild =>
  h(RecordTabs, { list: list.filter((tab) => !!tab) })

// How single values read.

/** To the second. */
export const time = (value?: Time): string => dateFormatter(value)
export const minute = (value?: Time): string => dateFormatter(value, 'YYYY-MM-DD HH:mm')

/** Cents as yuan, for a label that names the unit. */
export const yuan = (cents?: unknown): VNodeChild => transformYuan(cents)

/** A figure with its unit behind it; nothing where there is no figure. */
export const unit =
  (name: string, read: (value: any) => unknown = (value) => value) =>
  (value: unknown): string =>
    isPresent(value) ? `${read(value)}${name}` : ''
/** A figure as it comes, zero included. */
export const figure = unit('')
export const yuanUnit = unit('元', transformYuan)

/** A code by the name that a table gives it; an unknown one shows itself. */
export const code =
  (table: readonly CodeNameOption[]) =>
  (value: unknown): VNodeChild =>
    translateData(value, table) as VNodeChild

/** The same, where an unknown code, or one of another type, shows nothing. */
export const exactCode =
  (table: readonly CodeNameOption[]) =>
  (value: unknown): VNodeChild =>
    optionReflect(value, table)

/** The files of one or several groups, to look at. */
export const files = (groups?: string | string[] | null): VNodeChild =>
  [groups ?? []].flat().map((pathId) => pathId && h(QkUpload, { key: pathId, pathId, disabled: true }))
