import { refuse, sectionOf, service, type Call } from '../../service'
import { earlierNotices, materialColumns, noticeOf, purchasingUnits } from '../../world/notices'

/** Announcements and invitation letters of a project. */
export default service('/api/purchase-execute', {
  'GET /{p}/tendernotice/project/view': ({ id }, call) => noticeOf(projectOf(id, call), id, call.world.time),
  'GET /{p}/tendernotice/listHistory': ({ id }, call) => earlierNotices(projectOf(id, call)),
  'GET /{p}/tendernotice/getNoticeBaseInfo': ({ tenderNoticeId: id }, call) =>
    noticeOf(projectOf(id, call), id, call.world.time),
  'GET /{p}/tendernotice/listTendererByPurchaseProjectId': ({ purchaseProjectId }, { world }) =>
    purchasingUnits(
      world.projects.find((project) => project.purchaseProjectId === purchaseProjectId) ?? refuse('项目不存在'),
      world.subjects,
    ),

  'GET /{p}/inviteletter/getInviteLetterBaseInfo'({ bidInviteId }, call) {
    const { purchaseProjectName, purchaseProjectCode } = sectionOf(bidInviteId, call)
    return { purchaseProjectName, purchaseProjectCode, inviteLetterName: `${purchaseProjectName}投标邀请函` }
  },

  'GET /execute/{p}/materialDetail/getMaterialDetailFormByBidSectionId': () => ({ columnInfos: materialColumns }),
})

function projectOf(id: string, call: Call) {
  const { purchaseProjectId } = sectionOf(id, call)
  return call.world.projects.find((project) => project.purchaseProjectId === purchaseProjectId)!
}
