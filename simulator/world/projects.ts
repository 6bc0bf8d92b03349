import type { Calendar } from './calendar'
import type { Subject } from './companies'
import { PROJECTS } from './projectList'
import { organizeForms, purchasePatterns, purchasingMethods, tradeDomains } from './rules'

const WAN = 1_000_000

export function projects(time: Calendar, subjects: Subject[]) {
  const nameOf = (id?: string) => subjects.find(({ subjectId }) => subjectId === id)?.subjectName ?? ''
  const year = new Date(time.now()).getFullYear()
  return PROJECTS.map((outline) => {
    const { mode, domain, pattern = 1, examination = 2, stage = 3, access = 1, status = 1, agency } = outline
    const method = purchasingMethods.find(({ dictNodeCode }) => dictNodeCode === mode)!
    const { id: patternId, name: patternName } = purchasePatterns.find(({ code }) => code === pattern)!
    const project = {
      purchaseProjectId: outline.id,
      purchaseProjectName: outline.name,
      purchaseProjectCode: `LC${year}-${outline.id}`,
      purchaseProjectTypeName: outline.type,
      industrySort: outline.industry,
      projectOverview: outline.overview,
      platformId: outline.platformId ?? '1001',
      status,
      tradeMode: 1,
      tradeModeId: domain,
      tradeModeName: tradeDomains.find(({ id }) => id === domain)!.tradeDomainName,
      tenderOrganizeForm: agency ? 2 : 1,
      tenderOrganizeFormId: organizeForms[agency ? 1 : 0].id,
      purchaseMode: mode,
      purchaseModeId: method.id,
      purchaseModeName: method.purchasingMethodName,
      purchaseType: access,
      purchasePatternCode: pattern,
      purchasePatternId: patternId,
      purchasePatternName: patternName,
      qualificationExaminationType: examination,
      projectStage: stage,
      tendererId: outline.purchaser,
      tendererName: nameOf(outline.purchaser),
      tenderName: nameOf(outline.purchaser),
      agencyId: agency ?? '',
      tenderAgencyName: nameOf(agency),
      purchaseProjectManagerName: '林知夏',
      purchaseProjectManagerPhone: '13900000001',
      contactNumber: '13900000001',
      createTime: time.day(-outline.age - 14, '09:40'),
    }
    const sections = outline.sections.map(([name, estimate], index) => ({
      ...project,
      bidSectionId: `${outline.id}${index + 1}`,
      bidSectionName: `${outline.name}${name}`,
      bidSectionCode: `${project.purchaseProjectCode}-0${index + 1}`,
      /** Cents. */
      estimatePrice: estimate * WAN,
      noticeStartTime: time.day(-outline.age, '10:00'),
      noticeEndTime: time.day(5 - outline.age, '17:00'),
      bidEndTime: time.day(20 - outline.age, '09:30'),
      bidOpenTime: time.day(20 - outline.age, '09:30'),
      /** Companies that take part. */
      bidders: ['504', '506', '507'],
      step: outline.step,
    }))
    return { ...project, sections }
  })
}

export type Project = ReturnType<typeof projects>[number]
/** A section knows its project's fields too. */
export type Section = Project['sections'][number]
