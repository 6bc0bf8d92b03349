import { businessRoute } from '@/domain/businessRoutes'
import { link, type DetailPageParams } from '@/records'

const { path, title } = businessRoute('setBidEvaluationCommittee')!

/** A link to the evaluation committee of a section. */
export const committeeLink = (params: DetailPageParams<'prefix'>, ids: object) => {
  const { bidSectionId, prefix, detailTitle = title } = params
  return link('查看', path!, { bidSectionId, prefix, detailTitle, ...ids })
}
