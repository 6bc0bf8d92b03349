import { paper } from '../../facts/ids'
import { biddersOf } from '../../records/bidders'
import { MEETING_PLACE, premeetingOf, surveyOf } from '../../records/visits'
import { ofSection, paged, service } from '../../service'
import { briefly, type Section, siteOf } from '../../world/projects'

/** A meeting names the choices on which the forms of each section depend. */
const sectionRow = (section: Section) => ({
  ...briefly(section),
  id: section.bidSectionId,
  tradeDomainId: section.tradeModeId,
  organizeFormId: section.tenderOrganizeFormId,
  purchaseMethodId: section.purchaseModeId,
  projectStage: section.projectStage,
})

/** Surveys of the site and meetings before the bidding, as they were announced. */
export default service('/api/purchase-execute', {
  'GET /{p}/surveyNotice/getById': ofSection((section, world, { id }) => ({
    ...surveyOf(section),
    id,
    contactPerson: section.purchaseProjectManagerName,
    contactNumber: section.purchaseProjectManagerPhone,
    surveyAddr: `${siteOf(section, world)}现场`,
    surveyContent: '请自备安全帽与反光背心，每家单位不超过两人；踏勘中提出的问题以书面答复为准。',
    detailVOList: [briefly(section)],
  })),
  'GET /{p}/bidPremeetNotice/getById': ofSection((section, world, { id }) => ({
    ...premeetingOf(section, world),
    id,
    meetAddress: MEETING_PLACE,
    meetOrganizeForm: 1,
    meetContent: '介绍项目概况与招标文件要点，并解答踏勘中提出的问题。',
    attachmentFileId: paper(section, '投标预备会通知'),
    bidSectionDTOList: [sectionRow(section)],
  })),
  'POST /{p}/bidPremeetNotice/meetAccedingPage': ofSection((section, world) =>
    paged([{ ...sectionRow(section), accedingNumber: biddersOf(section, world).length }]),
  ),
  'POST /{p}/bidPremeetNotice/viewAccedingPage': ofSection((section, world) =>
    paged(biddersOf(section, world).map(({ id, name, code }) => ({ id, subjectName: name, bidderCode: code }))),
  ),
})
