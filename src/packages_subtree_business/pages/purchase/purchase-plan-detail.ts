import { codes } from '@/domain/codes'
import { planningOptions, withModes, type PlanningRecord } from '@/domain/services/planning'
import { fetchFormJsonCommon } from '@/forms/definition'
import { blocks, code, form, recordScreen, type DetailPageParams } from '@/records'
import { accepted, acceptedList } from '@/server/accepted'
import { purchasePlanApi } from '@/server/api/purchasePlanApi'
import { isOne } from '@/values'
import { calculateFormcode, calculateTableFormcode, type PlanItemRow } from '../../shared/planItems'
import {
  itemColumns,
  materials,
  plans,
  projects,
  projectType,
  toTheSecond,
  type PlanSummary,
} from '../../shared/planning'

interface PurchasePlan extends PlanningRecord {
  planType?: number | string
  templateId?: string
  isMaterial?: boolean
  /** 1 materials, 2 projects. */
  materialType?: number
  formCodeId?: string
  /** 1 plans, 2 demands, 3 nothing. */
  relationDataType?: number | string
  relationPlanPartList?: (PlanSummary & Demand)[] | null
  sencondPlanPartList?: PlanSummary[] | null
}

interface Demand {
  demandName?: string
  demandCode?: string
  demandUnitName?: string
  demandDepartmentName?: string
  demandTypeName?: string
  projectType?: number
  status?: number
}

const DEMAND_STATUS = codes(
  [0, '待提交'],
  [1, '待审核'],
  [2, '已撤回'],
  [3, '审核通过'],
  [4, '审核不通过'],
  [5, '审批中'],
  [6, '需求取消'],
  [7, '待提交变更'],
  [8, '待变更审核'],
  [9, '变更已撤回'],
  [10, '变更审核通过'],
  [11, '变更审核不通过'],
  [12, '变更审批中'],
)

/** An id that no template has: with it, the platform sends its standard form. */
const NO_TEMPLATE = '123123'

const ofProjects = ({ materialType }: PurchasePlan) => Number(materialType) === 2
const hasMaterials = (plan: PurchasePlan) => isOne(plan.isMaterial) && !ofProjects(plan)

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId, isChangeApprovel }: DetailPageParams<'isChangeApprovel'>) =>
    accepted(
      purchasePlanApi.planPartgetDetail<PurchasePlan>({
        id: businessId,
        bianGeng: String(isChangeApprovel) === 'true',
      }),
    ),
  more: {
    async fields(_, plan) {
      const { planType, templateId } = await plan
      return fetchFormJsonCommon({ formCode: calculateFormcode(planType), businessId: templateId || NO_TEMPLATE })
    },
    async titles(_, plan) {
      const { planType, materialType, templateId: businessId } = await plan
      const formCode = ofProjects({ materialType }) && calculateTableFormcode(planType, materialType)
      return formCode ? fetchFormJsonCommon({ formCode, businessId }) : null
    },
    columns: async (_, plan) => (hasMaterials(await plan) ? itemColumns({ id: (await plan).formCodeId }) : null),
    items: async ({ businessId: id }, plan) =>
      isOne((await plan).isMaterial)
        ? acceptedList(purchasePlanApi.planPartgetItemModels<PlanItemRow[]>({ id }))
        : null,
    ...planningOptions,
  },
  view(plan, { fields, titles, columns, items, ...options }) {
    const { isMaterial, planType, relationPlanPartList, sencondPlanPartList } = plan
    const relation = Number(plan.relationDataType)
    return [
      form('计划信息', fields, plan, { options: withModes(options, plan), isPtFile: true }),
      relation === 1 && plans('关联采购计划', relationPlanPartList ?? [], options.projectTypeOptions),
      relation === 2 &&
        blocks('关联采购需求', relationPlanPartList ?? [], [
          ['需求单名称', 'demandName'],
          ['需求单编号', 'demandCode'],
          ['需求单位', 'demandUnitName'],
          ['需求部门', 'demandDepartmentName'],
          ['需求类型', 'demandTypeName'],
          ['项目类型', 'projectType', projectType(options.projectTypeOptions)],
          ['状态', 'status', code(DEMAND_STATUS)],
        ]),
      isOne(isMaterial) && ofProjects(plan) && projects('明细', items, titles, options, [['序号', 'order']]),
      hasMaterials(plan) &&
        materials(
          '明细',
          items,
          columns?.filter(({ showStatus }) => showStatus === 1),
          { categories: options.categoryOptions, row: toTheSecond },
        ),
      Number(planType) === 3 &&
        plans('子计划', sencondPlanPartList ?? [], options.projectTypeOptions, {
          name: '子计划名称',
          number: '子计划编号',
          when: '计划采购时间',
        }),
    ]
  },
})
