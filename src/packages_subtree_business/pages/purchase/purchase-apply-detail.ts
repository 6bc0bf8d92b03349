import { planningOptions, withModes, type PlanningRecord } from '@/domain/services/planning'
import { fetchFormJsonCommon, getFormVersion } from '@/forms/definition'
import { action, blocks, form, recordScreen, time, type DetailPageParams } from '@/records'
import { openScreen } from '@/kit'
import { accepted, acceptedList, acceptedPage } from '@/server/accepted'
import { purchasePlanApi } from '@/server/api/purchasePlanApi'
import { isOne } from '@/values'
import type { PlanItemRow } from '../../shared/planItems'
import { itemColumns, materials, plans, projects, type PlanSummary } from '../../shared/planning'

interface PurchaseApplication extends PlanningRecord {
  id?: string
  planId?: string
  formCodeId?: string
  isMaterial?: boolean
  /** 1 materials, 2 projects. Where it is missing, the items show as materials. */
  materialType?: number
}

const hasMaterials = ({ isMaterial, materialType }: PurchaseApplication) =>
  isOne(isMaterial) && Number(materialType) !== 2

interface FrameworkAgreementSummary {
  id: string
  agreementName?: string
  agreementCode?: string
  agencySubjectName?: string
  startTime?: number
  endTime?: number
  agreementState?: number
}

interface AgreementSection {
  bidSectionId?: string
  bidSectionDTO?: {
    purchaseProjectId?: string
    projectStage?: number
    purchaseProjectDTO?: {
      tradeModeId?: string
      tenderOrganizeFormId?: string
      purchaseModeId?: string
      qualificationExaminationType?: number
    } | null
  } | null
}

const fetchAgreement = ({ id }: FrameworkAgreementSummary) =>
  accepted(purchasePlanApi.getFrameAgreementById<AgreementSection | null>({ id }))

/** Opens an agreement. Its screen also needs the data of its project. */
function openAgreement(agreement: AgreementSection | null) {
  const { purchaseProjectId, projectStage, purchaseProjectDTO } = agreement?.bidSectionDTO ?? {}
  openScreen('/packages_subtree_business/pages-steps-detail/framework-agreement/framework-agreement-detail', {
    purchaseProjectId,
    bidSectionId: agreement?.bidSectionId,
    projectStage,
    tradeDomainId: purchaseProjectDTO?.tradeModeId,
    organizeFormId: purchaseProjectDTO?.tenderOrganizeFormId,
    purchaseMethodId: purchaseProjectDTO?.purchaseModeId,
    qualificationExaminationType: purchaseProjectDTO?.qualificationExaminationType,
    detailTitle: '框架协议',
  })
}

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId }: DetailPageParams) =>
    accepted(purchasePlanApi.applyFormgetApplyDetail<PurchaseApplication>({ id: businessId })),
  more: {
    fields: async ({ businessId }, application) =>
      fetchFormJsonCommon({
        formCode: 'CGGL-211',
        businessId,
        formVersion: getFormVersion(await application, 'CGGL-211'),
      }),
    titles: ({ businessId }) => fetchFormJsonCommon({ formCode: 'CGGL-212', businessId }),
    async items(_, application) {
      const { id, isMaterial } = await application
      return isOne(isMaterial) ? acceptedList(purchasePlanApi.applyFormgetApplyItemModels<PlanItemRow[]>({ id })) : null
    },
    columns: async (_, application) =>
      hasMaterials(await application) ? itemColumns({ id: (await application).formCodeId, purchaseLink: 3 }) : null,
    async plan(_, application) {
      const { planId: id } = await application
      return id ? accepted(purchasePlanApi.planPartgetDetail<PlanSummary>({ id })) : null
    },
    /** The first agreements that the platform knows, not those of this application. */
    agreements: () =>
      acceptedPage(
        purchasePlanApi.getFrameAgreementList<{ list?: FrameworkAgreementSummary[] }>({ pageNum: 1, pageSize: 10 }),
      ),
    ...planningOptions,
  },
  view(application, { fields, titles, plan, items, columns, agreements, ...options }) {
    const { isMaterial, materialType, planId } = application
    return [
      form('申请单信息', fields, application, { options: withModes(options, application), isPtFile: true }),
      planId && plans('关联采购计划', plan && [{ ...plan, planTypeName: undefined }], options.projectTypeOptions),
      hasMaterials(application) && materials('明细', items, columns, { categories: options.categoryOptions }),
      isOne(isMaterial) && Number(materialType) === 2 && projects('明细', items, titles, options),
      blocks(
        '采购协议',
        agreements,
        [
          ['协议名称', 'agreementName'],
          ['协议编号', 'agreementCode'],
          ['协议签约主体', 'agencySubjectName'],
          [
            '协议有效期',
            ({ startTime, endTime }) => (startTime || endTime) && `${time(startTime)} 至 ${time(endTime)}`,
          ],
          ['协议状态', 'agreementState'],
        ],
        { details: (agreement) => action('查看', () => fetchAgreement(agreement), openAgreement) },
      ),
    ]
  },
})
