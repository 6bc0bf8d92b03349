import type { Row } from '..'

export interface NamedSection {
  bidSectionName?: string
  bidSectionCode?: string
}

/** Which bid section a record belongs to. */
export const sectionNames: Row<NamedSection>[] = [
  ['标段/包名称', 'bidSectionName'],
  ['标段/包编号', 'bidSectionCode'],
]
