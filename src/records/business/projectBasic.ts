import { findAllMenus } from '@/domain/services/dictionaries'
import { rows, type ProjectFacts } from '..'
import { stored } from '@/session'
import { industryName } from '@/values'

export interface ProjectBasics extends ProjectFacts {
  industrySort?: string
  projectOverview?: string
  supplierBasicRequirement?: string
}

/** The list of industries: stored on this phone, or from the platform. */
export async function loadIndustries(): Promise<object[]> {
  const kept = stored<object[]>('industryList').get()
  return kept?.length ? kept : findAllMenus('industry_category')
}

/** The project that a notice or letter belongs to. */
export const projectBasic = (project: ProjectBasics, industries: object[] | undefined) =>
  rows('项目信息', project, [
    ['项目名称', 'purchaseProjectName'],
    ['项目编号', 'purchaseProjectCode'],
    ['项目类型', 'purchaseProjectTypeName'],
    ['采购模式', 'purchasePatternName'],
    ['采购方式', 'purchaseModeName'],
    ['国民经济分类', 'industrySort', (sort) => industryName(sort, industries)],
    ['项目概况', 'projectOverview'],
    ['供应商基本要求', 'supplierBasicRequirement'],
  ])
