import type { Calendar } from './calendar'
import type { Subject } from './companies'
import { PROJECTS } from './projectList'
import { organizeForms, purchasePatterns, purchasingMethods, tradeDomains } from './rules'
import { DAYS } from './steps'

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
      accordingLawTender: mode <= 2 && domain === '11',
      solicitationStage: 0,
      showTrialInfo: false,
      tendererId: outline.purchaser,
      tendererName: nameOf(outline.purchaser),
      tenderName: nameOf(outline.purchaser),
      agencyId: agency ?? '',
      tenderAgencyName: nameOf(agency),
      purchaseProjectManagerName: '林知夏',
      purchaseProjectManagerPhone: '13900000001',
      contactNumber: '13900000001',
      createTime: time.day(-DAYS[outline.step] - 14, '09:40'),
      step: outline.step,
    }
    const sections = outline.sections.map(
      ([name, estimate, { step = outline.step, solicitationStage = 0 } = {}], index) => {
        const day = (after: number, clock: string) => time.day(after - DAYS[step], clock)
        return {
          ...project,
          bidSectionId: `${outline.id}${index + 1}`,
          bidSectionName: `${outline.name}${name}`,
          bidSectionCode: `${project.purchaseProjectCode}-0${index + 1}`,
          /** Cents. */
          estimatePrice: estimate * WAN,
          noticeStartTime: day(0, '10:00'),
          noticeEndTime: day(5, '17:00'),
          bidEndTime: day(20, '09:30'),
          bidOpenTime: day(20, '09:30'),
          /** Companies that take part. */
          bidders: mode === 21 ? ['504'] : ['504', '506', '507'],
          step,
          solicitationStage,
          showTrialInfo: solicitationStage === 1,
        }
      },
    )
    return { ...project, sections }
  })
}

export type Project = ReturnType<typeof projects>[number]
/** A section knows its project's fields too. */
export type Section = Project['sections'][number]

/** What every record of a section begins with. */
export const briefly = ({ bidSectionId, bidSectionName, bidSectionCode, purchaseProjectId }: Section) => ({
  bidSectionId,
  bidSectionName,
  bidSectionCode,
  purchaseProjectId,
})

/** A section as it stood in one part of its purchase: suppliers were examined some weeks before they could bid. */
export function inPart(section: Section, stage: unknown): Section {
  if (section.qualificationExaminationType !== 1 || section.projectStage !== 3 || !['1', '2'].includes(String(stage)))
    return section
  const earlier = (time: number) => time - 40 * DAY
  return {
    ...section,
    projectStage: 1,
    step: 'qualification',
    noticeStartTime: earlier(section.noticeStartTime),
    noticeEndTime: earlier(section.noticeEndTime),
    bidEndTime: earlier(section.bidEndTime),
    bidOpenTime: earlier(section.bidOpenTime),
  }
}

const DAY = 86_400_000

/** When the award of a section goes through its stations, planned or past. */
export const awardDates = ({ bidEndTime }: Section) => {
  const after = (days: number, hours = 0) => bidEndTime + days * DAY + hours * 3_600_000
  return {
    evaluated: after(3, 7),
    candidates: after(5),
    candidatesEnd: after(8, 8),
    confirmed: after(10, 1),
    announced: after(11),
    announcedEnd: after(14, 8),
    notified: after(16, 5),
    contracted: after(24, 6),
    archived: after(27, 4),
  }
}
