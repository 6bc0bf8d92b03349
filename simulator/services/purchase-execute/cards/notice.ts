import { recordId } from '../../../facts/ids'
import { ownOf } from '../../../records/bidders'
import { changesOf, docPriceOf } from '../../../records/documents'
import { drafted, released } from '../../../records/drafts'
import { noticeOf, standsForAll } from '../../../records/notices'
import { registrationsOf, registrationTimes } from '../../../records/registrations'
import { ofEachAnnounced, ofEachSection, ofSection, paged, service } from '../../../service'
import type { World } from '../../../world'
import { briefly, type Section } from '../../../world/projects'
import { settingsOf } from '../../../world/settings'
import { datesOf, isInvited } from '../../../world/timeline'

const drawnUp = drafted('planned', 'announced', 'tenderNotice', (section, world, isOver) => {
  const id = recordId(section.bidSectionId, 'tenderNotice')
  const { noticeName, noticeStartTime, noticeDetails } = noticeOf(section, world, id)
  return {
    tenderNoticeId: id,
    noticeName,
    noticeStartTime: isOver ? noticeStartTime : null,
    noticeEndTime: noticeDetails[0]!.noticeEndTime,
    changeTimes: changesOf(section, world, 'tenderNotice').length,
    signatureStatus: section.agencyId ? 2 : 0,
    tenderSignatureStatus: 5,
    isNeedRegistration: settingsOf(section).isNeedRegistration,
    industrySort: section.industrySort,
    purchaseModeName: section.purchaseModeName,
  }
})
/** A notice as the cards show it. Where suppliers are invited, there is none. */
export const noticeCard = (section: Section, world: World) => (isInvited(section) ? null : drawnUp(section, world))

export const priceControl = drafted('announced', 'announced', 'tenderControlPriceDetail', (section) => ({
  noticeName: `${section.bidSectionName}招标控制价公示`,
  changeTimes: 0,
  startTime: datesOf(section).announced,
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

/** The card of announcements, and what suppliers see in its place. */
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

  'GET /tb/tendernotice/bid/view': ofSection((section, world) => {
    const notice = released(noticeCard)(section, world)
    const { haveDoc, isNeedRegistration } = settingsOf(section)
    return (
      notice && {
        ...notice,
        sellDoc: docPriceOf(section) !== null,
        haveDoc: String(haveDoc),
        isNeedRegistration,
        tenderDocGetEndTime: section.noticeEndTime,
        submitEndTime: section.bidEndTime,
      }
    )
  }),
  'GET /tb/bidRegistration/getBidRegistrationBaseInfo': ofSection((section, world, _, { account }) => {
    const own = ownOf(registrationsOf(section, world), account)
    return {
      id: own?.id ?? recordId(section.bidSectionId, 'registration'),
      isNeedRegistration: settingsOf(section).isNeedRegistration,
      qualified: own?.status === 3 ? 1 : null,
      contactPerson: own?.contactPerson,
      contactNumber: own?.contactNumber,
      status: own ? 1 : 0,
      confirmSignatureTime: own?.confirmSignatureTime,
      reviewTime: own?.reviews[0]!.confirmTime,
      registrationEndTime: registrationTimes(section).registrationEndTime,
    }
  }),
  'GET /tb/tendernotice/bid/memberListByBidSectionId'(_, { account: { person, subject }, world: { staff } }) {
    const colleague = staff.filter(({ corpId }) => corpId === subject?.subjectId).slice(1, 2)
    return paged(
      [{ ...person, employeeName: person.name }, ...colleague].map(({ employeeName: username, certNo, phone }) => ({
        username,
        idCard: certNo,
        contactNumber: phone,
      })),
    )
  },
})
