import type { VNodeChild } from 'vue'
import { blocks, type ProjectFacts } from '@/records'

/** The sections that a record is about. */
export const sectionCards = (
  title: string,
  sections: ProjectFacts[] | undefined | null,
  options?: Parameters<typeof blocks<ProjectFacts>>[3],
): VNodeChild =>
  blocks(
    title,
    sections ?? [],
    [
      ['标段/包名称', 'bidSectionName'],
      ['标段/包编号', 'bidSectionCode'],
    ],
    options,
  )
