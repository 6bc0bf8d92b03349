import { keyOfRecord, paper } from '../facts/ids'
import { biddersOf } from '../records/bidders'
import { committeeQuestionsOf, quoteAgainBefore } from '../records/committees'
import { applicationOf } from '../records/drafts'
import { reportNameOf } from '../records/experts'
import { addressOf } from '../records/papers'
import { ofSection, paged, service } from '../service'
import { materialsOf } from '../world/materials'

/** Where the prices lie in an envelope of their own, each has its report. */
const REPORTS: Record<string, string> = {
  technicalBidEvaluationReport: '技术标评标报告',
  commercialBidEvaluationReport: '商务标评标报告',
}

/** Online quotations, the committee's questions and reports, and what is applied for while a section is opened and evaluated. */
export default service('/api', {
  /** The evaluation service keeps sections of its own, under ids of its own. */
  'POST /saas-pingbiao/bideval/hall/findBdByPtBdId': ({ ptBdId }) => ({ id: `${ptBdId}-evaluation` }),
  /** Rounds in which a supplier may quote once more. Here they belong to the negotiation. */
  'GET /saas-pingbiao/backBid/findTbrBackBidByTbrId': () => [],
  /** A report of the evaluation, with what goes along with it. */
  'POST /saas-pingbiao/file/bd/ptFileCheck': ofSection((section, world, { fileId: asked }, { origin }) => {
    const name = REPORTS[keyOfRecord(asked)] ?? reportNameOf(section)
    const fileId = paper(section, name)
    return { fileId, downLoadUrl: addressOf(fileId, world, origin) }
  }),

  /** What bidders are asked for in a last round of quotes. */
  'GET /saas-on/workFlow/getAuditingQuote': ofSection((section) => ({ fileId: paper(section, '最终报价须知') })),

  'POST /saas-message/getProblemRecordsAllTbr': ofSection((section, world) =>
    paged(committeeQuestionsOf(section, world)),
  ),
  'POST /saas-message/getProblemDetail': ofSection((section, world, { messageId }) =>
    committeeQuestionsOf(section, world).find((question) => question.messageId === messageId),
  ),

  'POST /saas-bidding-server/bidding/detailQuoteResult': ofSection((section, world, { bidderId }) => {
    const bidder = biddersOf(section, world).find(({ id }) => id === bidderId)
    return {
      priceListList: materialsOf(section).map(({ materialName, unitPrice }) => ({
        detailName: materialName,
        price: bidder ? unitPrice(bidder.price) : null,
      })),
    }
  }),

  'GET /saas-pingbiao/backBid/findTbrBackBid': ofSection((section, world) =>
    biddersOf(section, world).map(({ id, name }) => ({ id, tbrName: name })),
  ),
  'GET /saas-pingbiao/backBid/findBackBidById': ofSection((section) => ({
    deadline: quoteAgainBefore(section),
    content: '请在原报价基础上报出最终价格，并说明主要变化。',
    pathId: paper(section, '最终报价须知'),
  })),
  'GET /saas-pingbiao/workFlow/queryByBusinessId': ofSection((section, world) => ({
    bdDTO: { bdName: section.bidSectionName, bdCode: section.bidSectionCode },
    operatorName: applicationOf(section, 'processRecovery', world)?.applicant.name,
    auditTime: applicationOf(section, 'processRecovery', world)?.createTime,
    fromPsFlowName: '详细评审',
    toPsFlowName: '初步评审',
    flowRecoverReason: '初步评审中一家供应商的资格证明被误判为缺失。',
  })),
  'POST /saas-pingbiao/workFlow/findBusinessData': ofSection((section) => ({
    auditReason: JSON.stringify({
      purchaseProjectName: section.purchaseProjectName,
      bidSectionCode: section.bidSectionCode,
      purchaseProjectTypeName: section.purchaseProjectTypeName,
      purchaseModeName: section.purchaseModeName,
      evaluationMethodName: '综合评估法',
      qualificationExaminationType: section.qualificationExaminationType,
      noticeStartTime: section.bidOpenTime,
      bidOpeningAuditReason: '技术标评审已结束，申请开启第二信封。',
    }),
  })),
  'GET /saas-kaibiao/bidopen/TBfile/getStopDecryptInfo': ofSection((section, world) => ({
    bdName: section.bidSectionName,
    bdCode: section.bidSectionCode,
    kbTime: section.bidOpenTime,
    submitTime: applicationOf(section, 'stopDecrypt', world)?.createTime,
    reason: '交易中心网络中断，部分供应商无法远程解密。',
  })),
  'GET /saas-bidding-server/bidding/getBiddingConfig': () => ({ bidderQuoteInfo: 0 }),
})
