import { rows, type ProjectFacts } from '@/records'
import { industryName } from '@/values'

export interface ProjectBasics extends ProjectFacts {
  industrySort?: string
  projectOverview?: string
  supplierBasicRequirement?: string
}

/** The project that a notice or letter belongs to. */
export const projectBasic = (project: ProjectBasics, industries: object[] = []) =>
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
