import { ofSection, projectOf, sectionOf, service } from '../../service'
import { recordId } from '../../world/ids'
import { materialColumns } from '../../world/materials'
import { earlierNotices, noticeOf, purchasingUnits } from '../../world/notices'

/** Announcements and invitation letters of a project. */
export default service('/api/purchase-execute', {
  'GET /{p}/tendernotice/project/view': ({ id }, call) => noticeOf(projectOf(id, call), id),
  'GET /{p}/tendernotice/listHistory': ({ id }, call) => earlierNotices(projectOf(id, call)),
  'GET /{p}/tendernotice/getNoticeBaseInfo': ({ tenderNoticeId: id }, call) => noticeOf(projectOf(id, call), id),
  'GET /{p}/tendernotice/listTendererByPurchaseProjectId': ({ purchaseProjectId }, call) =>
    purchasingUnits(projectOf(purchaseProjectId, call), call.world),

  'GET /{p}/inviteletter/getInviteLetterBaseInfo'({ bidInviteId }, call) {
    const { purchaseProjectName, purchaseProjectCode } = sectionOf(bidInviteId, call)
    return { purchaseProjectName, purchaseProjectCode, inviteLetterName: `${purchaseProjectName}投标邀请函` }
  },

  'GET /{p}/inviteletter/project/view'({ id }, call) {
    const project = projectOf(id, call)
    const notice = noticeOf(project, id)
    return {
      ...notice,
      inviteLetterName: `${project.purchaseProjectName}投标邀请函`,
      inviteIssueTime: notice.noticeStartTime,
      releaseForm: project.purchaseProjectId === '905' ? 2 : 1,
      htmlFileId: 'letter',
      attachmentGroupId: 'attachments',
      inviteLetterBids: notice.noticeDetails.map((section) => ({
        ...section,
        inviteIssueTime: notice.noticeStartTime,
        replyEndTime: section.registrationEndTime,
        tenderDocGetStartTime: section.bidSaleStartTime,
        tenderDocGetEndTime: section.bidSaleEndTime,
        inviteLetterUnits: [
          {
            inviteUnitName: '岚川远岫机电设备有限公司',
            inviteUnitCode: '91510100MA6CXXXX1A',
            businessType: 4,
            contactPerson: '陈牧野',
            contactPhone: '13900000003',
            replyStatus: '1',
            supplierCategory: '11',
          },
          {
            inviteUnitName: '栖岭建设集团有限公司',
            inviteUnitCode: '91510100MA6CXXXX2B',
            businessType: 4,
            contactPerson: '许青川',
            contactPhone: '13800000000',
            replyStatus: null,
          },
        ],
      })),
    }
  },
  'GET /{p}/inviteletter/listHistory'({ id }, call) {
    const { bidSectionId, purchaseProjectName, noticeStartTime } = sectionOf(id, call)
    return [2, 1].map((inviteNature) => ({
      id: recordId(bidSectionId, 'bidInviteLetter', inviteNature),
      inviteLetterName: `${purchaseProjectName}投标邀请函`,
      inviteNature,
      releaseTime: noticeStartTime - (4 - inviteNature) * 86_400_000,
    }))
  },
  'GET /{p}/tenderDoc/queryTenderDocInfoByNoticeId': () => [
    {
      fileName: '招标文件',
      fileId: 'document',
      isEvaluation: '1',
      attachmentId: 'attachments',
      signatureFileId: ['document'],
    },
  ],

  'GET /execute/{p}/materialDetail/getMaterialDetailFormByBidSectionId': ofSection((section) => ({
    columnInfos: materialColumns(section),
  })),
  'GET /execute/{p}/materialDetail/getMaterialDetailFormInfo': (_, { world }) => ({
    columnInfos: materialColumns(world.section('9031')!),
  }),
})
