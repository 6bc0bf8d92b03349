import { accepted, acceptedList, ifAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'
import { convertConfigsByMap, type ProcessMaintainSettings } from '../convertConfigs'
import { processConfigTextMap, type SettingTexts } from '../processSettings'

/**
 * The settings of one bid section's process. Yes and no are 1 and 0 unless a field says otherwise. The texts of all
 * other codes are in `processSettings.ts`.
 */
export interface ProcessControlInfo {
  bidSectionId: string
  needBidbond?: boolean
  needControlPrice?: number
  publicControlPrice?: number
  haveBillOfQuantities?: number
  reckonPricePublicity?: number

  haveDoc?: number
  haveProjectDetail?: number
  downloadStatusShow?: number
  /** 1 where bid files are made with the platform's tool. */
  useBraidTool?: number
  bidQuoteForm?: number

  /** 0: no registration; 1: with a review; 2: without a review. */
  isNeedRegistration?: number
  leastSignUpBidderNum?: number
  maxInviteNum?: number
  /** When suppliers are shown: 1 before the deadline, 0 only after it, null never. */
  showPotentialBidder?: number | null
  onlinePublishSurveyNotice?: number
  publishBidPremeetNotice?: number
  needOnlineResponse?: number
  /** 0 none, 1 possible, 2 required. */
  haveMeetingReservation?: number
  /** 1 before the announcement, 2 before the opening. */
  meetingReservationStep?: number

  openNumber?: number
  /** 1 online, 2 offline. */
  bidOpenType?: number
  /** 1 opening system, 2 quotes alone. */
  bidOpenMode?: number
  /** 1 evaluation system, 2 online quotation, 3 quotation and negotiation. */
  evaluationMode?: number
  doubleEnvelope?: unknown
  backBidStatus?: unknown

  haveTradeCertificate?: number
  /** 1 announcement, 2 award, 3 meeting reservation, 4 contract record. */
  tradeCertificateGenerateStep?: number
  haveWinBidCandidateAnnounce?: number
  haveWinBidResultAnnounce?: number
  haveSolicitationResultAnnounce?: number
  onlineSignProtocol?: number
  haveContractRecord?: number
  haveDataArchive?: number
}

/** The settings, some of which may be missing. */
export type ProcessSettings = Partial<ProcessControlInfo>

export const getProcessControlInfo = (bidSectionId: string) =>
  ifAccepted(purchaseExecuteApi.getProcessControlInfo<ProcessControlInfo>({ bidSectionId }))

/** The same, but a refusal is a failure, for screens that would lack something without a word. */
export const neededProcessSettings = async (bidSectionId?: string): Promise<ProcessSettings> =>
  (await accepted(purchaseExecuteApi.getProcessControlInfo<ProcessControlInfo | null>({ bidSectionId }))) ?? {}

/** The same, one record for each bid section of a project. */
export const getProcessControlInfoByProjectId = (purchaseProjectId: string) =>
  acceptedList(purchaseExecuteApi.getProcessControlInfoByProjectId<ProcessControlInfo[]>({ purchaseProjectId }))

/** The settings of a section that is purchased by online bidding. */
export const getCompeteProcessControlInfo = (bidSectionId: string) =>
  ifAccepted(purchaseExecuteApi.getCompeteProcessControlInfo<object>({ bidSectionId }))

interface BiddingBusinessConfig {
  biddingMode: number
  biddingTypes?: { biddingType: number; configList?: ProcessMaintainSettings[] }[]
}

/**
 * The modes of online bidding that the platform allows. Each has its objects (section or materials), and each object
 * its settings.
 */
export async function getCompeteConfigInfo(query: object) {
  const modes = await ifAccepted(saasPurchaseRuleApi.getBiddingBusinessConfig<BiddingBusinessConfig[]>(query))
  if (!Array.isArray(modes)) return undefined
  const { competeConfig } = processConfigTextMap
  const { bidMethodObj, bidObj }: Record<string, SettingTexts> = competeConfig
  return {
    bidMethod: modes.map(({ biddingMode, biddingTypes }) => ({
      code: Number(biddingMode),
      name: bidMethodObj![biddingMode],
      bidList: (biddingTypes ?? []).map(({ biddingType, configList }) => ({
        code: Number(biddingType),
        name: bidObj![biddingType],
        options: convertConfigsByMap(competeConfig, configList?.[0]),
      })),
    })),
  }
}
