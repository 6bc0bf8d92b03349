import type { Calendar } from './calendar'
import type { Subject } from './companies'
import { PLANS } from './plans'
import { organizeForms, purchasePatterns, purchasingMethods, tradeDomains } from './rules'

const WAN = 1_000_000

export function projects(time: Calendar, subjects: Subject[]) {
  const nameOf = (id?: string) => subjects.find(({ subjectId }) => subjectId === id)?.subjectName ?? ''
  const year = new Date(time.now()).getFullYear()
  return PLANS.map((plan) => {
    const { mode, domain, pattern = 1, examination = 2, stage = 3, access = 1, status = 1, agency } = plan
    const method = purchasingMethods.find(({ dictNodeCode }) => dictNodeCode === mode)!
    const { id: patternId, name: patternName } = purchasePatterns.find(({ code }) => code === pattern)!
    const project = {
      purchaseProjectId: plan.id,
      purchaseProjectName: plan.name,
      purchaseProjectCode: `LC${year}-${plan.id}`,
      purchaseProjectTypeName: plan.type,
      industrySort: plan.industry,
      projectOverview: plan.overview,
      platformId: plan.platformId ?? '1001',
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
      tendererId: plan.purchaser,
      tendererName: nameOf(plan.purchaser),
      tenderName: nameOf(plan.purchaser),
      agencyId: agency ?? '',
      tenderAgencyName: nameOf(agency),
      purchaseProjectManagerName: '林知夏',
      purchaseProjectManagerPhone: '13900000001',
      contactNumber: '13900000001',
      createTime: time.day(-plan.age - 14, '09:40'),
    }
    const sections = plan.sections.map(([name, estimate], index) => ({
      ...project,
      bidSectionId: `${plan.id}${index + 1}`,
      bidSectionName: `${plan.name}${name}`,
      bidSectionCode: `${project.purchaseProjectCode}-0${index + 1}`,
      /** Cents. */
      estimatePrice: estimate * WAN,
      noticeStartTime: time.day(-plan.age, '10:00'),
      noticeEndTime: time.day(5 - plan.age, '17:00'),
      bidEndTime: time.day(20 - plan.age, '09:30'),
      bidOpenTime: time.day(20 - plan.age, '09:30'),
      /** Companies that take part. */
      bidders: ['504', '506', '507'],
      step: plan.step,
    }))
    return { ...project, sections }
  })
}

export type Project = ReturnType<typeof projects>[number]
/** A section knows its project's fields too. */
export type Section = Project['sections'][number]
