import { ofSection, service } from '../../service'
import { expertsOf } from '../../world/experts'
import { recordId } from '../../world/ids'
import type { Section } from '../../world/projects'

const FEE = 240_000

const chargeOf = (section: Section) => ({
  id: recordId(section.bidSectionId, 'expertServiceCharge'),
  bidSectionName: section.bidSectionName,
  bidSectionCode: section.bidSectionCode,
  purchaseProjectName: section.purchaseProjectName,
  purchaseProjectCode: section.purchaseProjectCode,
  totalAmount: expertsOf(section).length * FEE,
  impowerAttachId: 'attachments',
  remark: '含一次复核会议。',
  purchaseOrderDTOList: expertsOf(section).map(({ name, phone, certNo, account }, index) => ({
    orderNum: `ZJ${section.bidSectionCode.replaceAll('-', '')}${index + 1}`,
    payStatus: index ? 1 : 3,
    expertName: name,
    expertPhone: phone,
    expertCode: certNo,
    amount: FEE,
    payeeAccountNo: account,
    payeeUnit: name,
  })),
})

/** What the experts of an evaluation are paid. */
export default service('/api/purchase-cost', {
  'GET /cg/chargeManage/expertServiceCharge/getDetailById': ofSection(chargeOf),
  'GET /cg/chargeManage/getApproveList': (_, { world: { time } }) => [
    {
      submitter: '周以宁',
      submitTime: time.day(-2, '10:20'),
      comfierIName: '高敏言',
      status: 3,
      confirmTime: time.day(-1, '15:05'),
      reason: '人数与标准相符',
    },
    {
      submitter: '周以宁',
      submitTime: time.day(-1, '16:40'),
      comfierIName: '',
      status: 1,
      confirmTime: null,
      reason: '',
    },
  ],
})
