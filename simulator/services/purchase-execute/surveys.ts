import { ofSection, paged, service } from '../../service'
import { biddersOf } from '../../world/bidders'
import { briefly, type Section } from '../../world/projects'

const [HOUR, DAY] = [3_600_000, 86_400_000]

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
  'GET /{p}/surveyNotice/getById': ofSection((section, _, { id }) => ({
    id,
    surveyNoticeTitle: `${section.bidSectionName}现场踏勘通知`,
    issueTime: section.noticeStartTime + 30 * HOUR,
    contactPerson: '高敏言',
    contactNumber: '13800050167',
    surveyStartTime: section.noticeStartTime + 6 * DAY - HOUR,
    surveyEndTime: section.noticeStartTime + 6 * DAY + 2 * HOUR,
    surveyAddr: '滨江大道与文汇路交叉口东北角，项目部门前集合',
    surveyType: 1,
    surveyContent: '请自备安全帽与反光背心，每家单位不超过两人；踏勘中提出的问题以书面答复为准。',
    detailVOList: [briefly(section)],
  })),
  'GET /{p}/bidPremeetNotice/getById': ofSection((section, { time }, { id }) => {
    const start = section.noticeStartTime + 8 * DAY + 4 * HOUR
    return {
      id,
      meetNoticeName: `${section.bidSectionName}投标预备会通知`,
      publishTime: section.noticeStartTime + 54 * HOUR,
      contactName: '周以宁',
      contactPhonenumber: '13900000002',
      meetStartTime: start,
      meetEndTime: start + 2 * HOUR,
      meetAddress: '城投大厦 5 楼 2 号会议室',
      meetOrganizeForm: 1,
      meetContent: '介绍项目概况与招标文件要点，并解答踏勘中提出的问题。',
      attachmentFileId: 'document',
      meetRecordFileId: time.now() > start + 12 * HOUR ? 'attachments' : '',
      bidSectionDTOList: [sectionRow(section)],
    }
  }),
  'POST /{p}/bidPremeetNotice/meetAccedingPage': ofSection((section, world) =>
    paged([{ ...sectionRow(section), accedingNumber: biddersOf(section, world).length }]),
  ),
  'POST /{p}/bidPremeetNotice/viewAccedingPage': ofSection((section, world) =>
    paged(biddersOf(section, world).map(({ id, name, code }) => ({ id, subjectName: name, bidderCode: code }))),
  ),
})
