import { pickBy } from 'es-toolkit'
import { computed, ref } from 'vue'
import { useLoad } from '@/components/loading/useLoad'
import { businessRoute } from '@/domain/businessRoutes'
import { isYuShenProject, isYuShenStage, POST_QUALIFICATION, PRE_QUALIFICATION } from '@/domain/purchaseMode'
import { getProcessControlInfo, type ProcessSettings } from '@/domain/services/processControl'
import { getDefaultDealtData, paramsOfRecord, type ProjectRecord } from '@/domain/stepParams'
import { useQuery, type ScreenPath } from '@/kit'
import { accepted, ifAccepted, present } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasBusinessSettingApi } from '@/server/api/saasBusinessSettingApi'
import { isPresent, lookUp } from '@/values'
import { stepName, type Detail } from './steps'

/** A bid section as its supervisors are told of it. */
export interface SupervisedSection extends ProjectRecord {
  bidSectionId?: string
  bidSectionName?: string
  purchaseProjectTypeName?: string
  /** True when the stage after the pre-qualification has begun. */
  arrivePostStage?: boolean
  solicitationStage?: number
  currentStepCode?: string
  registrationStartTime?: number
  registrationEndTime?: number
  tenderDocGetStartTime?: number
  tenderDocGetEndTime?: number
  clarifyEndTime?: number
  questionEndTime?: number
  bidEndTime?: number
  stepList?: SupervisedStep[] | null
}

export interface SupervisedStep {
  code: string
  name: string
  /** 1 or 2 once it is reached. */
  status: number
  stepItemList?: { itemCode: string | number; status: number; dataDetailMap?: Detail | null }[] | null
}

export interface StepItem {
  code: string
  name: string
  /** False if the item lies ahead: then it has no data. */
  isReached: boolean
  detail: Detail
}

export interface Supervised {
  settings: ProcessSettings
  section: SupervisedSection
  steps: { name: string; items: StepItem[] }[]
}

/** The section that the address names. With pre-qualification it has two stages, of which one is shown. */
export function useSupervisedSection() {
  const query = useQuery()
  const stage = ref<string | number | undefined>(query.projectStage)
  /** The settings are the same for both stages, so they are loaded only once. */
  let keptSettings: ProcessSettings | undefined

  const load = useLoad(async (): Promise<Supervised> => {
    const stageQuery = { bidSectionId: query.bidSectionId!, projectStage: stage.value }
    const [settings = {}, progress] = await Promise.all([
      keptSettings ?? getProcessControlInfo(stageQuery.bidSectionId),
      accepted(purchaseExecuteApi.getTenderProgressByBid<SupervisedSection>(stageQuery)).then(present),
    ])
    keptSettings = undefined
    const section = { ...progress, projectStage: stageQuery.projectStage ?? progress.projectStage }
    return { settings, section, steps: (section.stepList ?? []).map((step) => named(step, section, settings)) }
  })

  const otherStage = computed(() => {
    const { section } = load.data.value ?? {}
    if (!section?.arrivePostStage || !isYuShenProject(section)) return undefined
    return isYuShenStage(section)
      ? { text: '切换后审阶段', code: POST_QUALIFICATION }
      : { text: '切换预审阶段', code: PRE_QUALIFICATION }
  })
  function switchStage(code: number) {
    stage.value = code
    keptSettings = load.data.value?.settings
    void load.startOver()
  }

  /** The screen and parameters of a record behind an item. */
  async function recordBehind(item: StepItem, key: string) {
    const { section, settings } = load.data.value!
    const [screen, businessId] = await Promise.all([screenOf(key), recordIdOf(item, query.bidSectionId!)])
    const params = {
      ...(key === 'fileSaleDetailDoc' && { tenderDocId: item.detail.id }),
      ...paramsOfRecord(item.detail),
      businessId,
      businessType: settings.tradeCertificateGenerateStep,
      matterType: lookUp(MATTERS, item.code),
      inventoryId: item.detail.inventoryDocId,
      priceControlId: item.detail.controlPriceId,
      ...query,
      ...pickBy(getDefaultDealtData(section), isPresent),
    }
    return { screen, params: pickBy(params, isPresent), settings }
  }

  return { load, otherStage, switchStage, recordBehind }
}

function named({ name, stepItemList }: SupervisedStep, section: SupervisedSection, settings: ProcessSettings) {
  const stepItems = (stepItemList ?? []).map(({ itemCode, ...item }) => ({ ...item, code: String(itemCode) }))
  const document = stepItems.find(({ code }) => code === '31')?.dataDetailMap
  const items = stepItems.map(({ code, status, dataDetailMap }): StepItem => {
    // The list of buyers (36) needs the id of the document.
    const ofDocument = code === '36' && document && { tenderDocId: document.id, sellDoc: document.sellDoc }
    const detail = { ...dataDetailMap, ...ofDocument }
    return { code, name: stepName(code, section, settings, detail), isReached: String(status) !== '0', detail }
  })
  return { name, items }
}

/** What questions are about, by the item: the notice, the invitation or the document. */
const MATTERS: Record<string, number> = { 13: 2, 22: 3, 32: 1 }

/** The id of an item's record. Results of a trial have another record, which has to be looked up. */
async function recordIdOf({ code, detail }: StepItem, bidSectionId: string) {
  if (code !== '104') return detail.id
  const call = purchaseExecuteApi.fetchSupplierSolicitationTrailResultInfo<{ detailDtos?: { id: string }[] }>
  return (await ifAccepted(call({ bidSectionId })))?.detailDtos?.[0]?.id ?? detail.id
}

const ON_DEMAND = 2

/** Some tenants issue their certificates on demand. */
async function screenOf(key: string): Promise<ScreenPath> {
  if (key.startsWith('/')) return key as ScreenPath
  const isOnDemand =
    key === 'issuedCertificate' &&
    (await ifAccepted(saasBusinessSettingApi.getCertificateConfig()))?.createType === ON_DEMAND
  return businessRoute(isOnDemand ? 'certificateOnDemand' : key)!.path!
}
