import { figure, time } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { followedBy, one } from '../blocks'
import type { BiddingStep, SupplierStep } from '../facts'
import { details } from '../links'
import { given, recordOf } from '../replies'
import { docType } from './documents'

/** What suppliers have asked about a document, as its purchaser sees it. */
export const questionsAbout =
  (matterType: number) =>
  ({ base }: BiddingStep) =>
    recordOf(
      purchaseExecuteApi.getChangeAndClarifyForBidWorkBench<Questions>({
        bidSectionId: base.bidSectionId,
        type: docType(base),
        matterType,
      }),
    )

interface Questions {
  enquireStartTime?: number
  enquireEndTime?: number
  enquireAllCount?: number
  enquireReplyCount?: number
}

/** `about` names the document to the list that opens. */
export const questions = (
  summary: Questions | undefined,
  about: { bidSectionId: string; matterType: number; tenderDocId?: string; detailTitle?: string },
) =>
  one(
    '澄清答疑',
    summary,
    [
      ['澄清开始时间', 'enquireStartTime', time],
      ['澄清截止时间', 'enquireEndTime', time],
      ['澄清问题', 'enquireAllCount', followedBy('个')],
      ['已澄清问题', 'enquireReplyCount', followedBy('个')],
    ],
    details('clarifyQuestionList', about),
  )

interface OwnQuestions {
  id?: string
  replyedEnquireCount?: number
  myEnquireCount?: number
  clarifyEndTime?: number
  allEnquireCount?: number
}

/** The same as a supplier sees it. */
export const ownQuestions = ({ base }: SupplierStep, enquireType: number) =>
  given(
    purchaseExecuteApi.getEnquireBaseInfoForWorkBench<OwnQuestions>({
      bidSectionId: base.bidSectionId,
      tenderDocType: docType(base),
      enquireType,
    }),
  )

export const ownQuestionsBlock = (summary: OwnQuestions | undefined, enquireType: number, own: string) =>
  one(
    '澄清答疑',
    summary,
    [
      ['已回复答疑澄清', 'replyedEnquireCount', figure],
      [own, 'myEnquireCount', figure],
      ['提出澄清问题截止时间', 'clarifyEndTime', time],
      ['总答疑澄清数量', 'allEnquireCount', figure],
    ],
    details('fileClarifyQuestionList', { ...summary, enquireType }),
  )
