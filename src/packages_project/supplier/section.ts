import { rows, type DetailPageParams, type ProjectFacts, type Row } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

/** The bid section of a supplier's record. Some records have the manager's phone number in another field. */
export interface SectionFacts extends ProjectFacts {
  contactNumber?: string
  purchaseProjectManagerNumber?: string
}

export const getSection = ({ bidSectionId }: DetailPageParams) =>
  accepted(purchaseExecuteApi.tbGetBaseInfoById<SectionFacts | null>({ bidSection: bidSectionId }))

export const sectionCard = <Section extends SectionFacts>(
  title: string,
  section: Section | undefined,
  ...more: Row<Section>[]
) =>
  rows<Section>(title, section ?? ({} as Section), [
    ['项目名称', 'purchaseProjectName'],
    ['项目编号', 'purchaseProjectCode'],
    ['标段名称', 'bidSectionName'],
    ['标段编号', 'bidSectionCode'],
    ['项目经理', 'purchaseProjectManagerName'],
    ['联系方式', (facts) => facts.contactNumber || facts.purchaseProjectManagerNumber],
    ...more,
  ])
