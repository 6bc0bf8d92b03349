import { h, inject, type Component, type FunctionalComponent, type VNodeChild } from 'vue'
import { columnTitle, columnValue, type TableColumnInfo } from '@/components/rows/columns'
import { useEmptyText } from '@/components/rows/emptyText'
import { factOf, labelOf } from '@/components/rows/facts'
import LoadFailed from '@/components/loading/LoadFailed.vue'
import QkAbnormal from '@/components/loading/QkAbnormal.vue'
import QkCard from '@/components/rows/QkCard.vue'
import QkListItem from '@/components/rows/QkListItem.vue'
import RecordBlock from '@/components/rows/RecordBlock.vue'
import type { HtmlFileRecord } from '@/components/richtext/htmlFile'
import HtmlFile from '@/components/richtext/HtmlFile.vue'
import ZoVaZivi from '@/components/richtext/ZoVaZivi.vue'
import type { ScreenPath } from '@/kit'
import ScreenInside from '@/kit/ScreenInside.vue'
import { LISTS_AROUND, useEmptyTextOf } from '@/forms/choices'
import type { FormField } from '@/forms/fields'
import type { FormProps } from '@/forms/form'
import FormCard from '@/forms/FormCard.vue'
import { listOf } from '@/server/accepted'
import type { ProjectFacts } from './facts'
import OpenDetails from './OpenDetails.vue'
import { readParams } from './params'
import RecordTabs from './RecordTabs.vue'
import { yesNo } from './values'

/**
 * The functions of which record screens are made. They return ordinary nodes, which can be mixed with others. Each
 * makes a card with its title; without a title, its content can be part of another card.
 */

/** A titled block of the screen that can be folded, with a hint beneath its title. */
export const card = (title: string, content: VNodeChild, tip?: string): VNodeChild =>
  title
    ? h(
        QkCard,
        { title, titleTip: tip, isCollapse: true },
        { default: () => (hasNone(content) ? h(NoValue) : content) },
      )
    : content

/**
 * True for a list without entries, such as the files of an empty group. Anything that is no list may still be loading.
 */
const hasNone = (content: VNodeChild) => Array.isArray(content) && !content.some(Boolean)

/** Says that there is nothing to show. */
export const nothing = (text?: string): VNodeChild => h(QkAbnormal, { text })

/** A row of a record: its label, the key of its value and how that value reads, or a function that draws it. */
type Line<Data> =
  | [label: string, key: keyof Data & string, as?: (value: any) => VNodeChild]
  | [label: string, draw: (data: Data) => VNodeChild]

/** A row, or false to leave it out. */
export type Row<Data> = Line<Data> | false | undefined

/**
 * `onlyFilled` leaves out the rows whose value is missing or 0. With `plain` values stand as they come, zero included,
 * and where there is none, nothing does.
 */
export const rows = <Data extends object>(
  title: string,
  data: Data,
  list: Row<Data>[],
  { onlyFilled = false, plain = false } = {},
): VNodeChild =>
  card(
    title,
    list.map((row) => !!row && (!onlyFilled || isFilled(data, row)) && line(row[0], read(data, row, plain))),
  )

const isFilled = <Data extends object>(data: Data, [, source]: Line<Data>): boolean =>
  Boolean(typeof source === 'function' ? source(data) : data[source])

/** In place of a value that `data` lacks, or has not yet. Without `data` it is known to be empty once all has loaded. */
const NoValue: FunctionalComponent<{ data?: object }> = ({ data }) =>
  factOf('', (data ? useEmptyTextOf(() => data) : useEmptyText()).value || '--')
NoValue.props = ['data']

/** A value by itself, as it reads in a row. `data` may be a part that has not come. */
export const fact = <Data extends object>(
  data: Data | null | undefined,
  key: keyof Data & string,
  as?: (value: any) => VNodeChild,
): VNodeChild => read(data ?? ({} as Data), ['', key, as])

const LONG = 50

function read<Data extends object>(data: Data, row: Line<Data>, plain = false): VNodeChild {
  const value = valueOf(data, row)
  if (plain) return value ?? ''
  if (value === 0) return value
  const isEmpty = Array.isArray(value) ? !value.some(Boolean) : !value
  return isEmpty ? h(NoValue, { data }) : value
}

function valueOf<Data extends object>(data: Data, [, source, as]: Line<Data>): VNodeChild {
  if (typeof source === 'function') return source(data)
  return as ? as(data[source]) : inWords(data[source])
}

/** A value as it comes, but with 是 and 否 in place of true and false. */
export const inWords = (value: unknown): VNodeChild =>
  typeof value === 'boolean' ? yesNo(value) : (value as VNodeChild)

const line = (title: string, value: VNodeChild): VNodeChild =>
  typeof value === 'string' && value.length > LONG
    ? h(QkListItem, { title, ruleData: { value }, rule: 'value', disabled: true })
    : h('div', { class: 'qk-row' }, [
        h('span', { class: 'qk-row-title' }, [labelOf(title)]),
        h('div', { class: 'qk-row-value' }, [factOf(title, value)]),
      ])

/**
 * The content of a drawer: a view of the entry, or another screen, by its component or address. That screen gets the
 * parameters of this one, together with `props`.
 */
type DetailsOf<Data> = { text?: string; title: string } & (
  { view: (entry: Data) => VNodeChild } | { screen: Component | ScreenPath; props: (entry: Data) => object }
)

/** A link that opens a drawer. */
export const drawer = <Data>({ text, title, ...details }: DetailsOf<Data>, entry: Data): VNodeChild =>
  h(OpenDetails, {
    text,
    title,
    content: (params) =>
      'view' in details
        ? h('div', { class: 'record' }, [details.view(entry)])
        : h(ScreenInside, { screen: details.screen, params: readParams(params, details.props(entry)) }),
  })

/**
 * A numbered block for each entry of a list, with its first row as heading. An empty list says so; below a title a
 * missing one does too, once it can't be loading any more. `details`: a drawer with more about the entry, or anything
 * else for the end of its heading, such as a `link`.
 */
export const blocks = <Data extends object>(
  title: string,
  list: readonly Data[] | undefined | null,
  describe: Row<Data>[] | ((entry: Data) => Row<Data>[]),
  { empty, details, foot, plain }: BlockSettings<Data> = {},
): VNodeChild => {
  // A part that has not come is undefined. Some platforms send null, an empty text or a record in place of an empty list.
  if (list === undefined) return card(title, title && h(Absent, { text: empty }))
  const entries = listOf(list)
  const drawn = entries.map((entry, index) => {
    const described = typeof describe === 'function' ? describe(entry) : describe
    const [first, ...others] = described.filter((row) => !!row)
    return (
      first &&
      h(
        RecordBlock,
        { key: index, number: index + 1 },
        {
          // In a list: a record in the place of the text would be taken for attributes, `innerHTML` among them.
          title: () => [h('small', [first[0]]), read(entry, first, plain)],
          default: () => [rows('', entry, others, { plain }), foot?.(entry)],
          action: details && (() => (typeof details === 'function' ? details(entry) : drawer(details, entry))),
        },
      )
    )
  })
  return card(title, entries.length ? drawn.some(Boolean) && drawn : nothing(empty))
}

/** In place of a part that has not come: nothing while that may be on its way, then how it ended. */
const Absent: FunctionalComponent<{ text?: string }> = ({ text }) => {
  const { absent, askAgain } = inject(LISTS_AROUND, undefined) ?? {}
  if (absent?.value === 'failed') return h(LoadFailed, { small: true, onRetry: askAgain })
  return Array.isArray(absent?.value) ? nothing(text) : undefined
}
Absent.props = ['text']

interface BlockSettings<Data> {
  /** What stands in the place of an empty list. */
  empty?: string
  details?: DetailsOf<Data> | ((entry: Data) => VNodeChild)
  /** Below the rows of an entry. */
  foot?: (entry: Data) => VNodeChild
  /** As for `rows`. */
  plain?: boolean
}

/** Rows for the columns that a platform or project defines for its materials. */
export const byColumns = (columns: readonly TableColumnInfo[] = []) =>
  columns.map((column): Row<object> => [columnTitle(column), (entry: object) => inWords(columnValue(entry, column))])

interface FormSettings extends Pick<FormProps, 'options' | 'filters' | 'isPtFile'> {
  /** Beneath the title. */
  tip?: string
  /** What stands in the place of a form without fields. */
  empty?: string
  /** Fields that the screen draws itself, by their key. */
  slots?: Record<string, () => VNodeChild>
}

/** A business form with the values of a record, to read. */
export const form = (
  title: string,
  fields: FormField[] | undefined,
  record: object | undefined,
  { slots, tip, empty, ...settings }: FormSettings = {},
): VNodeChild => {
  const absent = { ...slots, default: () => [h(Absent, { text: empty }), slots?.default?.()] }
  const props = { title, titleTip: tip, emptyText: empty, fields, record, ...settings }
  return h(FormCard, props, fields || !title ? slots : absent)
}

/** The form of a bid section, with the section's name and code as its title. */
export const sectionForm = (
  section: ProjectFacts,
  fields: FormField[] | undefined,
  settings: FormSettings = {},
): VNodeChild => {
  const tip = `标段编号:${section.bidSectionCode ?? ''}`
  return form(section.bidSectionName ?? '', fields, section, { tip, ...settings })
}

/** Tabs with their content. */
export const tabs = (list: ([name: string, content: () => VNodeChild] | false | undefined)[]): VNodeChild =>
  h(RecordTabs, { list: list.filter((tab) => !!tab) })

/** A text that comes as HTML. Without a title it has its own frame. */
export const richText = (title: string, html: string | null | undefined): VNodeChild => {
  const text = h(ZoVaZivi, { content: html ?? '' })
  if (title) return card(title, text)
  return html ? h('article', text) : nothing()
}

/** The text of a published document, which is loaded from an HTML file. */
export const article = (record: HtmlFileRecord): VNodeChild =>
  record.htmlFileUrl || record.htmlFileId ? h('article', h(HtmlFile, { record })) : nothing()
