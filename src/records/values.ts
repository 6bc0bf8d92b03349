import { h, type VNodeChild } from 'vue'
import type { FileGroup } from '@/components/files/listFiles'
import QkUpload from '@/components/files/QkUpload.vue'
import {
  dateFormatter,
  isEmpty,
  isOne,
  isPresent,
  optionReflect,
  timestampFormat,
  transformYuan,
  translateData,
  type CodeNameOption,
  type Time,
} from '@/values'

/** Functions that turn the values of a record into text. An empty text shows as "--". */

/** Date and time, to the second. */
export const time = (value?: Time): string => dateFormatter(value)
export const minute = (value?: Time): string => timestampFormat(value, 'minute')

/** Cents as yuan, for a label that names the unit. */
export const yuan = (cents?: unknown): VNodeChild => transformYuan(cents)
/** Cents as 万元 (wan: ten thousand), for a label that names the unit. */
export const inWan = (cents: unknown): VNodeChild => transformYuan(cents, 6)

/** A figure with its unit behind it; nothing where there is no figure. */
export const unit =
  (name: string, read: (value: any) => unknown = (value) => value) =>
  (value: unknown): string =>
    isPresent(value) ? `${read(value)}${name}` : ''
/** A figure as it comes, zero included. */
export const figure = unit('')
export const yuanUnit = unit('元', transformYuan)

/** One text for a code that is 1 or true, another one for all others. */
export const whether =
  (yes: string, no: string) =>
  (value: unknown): string =>
    isOne(value) ? yes : no
export const yesNo = whether('是', '否')

/** The name of a code. An unknown code shows as it is, but not while its table is missing: it can be a long id. */
export const code =
  (table?: readonly CodeNameOption[]) =>
  (value: unknown): VNodeChild =>
    table || isEmpty(value) ? (translateData(value, table) as VNodeChild) : '…'

/** The name of a code. An unknown code shows nothing. 1 and "1" are different codes here. */
export const exactCode =
  (table: readonly CodeNameOption[]) =>
  (value: unknown): VNodeChild =>
    optionReflect(value, table)

/** Texts with a box, which is ticked or not. */
export const ticks = (...boxes: [words: VNodeChild, isTicked?: boolean][]): VNodeChild =>
  boxes.map(([words, isTicked]) =>
    h('label', { class: 'record-tick' }, [
      h('input', { type: 'checkbox', checked: isTicked, disabled: true, 'aria-label': words ? undefined : '选中' }),
      words,
    ]),
  )

/** The files of one or several groups of the chosen platform, or `from` elsewhere, to look at. */
export const files = (groups?: string | string[] | null, from?: Pick<FileGroup, 'notToken' | 'server'>): VNodeChild =>
  [groups ?? []].flat().map((pathId) => pathId && h(QkUpload, { pathId, ...from, disabled: true }))
