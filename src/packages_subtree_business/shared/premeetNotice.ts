import { fetchFormJson } from '@/forms/definition'
import { form, type DetailPageParams, type ProjectFacts } from '@/records'
import { accepted, ifAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface Section extends ProjectFacts {
  id?: string
  tradeDomainId?: string
  organizeFormId?: string
  purchaseMethodId?: string
  projectStage?: number
}

export interface PremeetNotice {
  meetRecordFileId?: string
  bidSectionDTOList?: Section[] | null
}

/** The notice of a pre-bid meeting. Some openers only have the id of its bid section. */
export async function getPremeetNotice({
  projectId,
  businessId,
}: DetailPageParams<'projectId'>): Promise<PremeetNotice> {
  const query = { bidSectionId: projectId }
  const ofSection = projectId && (await ifAccepted(purchaseExecuteApi.getPremeetByBidSectionId(query)))
  return accepted(purchaseExecuteApi.getByPremeetId<PremeetNotice>({ id: (ofSection && ofSection.id) || businessId }))
}

/**
 * The fields of a form about the notice. If the opener does not say how the project is purchased, its first section
 * does.
 */
export const premeetFields = (formCode: string) => async (params: DetailPageParams, notice: Promise<PremeetNotice>) => {
  const section = (await notice).bidSectionDTOList?.[0]
  return fetchFormJson({
    formCode,
    tradeDomainId: params.tradeDomainId ?? section?.tradeDomainId,
    organizeFormId: params.organizeFormId ?? section?.organizeFormId,
    purchaseMethodId: params.purchaseMethodId ?? section?.purchaseMethodId,
    stage: params.stage ?? section?.projectStage,
  })
}

export const NOTHING = '暂无数据'

export const premeetCard = (notice: PremeetNotice, fields: Awaited<ReturnType<typeof fetchFormJson>> | undefined) =>
  form('投标预备会通知信息', fields, notice, { empty: NOTHING })
