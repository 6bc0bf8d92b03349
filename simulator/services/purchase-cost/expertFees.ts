import { ofSection, service } from '../../service'
import type { World } from '../../world'
import { workday } from '../../world/calendar'
import { officeOf } from '../../world/companies'
import { expertsOf } from '../../world/experts'
import { FEE_OF_EXPERT } from '../../world/fees'
import { paper, recordId } from '../../world/ids'
import type { Section } from '../../world/projects'
import { datesOf, hasCome } from '../../world/timeline'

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
  'GET /cg/chargeManage/getApproveList': ofSection((section, { subjects }) => [
    {
      submitter: officeOf(subjects, section).name,
      submitTime: workday(datesOf(section).evaluated, 1, '10:20'),
      comfierIName: section.purchaseProjectManagerName,
      status: 3,
      confirmTime: workday(datesOf(section).evaluated, 2, '15:05'),
      reason: '人数与标准相符',
    },
  ]),
})
