import { timeText, workday, type Calendar } from '../facts/calendar'
import { contactOf, subjectOf, type Subject } from '../facts/companies'
import { dictionary } from '../facts/dictionaries'
import { ownerOfRecord, recordId } from '../facts/ids'
import { PROJECTS, TERMS } from '../facts/projectList'
import { organizeForms, purchasePatterns, purchasingMethods, tradeDomains } from '../facts/rules'
import { isOfOne } from '../facts/steps'
import { PROJECT_TYPES } from '../facts/trades'
import { GOODS, scopeOf, WAN } from './materials'
import { announcedAt, announcedFor, datesOf, inPart, isShortlist, type Announced } from './timeline'

/** What follows from a kind of project, of which a section may have its own. */
const ofTrade = (trade: string) => {
  const { category, catalogue } = PROJECT_TYPES[trade]!
  return { trade, speciality: `${category[0]},${category}`, purchaseDirectory: catalogue }
}

export function projects(time: Calendar, subjects: Subject[], outlines = PROJECTS) {
  const nameOf = (id: string) => subjectOf(subjects, id).subjectName
  return outlines.map((outline) => {
    const { mode, type, pattern = 1, examination = 2, stage = 3, access = 1, status = 1, agency } = outline
    const { domain, category, industry } = PROJECT_TYPES[type]!
    const method = purchasingMethods.find(({ dictNodeCode }) => dictNodeCode === mode)!
    const { id: patternId, name: patternName } = purchasePatterns.find(({ code }) => code === pattern)!
    const manager = contactOf(subjectOf(subjects, outline.purchaser))
    const common = {
      purchaseProjectId: outline.id,
      purchaseProjectName: outline.name,
      ...ofTrade(type),
      purchaseProjectTypeName: dictionary('specialty_category')!.find(({ code }) => code === category[0])!.name,
      purchaseProjectType: category[0]!,
      industrySort: industry,
      extMap: { responsibleDepartment: '招标采购部' },
      projectOverview: outline.overview ?? TERMS[`${outline.id}1`]?.[0] ?? scopeOf(outline.id, type),
      platformId: outline.platformId ?? '1001',
      status,
      tradeMode: 1,
      tradeModeId: domain,
      tradeModeName: tradeDomains.find(({ id }) => id === domain)!.tradeDomainName,
      tenderOrganizeForm: agency ? 2 : 1,
      tenderOrganizeFormId: organizeForms[agency ? 1 : 0]!.id,
      purchaseMode: mode,
      purchaseModeId: method.id,
      purchaseModeName: method.purchasingMethodName,
      purchaseType: access,
      purchasePatternCode: pattern,
      purchasePatternId: patternId,
      purchasePatternName: patternName,
      qualificationExaminationType: examination,
      projectStage: stage,
      accordingLawTender: mode <= 2,
      solicitationStage: 0,
      showTrialInfo: false,
      tendererId: outline.purchaser,
      tendererName: nameOf(outline.purchaser),
      tenderName: nameOf(outline.purchaser),
      agencyId: agency ?? '',
      tenderAgencyName: agency ? nameOf(agency) : '',
      purchaseProjectManagerName: manager.name,
      purchaseProjectManagerPhone: manager.phone,
      contactNumber: manager.phone,
    }
    const sections = outline.sections.map(([name, estimate, moment, days, more = {}], index) => {
      const { solicitationStage = 0, twist, type: trade = type } = more
      const { bidders, requirement } = PROJECT_TYPES[trade]!
      const noticeStartTime = announcedFor(common, moment, days, time)
      const bidSectionId = `${outline.id}${index + 1}`
      const ofKind = domain === GOODS ? scopeOf(bidSectionId, trade) : common.projectOverview
      const [biddingScope, qualificationRequirement = requirement] = TERMS[bidSectionId] ?? [ofKind]
      return {
        ...common,
        ...ofTrade(trade),
        bidSectionId,
        bidSectionName: `${outline.name}${name}`,
        /** Cents. */
        estimatePrice: estimate * WAN,
        /** Companies that take part, the best first. */
        bidders: more.bidders ?? ranked(bidders, Number(outline.id) + index).slice(0, isOfOne(common) ? 1 : undefined),
        twist,
        biddingScope,
        qualificationRequirement,
        solicitationStage,
        showTrialInfo: solicitationStage === 1,
        decided: {} as Announced['decided'],
        ...announcedAt(common, noticeStartTime),
      }
    })
    /** A project is drawn up once, some days before it is approved for the first of its sections. */
    const approved = Math.min(...sections.map((section) => datesOf(inPart(section, 1)).approved))
    const createTime = workday(approved, -5, `${9 + (Number(outline.id) % 3)}:${(Number(outline.id) * 7) % 60}`)
    const code = `LC${timeText(createTime).slice(0, 4)}-${outline.id}`
    const begun = { createTime, purchaseProjectCode: code }
    const whole = sections.map((section, at) => ({ ...section, ...begun, bidSectionCode: `${code}-0${at + 1}` }))
    return { ...common, ...begun, sections: whole }
  })
}

/** Three to five of a line's companies, the best first. The first one bids for everything, the others as chance has it. */
function ranked([first = '', ...others]: string[], by: number): string[] {
  const luck = (company: string) => (by * Number(company) * 31) % 103
  const chosen = others.sort((one, other) => luck(one) - luck(other)).slice(0, 2 + (luck(first) % 3))
  return chosen.toSpliced(by % (chosen.length + 1), 0, first)
}

export type Project = ReturnType<typeof projects>[number]
/** A section knows its project's fields too. */
export type Section = Project['sections'][number]

export const totalBudgetOf = ({ sections }: Project) =>
  sections.reduce((sum, { estimatePrice }) => sum + estimatePrice, 0)

/** How far a project is: 0 saved, 1 confirmed, 2 withdrawn, 3 under review, 4 refused. */
export const projectStatus = (
  { purchaseProjectId, status }: { purchaseProjectId: string; status: number },
  { workflow }: { workflow: { statusOf: (id: string) => number } },
) => [status, 3, 4, 1][workflow.statusOf(recordId(`${purchaseProjectId}1`, 'projectApproval'))]!

/** The sections of a project that are announced together with one of them, in the same part of their purchase. */
export const togetherWith = ({ sections }: Project, { projectStage, noticeStartTime }: Section): Section[] =>
  sections
    .map((section) => inPart(section, projectStage))
    .filter((section) => section.noticeStartTime === noticeStartTime)

/** A section as it stands for its bids, also where somebody asks from the examination before. */
export const forBids = ({ bidSectionId }: Section, world: { section: (id: unknown) => Section | undefined }): Section =>
  world.section(ownerOfRecord(bidSectionId))!

const PLACE =
  /(?:^(?:岚川)?|为)([^，。]+?(?:区|路|厂|湖|大桥|大道|大厦|新城|公寓|公园|智园|泵站|中心|文化馆|填埋场|堆场|泊位|号线))/

/** Where a project is built, or its goods are brought: many name the place, the others mean their purchaser's own. */
export function siteOf(project: Omit<Project, 'sections'>, { subjects }: { subjects: Subject[] }): string {
  const { address } = subjectOf(subjects, project.tendererId)
  const place = PLACE.exec(`${project.purchaseProjectName}，${project.projectOverview}`)?.[1]
  return !place || address.endsWith(place) ? address : `岚川市${place}`
}

/** What winning is called: on a shortlist, where the law demanded a tender, and elsewhere. */
export const awardWordOf = (section: Section) =>
  isShortlist(section) ? '入围' : section.accordingLawTender ? '中标' : '成交'

const NOTICES: Record<number, string> = { 1: '招标', 2: '招标', 7: '询价', 10: '竞价', 22: '征集' }

/** What calls suppliers to a purchase, or to be examined before it. */
export const noticeWordOf = ({ purchaseMode, qualificationExaminationType }: Omit<Project, 'sections'>) =>
  `${qualificationExaminationType === 1 ? '资格预审' : (NOTICES[purchaseMode] ?? '采购')}公告`

/** What the file of a section is called, by the way and the part of its purchase. */
export const fileNameOf = ({ purchaseMode, projectStage }: Section) =>
  projectStage < 3 ? '资格预审文件' : purchaseMode <= 2 ? '招标文件' : '采购文件'

/** A text about a tender, in the words of another way of purchase. */
export const inWordsOf = (section: Section, text: string) =>
  text
    .replace('中标', awardWordOf(section))
    .replace('采购公告', noticeWordOf(section))
    .replace('招标文件', fileNameOf(section))

/** What belongs to a section or project, by its name: some say already that they purchase, and how. */
export const named = (name: string, what: string) =>
  `${name}${what}`.replace(/(集中|询价)?采购(?=..公告)|征集(?=..公告)|采购(?=采购)/, '')

/** What every record of a section begins with. */
export const briefly = ({ bidSectionId, bidSectionName, bidSectionCode, purchaseProjectId }: Section) => ({
  bidSectionId,
  bidSectionName,
  bidSectionCode,
  purchaseProjectId,
})
