import { isCompete, isYuShenProject, isYuShenStage } from '@/domain/purchaseMode'
import { time } from '@/records'
import { ifAccepted, listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { transformYuan } from '@/values'
import { ofProject } from '../asking'
import { each, section, type OfSection } from '../blocks'
import { any, type ProjectStep, type Settings } from '../facts'
import { details } from '../links'
import { committees, committeesOf } from '../shared/committees'
import { appointments, appointmentsAt, BEFORE_OPENING } from '../shared/meetings'
import { everySection } from '../shared/sections'
import { premeetLinks, premeetRows, surveyLink, surveyRows, type Premeet, type Survey } from '../shared/visits'
import { projectCard } from '../stepCard'

interface Bond extends OfSection {
  /** 1 an amount, 2 a share of the price. */
  bidBondType?: number
  bidBondAmount?: number
  bidBondEndTime?: number
  paymentCount?: number
}

interface Bids extends OfSection {
  bidEndTime?: number
  bidDocUploadCount?: number
  backOutBidDocCount?: number
}

interface Bidding extends OfSection {
  viewSupplierInfo?: unknown
  currentStepName?: string
  openBidTime?: number
}

const hasBonds = (base: ProjectStep['base'], settings: Settings[]) =>
  !isYuShenStage(base) && any(settings, ({ needBidbond }) => needBidbond === true)
const showsBids = (settings: Settings[]) =>
  any(settings, ({ showPotentialBidder }) => String(showPotentialBidder) === '1')
const hasSurveys = (settings: Settings[]) =>
  any(settings, ({ onlinePublishSurveyNotice }) => onlinePublishSurveyNotice === 1)
const hasPremeets = (settings: Settings[]) =>
  any(settings, ({ publishBidPremeetNotice }) => publishBidPremeetNotice === 1)

/** What happens in all sections of a project until the bids are opened. */
export default projectCard(
  {
    bonds: ofProject(
      listIfAccepted<Bond>,
      purchaseExecuteApi.bidBondListForProjectWorkBench,
      async ({ base, settings }) => hasBonds(base, await settings),
    ),
    async bids({ base, settings }) {
      if (!showsBids(await settings)) return undefined
      // Online bidding hands in no files.
      if (isCompete(base)) return []
      const ask = isYuShenStage(base)
        ? purchaseExecuteApi.bidDocQualificationGetBidDocBaseInfoForProjectWorkBench
        : purchaseExecuteApi.getBidDocBaseInfoForProjectWorkBench
      return listIfAccepted(ask<Bids[]>({ purchaseProjectId: base.purchaseProjectId }))
    },
    async bidding({ base: { purchaseProjectId } }) {
      const firstTen = { purchaseProjectId, pageNum: 1, pageSize: 10 }
      const page = await ifAccepted(purchaseExecuteApi.getPageByProject<{ list?: Bidding[] }>(firstTen))
      return (page?.list ?? []).filter(({ viewSupplierInfo }) => viewSupplierInfo)
    },
    meetings: appointmentsAt(BEFORE_OPENING, everySection),
    experts: committeesOf(everySection),
    surveys: ofProject(
      listIfAccepted<Survey>,
      purchaseExecuteApi.getSurveyNoticeListByPurchaseProjectId,
      async ({ settings }) => hasSurveys(await settings),
    ),
    premeets: async ({ base: { purchaseProjectId: projectId }, settings }) =>
      hasPremeets(await settings)
        ? listIfAccepted(purchaseExecuteApi.getPremeetNoticeListByPurchaseProjectId<Premeet[]>({ projectId }))
        : undefined,
  },
  ({ bonds, bids, bidding, meetings, experts, surveys, premeets }, { base, settings }) => {
    const bid = isYuShenProject(base) ? '投标' : '报价'
    return [
      hasBonds(base, settings) &&
        each(
          '保证金递交情况',
          bonds,
          [
            ...section,
            [
              '保证金金额',
              ({ bidBondType, bidBondAmount }) => ['', `${transformYuan(bidBondAmount)}元`, '--'][bidBondType ?? 0],
            ],
            ['缴纳截止时间', 'bidBondEndTime', time],
            ['已缴纳保证金家数', 'paymentCount'],
          ],
          (bond) => details('bondPayment', bond),
        ),
      showsBids(settings) &&
        each(
          '投标文件递交情况',
          bids,
          [
            ...section,
            ['递交截止时间', 'bidEndTime', time],
            [`${bid}文件递交家数`, 'bidDocUploadCount'],
            [`撤销${bid}文件家数`, 'backOutBidDocCount'],
          ],
          (entry) => details('bidFileSubmit', entry),
        ),
      each('供应商投标信息', bidding, [
        ['标段/包名称', 'bidSectionName'],
        ['当前阶段', 'currentStepName'],
        [isCompete(base) ? '竞价开始时间' : '开标时间', 'openBidTime', time],
      ]),
      appointments(meetings, settings, BEFORE_OPENING),
      !isCompete(base) && committees(experts),
      hasSurveys(settings) && each('踏勘通知', surveys, surveyRows, surveyLink),
      hasPremeets(settings) && each('投标预备会通知', premeets, premeetRows, premeetLinks),
    ]
  },
)
