import { isCompete, isYuShenStage } from '@/domain/purchaseMode'
import { clock } from '@/kit'
import { time } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { transformYuan } from '@/values'
import { ofSection } from '../asking'
import { counted, followedBy, one } from '../blocks'
import type { BiddingFacts, Settings } from '../facts'
import { details } from '../links'
import { recordOf } from '../replies'
import { committees, committeesOf } from '../shared/committees'
import { appointments, appointmentsAt, BEFORE_OPENING } from '../shared/meetings'
import { thisSection } from '../shared/sections'
import { premeetLinks, premeetRows, surveyLink, surveyRows, type Premeet, type Survey } from '../shared/visits'
import { biddingCard } from '../stepCard'

interface Bond {
  bidBondEndTime?: number
  paymentCount?: number
  /** 1 an amount, 2 a share of the price. */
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

const hasBond = (base: BiddingFacts, { needBidbond }: Settings) => !isYuShenStage(base) && needBidbond === true

/** Who may bid is told early only where that was chosen, and never where it is to stay unknown. */
const showsBids = ({ bidEndTime }: BiddingFacts, { showPotentialBidder }: Settings) =>
  showPotentialBidder !== null && (Number(bidEndTime) < clock.now() || String(showPotentialBidder) === '1')

/** What happens in one bid section until the bids are opened. */
export default biddingCard(
  {
    bond: ofSection(recordOf<Bond>, purchaseExecuteApi.bidBondInfoForBidWorkBench, async ({ base, settings }) =>
      hasBond(base, await settings),
    ),
    bidders: ofSection(
      recordOf<Bidders>,
      purchaseExecuteApi.bidderBidSimpleStatisticInfo,
      ({ base }) => base.viewSupplierInfo,
    ),
    async bids({ base, settings }) {
      if (isCompete(base) || !showsBids(base, await settings)) return undefined
      const ask = isYuShenStage(base)
        ? purchaseExecuteApi.bidDocQualificationGetBidDocBaseInfoForBidWorkBench
        : purchaseExecuteApi.getBidDocBaseInfoForBidWorkBench
      return recordOf(ask<Bids>({ bidSectionId: base.bidSectionId }))
    },
    meetings: appointmentsAt(BEFORE_OPENING, thisSection),
    experts: committeesOf(thisSection),
    survey: ofSection(
      recordOf<Survey>,
      purchaseExecuteApi.getSurveyByBidSectionId,
      async ({ settings }) => (await settings).onlinePublishSurveyNotice === 1,
    ),
    premeet: ofSection(
      recordOf<Premeet>,
      purchaseExecuteApi.getPremeetByBidSectionId,
      async ({ settings }) => (await settings).publishBidPremeetNotice === 1,
    ),
  },
  ({ bond, bidders, bids, meetings, experts, survey, premeet }, { base, settings }) => [
    hasBond(base, settings) &&
      one(
        '保证金递交情况',
        bond,
        [
          ['缴纳截止时间', 'bidBondEndTime', time],
          ['已缴纳保证金家数', 'paymentCount'],
          bond?.bidBondPayType === 1 && ['保证金金额', 'bidBond', (cents) => `${transformYuan(cents)}元`],
          bond?.bidBondPayType === 2 && ['保证金比例', 'bidBond', followedBy('%')],
        ],
        details('bondPayment', bond),
      ),
    !!base.viewSupplierInfo &&
      one(
        '供应商投标信息',
        bidders,
        [
          ['报名审核通过', 'signUpSuccessNum', counted(' 家')],
          ['已下载招标文件', 'downloadTenderDocNum', counted(' 家')],
          ['已递交保证金', 'bidBondPayNum', counted(' 家')],
          ['弃标家数', 'giveUpNumber', counted(' 家')],
        ],
        details('bidRejectionLetter', bidders),
      ),
    showsBids(base, settings) &&
      one(
        '投标文件递交情况',
        bids,
        [
          ['递交截止时间', 'bidEndTime', time],
          ['潜在供应商', 'potentialBidderNum'],
          ['递交投标文件', 'bidDocUploadCount', followedBy('家')],
          ['撤销投标文件家数', 'backOutBidDocCount', followedBy('家')],
        ],
        details('bidFileSubmit', bids),
      ),
    appointments(meetings, settings, BEFORE_OPENING),
    !isCompete(base) && committees(experts),
    settings.onlinePublishSurveyNotice === 1 && one('踏勘通知', survey, surveyRows, surveyLink(survey)),
    settings.publishBidPremeetNotice === 1 && one('投标预备会通知', premeet, premeetRows, ...premeetLinks(premeet)),
  ],
)
