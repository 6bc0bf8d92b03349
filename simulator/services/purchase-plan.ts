import { paged, service, type Call } from '../service'
import { departments, MATERIAL_COLUMNS, planning } from '../world/planning'

const of = ({ world }: Call) => planning(world.time, world.subjects)

/** From the demand to the programme. */
export default service('/api', {
  'GET /purchase-plan/{p}/demandReport/getById': (_, call) => of(call).demand,
  'GET /purchase-plan/{p}/demandReport/getCodeRule': () => true,
  'POST /purchase-plan/{p}/planPart/getDetail': ({ id }, call) => of(call).planOf(id),
  'POST /purchase-plan/plan/planPart/getItemModels': ({ id }, call) =>
    of(call).planOf(id).materialType === 1 ? of(call).materials : of(call).works,
  'POST /purchase-plan/{p}/applyForm/getDetail': (_, call) => of(call).application,
  'POST /purchase-plan/{p}/applyForm/getItemModels': (_, call) => of(call).works,
  'POST /purchase-plan/{p}/applyForm/getFrameAgreementPage': (_, { world }) =>
    paged([
      {
        id: '9041-frameAgreement',
        agreementName: '年度工程物资框架协议',
        agreementCode: 'LC-KJ-2026-004',
        agencySubjectName: '岚川城建投资集团有限公司',
        startTime: world.time.workday(-30, '15:30'),
        endTime: world.time.workday(220, '17:30'),
        agreementState: '生效中',
      },
    ]),
  'GET /purchase-plan/plan/applyForm/getFrameAgreementById'({ id }, { world }) {
    const section = world.section(id)!
    return { bidSectionId: section.bidSectionId, bidSectionDTO: { ...section, purchaseProjectDTO: world.project(id) } }
  },
  'POST /purchase-plan/plan/strategy/getStrategyById': (_, call) => of(call).strategy,
  'POST /purchase-plan/{p}/strategy/getByTradeModeAndOrganizeForm': (_, call) => of(call).strategy.strategyItemList,
  'GET /purchase-plan/{p}/purchaseScheme/getById': ({ id }, call) => of(call).programmeOf(id),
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
