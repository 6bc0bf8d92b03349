import { fetchProjectTypeOptions } from '@/domain/services/dictionaries'
import type { FormField } from '@/forms/fields'
import { blocks, formFields, recordScreen, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import {
  applicantRows,
  NOTHING,
  qualificationForm,
  qualificationReport,
  type Applicant,
} from '../../shared/qualification'

interface Report {
  resultInfoVOS?: Applicant[] | null
  fileId?: string[] | null
}

/** Adds the names of the project types to their field. */
const withTypes = (fields: FormField[] | undefined, types: { id: string; name: string }[] = []) =>
  fields?.map((field) =>
    field.key === 'purchaseProjectType'
      ? { ...field, config: { ...field.config, options: types.map(({ id: code, name }) => ({ code, name })) } }
      : field,
  )

export default recordScreen({
  atOnce: 'record',
  record: ({ businessId: id, prefix: identity }: DetailPageParams<'prefix'>) =>
    accepted(purchaseExecuteApi.queryReportInfoById<Report>({ id }, { identity })),
  more: { fields: formFields('CG-0101'), types: () => fetchProjectTypeOptions() },
  view: (report, { fields, types }) => [
    qualificationForm(withTypes(fields, types), report),
    blocks('资格预审结果', report.resultInfoVOS ?? [], applicantRows, { empty: NOTHING }),
    qualificationReport(report.fileId),
  ],
})
