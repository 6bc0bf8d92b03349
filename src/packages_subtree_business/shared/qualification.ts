import type { FormField } from '@/forms/fields'
import { card, files, form, nothing, yesNo, type Row } from '@/records'

/** An applicant's result in the pre-qualification. */
export interface Applicant {
  bidderName?: string
  bidderCode?: string
  qualified?: boolean
  unqualifiedReason?: string
}

export const applicantRows: Row<Applicant>[] = [
  ['单位名称', 'bidderName'],
  ['单位编号', 'bidderCode'],
  ['是否合格', 'qualified', yesNo],
  ['不合格原因', 'unqualifiedReason'],
]

export const NOTHING = '暂无数据'

/** The form of the report, without its files, which have their own card. */
export const qualificationForm = (fields: FormField[] | undefined, record: object) =>
  form(
    '基本信息',
    fields?.filter(({ key }) => key !== 'fileId'),
    record,
    { empty: NOTHING },
  )

export const qualificationReport = (groups: string[] | undefined | null) =>
  card('资格预审报告', groups?.length === 0 ? nothing(NOTHING) : files(groups))
