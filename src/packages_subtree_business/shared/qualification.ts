import type { FormField } from '@/forms/fields'
import { card, files, form, nothing, whether, type Row } from '@/records'

/** How one applicant did in the pre-qualification. */
export interface Applicant {
  bidderName?: string
  bidderCode?: string
  qualified?: boolean
  unqualifiedReason?: string
}

export const applicantRows: Row<Applicant>[] = [
  ['单位名称', 'bidderName'],
  ['单位编号', 'bidderCode'],
  ['是否合格', 'qualified', whether(true)],
  ['不合格原因', 'unqualifiedReason'],
]

export const NOTHING = '暂无数据'

/** The report's files have a card of their own. */
export const qualificationForm = (fields: FormField[] | undefined, record: object) =>
  form(
    '基本信息',
    fields?.filter(({ key }) => key !== 'fileId'),
    record,
    { empty: NOTHING },
  )

export const qualificationReport = (groups: string[] | undefined | null) =>
  card('资格预审报告', groups?.length === 0 ? nothing(NOTHING) : files(groups))
