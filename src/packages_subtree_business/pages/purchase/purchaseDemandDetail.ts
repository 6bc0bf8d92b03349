import { getCatagoryOptionData } from '@/domain/services/planning'
import { fetchFormJsonCommon, getFormVersion } from '@/forms/definition'
import { card, form, recordScreen } from '@/records'
import { accepted, listAnyway } from '@/server/accepted'
import { purchasePlanApi } from '@/server/api/purchasePlanApi'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { session } from '@/session'
import { isOne, translateTreeData } from '@/values'
import type { PlanItemRow } from '../../shared/planItems'
import { itemColumns, materials } from '../../shared/planning'

interface PurchaseDemand {
  /** The id of the form's template. */
  demandType?: string
  materialDetailId?: string
  haveDetail?: boolean
  demandDepartmentId?: string
  demandDepartmentName?: string
  cancelReason?: string
  inventoryList?: PlanItemRow[] | null
}

const FORM = 'CGGL-311'

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId }) => accepted(purchasePlanApi.planDemandReportGetById<PurchaseDemand>({ id: businessId })),
  more: {
    async fields(_, demand) {
      const record = await demand
      return fetchFormJsonCommon({
        formCode: FORM,
        businessId: record.demandType,
        formVersion: getFormVersion(record, FORM),
      })
    },
    columns: async (_, demand) =>
      isOne((await demand).haveDetail) ? itemColumns({ id: (await demand).materialDetailId, purchaseLink: 1 }) : null,
    /** The reader's own departments. One of another company in the group has its name in the demand. */
    async demandDepartmentList(_, demand) {
      const corpId = session.user.get()?.subjectInfo?.id
      const own = corpId ? await listAnyway(saasSubjectApi.centerCorpCorpDeptTreeList<object[]>({ corpId })) : []
      const { demandDepartmentId: nodeId, demandDepartmentName: nodeName }: PurchaseDemand = await demand
      const name = translateTreeData(nodeId, own, 'nodeId', { children: 'subNodeList', label: 'nodeName' }, true)
      return name ? own : [{ nodeId, nodeName }]
    },
    purchasePlanNumberWay: async () => (await purchasePlanApi.planDemandReportGetCodeRule<boolean>({})).data ?? null,
    categories: getCatagoryOptionData,
  },
  view: (demand, { fields, columns, categories, ...options }, { busTypeOld }) => [
    busTypeOld === 'purchaseCancelDemand' && card('需求取消原因', demand.cancelReason),
    form('需求单信息', fields, demand, { options }),
    isOne(demand.haveDetail) && materials('需求明细', demand.inventoryList ?? [], columns, { categories }),
  ],
})
