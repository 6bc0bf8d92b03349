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

/** Every service answers these for the records that it keeps. */
export default service('/api', {
  'GET /purchase-execute/execute/{p}/approve/getProjectInfo': projectInfo,
  'GET /purchase-cost/cost/{p}/approve/getProjectInfo': projectInfo,
  'GET /purchase-flow-support/flowsupport/{p}/approve/getProjectInfo': projectInfo,

  'GET /purchase-execute/execute/{p}/approve/getApproveNode': stages,
  'GET /purchase-cost/cost/{p}/approve/getApproveNode': stages,
  'GET /purchase-flow-support/flowsupport/{p}/approve/getApproveNode': stages,
  'GET /purchase-plan/plan/{p}/approve/getApproveNode': stages,
  'GET /saas-pingbiao/{p}/approve/getApproveNode': stages,
  'GET /saas-kaibiao/{p}/approve/getApproveNode': stages,
  'GET /saas-on/{p}/approve/getApproveNode': stages,
  'GET /saas-zhuanjia/saas-zhuanjia/approve/getApproveNode': stages,
})
