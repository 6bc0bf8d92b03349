import { docType } from '@/domain/documents'
import { figure, time, unit } from '@/records'
import { acceptedRecord, recordAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { block, factsOf, recordBlock } from '../blocks'
import type { BiddingBase, SupplierBase } from '../facts'
import { details } from '../links'

interface Questions {
  enquireStartTime?: number
  enquireEndTime?: number
  enquireAllCount?: number
  enquireReplyCount?: number
}

/** The questions of all suppliers about a document, for the purchaser. `about` goes along to the list that opens. */
export const questions = (
  base: BiddingBase,
  matterType: number,
  about: () => Promise<{ tenderDocId?: string; detailTitle?: string }>,
) =>
  block('澄清答疑', {
    ask: () => {
      const query = { bidSectionId: base.bidSectionId, type: docType(base), matterType }
      const summary = purchaseExecuteApi.getChangeAndClarifyForBidWorkBench<Questions>(query)
      return Promise.all([acceptedRecord(summary), about()])
    },
    show: ([summary]) =>
      factsOf(summary, [
        ['澄清开始时间', 'enquireStartTime', time],
        ['澄清截止时间', 'enquireEndTime', time],
        ['澄清问题', 'enquireAllCount', unit('个')],
        ['已澄清问题', 'enquireReplyCount', unit('个')],
      ]),
    links: ([, document]) =>
      details('clarifyQuestionList', { ...document, bidSectionId: base.bidSectionId, matterType }),
  })

interface OwnQuestions {
  id?: string
  replyedEnquireCount?: number
  myEnquireCount?: number
  clarifyEndTime?: number
  allEnquireCount?: number
}

/** The questions about a document, for a supplier. `own` is the label for the supplier's own ones. */
export const ownQuestions = (base: SupplierBase, enquireType: number, own: string) =>
  recordBlock('澄清答疑', {
    ask: () =>
      recordAnyway(
        purchaseExecuteApi.getEnquireBaseInfoForWorkBench<OwnQuestions>({
          bidSectionId: base.bidSectionId,
          tenderDocType: docType(base),
          enquireType,
        }),
      ),
    rows: [
      ['已回复答疑澄清', 'replyedEnquireCount', figure],
      [own, 'myEnquireCount', figure],
      ['提出澄清问题截止时间', 'clarifyEndTime', time],
      ['总答疑澄清数量', 'allEnquireCount', figure],
    ],
    links: (summary) => details('fileClarifyQuestionList', { ...summary, enquireType }),
  })
