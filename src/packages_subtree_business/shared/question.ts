import { CLARIFY_QUESTION_AUDIT_STATUS } from '@/domain/documents'
import { code, files, minute, recordScreen, rows, type ProjectFacts, type DetailPageParams } from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'

/** What a supplier asks about a document, a notice or a letter. */
export interface Question extends ProjectFacts {
  id: string
  enquireTitle?: string
  content?: string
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

/** The kinds of document that a question can be about, before and after a pre-qualification. */
const STAGES: Record<string, [early: string, later: string]> = {
  1: ['预审文件', '招标文件'],
  2: ['预审公告', '采购公告'],
  3: ['邀请函', '邀请函'],
}

export const questionStage = (matterType: unknown) => {
  const stages = STAGES[Number(matterType)]
  return stages && (({ tenderDocType }: Question) => stages[isOne(tenderDocType) ? 0 : 1])
}

export default recordScreen({
  approval: 'none',
  record: ({ id }) => accepted(purchaseExecuteApi.getEnquireDetail<Question>({ id })),
  view: (question, _, { matterType }: DetailPageParams<'matterType'>) =>
    rows('', question, [
      ...plainSectionNames,
      ['发起单位', 'inquirerName'],
      ['联系人', 'contactName'],
      ['联系电话', 'contactPhone'],
      ['澄清阶段', questionStage(matterType) ?? (() => '')],
      ['澄清发起时间', 'enquireTime', minute],
      ['澄清截止时间', 'enquireOverTime', minute],
      ['澄清问题标题', 'enquireTitle'],
      ['答复状态', 'auditStatus', code(CLARIFY_QUESTION_AUDIT_STATUS)],
      ['澄清问题内容', 'content'],
      ['澄清问题附件', 'fileId', files],
    ]),
})
