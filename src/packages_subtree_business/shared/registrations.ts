import type { VNodeChild } from 'vue'
import { blocks, figure, recordScreen, rows, time, type Approval, type ProjectFacts, type Row } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { Time } from '@/values'

interface RegistrationReview extends ProjectFacts {
  registeredNumber?: number
  registrationEndTime?: number
  registrationBidders?: BidRegistration[]
}

export interface BidRegistration {
  id: string
  bidderName?: string
  bidderCode?: string
  contactPerson?: string
  contactNumber?: string
  confirmSignatureTime?: number
  registrationFileId?: string
  registrationFileName?: string
  status?: number
  confirmRemark?: string
}

/**
 * The suppliers who have registered for a bid section. `own` holds the differences between purchasers and supervisors.
 */
export const registrationsScreen = (own: {
  approval: Approval
  deadline: (time?: Time) => string
  file: Row<BidRegistration>
  state: (code: unknown) => VNodeChild
}) =>
  recordScreen({
    approval: own.approval,
    record: ({ bidSectionId }) =>
      accepted(
        purchaseExecuteApi.secViewRegistrationReviewDetailByBidSectionIdExt<RegistrationReview>({ bidSectionId }),
      ),
    view: (section) => [
      rows('基本信息', section, [
        ['项目名称', 'purchaseProjectName'],
        ['项目编号', 'purchaseProjectCode'],
        ...sectionNames,
        ['报名家数', 'registeredNumber', figure],
        ['报名截止时间', 'registrationEndTime', own.deadline],
      ]),
      blocks(
        '供应商报名列表',
        section.registrationBidders,
        [
          ['供应商名称', 'bidderName'],
          ['企业代码', 'bidderCode'],
          ['报名时间', 'confirmSignatureTime', time],
          own.file,
          ['确认结果', 'status', own.state],
        ],
        {
          details: {
            title: '报名详情',
            screen: '/packages_subtree_business/pages/announcement-detail/supplier-regist-detail',
            props: ({ id }) => ({ businessId: id }),
          },
        },
      ),
    ],
  })
