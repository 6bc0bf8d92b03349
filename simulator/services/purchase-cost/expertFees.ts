import { paper, recordId } from '../../facts/ids'
import { applicationOf } from '../../records/drafts'
import { expertsOf } from '../../records/experts'
import { FEE_OF_EXPERT } from '../../records/fees'
import { ofSection, service } from '../../service'
import type { World } from '../../world'
import type { Section } from '../../world/projects'
import { hasCome } from '../../world/timeline'

const chargeOf = (section: Section, world: World) => ({
  id: recordId(section.bidSectionId, 'expertServiceCharge'),
  bidSectionName: section.bidSectionName,
  bidSectionCode: section.bidSectionCode,
  purchaseProjectName: section.purchaseProjectName,
  purchaseProjectCode: section.purchaseProjectCode,
  totalAmount: expertsOf(section).length * FEE_OF_EXPERT,
  impowerAttachId: paper(section, '专家费委托书'),
  remark: '',
  purchaseOrderDTOList: expertsOf(section).map(({ name, phone, certNo, account }, index) => ({
    orderNum: `ZJ${section.bidSectionCode.replaceAll('-', '')}${index + 1}`,
    payStatus: hasCome(section, 'notified', world) ? 3 : 1,
    expertName: name,
    expertPhone: phone,
    expertCode: certNo,
    amount: FEE_OF_EXPERT,
    payeeAccountNo: account,
    payeeUnit: name,
  })),
})

/** What the experts of an evaluation are paid. */
export default service('/api/purchase-cost', {
  'GET /cg/chargeManage/expertServiceCharge/getDetailById': ofSection(chargeOf),
  'GET /cg/chargeManage/getApproveList': ofSection((section, world) => {
    const application = applicationOf(section, 'expertServiceCharge', world)
    if (!application) return []
    const { approveName, endAt } = application.decisions.at(-1)!
    return [
      {
        submitter: application.applicant.name,
        submitTime: application.createTime,
        comfierIName: approveName,
        status: 3,
        confirmTime: endAt,
        reason: '人数与标准相符',
      },
    ]
  }),
})
