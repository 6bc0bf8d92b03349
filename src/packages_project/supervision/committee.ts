import { businessRoute } from '@/domain/businessRoutes'
import { link, type DetailParams } from '@/records'

/** Leads to those who evaluate the bids of a section. */
export const committeeLink = ({ bidSectionId, prefix }: DetailParams<'prefix'>, ids: object) =>
  link('查看', businessRoute('setBidEvaluationCommittee')!.path!, { bidSectionId, prefix, ...ids })
