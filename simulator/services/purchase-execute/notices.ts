import { projectOf, sectionOf, service } from '../../service'
import { earlierNotices, materialColumns, noticeOf, purchasingUnits } from '../../world/notices'

/** Announcements and invitation letters of a project. */
export default service('/api/purchase-execute', {
  'GET /{p}/tendernotice/project/view': ({ id }, call) => noticeOf(projectOf(id, call), id, call.world),
  'GET /{p}/tendernotice/listHistory': ({ id }, call) => earlierNotices(projectOf(id, call)),
  'GET /{p}/tendernotice/getNoticeBaseInfo': ({ tenderNoticeId: id }, call) =>
    noticeOf(projectOf(id, call), id, call.world),
  'GET /{p}/tendernotice/listTendererByPurchaseProjectId': ({ purchaseProjectId }, call) =>
    purchasingUnits(projectOf(purchaseProjectId, call), call.world),

  'GET /{p}/inviteletter/getInviteLetterBaseInfo'({ bidInviteId }, call) {
    const { purchaseProjectName, purchaseProjectCode } = sectionOf(bidInviteId, call)
    return { purchaseProjectName, purchaseProjectCode, inviteLetterName: `${purchaseProjectName}投标邀请函` }
  },

  'GET /execute/{p}/materialDetail/getMaterialDetailFormByBidSectionId': () => ({ columnInfos: materialColumns }),
})
