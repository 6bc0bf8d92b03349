import type { World } from '.'
import { biddersOf, winnersOf } from './bidders'
import { bondPayments, submissions } from './bids'
import { recordId } from './ids'
import { awardDates, inPart, type Section } from './projects'
import { registrationsOf } from './registrations'
import { settingsOf } from './settings'
import { progress, reached, stateOf, type Step } from './steps'

const [HOUR, DAY] = [3_600_000, 86_400_000]

/** A part of a step: its code, the kind of its record, and what a supervisor is told of it. */
type Item = [code: string, key: string, facts: object, exists?: unknown]

const meetings = (section: Section, step: 1 | 2): Item => [
  { 1: section.purchaseType === 2 ? '25' : '15', 2: '43' }[step],
  'bidOpenEvalDetail',
  {
    list: [
      {
        bidOpenMeetingRoomName: '第二开标室',
        verifyStatus: 3,
        bidOpenMeetingStartTime: section.bidOpenTime - HOUR / 2,
        bidOpenMeetingEndTime: section.bidOpenTime + 2 * HOUR,
        evaluationMeetingRoomName: '第五评标室',
        evaluationMeetingStartTime: section.bidOpenTime + 4 * HOUR,
        evaluationMeetingEndTime: section.bidOpenTime + 32 * HOUR,
      },
    ],
  },
  settingsOf(section).haveMeetingReservation && settingsOf(section).meetingReservationStep === step,
]

const certificate = (section: Section, code: string, step: number): Item => [
  code,
  'transactionCertificate',
  { status: 1, issueTime: awardDates(section).announcedEnd },
  settingsOf(section).haveTradeCertificate && settingsOf(section).tradeCertificateGenerateStep === step,
]

function itemsOf(section: Section, world: World, step: Step): Item[] {
  const settings = settingsOf(section)
  const dates = awardDates(section)
  const bidders = biddersOf(section, world).length
  const winners = winnersOf(section, world).length
  const submitNum = submissions(section, world).filter(({ status }) => status === 1).length
  const asked = { enquireNum: bidders && 4, clarifyNum: bidders && 3 }
  const priceControl = {
    noticeName: `${section.bidSectionName}招标控制价`,
    startTime: section.noticeEndTime,
    changeTimes: 1,
  }
  const fileName = `${section.bidSectionName}招标文件`
  const items: Partial<Record<Step, Item[]>> = {
    notice: [
      [
        '11',
        'tenderNotice',
        {
          noticeName: `${section.bidSectionName}公告`,
          status: 3,
          noticeStartTime: section.noticeStartTime,
          noticeEndTime: section.noticeEndTime,
          purchaseModeName: section.purchaseModeName,
          changeTimes: 1,
        },
      ],
      ['12', 'registrationDetail', registrations(section, world)],
      [
        '13',
        'question',
        { ...asked, clarifyStartTime: section.noticeStartTime, clarifyEndTime: section.noticeEndTime },
      ],
      certificate(section, '14', 1),
      meetings(section, 1),
      ['16', 'tenderControlPriceDetail', priceControl, settings.publicControlPrice],
    ],
    invitation: [
      [
        '21',
        'bidInviteLetter',
        {
          inviteName: `${section.bidSectionName}投标邀请函`,
          status: 3,
          inviteIssueTime: section.noticeStartTime,
          inviteReplyEndTime: section.noticeEndTime,
          purchaseModeName: section.purchaseModeName,
          changeTimes: 0,
        },
      ],
      [
        '22',
        'question',
        { ...asked, clarifyStartTime: section.noticeStartTime, clarifyEndTime: section.noticeEndTime },
      ],
      certificate(section, '23', 1),
      ['24', 'tenderControlPriceDetail', priceControl, settings.publicControlPrice],
      meetings(section, 1),
    ],
    document: [
      [
        '31',
        'tenderDoc',
        {
          fileName,
          sellDoc: section.purchaseProjectId === '901',
          issueTime: section.noticeStartTime,
          docPrice: 50_000,
          buyerNum: bidders,
          downloadNum: bidders,
        },
      ],
      ['32', 'question', asked],
      ['33', 'dissent', { dissentNum: bidders > 1 ? 1 : 0, replyDissentNum: bidders > 1 ? 1 : 0 }],
      [
        '34',
        'inventoryTenderPriceControl',
        {
          inventoryDocId: recordId(section.bidSectionId, 'inventoryDoc'),
          inventoryDocName: '工程量清单',
          inventoryDocStatus: 3,
          inventoryDocIssueTime: section.noticeStartTime,
          controlPriceId: recordId(section.bidSectionId, 'tenderPriceControl'),
          controlPriceName: '最高投标限价',
          controlPriceStatus: 3,
          controlPriceIssueTime: section.noticeEndTime,
        },
        settings.haveBillOfQuantities,
      ],
      ['35', 'tenderDocChangeAddendum', { tenderDocId: recordId(section.bidSectionId, 'tenderDoc'), changeTimes: 2 }],
      [
        '36',
        'fileSaleDetailDoc',
        { sellDoc: section.purchaseProjectId === '901', buyerNum: bidders, downloadNum: bidders },
      ],
    ],
    tender: [
      ['41', 'bondPayment', { bidBondPayNum: bondPayments(section, world).length }, settings.needBidbond],
      ['42', 'bidFileSubmit', { potentialBidderNum: bidders, submitNum }],
      meetings(section, 2),
      [
        '44',
        'setBidEvaluationCommittee',
        {
          list: [
            {
              componentApplyName: `${section.bidSectionName}评标委员会`,
              status: 90,
              judgesNum: 5,
              expertNum: 4,
              extractMethod: 10,
              noticeMethod: 10,
              supplementExtractNum: 1,
              abandonedNum: 0,
            },
          ],
        },
        section.purchaseMode !== 10,
      ],
      [
        '45',
        'surveyNoticeApply',
        {
          surveyNoticeTitle: `${section.bidSectionName}现场踏勘通知`,
          issueTime: section.noticeStartTime + 30 * HOUR,
          surveyStartTime: section.noticeStartTime + 6 * DAY - HOUR,
          surveyEndTime: section.noticeStartTime + 6 * DAY + 2 * HOUR,
          surveyType: 1,
        },
        settings.onlinePublishSurveyNotice,
      ],
    ],
    opening: [
      [
        '51',
        'opening',
        {
          bidderNum: bidders,
          bidOpenTime: section.bidOpenTime,
          status: stateOf(section, 'opening'),
          bidOpenBidderNum: bidders,
          dissentNum: 1,
          dissentReplyNum: 1,
        },
      ],
    ],
    evaluation: [
      [
        '61',
        'evaluation',
        {
          evaluationBidderNum: bidders,
          bidEvaluationStartTime: section.bidOpenTime + 4 * HOUR,
          bidEvaluationEndTime: dates.evaluated,
          status: stateOf(section, 'evaluation'),
        },
      ],
    ],
    qualification: [
      ['71', 'prequalificationReport', { status: 3, applyNum: bidders + 1, qualifiedNum: bidders }],
      ['72', 'prequalificationNotice', { status: 3, issueTime: dates.evaluated + 2 * DAY }],
    ],
    award: [
      [
        '81',
        'winBidCandidate',
        {
          noticeName: `${section.bidSectionName}中标候选人公示`,
          status: 3,
          startTime: dates.candidates,
          endTime: dates.candidatesEnd,
          winBidCandidateNum: bidders,
          dissentNum: 1,
          replyDissentNum: 1,
        },
        settings.haveWinBidCandidateAnnounce,
      ],
      ['82', 'dealingSupplier', { status: 3, confirmTime: dates.confirmed, winBidderNum: winners, changeTimes: 0 }],
      [
        '83',
        'winBidResultAnnounce',
        { status: 3, issueTime: dates.announced, startTime: dates.announced, endTime: dates.announcedEnd },
        settings.haveWinBidResultAnnounce,
      ],
      ['84', 'winBidResultNotice', { status: 3, issueTime: dates.notified }],
      ['85', 'serviceCharge', { status: 2, publishTime: dates.confirmed }, section.agencyId],
      certificate(section, '86', 2),
    ],
    after: [
      ['91', 'bidBondReturn', { status: 1, bidderNum: bidders, returnNum: 0 }, settings.needBidbond],
      ['92', 'winContract', { status: 3, confirmTime: dates.contracted }, settings.haveContractRecord],
      ['93', 'dataArchive', { status: 3, issueTime: dates.archived }, settings.haveDataArchive],
      [
        '94',
        'frameAgreement',
        { agreementNum: winners, signNum: winners - 1, terminationNum: 0 },
        section.purchasePatternCode === 3,
      ],
      certificate(section, '95', 4),
    ],
    collection: [
      ['101', 'supplierSolicitationResultEnter', { enterNum: bidders }],
      ['102', 'supplierSolicitationResultTrail', { trailBidderNum: winners }, section.showTrialInfo],
      [
        '103',
        'supplierSolicitationResultAnnounce',
        { status: 3, announceStartTime: dates.announced, announceEndTime: dates.announcedEnd },
      ],
      ['104', 'supplierSolicitationResultTrailResult', { sendNum: 1, tentativeNum: winners }, section.showTrialInfo],
    ],
  }
  return items[step] ?? []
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
    clarifyEndTime: section.bidEndTime - 10 * DAY,
    questionEndTime: section.bidEndTime - 9 * DAY,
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
