import type { Section } from './projects'
import { isInvited } from './timeline'

/** What was agreed on for the process of a section: which steps and cards it has. */
const USUAL = {
  needBidbond: true,
  needControlPrice: 1,
  publicControlPrice: 1,
  haveBillOfQuantities: 1,
  haveDoc: 1,
  bidQuoteForm: 1,
  haveProjectDetail: 0,
  haveMeetingReservation: 1,
  meetingReservationStep: 2,
  showPotentialBidder: 1 as number | null,
  onlinePublishSurveyNotice: 1,
  publishBidPremeetNotice: 1,
  needOnlineResponse: 1,
  /** 1 by a committee, 2 online by price, 3 by price and negotiation. */
  evaluationMode: 1,
  bidOpenMode: 1,
  bidOpenType: 1,
  useBraidTool: 1,
  doubleEnvelope: false,
  haveTradeCertificate: 1,
  tradeCertificateGenerateStep: 2,
  haveWinBidResultAnnounce: 1,
  haveContractRecord: 1,
  haveDataArchive: 1,
  haveSolicitationResultAnnounce: 0,
  onlineSignProtocol: 0,
  backBidStatus: false,
  downloadStatusShow: 0,
  reckonPricePublicity: 1,
  isNeedRegistration: 1,
  maxInviteNum: 5,
  leastSignUpBidderNum: -1,
  openNumber: 3,
}

const SMALL: Partial<typeof USUAL> = {
  needBidbond: false,
  needControlPrice: 0,
  publicControlPrice: 0,
  haveBillOfQuantities: 0,
  haveMeetingReservation: 0,
  onlinePublishSurveyNotice: 0,
  publishBidPremeetNotice: 0,
  useBraidTool: 0,
  reckonPricePublicity: 0,
}

/** One company is asked, and accepts. */
const OF_ONE: Partial<typeof USUAL> = {
  ...SMALL,
  maxInviteNum: 1,
  openNumber: 1,
  leastSignUpBidderNum: 1,
  isNeedRegistration: 0,
  haveTradeCertificate: 0,
}

/** By the way of purchase. */
const BY_MODE: Record<number, Partial<typeof USUAL>> = {
  4: { ...SMALL, needBidbond: true, evaluationMode: 3 },
  5: SMALL,
  6: OF_ONE,
  7: { ...SMALL, evaluationMode: 2, haveProjectDetail: 1 },
  /** Prices for each material are bid online, against each other. */
  10: { ...SMALL, haveDoc: 0, haveProjectDetail: 1, bidOpenMode: 2 },
  21: OF_ONE,
  22: { ...SMALL, haveSolicitationResultAnnounce: 1, haveContractRecord: 0, haveTradeCertificate: 0 },
}

/** Workbenches read the same settings for the bids and for the examination before, where there is nothing to look at. */
const EXAMINED_BEFORE = { publicControlPrice: 0, onlinePublishSurveyNotice: 0, publishBidPremeetNotice: 0 }

/** By project, or by section where its sections differ. */
const DIFFERENT: Record<string, Partial<typeof USUAL>> = {
  9621: { doubleEnvelope: true },
  9012: { tradeCertificateGenerateStep: 4 },
  902: { meetingReservationStep: 1, showPotentialBidder: 0 },
  915: EXAMINED_BEFORE,
  905: { showPotentialBidder: null },
}

/** Shortlisted suppliers sign online. */
const FRAMEWORK: Partial<typeof USUAL> = {
  onlinePublishSurveyNotice: 0,
  publishBidPremeetNotice: 0,
  needBidbond: true,
  haveProjectDetail: 1,
  onlineSignProtocol: 1,
}

/** While suppliers are examined, there is nothing to look at and no price. */
const EXAMINATION: Partial<typeof USUAL> = { ...SMALL, haveMeetingReservation: 1 }

export const settingsOf = ({
  bidSectionId,
  purchaseProjectId,
  purchaseMode,
  purchasePatternCode,
  purchaseType,
  qualificationExaminationType,
  projectStage,
  tradeModeId,
}: Section) => ({
  bidSectionId,
  ...USUAL,
  /** Only works have a bill of quantities. */
  haveBillOfQuantities: tradeModeId === '11' ? 1 : 0,
  /** Of a shortlist, a single company and the lowest price, only the result is told. */
  haveWinBidCandidateAnnounce: Number(![6, 7, 21, 22].includes(purchaseMode) && purchasePatternCode !== 3),
  ...BY_MODE[purchaseMode],
  /** Whoever was invited need not register. */
  ...(isInvited({ purchaseType, qualificationExaminationType, projectStage }) && { isNeedRegistration: 0 }),
  ...(purchasePatternCode === 3 && FRAMEWORK),
  ...(projectStage < 3 && EXAMINATION),
  ...DIFFERENT[purchaseProjectId],
  ...DIFFERENT[bidSectionId],
})
