import { docType } from '@/domain/documents'
import { files, minute, recordScreen, rows, type DetailPageParams } from '@/records'
import { acceptedAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { optionReflect } from '@/values'
import { ABOUT_DOCUMENT, DOCUMENTS, SUBJECTS } from '../../supplier/questions'
import { sectionCard, type SectionFacts } from '../../supplier/section'

interface Question {
  enquireTitle?: string
  content?: string
  fileId?: string
  enquireTime?: number
  replyTitle?: string
  replyContent?: string
  replyTime?: number
  replyFileId?: string
}

type Params = DetailPageParams<'enquireType'>

/** The subject of a question. There are two kinds of documents, one for the pre-qualification. */
function subject(params: Params) {
  const enquireType = Number(params.enquireType)
  return enquireType === ABOUT_DOCUMENT
    ? optionReflect(docType(params), DOCUMENTS)
    : optionReflect(enquireType, SUBJECTS)
}

/** A supplier's question and the answer. */
export default recordScreen({
  approval: 'none',
  record: ({ id, enquireType }: Params) =>
    acceptedAnyway(purchaseExecuteApi.fetchClarifyDetail<Question>({ id, enquireType })),
  more: {
    section: ({ bidSectionId }) =>
      acceptedAnyway(
        purchaseExecuteApi.fetchClarifyBidSectionInfo<(SectionFacts & { endTime?: number }) | null>({ bidSectionId }),
      ),
  },
  view: (question, { section }, params) => [
    sectionCard('项目信息', section),
    rows('提出澄清问题', question, [
      ['澄清标题', 'enquireTitle'],
      ['澄清类型', () => subject(params)],
      ['澄清截止时间', () => minute(section?.endTime)],
      ['澄清内容', 'content'],
      ['澄清附件', 'fileId', files],
    ]),
    rows('澄清情况', question, [
      ['澄清标题', 'replyTitle'],
      ['澄清提出时间', 'enquireTime', minute],
      ['澄清答复时间', 'replyTime', minute],
      ['澄清内容', 'replyContent'],
      ['澄清附件', 'replyFileId', files],
    ]),
  ],
})
