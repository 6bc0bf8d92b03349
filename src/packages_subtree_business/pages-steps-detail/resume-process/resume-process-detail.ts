import { blocks, minute, recordScreen, rows, type DetailPageParams } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted } from '@/server/accepted'
import { saasPingbiaoApi } from '@/server/api/saasPingbiaoApi'

interface Resumption {
  bdDTO?: { bdName?: string; bdCode?: string } | null
  operatorName?: string
  auditTime?: number
  fromPsFlowName?: string
  toPsFlowName?: string
  flowRecoverReason?: string
}

export default recordScreen({
  atOnce: 'all',
  approval: 'wholeBusType',
  record: ({ businessId, busTypeOld: busKey }: DetailPageParams) =>
    accepted(saasPingbiaoApi.queryWorkFlowByBusinessId<Resumption>({ busKey, businessId })),
  view: (resumption) => [
    blocks(
      '标段信息',
      [{ bidSectionName: resumption.bdDTO?.bdName, bidSectionCode: resumption.bdDTO?.bdCode }],
      sectionNames,
    ),
    rows('恢复流程信息', resumption, [
      ['申请提交人', 'operatorName'],
      ['申请提交时间', 'auditTime', minute],
      ['当前评审环节', 'fromPsFlowName'],
      ['恢复至环节', 'toPsFlowName'],
      ['恢复理由', 'flowRecoverReason'],
    ]),
  ],
})
