import { codes } from '@/domain/codes'
import { REGISTRATION_REVIEW_STATUS } from '@/domain/notices'
import { blocks, code, minute, recordScreen, rows, time } from '@/records'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { BidRegistration } from '../../shared/registrations'

const RESULTS = codes([0, '审批中'], [1, '审批通过'], [2, '审批不通过'])

export default recordScreen({
  approval: 'none',
  record: ({ businessId: id }) => accepted(purchaseExecuteApi.viewRegistrationReviewById<BidRegistration>({ id })),
  more: {
    reviews: ({ businessId: id }) => acceptedList(purchaseExecuteApi.getSupplierRegistList({ id })),
  },
  view: (registration, { reviews }) => [
    rows('供应商报名详情', registration, [
      ['供应商名称', 'bidderName'],
      ['企业代码', 'bidderCode'],
      ['联系人', 'contactPerson'],
      ['联系电话', 'contactNumber'],
      ['报名文件', 'registrationFileName'],
      ['报名时间', 'confirmSignatureTime', minute],
      ['确认结果', 'status', code(REGISTRATION_REVIEW_STATUS)],
      ['审批意见', 'confirmRemark'],
    ]),
    blocks('确认记录', reviews, [
      ['提交人', 'submitter'],
      ['提交时间', 'submitTime', time],
      ['审批人', 'confirmor'],
      ['审核结果', 'confirmResult', code(RESULTS)],
      ['审核时间', 'confirmTime', time],
      ['审批意见', 'confirmRemark'],
    ]),
  ],
})
