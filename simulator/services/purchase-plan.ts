import { agreementOf } from '../records/contracts'
import { departments, MATERIAL_COLUMNS, planningOf } from '../records/planning'
import { paged, service, type Answer } from '../service'
import type { World } from '../world'

/** What was planned for the section of a record, or for the first one where a caller names none. */
const planned =
  (tell: (planning: ReturnType<typeof planningOf>, id: string) => unknown): Answer =>
  ({ id }, { world }) =>
    tell(planningOf(world.section(id) ?? world.sections[0]!, world), id)

/** The latest framework agreement, under which a section can be ordered. */
const latestAgreement = (world: World) => {
  const section = world.sections.findLast(({ purchasePatternCode }) => purchasePatternCode === 3)!
  const { bidderList, id } = agreementOf(section, world)
  return { ...bidderList[0], id, agreementState: '生效中' }
}

/** From the demand to the scheme. */
export default service('/api', {
  'GET /purchase-plan/{p}/demandReport/getById': planned(({ demand }) => demand),
  'GET /purchase-plan/{p}/demandReport/getCodeRule': () => true,
  'POST /purchase-plan/{p}/planPart/getDetail': planned(({ planOf }, id) => planOf(id)),
  'POST /purchase-plan/plan/planPart/getItemModels': planned(({ items }) => items),
  'POST /purchase-plan/{p}/applyForm/getDetail': planned(({ application }) => application),
  'POST /purchase-plan/{p}/applyForm/getItemModels': planned(({ items }) => items),
  'POST /purchase-plan/{p}/applyForm/getFrameAgreementPage': (_, { world }) => paged([latestAgreement(world)]),
  'GET /purchase-plan/plan/applyForm/getFrameAgreementById'({ id }, { world }) {
    const section = world.section(id)!
    return { bidSectionId: section.bidSectionId, bidSectionDTO: { ...section, purchaseProjectDTO: world.project(id) } }
  },
  'POST /purchase-plan/plan/strategy/getStrategyById': planned(({ strategy }) => strategy),
  'POST /purchase-plan/{p}/strategy/getByTradeModeAndOrganizeForm': planned(
    ({ strategy }) => strategy.strategyItemList,
  ),
  'GET /purchase-plan/{p}/purchaseScheme/getById': planned(({ scheme }) => scheme),
  'POST /purchase-plan/{p}/template/getList': () => [{ id: '8103', templateTitle: '工程类采购方案' }],
  'POST /purchase-plan/plan/transmit/listAllRates': () => [{ convertRate: 7.12 }],
  'GET /purchase-plan/{p}/project/getUserInfo': (_, { account }) => ({
    userName: account.person.name,
    phone: account.person.phone,
    deptList: [{ id: '5010', deptName: '招标采购部' }],
  }),

  'GET /purchase-flow-support/cg/materialDetail/getMaterialDetailFormInfo': () => ({ columnInfos: MATERIAL_COLUMNS }),
  'GET /saas-subject/trans/treeList': departments,
  'GET /saas-subject/center/corp/corpDept/treeList': departments,
  'GET /saas-subject/{p}/organization/getChildCorpNodeByTenantId': (_, { account }) => ({
    nodeId: account.subject?.subjectId,
    nodeName: account.subject?.subjectName,
  }),
  'POST /saas-subject/{p}/corp/subject/pagePlatformCorpInfoByPlatformId': (_, { world }) => paged(world.subjects),
  'POST /saas-subject/{p}/corp/subject/pageAgentPlatformSimpleBaseList': (_, { world }) =>
    world.subjects.map(({ subjectId, subjectName }) => ({ agentSubjectId: subjectId, agentSubjectName: subjectName })),
})
