import type { Row } from '..'

export interface NamedSection {
  bidSectionName?: string
  bidSectionCode?: string
}

/** The rows with the name and code of a bid section. */
export const sectionNames: Row<NamedSection>[] = [
  ['标段/包名称', 'bidSectionName'],
  ['标段/包编号', 'bidSectionCode'],
]
