import type { World } from '.'
import { biddersOf, winnersOf } from './bidders'
import { bondPayments, submissions } from './bids'
import { certifiedAt, isCertified } from './certified'
import { ABOUT_CANDIDATES, ABOUT_DOCUMENT, countDissents } from './dissents'
import { changesOf, documentOf, priceControlledAt } from './documents'
import { expertsOf } from './experts'
import { keyOfRecord, recordId } from './ids'
import { bookingOf } from './meetings'
import { noticeOf } from './notices'
import type { Section } from './projects'
import { questionsOf } from './questions'
import { registrationsOf } from './registrations'
import { settingsOf } from './settings'
import { progress, reached, stateOf, type Step } from './steps'
import { datesOf, hasCome, inPart } from './timeline'
import { surveyOf } from './visits'

/** A part of a step: its code, the kind of its record, and what a supervisor is told of it. */
type Item = [code: string, key: string, facts: object, exists?: unknown]

function meetings(section: Section, step: 1 | 2): Item {
  const [opening, evaluation] = bookingOf('', section).meetDetails
  const facts = {
    bidOpenMeetingRoomName: opening!.meetKPBRoomBaseVo.roomName,
    verifyStatus: 3,
    bidOpenMeetingStartTime: opening!.meetingStartTime,
    bidOpenMeetingEndTime: opening!.meetingEndTime,
    evaluationMeetingRoomName: evaluation?.meetKPBRoomBaseVo.roomName,
    evaluationMeetingStartTime: evaluation?.meetingStartTime,
    evaluationMeetingEndTime: evaluation?.meetingEndTime,
  }
  const { haveMeetingReservation, meetingReservationStep } = settingsOf(section)
  const code = { 1: section.purchaseType === 2 ? '25' : '15', 2: '43' }[step]
  return [code, 'bidOpenEvalDetail', { list: [facts] }, haveMeetingReservation && meetingReservationStep === step]
}

const certificate = (section: Section, world: World, code: string, step: number): Item => [
  code,
  'transactionCertificate',
  { status: 1, issueTime: certifiedAt(section) },
  settingsOf(section).tradeCertificateGenerateStep === step && isCertified(section, world),
]

function itemsOf(section: Section, world: World, step: Step): Item[] {
  const settings = settingsOf(section)
  const dates = datesOf(section)
  const bidders = biddersOf(section, world).length
  const winners = winnersOf(section, world).length
  const questions = questionsOf(section, world)
  const file = recordId(section.bidSectionId, section.projectStage < 3 ? 'preTenderDoc' : 'tenderDoc')
  const { sellDoc, docPrice, fileName } = documentOf(file, world.project(section.bidSectionId)!)
  const objections = (kind: number) => {
    const { all, answered } = countDissents(section, world, kind)
    return { dissentNum: all, replyDissentNum: answered, dissentReplyNum: answered }
  }
  const asked = {
    enquireNum: questions.length,
    clarifyNum: questions.filter(({ replyTime }) => replyTime).length,
    clarifyStartTime: dates.announced,
    clarifyEndTime: dates.asked,
  }
  const priceControl: Item[2] = {
    noticeName: `${section.bidSectionName}招标控制价`,
    startTime: priceControlledAt(section),
    changeTimes: 0,
  }
  const sales = { sellDoc, docPrice, buyerNum: sellDoc ? bidders : 0, downloadNum: bidders }
  const notice = noticeOf(world.project(section.bidSectionId)!, section.bidSectionId, world)
  const changeTimes = (document: string) => changesOf(section, world, document).length

  switch (step) {
    case 'notice':
      return [
        [
          '11',
          'tenderNotice',
          {
            noticeName: notice.noticeName,
            status: 3,
            noticeStartTime: dates.announced,
            noticeEndTime: dates.registered,
            purchaseModeName: section.purchaseModeName,
            changeTimes: changeTimes('tenderNotice'),
          },
        ],
        ['12', 'registrationDetail', registrations(section, world)],
        ['13', 'question', asked],
        certificate(section, world, '14', 1),
        meetings(section, 1),
        ['16', 'tenderControlPriceDetail', priceControl, settings.publicControlPrice],
      ]
    case 'invitation':
      return [
        [
          '21',
          'bidInviteLetter',
          {
            inviteName: `${section.purchaseProjectName}投标邀请函`,
            status: 3,
            inviteIssueTime: dates.announced,
            inviteReplyEndTime: dates.registered,
            purchaseModeName: section.purchaseModeName,
            changeTimes: changeTimes('bidInviteLetter'),
          },
        ],
        ['22', 'question', asked],
        certificate(section, world, '23', 1),
        ['24', 'tenderControlPriceDetail', priceControl, settings.publicControlPrice],
        meetings(section, 1),
      ]
    case 'document':
      return [
        [
          '31',
          keyOfRecord(file),
          { fileName: `${section.bidSectionName}${fileName}`, issueTime: dates.announced, ...sales },
        ],
        ['32', 'question', asked],
        ['33', 'dissent', objections(ABOUT_DOCUMENT)],
        [
          '34',
          'inventoryTenderPriceControl',
          {
            inventoryDocId: recordId(section.bidSectionId, 'inventoryDoc'),
            inventoryDocName: '工程量清单',
            inventoryDocStatus: 3,
            inventoryDocIssueTime: dates.announced,
            controlPriceId: recordId(section.bidSectionId, 'tenderPriceControl'),
            controlPriceName: '最高投标限价',
            controlPriceStatus: 3,
            controlPriceIssueTime: priceControlledAt(section),
          },
          settings.haveBillOfQuantities,
        ],
        ['35', 'tenderDocChangeAddendum', { tenderDocId: file, changeTimes: changeTimes(keyOfRecord(file)) }],
        ['36', 'fileSaleDetailDoc', sales],
      ]
    case 'tender':
      return [
        ['41', 'bondPayment', { bidBondPayNum: bondPayments(section, world).length }, settings.needBidbond],
        [
          '42',
          'bidFileSubmit',
          {
            potentialBidderNum: bidders,
            submitNum: submissions(section, world).filter(({ status }) => status === 1).length,
          },
        ],
        meetings(section, 2),
        [
          '44',
          'setBidEvaluationCommittee',
          {
            list: [
              {
                componentApplyName: `${section.bidSectionName}评标委员会`,
                status: 90,
                judgesNum: expertsOf(section).length + 1,
                expertNum: expertsOf(section).length,
                extractMethod: 10,
                noticeMethod: 10,
                supplementExtractNum: 0,
                abandonedNum: 0,
              },
            ],
          },
          section.purchaseMode !== 10,
        ],
        ['45', 'surveyNoticeApply', surveyOf(section), settings.onlinePublishSurveyNotice],
      ]
    case 'opening':
      return [
        [
          '51',
          'opening',
          {
            bidderNum: bidders,
            bidOpenTime: dates.opened,
            status: stateOf(section, 'opening'),
            bidOpenBidderNum: bidders,
            dissentNum: 0,
            dissentReplyNum: 0,
          },
        ],
      ]
    case 'evaluation':
      return [
        [
          '61',
          'evaluation',
          {
            evaluationBidderNum: bidders,
            bidEvaluationStartTime: dates.evaluation,
            bidEvaluationEndTime: hasCome(section, 'evaluated', world) ? dates.evaluated : null,
            status: stateOf(section, 'evaluation'),
          },
        ],
      ]
    case 'qualification':
      return [
        ['71', 'prequalificationReport', { status: 3, applyNum: bidders + 1, qualifiedNum: bidders }],
        ['72', 'prequalificationNotice', { status: 3, issueTime: dates.candidates }],
      ]
    case 'award':
      return [
        [
          '81',
          'winBidCandidate',
          {
            noticeName: `${section.bidSectionName}中标候选人公示`,
            status: 3,
            startTime: dates.candidates,
            endTime: dates.candidatesEnd,
            winBidCandidateNum: bidders,
            ...objections(ABOUT_CANDIDATES),
          },
          settings.haveWinBidCandidateAnnounce,
        ],
        [
          '82',
          'dealingSupplier',
          { status: 3, confirmTime: dates.confirmed, winBidderNum: winners, changeTimes: 0 },
          hasCome(section, 'confirmed', world),
        ],
        [
          '83',
          'winBidResultAnnounce',
          { status: 3, issueTime: dates.result, startTime: dates.result, endTime: dates.resultEnd },
          settings.haveWinBidResultAnnounce && hasCome(section, 'result', world),
        ],
        ['84', 'winBidResultNotice', { status: 3, issueTime: dates.notified }, hasCome(section, 'notified', world)],
        [
          '85',
          'serviceCharge',
          { status: 2, publishTime: dates.notified },
          section.agencyId && hasCome(section, 'notified', world),
        ],
        certificate(section, world, '86', 2),
      ]
    case 'after':
      return [
        [
          '91',
          'bidBondReturn',
          { status: 1, bidderNum: bidders, returnNum: bidders },
          settings.needBidbond && hasCome(section, 'bondsReturned', world),
        ],
        [
          '92',
          'winContract',
          { status: 3, confirmTime: dates.contracted },
          settings.haveContractRecord && hasCome(section, 'contracted', world),
        ],
        [
          '93',
          'dataArchive',
          { status: 3, issueTime: dates.archived },
          settings.haveDataArchive && hasCome(section, 'archived', world),
        ],
        [
          '94',
          'frameAgreement',
          { agreementNum: winners, signNum: hasCome(section, 'contracted', world) ? winners : 0, terminationNum: 0 },
          section.purchasePatternCode === 3,
        ],
        certificate(section, world, '95', 4),
      ]
    case 'collection':
      return [
        ['101', 'supplierSolicitationResultEnter', { enterNum: bidders }],
        ['102', 'supplierSolicitationResultTrail', { trailBidderNum: winners }, section.showTrialInfo],
        [
          '103',
          'supplierSolicitationResultAnnounce',
          { status: 3, announceStartTime: dates.result, announceEndTime: dates.resultEnd },
        ],
        ['104', 'supplierSolicitationResultTrailResult', { sendNum: 1, tentativeNum: winners }, section.showTrialInfo],
      ]
    default:
      return []
  }
}

function registrations(section: Section, world: World) {
  const all = registrationsOf(section, world)
  const reviewed = all.filter(({ status }) => status > 1)
  return {
    signUpNum: all.length,
    auditedNum: reviewed.length,
    qualifiedNum: reviewed.filter(({ status }) => status === 3).length,
  }
}

/** How a section is getting on, step by step, as its supervisors see it. */
export function supervisedProgress(whole: Section, world: World, stage?: unknown) {
  const section = inPart(whole, stage)
  const { stepList, currentStepCode, ...part } = progress(whole, Number(stage) || undefined)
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
        stepItemList: itemsOf(section, world, step)
          .filter(([, , , exists = true]) => exists)
          .map(([itemCode, key, facts]) => ({
            itemCode,
            status: reached(section, step) ? 1 : 0,
            dataDetailMap: reached(section, step) ? { id: recordId(section.bidSectionId, key), ...facts } : null,
          })),
      })),
  }
}
