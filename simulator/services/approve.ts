import { MATTERS } from '../facts/matters'
import { service, type Answer } from '../service'

/** The project behind an approval. Contracts, orders and plans have none. */
const projectInfo: Answer = ({ busKey, businessId }, { world }) => {
  const [, , , , outside] = MATTERS.find(([key]) => key === busKey) ?? []
  const section = outside ? undefined : world.section(businessId)
  return section && { ...section, bidSectionIds: [section.bidSectionId] }
}

const stages: Answer = ({ busKey }) =>
  MATTERS.filter(([key]) => key === busKey).map(([key, name]) => ({ code: `${key}-approve`, name }))

/** Every service answers these for the records that it keeps, most of them below a part of their own. */
export default service('/api', {
  'GET /{service}/{part}/{p}/approve/getProjectInfo': projectInfo,
  'GET /{service}/{part}/{p}/approve/getApproveNode': stages,
  'GET /{service}/{p}/approve/getApproveNode': stages,
  'GET /saas-zhuanjia/saas-zhuanjia/approve/getApproveNode': stages,
})
