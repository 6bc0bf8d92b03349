import type { World } from '.'
import { contactOf } from './companies'
import { ownerOfRecord, recordId } from './ids'
import { listedMaterials } from './materials'
import { inPart, type Project, type Section } from './projects'

/** What some sections ask for: their content, and who may take part. */
const TERMS: Record<string, [scope: string, qualification: string]> = {
  9011: [
    'K0+000 至 K1+980 土建及附属工程，含基坑支护、主体结构、防水、管廊附属设施与路面恢复，以招标图纸和工程量清单为准。',
    '具备市政公用工程施工总承包一级及以上资质和有效的安全生产许可证；近五年完成过单项合同额不低于 1 亿元的管廊、隧道或地下工程。',
  ],
  9012: ['K1+980 至 K3+620 土建及附属工程。', '与施工一标段相同；两个标段可兼投，不可兼中。'],
  9021: [
    '供电、通风空调、给排水与消防系统的安装、调试及联动试验。',
    '具备机电工程施工总承包一级资质；近五年至少完成过一条城市轨道交通线路的机电安装。',
  ],
  9051: [
    '拆除原有客梯 12 部，供应并安装同等载重的新梯，含井道修整、调试、验收和两年维保。',
    '具备特种设备（电梯）安装改造维修 A 级许可；近三年完成过单项 8 部以上的电梯更新。',
  ],
  9031: [
    '台式电脑 420 台、显示器 560 台、多功能一体机 15 台，送货到 15 个办公地点并安装。',
    '原厂商或其授权的经销商。',
  ],
  9211: ['21 个小区的雨污管网改造与路面恢复。', '具备市政公用工程施工总承包二级及以上资质。'],
}

const PRE_QUALIFICATION = 1
const BIDDING = 10

/** The sections of a project that were announced together. Pre-qualification projects announce their first part. */
export const announcementsOf = ({ sections, purchaseType }: Project): [Section, ...Section[]][] =>
  [...new Set(sections.map(({ step }) => step))]
    .filter((step) => step !== 'plan' && purchaseType === 1)
    .map(
      (step) => sections.filter((section) => section.step === step).map((section) => inPart(section, 1)) as [Section],
    )

/** A notice of a project, or an earlier version of it. Only the first project's has a text of its own. */
export function noticeOf(project: Project, id: string) {
  const { purchaseProjectId, purchaseProjectName, purchaseMode } = project
  const isAbout = ({ bidSectionId }: Section) => bidSectionId === ownerOfRecord(id)
  const sections = announcementsOf(project).find((together) => together.some(isAbout)) ?? project.sections
  const name = sections.length < project.sections.length ? sections[0]!.bidSectionName : purchaseProjectName
  const isEarly = project.qualificationExaminationType === PRE_QUALIFICATION
  const earlier = earlierNotices(project).find((version) => version.id === id)
  const kind = isEarly ? '资格预审' : purchaseMode === BIDDING ? '竞价' : '采购'
  return {
    ...project,
    sections: undefined,
    id,
    noticeName: earlier?.noticeName ?? `${name}${kind}公告`,
    pushMediaStatus: true,
    noticeMedia: '1,2',
    noticeStartTime: sections[0]!.noticeStartTime,
    showType: purchaseProjectId === '901' ? 2 : 1,
    htmlFileId: purchaseProjectId === '901' ? 'notice' : '',
    remarks: '公告期内可在平台免费下载公告附件；逾期不再受理报名。',
    remarksFileId: 'attachments',
    signatureFileId: ['document'],
    winBidPrinciple: purchaseMode === BIDDING ? '最低报价中标' : '综合得分最高者为第一中标候选人',
    supervisorName: '岚川市国有资本运营有限公司',
    supervisorContactNumber: '0749-6320188',
    supplierBasicRequirement: '具有独立承担民事责任的能力，近三年无重大违法和失信记录。',
    tenderAgencyAddress: '岚川市文汇路16号科创中心B座',
    agencyContactPerson: '周以宁',
    agencyContactNumber: '13900000002',
    agencyContactEmail: 'zhouyining@503.example',
    noticeDetails: sections.map((section) => announced(section)),
  }
}

function announced(section: Section) {
  const [biddingScope, qualificationRequirement] = TERMS[section.bidSectionId] ?? [section.projectOverview, '']
  const isSecond = section.bidSectionId.endsWith('2')
  return {
    ...section,
    biddingScope,
    qualificationRequirement,
    registrationStartTime: section.noticeStartTime,
    registrationEndTime: section.noticeEndTime,
    bidSaleStartTime: section.noticeStartTime,
    bidSaleEndTime: section.noticeEndTime,
    clarifyEndTime: section.bidEndTime - 10 * 86_400_000,
    tradeAddress: '岚川市公共资源交易中心 3 楼第二开标室',
    reckonPrice: section.estimatePrice,
    protocolTerm: 365,
    allowUnionEnterprise: '0',
    haveDoc: 1,
    isNeedRegistration: 1,
    needBidbond: '1',
    /** A share is told in hundredths of a percent. */
    bidBondChargeType: isSecond ? 2 : 1,
    bidBondAmount: isSecond ? 200 : 80_000_000,
    ...(section.purchaseMode === BIDDING && competition(section)),
  }
}

/** Three rounds, in which each material has a price of its own. */
const competition = (section: Section) => ({
  competeForm: 1,
  competeMode: 3,
  competeType: 2,
  roundNumber: 3,
  competeInterval: 10,
  competeRoundList: [
    { round: 1, duration: 30 },
    { round: 2, duration: 20 },
    { round: 3, duration: 15 },
  ],
  setDelay: '1',
  delayDuration: 5,
  materialDetailList: listedMaterials(section),
})

/** Earlier versions of a notice, the newest first. Their ids lead to the same project. */
export const earlierNotices = ({ purchaseProjectId, purchaseProjectName, sections }: Project) =>
  purchaseProjectId === '901'
    ? [
        { noticeNature: 2, title: '采购公告（延长报名时间）', days: 2 },
        { noticeNature: 1, title: '采购公告', days: 6 },
      ].map(({ noticeNature, title, days }, index) => ({
        id: recordId(sections[0]!.bidSectionId, 'tenderNotice', index),
        noticeName: purchaseProjectName + title,
        noticeNature,
        releaseTime: sections[0]!.noticeStartTime - days * 86_400_000,
      }))
    : []

/** The companies for which a project purchases. */
export const purchasingUnits = ({ tendererId, purchaseProjectId }: Project, { subjects }: World) =>
  subjects
    .filter(({ subjectId }) => subjectId === tendererId || (purchaseProjectId === '901' && subjectId === '502'))
    .map((subject) => {
      const { name, phone, email } = contactOf(subject)
      return {
        tendererName: subject.subjectName,
        tendererAddress: subject.address,
        contactPerson: name,
        contactNumber: phone,
        contactEmail: email,
      }
    })
