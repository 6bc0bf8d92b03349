import { recordScreen, rows, time, whether, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { saasPingbiaoApi } from '@/server/api/saasPingbiaoApi'
import { readJson } from '@/values'

/** The state of the section when the opening of the second envelope was requested. */
interface Application {
  purchaseProjectName?: string
  bidSectionCode?: string
  purchaseProjectTypeName?: string
  purchaseModeName?: string
  evaluationMethodName?: string
  qualificationExaminationType?: number
  noticeStartTime?: number
  bidOpeningAuditReason?: string
}

export default recordScreen({
  atOnce: 'all',
  approval: 'unrecorded',
  async record({ businessId: id, busTypeOld: busKey }: DetailPageParams) {
    const data = await accepted(saasPingbiaoApi.findBusinessData<{ auditReason?: string } | null>({ id, busKey }))
    const application = readJson<Application>(data?.auditReason)
    return application instanceof Object ? application : undefined
  },
  view: (application) => [
    rows('项目基本信息', application, [
      ['项目名称', 'purchaseProjectName'],
      ['标段/包编号', 'bidSectionCode'],
      ['项目类型', 'purchaseProjectTypeName'],
      ['采购方式', 'purchaseModeName'],
      ['评标办法', 'evaluationMethodName'],
      ['资审方式', 'qualificationExaminationType', whether('资格预审', '资格后审')],
      ['开标时间', 'noticeStartTime', time],
    ]),
    rows('申请理由', application, [['申请理由', 'bidOpeningAuditReason']]),
  ],
})
