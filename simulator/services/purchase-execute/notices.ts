import { contactOf, subjectOf } from '../../facts/companies'
import { paper, recordId } from '../../facts/ids'
import { biddersOf, ownOf, registrationsOf, registrationTimes, shownTo } from '../../records/bidders'
import { changesOf, docPriceOf, documentOf } from '../../records/documents'
import { drafted, released } from '../../records/drafts'
import { letterName, noticeOf, purchasingUnits, standsForAll, versionsOf } from '../../records/notices'
import { ofEachAnnounced, ofEachSection, ofSection, paged, projectOf, refuse, sectionOf, service } from '../../service'
import type { World } from '../../world'
import { materialColumns } from '../../world/materials'
import { briefly, type Section } from '../../world/projects'
import { settingsOf } from '../../world/settings'
import { isInvited } from '../../world/timeline'

const noticeDrawnUp = drafted('planned', 'announced', 'tenderNotice', (section, world, since) => {
  const id = recordId(section.bidSectionId, 'tenderNotice')
  const { noticeName, noticeDetails } = noticeOf(section, world, id)
  return {
    tenderNoticeId: id,
    noticeName,
    noticeStartTime: since,
    noticeEndTime: noticeDetails[0]!.noticeEndTime,
    changeTimes: changesOf(section, world, 'tenderNotice').length,
    signatureStatus: section.agencyId ? 2 : 0,
    tenderSignatureStatus: since ? 5 : 3,
    isNeedRegistration: settingsOf(section).isNeedRegistration,
    industrySort: section.industrySort,
    purchaseModeName: section.purchaseModeName,
  }
})
/** A notice as the cards show it. Where suppliers are invited, there is none. */
export const noticeCard = (section: Section, world: World) =>
  isInvited(section) ? null : noticeDrawnUp(section, world)

export const priceControl = drafted('announced', 'announced', 'inventoryTenderPriceControl', (section, _, time) => ({
  noticeName: `${section.bidSectionName}招标控制价公示`,
  changeTimes: 0,
  startTime: time,
}))

/** How many have registered, and how the reviews ended. */
export function registrationCard(section: Section, world: World) {
  const all = registrationsOf(section, world)
  return {
    ...briefly(section),
    id: recordId(section.bidSectionId, 'registrationDetail'),
    ...registrationTimes(section),
    registeredNumber: all.length,
    qualifiedQuantity: all.filter(({ status }) => status === 3).length,
    auditedNum: all.filter(({ status }) => status > 1).length,
    unqualifiedQuantity: all.filter(({ status }) => status === 2).length,
  }
}

const letterDrawnUp = drafted('planned', 'announced', 'bidInviteLetter', (section, world) => ({
  bidInviteId: recordId(section.bidSectionId, 'bidInviteLetter'),
  inviteLetterName: letterName(section),
  changeTimes: changesOf(section, world, 'bidInviteLetter').length,
  inviteIssueTime: section.noticeStartTime,
  inviteReplyEndTime: section.noticeEndTime,
  bidEndTime: section.bidEndTime,
  industrySort: section.industrySort,
  purchaseModeName: section.purchaseModeName,
}))
/** The letter that a section's suppliers got. Publicly announced sections have none. */
export const letterOf = (section: Section, world: World) => (isInvited(section) ? letterDrawnUp(section, world) : null)

/** What suppliers see in the place of such a card. Whoever got a letter has accepted. */
const forSuppliers = (card: Parameters<typeof released>[0]) =>
  ofSection((section, world) => {
    const record = released(card)(section, world)
    const { haveDoc, isNeedRegistration } = settingsOf(section)
    return (
      record && {
        ...record,
        sellDoc: docPriceOf(section) !== null,
        haveDoc: String(haveDoc),
        isNeedRegistration,
        replyStatus: 1,
        tenderDocGetEndTime: section.noticeEndTime,
        docGetEndTime: section.noticeEndTime,
        submitEndTime: section.bidEndTime,
      }
    )
  })

/** Announcements, invitation letters, and who has registered. */
export default service('/api/purchase-execute', {
  'GET /{p}/tendernotice/project/list': ofEachSection((section, world) =>
    standsForAll(section, world) ? noticeCard(section, world) : null,
  ),
  'GET /{p}/tendernotice/project/getNeedRegistrationInfoByPurchaseProjectId': ofSection(
    (section) => settingsOf(section).isNeedRegistration,
  ),
  'GET /{p}/tendernotice/project/registrationReviewList': ofEachAnnounced(registrationCard),
  'GET /{p}/bidSection/getWorkbenchBid': ofEachSection((section) => ({ ...section, id: section.bidSectionId })),

  'GET /{p}/tendernotice/bid/view': ofSection(noticeCard),
  'GET /{p}/tendernotice/bid/getRegistrationReviewByBidSectionId': ofSection(registrationCard),
  'GET /{p}/tendernoticepricecontrol/getBidWorkBenchInfo': ofSection(priceControl),

  'GET /tb/tendernotice/bid/view': forSuppliers(noticeCard),
  'GET /tb/bidRegistration/getBidRegistrationBaseInfo': ofSection((section, world, _, { account }) => {
    const own = ownOf(registrationsOf(section, world), account)
    return {
      ...own,
      id: own?.id ?? recordId(section.bidSectionId, 'registration'),
      isNeedRegistration: settingsOf(section).isNeedRegistration,
      qualified: own?.status === 3 ? 1 : null,
      status: own ? 1 : 0,
      reviewTime: own?.reviews[0]!.confirmTime,
      registrationEndTime: registrationTimes(section).registrationEndTime,
    }
  }),
  'GET /tb/tendernotice/bid/memberListByBidSectionId'(_, { account: { person, subject }, world: { staff } }) {
    const members = staff.filter(({ corpId }) => corpId === subject?.subjectId).slice(0, 2)
    return paged(
      (members.length ? members : [{ ...person, employeeName: person.name }]).map((member) => ({
        username: member.employeeName,
        idCard: member.certNo,
        contactNumber: member.phone,
      })),
    )
  },

  'GET /{p}/inviteletter/project/list': ofEachSection(letterOf),
  'GET /{p}/inviteletter/bid/view': ofSection(letterOf),
  'GET /tb/inviteletter/bid/view': forSuppliers(letterOf),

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
        inviteLetterUnits: shownTo(
          section.bidders.map((bidderId) => ({ bidderId })),
          call.account,
        ).map(({ bidderId }) => {
          const subject = subjectOf(call.world.subjects, bidderId)
          const hasReplied = biddersOf(section, call.world).some(({ id }) => id === bidderId)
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

  'GET /{p}/tendernotice/project/viewRegistrationReviewDetailByBidSectionId': ofSection((section, world) => ({
    ...section,
    ...registrationCard(section, world),
    registrationBidders: registrationsOf(section, world),
  })),
  'GET /{p}/tendernotice/project/viewRegistrationReviewById': ofSection(
    (section, world, { id }) =>
      registrationsOf(section, world).find((row) => row.id === id) ?? refuse('报名记录不存在'),
  ),
  'GET /{p}/tendernotice/bid/listBidConfirmRecord': ofSection(
    (section, world, { id }) => registrationsOf(section, world).find((row) => row.id === id)?.reviews ?? [],
  ),
})
