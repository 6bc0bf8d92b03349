import type { VNodeChild } from 'vue'
import { blocks, type ProjectFacts } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'

/** The sections that a record is about. */
export const sectionCards = (
  title: string,
  sections: ProjectFacts[] | undefined | null,
  options?: Parameters<typeof blocks<ProjectFacts>>[3],
): VNodeChild => blocks(title, sections ?? [], sectionNames, options)
