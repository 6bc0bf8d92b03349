import { paper } from '../facts/ids'
import { biddersOf } from '../records/bidders'
import { quoteAgainBefore } from '../records/committees'
import { applicationOf } from '../records/drafts'
import { ofSection, service } from '../service'

/** What is applied for while a section is opened and evaluated, whichever service keeps it. */
export default service('/api', {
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
