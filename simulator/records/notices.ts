import { contactOf, officeOf, platformName, subjectOf } from '../facts/companies'
import { paper, recordId } from '../facts/ids'
import type { World } from '../world'
import { listedMaterials } from '../world/materials'
import { inWordsOf, named, noticeWordOf, togetherWith, type Project, type Section } from '../world/projects'
import { settingsOf } from '../world/settings'
import { datesOf, firstTold, hasCome, isByPrice, isCompetition } from '../world/timeline'
import { bondOf } from './bids'
import { changesOf, docPriceOf, documentDates } from './documents'
import { openingPlaceOf } from './meetings'

const PRE_QUALIFICATION = 1

export const letterName = ({ purchaseProjectName: name, purchaseMode }: Omit<Project, 'sections'>) =>
  `${name}${purchaseMode <= 2 ? '投标' : '采购'}邀请函`

/** Sections that were announced together have their notice in common; the first section stands for all. */
export const standsForAll = (section: Section, world: World) =>
  togetherWith(world.project(section.bidSectionId)!, section)[0]!.bidSectionId === section.bidSectionId

/** A notice or letter of a project, or the first version of it. Only the first project's has a text of its own. */
export function noticeOf(section: Section, world: World, id = section.bidSectionId) {
  const { subjects } = world
  const project = world.project(id)!
  const { purchaseProjectName } = project
  const isFirst = id.endsWith('-1')
  const sections = togetherWith(project, section).map((each) => (isFirst ? firstTold(each) : each))
  const [{ bidSectionId, bidSectionName }] = sections as [Section]
  const name = sections.length < project.sections.length ? bidSectionName : purchaseProjectName
  const isEarly = project.qualificationExaminationType === PRE_QUALIFICATION
  const agency = officeOf(subjects, project)
  return {
    ...project,
    sections: undefined,
    id,
    noticeName: named(name, noticeWordOf(project)),
    pushMediaStatus: true,
    noticeMedia: '1,2',
    noticeStartTime:
      (!isFirst && changesOf(section, world, 'tenderNotice')[0]?.auditTime) ||
      (hasCome(section, 'announced', world) ? datesOf(section).announced : '审批通过后发布'),
    showType: bidSectionId === '9011' ? 2 : 1,
    htmlFileId: bidSectionId === '9011' ? 'notice' : '',
    remarks: '公告期内可在平台免费下载公告附件；逾期不再受理报名。',
    remarksFileId: paper(sections[0]!, '公告附件'),
    signatureFileId: [paper(sections[0]!, '公告（签章）')],
    winBidPrinciple: isEarly
      ? '资格审查合格者均可参加投标'
      : isByPrice(project)
        ? inWordsOf(section, '最低报价中标')
        : inWordsOf(section, '综合得分最高者为第一中标候选人'),
    supervisorName: '岚川市国有资本运营有限公司',
    supervisorContactNumber: '0749-6320188',
    supplierBasicRequirement: '具有独立承担民事责任的能力，近三年无重大违法和失信记录。',
    tenderAgencyAddress: subjectOf(subjects, project.agencyId || project.tendererId).address,
    agencyContactPerson: agency.name,
    agencyContactNumber: agency.phone,
    agencyContactEmail: agency.email,
    noticeDetails: sections.map(announced),
  }
}

/** What a notice tells of one section. */
export function announced(section: Section) {
  const { haveDoc, isNeedRegistration, needBidbond } = settingsOf(section)
  const bond = bondOf(section)
  return {
    ...section,
    ...documentDates(section),
    registrationStartTime: section.noticeStartTime,
    registrationEndTime: section.noticeEndTime,
    bidSaleStartTime: section.noticeStartTime,
    bidSaleEndTime: section.noticeEndTime,
    docPrice: docPriceOf(section),
    tradeAddress: openingPlaceOf(section),
    reckonPrice: section.estimatePrice,
    protocolTerm: section.purchasePatternCode === 3 ? 365 : null,
    allowUnionEnterprise: '0',
    haveDoc,
    isNeedRegistration,
    needBidbond: needBidbond ? '1' : '0',
    /** A share is told in hundredths of a percent. */
    bidBondChargeType: bond.type,
    bidBondAmount: bond.type === 2 ? bond.percent * 100 : bond.amount,
    ...(isCompetition(section) && competition(section)),
  }
}

/** The same as suppliers and the public are told it. */
export function termsOf(section: Section) {
  const terms = announced(section)
  return {
    ...terms,
    reckonPricePublicity: settingsOf(section).reckonPricePublicity,
    allowUnionEnterprise: false,
    zbwjIsSell: terms.docPrice === null ? 0 : 1,
    sellDoc: terms.docPrice !== null,
    tenderGetAddress: platformName(section.platformId),
    tenderDocGetMethod: 1,
    bidOpenType: 1,
    bidOpenAddress: terms.tradeAddress,
    competeType: 2,
  }
}

/** Three rounds, in which each material has a price of its own. */
export const competition = (section: Section) => ({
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
  materialDetailList: listedMaterials(section),
})

/** All versions of a notice or letter, the newest first. */
export function versionsOf(section: Section, world: World, key: 'tenderNotice' | 'bidInviteLetter', name: string) {
  const first = { releaseTime: datesOf(section).announced, name, nature: 1 }
  const later = changesOf(section, world, key).map(({ auditTime }) => ({
    releaseTime: auditTime,
    name: `${name}（变更）`,
    nature: 2,
  }))
  return [...later, ...(hasCome(section, 'announced', world) ? [first] : [])].map(
    ({ releaseTime, name: each, nature }) => ({
      id: recordId(section.bidSectionId, key, nature === 1 ? 1 : 0),
      releaseTime,
      noticeNature: nature,
      noticeName: each,
      inviteNature: nature,
      inviteLetterName: each,
    }),
  )
}

/** The company for which a project purchases, in the list that a notice has of them. */
export function purchasingUnits({ tendererId }: Project, { subjects }: World) {
  const purchaser = subjectOf(subjects, tendererId)
  const { name, phone, email } = contactOf(purchaser)
  return [
    {
      tendererName: purchaser.subjectName,
      tendererAddress: purchaser.address,
      contactPerson: name,
      contactNumber: phone,
      contactEmail: email,
    },
  ]
}
