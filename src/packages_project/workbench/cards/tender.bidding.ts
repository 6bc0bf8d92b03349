import { BOND_AMOUNT, BOND_SHARE } from '@/domain/bonds'
import { isCompete, isYuShenStage } from '@/domain/purchaseMode'
import { time, unit, yuanUnit } from '@/records'
import { acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'
import { counted, recordBlock } from '../blocks'
import type { BiddingStep } from '../facts'
import { details } from '../links'
import { committees } from '../shared/committees'
import { appointments, BEFORE_OPENING } from '../shared/meetings'
import { showsBidders } from '../shared/sections'
import { premeetLinks, premeetRows, surveyLink, surveyRows, type Survey } from '../shared/visits'

interface Bond {
  bidBondEndTime?: number
  paymentCount?: number
  bidBondPayType?: number
  bidBond?: number
}

interface Bidders {
  signUpSuccessNum?: number
  downloadTenderDocNum?: number
  bidBondPayNum?: number
  giveUpNumber?: number
}

interface Bids {
  bidEndTime?: number
  potentialBidderNum?: number
  bidDocUploadCount?: number
  backOutBidDocCount?: number
}

/** What happens in one bid section until the bids are opened. */
export default function tender(step: BiddingStep) {
  const { base, settings } = step
  const { bidSectionId } = base
  const thisSection = async () => [bidSectionId]
  return [
    recordBlock('保证金递交情况', {
      when: isOne(settings.needBidbond) && !isYuShenStage(base),
      ask: () => acceptedRecord(purchaseExecuteApi.bidBondInfoForBidWorkBench<Bond>({ bidSectionId })),
      rows: ({ bidBondPayType }) => [
        ['缴纳截止时间', 'bidBondEndTime', time],
        ['已缴纳保证金家数', 'paymentCount'],
        Number(bidBondPayType) === BOND_AMOUNT && ['保证金金额', 'bidBond', yuanUnit],
        Number(bidBondPayType) === BOND_SHARE && ['保证金比例', 'bidBond', unit('%')],
      ],
      links: (bond) => details('bondPayment', { ...bond, bidSectionId }),
    }),
    recordBlock('供应商投标信息', {
      when: isOne(base.viewSupplierInfo),
      ask: () => acceptedRecord(purchaseExecuteApi.bidderBidSimpleStatisticInfo<Bidders>({ bidSectionId })),
      rows: [
        ['报名审核通过', 'signUpSuccessNum', counted(' 家')],
        ['已下载招标文件', 'downloadTenderDocNum', counted(' 家')],
        ['已递交保证金', 'bidBondPayNum', counted(' 家')],
        ['弃标家数', 'giveUpNumber', counted(' 家')],
      ],
      links: (bidders) => details('bidRejectionLetter', { ...bidders, bidSectionId }),
    }),
    recordBlock('投标文件递交情况', {
      // Online bidding has no bid files.
      when: !isCompete(base) && showsBidders(settings, base.bidEndTime),
      ask: () => {
        const call = isYuShenStage(base)
          ? purchaseExecuteApi.bidDocQualificationGetBidDocBaseInfoForBidWorkBench
          : purchaseExecuteApi.getBidDocBaseInfoForBidWorkBench
        return acceptedRecord(call<Bids>({ bidSectionId }))
      },
      rows: [
        ['递交截止时间', 'bidEndTime', time],
        ['潜在供应商', 'potentialBidderNum'],
        ['递交投标文件', 'bidDocUploadCount', unit('家')],
        ['撤销投标文件家数', 'backOutBidDocCount', unit('家')],
      ],
      links: (bids) => details('bidFileSubmit', { ...bids, bidSectionId }),
    }),
    appointments(BEFORE_OPENING, step, thisSection),
    committees(base, thisSection),
    recordBlock('踏勘通知', {
      when: isOne(settings.onlinePublishSurveyNotice),
      ask: () => acceptedRecord(purchaseExecuteApi.getSurveyByBidSectionId<Survey>({ bidSectionId })),
      rows: surveyRows,
      links: surveyLink,
    }),
    recordBlock('投标预备会通知', {
      when: isOne(settings.publishBidPremeetNotice),
      ask: () => acceptedRecord(purchaseExecuteApi.getPremeetByBidSectionId({ bidSectionId })),
      rows: premeetRows,
      links: premeetLinks,
    }),
  ]
}
