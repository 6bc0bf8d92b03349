import { CLARIFY_QUESTION_AUDIT_STATUS } from '@/domain/documents'
import { accepted } from '@/components/accepted'
import { card, code, files, minute, recordScreen, rows } from '@/records'
import { tenderDocDetailApi } from '@/server/api/tenderDocDetailApi'

/** What a supplier asks about a document, a notice or a letter. */
export interface Question {
  id: string
  enquireTitle?: string
  content?: string
  bidSectionName?: string
  bidSectionCode?: string
  inquirerName?: string
  contactName?: string
  contactPhone?: string
  enquireTime?: number
  enquireOverTime?: number
  /** 1 where the document belongs to the pre-qualification. */
  tenderDocType?: number
  auditStatus?: number
  fileId?: string
}

/** The stage that a question belongs to, by what it asks about: 1 a document, 2 a notice, 3 a letter. */
export function questionStage(matterType: unknown, { tenderDocType }: Question): string {
  const isEarly = Number(tenderDocType) === 1
  return ['', isEarly ? '预审文件' : '招标文件', isEarly ? '预审公告' : '采购公告', '邀请函'][Number(matterType)] ?? ''
}

export default recordScreen({
  approval: false,
  record: ({ id }) => accepted(tenderDocDetailApi.getEnquireDetail<Question>({ id })),
  view: (question, _, { matterType }) =>
    card(
      '问题详情',
      rows(question, [
        ['标段名称', 'bidSectionName'],
        ['标段编号', 'bidSectionCode'],
        ['发起单位', 'inquirerName'],
        ['联系人', 'contactName'],
        ['联系电话', 'contactPhone'],
        ['澄清阶段', (asked) => questionStage(matterType, asked)],
        ['澄清发起时间', 'enquireTime', minute],
        ['澄清截止时间', 'enquireOverTime', minute],
        ['澄清问题标题', 'enquireTitle'],
        ['答复状态', 'auditStatus', code(CLARIFY_QUESTION_AUDIT_STATUS)],
        ['澄清问题内容', 'content'],
        ['澄清问题附件', 'fileId', files],
      ]),
      { folds: false },
    ),
})
