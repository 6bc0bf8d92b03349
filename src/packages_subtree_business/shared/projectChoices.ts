import { isByAgency, isSupplierSolicitation, isYuShenProject, type PurchaseFacts } from '@/domain/purchaseMode'
import { getSupplierCategories } from '@/domain/services/supplierCategories'
import { fetchFormJson } from '@/forms/definition'
import type { FormModel } from '@/forms/rules'
import type { Member } from '@/records/business/sectionRows'
import { acceptedList, listOf } from '@/server/accepted'
import { saasBusinessSettingApi } from '@/server/api/saasBusinessSettingApi'
import { session } from '@/session'

/** A procurement project, with the values of its forms. */
export interface PurchaseProject extends FormModel, PurchaseFacts {
  id?: string
  otherTendererList?: { tendererName?: string; contactPerson?: string; contactNumber?: string }[] | null
  memberList?: Member[] | null
}

/** Loads the fields of a project's form. `choose` picks the form. */
export const projectFields =
  (choose: (project: PurchaseProject) => string) => async (_: unknown, recordPromise: Promise<PurchaseProject>) => {
    const project = await recordPromise
    return fetchFormJson({
      formCode: choose(project),
      tradeDomainId: project.tradeModeId,
      organizeFormId: project.tenderOrganizeFormId,
      purchaseMethodId: project.purchaseModeId,
      stage: isYuShenProject(project) ? 1 : 3,
    })
  }

const AGENCIES = '3'
const CHANNELS: Record<string, string> = { 1: '平台认证供应商', 2: '采购单位认证供应商' }
interface Channel {
  allowsChannel: string
  supplierManageSettingVos?: { stageId: string; stageName: string }[] | null
}

/** The groups of suppliers that may be invited: certified by the platform, by the purchaser or by the agency. */
async function getScope(_: unknown, recordPromise: Promise<PurchaseProject>) {
  const project = await recordPromise
  const isCollecting = isSupplierSolicitation(project)
  const channels = await acceptedList(
    saasBusinessSettingApi.getInviteScopeByBusinessId<Channel[]>({
      businessType: 1,
      isTenant: true,
      tenantId: session.tenantId.get(),
      subjectId: session.user.get()?.subjectInfo?.id ?? '',
      collectProcess: isCollecting || null,
      purchaseSource: !isCollecting || null,
      collectResultAutoStorage: null,
    }),
  )
  return channels
    .filter(({ allowsChannel }) => allowsChannel !== AGENCIES || isByAgency(project))
    .map(({ allowsChannel, supplierManageSettingVos }) => ({
      code: allowsChannel,
      label: CHANNELS[allowsChannel] ?? '代理机构认证供应商',
      children: listOf(supplierManageSettingVos).map(({ stageId, stageName }) => ({ code: stageId, label: stageName })),
    }))
}

async function getSupplierTypes(_: unknown, recordPromise: Promise<PurchaseProject>) {
  const project = await recordPromise
  return isSupplierSolicitation(project) ? getSupplierCategories(project.tendererId) : []
}

/** The lists with the names of a project's codes, by the option that its form reads. */
export const projectChoices = {
  publicScopeList: getScope,
  supplierSolicitationTypeList: getSupplierTypes,
}
