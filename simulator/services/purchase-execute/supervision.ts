import { recordId } from '../../facts/ids'
import { progress, reached, type Step } from '../../facts/steps'
import { released } from '../../records/drafts'
import { committeeStateOf, expertsOf, hasCommittee, judgesOf } from '../../records/experts'
import { bookingOf } from '../../records/meetings'
import { ofSection, paged, seenBy, service, type Answer, type Call, type Params } from '../../service'
import type { World } from '../../world'
import { projectStatus, type Section } from '../../world/projects'
import { settingsOf } from '../../world/settings'
import { datesOf, hasCome, inPart, isCompetition, stepOf } from '../../world/timeline'
import { serviceCharge } from '../purchase-cost/fees'
import { candidates, certificate, confirmation, notice, result } from './awards'
import { bonds, files } from './bids'
import { agreement, archive, bonds as settled, contract } from './contracts'
import { documentCard, documentObjections, enquiries, priceLists } from './documents'
import { evaluation } from './evaluations'
import { letterOf, noticeCard, priceControl, registrationCard } from './notices'
import { opening } from './openings'
import { examined } from './qualifications'
import { collected } from './solicitations'
import { surveyNotice } from './visits'

type Card = (section: Section, world: World, params: object) => object | null | false

/** A part of a step: its code, the purchaser's card of it, and in which purchases there is one. */
type Item = [code: string, card: Card, applies?: (about: ReturnType<typeof settingsOf> & Section) => unknown]

/** The rooms that are booked for a section. */
const booking: Card = (section, { workflow }) => {
  const [opening, evaluation] = bookingOf('', section).meetDetails
  const id = recordId(section.bidSectionId, 'bidOpenEvalDetail')
  return {
    id,
    list: [
      {
        verifyStatus: [3, 2, -1, 3][workflow.statusOf(id)],
        bidOpenMeetingRoomName: opening!.meetKPBRoomBaseVo.roomName,
        bidOpenMeetingStartTime: opening!.meetingStartTime,
        bidOpenMeetingEndTime: opening!.meetingEndTime,
        evaluationMeetingRoomName: evaluation?.meetKPBRoomBaseVo.roomName,
        evaluationMeetingStartTime: evaluation?.meetingStartTime,
        evaluationMeetingEndTime: evaluation?.meetingEndTime,
      },
    ],
  }
}

const committee: Card = (section, world) =>
  !!committeeStateOf(section, world) && {
    id: recordId(section.bidSectionId, 'setBidEvaluationCommittee'),
    list: [
      {
        componentApplyName: `${section.bidSectionName}评标委员会`,
        status: committeeStateOf(section, world),
        judgesNum: judgesOf(section),
        expertNum: expertsOf(section).length,
        extractMethod: 10,
        noticeMethod: 10,
        supplementExtractNum: 0,
        abandonedNum: 0,
      },
    ],
  }

const lists: Card = (section, world) => {
  const facts = priceLists(section, world)
  return (
    facts && {
      id: facts.id,
      inventoryDocId: facts.inventoryDocVO.id,
      inventoryDocName: '工程量清单',
      inventoryDocStatus: facts.status,
      inventoryDocIssueTime: facts.inventoryDocVO.issueTime,
      controlPriceId: facts.tenderPriceControlVO.id,
      controlPriceName: '最高投标限价',
      controlPriceStatus: facts.status,
      controlPriceIssueTime: facts.tenderPriceControlVO.issueTime,
    }
  )
}

/** Some states have other codes here. */
const charge: Card = (section, world) => {
  const facts = serviceCharge(section, world)
  return facts && { ...facts, status: facts.isOver ? 2 : Number(facts.status === 3) }
}
const returned: Card = (section, world) => {
  const facts = settled(section, world)
  return facts && { ...facts, status: 4 - facts.returnStatus }
}

/** What suppliers ask about each of these. */
const [ABOUT_DOCUMENT, ABOUT_NOTICE, ABOUT_LETTER] = [1, 2, 3].map(
  (matterType): Card =>
    (section, world) =>
      enquiries(section, world, { matterType }),
) as [Card, Card, Card]

const certifiedAt =
  (step: number): Item[2] =>
  ({ haveTradeCertificate, tradeCertificateGenerateStep }) =>
    haveTradeCertificate && tradeCertificateGenerateStep === step
const bookedAt =
  (step: number): Item[2] =>
  ({ haveMeetingReservation, meetingReservationStep }) =>
    haveMeetingReservation && meetingReservationStep === step
const hasPriceControl: Item[2] = ({ publicControlPrice }) => publicControlPrice
const isOnTrial: Item[2] = ({ showTrialInfo }) => showTrialInfo

const ITEMS: Partial<Record<Step, Item[]>> = {
  notice: [
    ['11', noticeCard],
    ['12', registrationCard],
    ['13', ABOUT_NOTICE],
    ['15', booking, bookedAt(1)],
    ['16', priceControl, hasPriceControl],
  ],
  invitation: [
    ['21', letterOf],
    ['22', ABOUT_LETTER],
    ['24', priceControl, hasPriceControl],
    ['25', booking, bookedAt(1)],
  ],
  document: [
    ['31', documentCard],
    ['32', ABOUT_DOCUMENT],
    ['33', documentObjections],
    ['34', lists, ({ haveBillOfQuantities }) => haveBillOfQuantities],
    ['35', documentCard],
    ['36', documentCard],
  ],
  tender: [
    ['41', bonds, ({ needBidbond }) => needBidbond],
    ['42', files, (section) => !isCompetition(section)],
    ['43', booking, bookedAt(2)],
    ['44', committee, hasCommittee],
    ['45', released(surveyNotice), ({ onlinePublishSurveyNotice }) => onlinePublishSurveyNotice],
  ],
  opening: [['51', opening]],
  evaluation: [['61', evaluation]],
  qualification: [
    ['71', examined('Report')],
    ['72', examined('Notice')],
  ],
  award: [
    ['81', candidates, ({ haveWinBidCandidateAnnounce }) => haveWinBidCandidateAnnounce],
    ['82', confirmation],
    ['83', result, ({ haveWinBidResultAnnounce }) => haveWinBidResultAnnounce],
    ['84', notice],
    ['85', charge, ({ agencyId }) => agencyId],
    ['86', certificate, certifiedAt(2)],
  ],
  after: [
    ['91', returned, ({ needBidbond }) => needBidbond],
    ['92', contract, ({ haveContractRecord }) => haveContractRecord],
    ['93', archive, ({ haveDataArchive }) => haveDataArchive],
    ['94', agreement, ({ purchasePatternCode }) => purchasePatternCode === 3],
    ['95', certificate, certifiedAt(4)],
  ],
  collection: [
    ['101', collected('Enter')],
    ['102', collected('Trail'), isOnTrial],
    ['103', collected('Announce')],
    ['104', collected('TrailResult'), isOnTrial],
  ],
}

/** What supervisors call the facts of the purchaser's cards. */
const NAMES: Record<string, string> = {
  inviteLetterName: 'inviteName',
  registeredNumber: 'signUpNum',
  qualifiedQuantity: 'qualifiedNum',
  enquireAllCount: 'enquireNum',
  enquireReplyCount: 'clarifyNum',
  enquireStartTime: 'clarifyStartTime',
  enquireEndTime: 'clarifyEndTime',
  purchaseTotal: 'buyerNum',
  changeTotal: 'changeTimes',
  makeDissentCount: 'dissentNum',
  replyDissentCount: 'replyDissentNum',
  paymentCount: 'bidBondPayNum',
  bidDocUploadCount: 'submitNum',
  bidderTotal: 'applyNum',
  qualifiedTotal: 'qualifiedNum',
  candidateNumber: 'winBidCandidateNum',
  submitDissent: 'dissentNum',
  sreplyDissent: 'replyDissentNum',
  dealNumber: 'winBidderNum',
  submitTime: 'publishTime',
  returnAllCount: 'bidderNum',
  returnedCount: 'returnNum',
  recordsTime: 'confirmTime',
  number: 'agreementNum',
  signedNum: 'signNum',
  terminateNum: 'terminationNum',
  enterCount: 'enterNum',
}

/** Rooms and site visits are settled before their step has come. */
const SETTLED_EARLY = ['25', '43', '45']

/** The parts of a step of a section, with what its supervisors are told. */
const itemsOf = (section: Section, world: World, step: Step) =>
  (ITEMS[step] ?? [])
    .filter(([, , applies]) => !applies || applies({ ...settingsOf(section), ...section }))
    .map(([itemCode, card]) => {
      const isTold =
        hasCome(section, 'announced', world) &&
        (reached(section, stepOf(section, world), step) || SETTLED_EARLY.includes(itemCode))
      const facts = (isTold && card(section, world, {})) || null
      const named = Object.entries(facts ?? {}).flatMap(([key, value]) => (NAMES[key] ? [[NAMES[key], value]] : []))
      return { itemCode, status: facts ? 1 : 0, dataDetailMap: facts && { ...facts, ...Object.fromEntries(named) } }
    })

/** How a section is getting on, step by step, as its supervisors see it. */
function supervisedProgress(whole: Section, world: World, stage?: unknown) {
  const section = inPart(whole, stage)
  const { stepList, currentStepCode, ...part } = progress(whole, stepOf(whole, world), Number(stage) || undefined)
  return {
    ...section,
    ...part,
    creatorName: section.purchaseProjectManagerName,
    projectCreateTime: section.createTime,
    registrationStartTime: section.noticeStartTime,
    registrationEndTime: section.noticeEndTime,
    tenderDocGetStartTime: section.noticeStartTime,
    tenderDocGetEndTime: section.noticeEndTime,
    clarifyEndTime: datesOf(section).asked,
    questionEndTime: datesOf(section).asked,
    currentStepCode: String(currentStepCode),
    stepList: stepList
      .filter(({ step }) => step !== 'plan')
      .map(({ step, name, code, status }) => ({
        name,
        code: String(code),
        status,
        stepItemList: itemsOf(section, world, step),
      })),
  }
}

type Filter = (row: Omit<Section, 'bidSectionId' | 'bidSectionName' | 'bidSectionCode'>) => boolean

/** Those that purchasers run themselves, and those that they gave to an agency. */
const own: Filter = ({ agencyId }) => !agencyId
const entrusted: Filter = ({ agencyId }) => Boolean(agencyId)

/** What a supervisor has filled into the search. */
const asked =
  ({ purchaseModeId, purchaseProjectType, tendererNames = [], ...texts }: Params) =>
  (row: Params) =>
    (!purchaseModeId || row.purchaseModeId === purchaseModeId) &&
    (!purchaseProjectType || row.purchaseProjectType === purchaseProjectType) &&
    (!tendererNames.length || tendererNames.includes(row.tendererId)) &&
    ['bidSectionName', 'bidSectionCode', 'purchaseProjectName', 'purchaseProjectCode'].every(
      (key) => !texts[key] || !row[key] || row[key].includes(texts[key]),
    )

const sections =
  (kind: Filter): Answer =>
  (query, call: Call) =>
    paged(
      seenBy(call)
        .sections.filter((section) => projectStatus(section, call.world) === 1)
        .filter(kind)
        .filter(asked(query)),
      (section) => {
        const { stepList, currentStepCode } = supervisedProgress(section, call.world)
        return { ...section, id: section.bidSectionId, tenderProgress: { stepList, currentStepCode } }
      },
    )

const projects =
  (kind: Filter): Answer =>
  (query, call: Call) =>
    paged(
      seenBy(call)
        .projects.filter(({ sections: [first] }) => kind(first!))
        .filter(asked(query))
        .map(({ sections: _sections, ...project }) => ({ ...project, id: project.purchaseProjectId })),
    )

/** Projects of all companies, for those who supervise them. */
export default service('/api/purchase-execute', {
  'GET /jd/tenderProgress/bidConsole/getTenderProgress': ofSection((section, world, { projectStage }) =>
    supervisedProgress(section, world, projectStage),
  ),

  'POST /jd/bidSection/getBidPage': sections(own),
  'POST /jd/bidSection/getAgencyBidPage': sections(entrusted),
  'POST /jd/purchaseProject/projectPage': projects(own),
  'POST /jd/purchaseProject/agencyProjectPage': projects(entrusted),
})
