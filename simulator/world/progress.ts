import type { Project, Section } from './projects'

const STEPS = {
  plan: ['招标计划', 11],
  notice: ['公告', 1],
  invitation: ['邀请函', 2],
  document: ['文件', 3],
  tender: ['投标', 4],
  opening: ['开标', 5],
  evaluation: ['评标', 6],
  qualification: ['预审结果', 7],
  award: ['定标', 8],
  after: ['标后', 9],
  collection: ['征集结果', 10],
} satisfies Record<string, [name: string, code: number]>

type Step = keyof typeof STEPS

const bidding: Step[] = ['document', 'tender', 'opening', 'evaluation', 'award', 'after']

function stepsOf({ purchaseMode, purchaseType, qualificationExaminationType }: Project | Section, stage: number) {
  if (purchaseMode === 22) return ['notice', 'document', 'tender', 'opening', 'evaluation', 'collection'] as Step[]
  if (qualificationExaminationType === 1 && stage < 3) {
    return ['notice', 'document', 'tender', 'opening', 'evaluation', 'qualification'] as Step[]
  }
  const invited = purchaseType === 2 || qualificationExaminationType === 1
  return ['plan', invited ? 'invitation' : 'notice', ...bidding] as Step[]
}

/** Where a project or section stands: its steps, of which 2 marks those behind it, 1 the present one. */
export function progress(record: Project | Section, asked?: string) {
  const at = 'step' in record ? record.step : record.sections[0].step
  const examinedFirst = record.qualificationExaminationType === 1
  const stage = Number(asked) || (record.projectStage === 2 ? 1 : record.projectStage)
  const steps = stepsOf(record, stage).map((step) => STEPS[step])
  const past = examinedFirst && stage < 3 && record.projectStage === 3
  const stepList = steps.map(([name, code], index) => ({
    name,
    code,
    status: past || index < at ? 2 : index === at ? 1 : 0,
  }))
  const reachedBidding = examinedFirst && record.projectStage === 3
  return {
    ...record,
    projectStage: stage,
    stepList,
    currentStepCode: steps[Math.min(at, steps.length - 1)][1],
    arrivePostStage: reachedBidding,
    sendQualificationNotice: reachedBidding,
    changePostStage: reachedBidding,
    viewSupplierInfo: true,
  }
}

/** What was agreed on for a section: which steps and cards it has. */
export const processControl = ({ bidSectionId, purchaseMode }: Section) => ({
  bidSectionId,
  needBidbond: true,
  needControlPrice: 1,
  publicControlPrice: 1,
  haveBillOfQuantities: 1,
  haveDoc: 1,
  bidQuoteForm: 1,
  haveProjectDetail: purchaseMode === 10 ? 1 : 0,
  haveMeetingReservation: 1,
  meetingReservationStep: 2,
  showPotentialBidder: 1,
  onlinePublishSurveyNotice: 1,
  publishBidPremeetNotice: 1,
  needOnlineResponse: 1,
  evaluationMode: 1,
  bidOpenMode: 1,
  bidOpenType: 1,
  useBraidTool: 1,
  doubleEnvelope: false,
  haveTradeCertificate: 1,
  tradeCertificateGenerateStep: 2,
  haveWinBidCandidateAnnounce: 1,
  haveWinBidResultAnnounce: 1,
  haveContractRecord: 1,
  haveDataArchive: 1,
  haveSolicitationResultAnnounce: 1,
  onlineSignProtocol: 0,
  backBidStatus: false,
  downloadStatusShow: 0,
  reckonPricePublicity: 1,
  isNeedRegistration: 1,
  maxInviteNum: 5,
  leastSignUpBidderNum: 3,
  openNumber: 3,
})
