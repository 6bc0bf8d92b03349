import { contactOf, subjectOf } from '../../facts/companies'
import { paper } from '../../facts/ids'
import { biddersOf } from '../../records/bidders'
import { documentOf } from '../../records/documents'
import { letterName, noticeOf, purchasingUnits, versionsOf } from '../../records/notices'
import { ofSection, projectOf, sectionOf, service } from '../../service'
import { materialColumns } from '../../world/materials'

/** Announcements and invitation letters of a project. */
export default service('/api/purchase-execute', {
  'GET /{p}/tendernotice/project/view': ({ id }, call) => noticeOf(sectionOf(id, call), call.world, id),
  'GET /{p}/tendernotice/listHistory': ({ id }, call) =>
    versionsOf(sectionOf(id, call), call.world, 'tenderNotice', noticeOf(sectionOf(id, call), call.world).noticeName),
  'GET /{p}/tendernotice/getNoticeBaseInfo': ({ tenderNoticeId: id }, call) =>
    noticeOf(sectionOf(id, call), call.world, id),
  'GET /{p}/tendernotice/listTendererByPurchaseProjectId': ({ purchaseProjectId }, call) =>
    purchasingUnits(projectOf(purchaseProjectId, call), call.world),

  'GET /{p}/inviteletter/getInviteLetterBaseInfo'({ bidInviteId }, call) {
    const section = sectionOf(bidInviteId, call)
    return { ...section, inviteLetterName: letterName(section) }
  },

  'GET /{p}/inviteletter/project/view'({ id }, call) {
    const project = projectOf(id, call)
    const notice = noticeOf(sectionOf(id, call), call.world, id)
    return {
      ...notice,
      inviteLetterName: letterName(project),
      remarks: '请在规定时间内回复是否参加。',
      inviteIssueTime: notice.noticeStartTime,
      releaseForm: project.purchaseProjectId === '905' ? 2 : 1,
      htmlFileId: 'letter',
      attachmentGroupId: paper(project.sections[0]!, '邀请函附件'),
      inviteLetterBids: notice.noticeDetails.map((section) => ({
        ...section,
        inviteIssueTime: notice.noticeStartTime,
        replyEndTime: section.registrationEndTime,
        tenderDocGetStartTime: section.bidSaleStartTime,
        tenderDocGetEndTime: section.bidSaleEndTime,
        inviteLetterUnits: section.bidders.map((bidder) => {
          const subject = subjectOf(call.world.subjects, bidder)
          const hasReplied = biddersOf(section, call.world).some((one) => one.id === bidder)
          return {
            inviteUnitName: subject.subjectName,
            inviteUnitCode: subject.creditCode,
            businessType: 4,
            contactPerson: contactOf(subject).name,
            contactPhone: contactOf(subject).phone,
            replyStatus: hasReplied ? '1' : null,
          }
        }),
      })),
    }
  },
  'GET /{p}/inviteletter/listHistory': ofSection((section, world) =>
    versionsOf(section, world, 'bidInviteLetter', letterName(section)),
  ),
  'GET /{p}/tenderDoc/queryTenderDocInfoByNoticeId': ({ businessId: id }, call) => [
    documentOf(sectionOf(id, call), call.world, id),
  ],

  'GET /execute/{p}/materialDetail/getMaterialDetailFormByBidSectionId': ofSection((section) => ({
    columnInfos: materialColumns(section),
  })),
  'GET /execute/{p}/materialDetail/getMaterialDetailFormInfo': (_, { world }) => ({
    columnInfos: materialColumns(world.section('9031')!),
  }),
})
