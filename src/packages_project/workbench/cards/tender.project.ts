import { BOND_AMOUNT, BOND_SHARE } from '@/domain/bonds'
import { isCompete, isYuShenProject, isYuShenStage } from '@/domain/purchaseMode'
import { time, yuanUnit } from '@/records'
import { sectionNames, type NamedSection } from '@/records/business/sectionNames'
import { accepted, acceptedList, wholeList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { Premeet } from '@/server/api/purchaseExecuteReplies'
import { isOne, isSameId } from '@/values'
import { listBlock } from '../blocks'
import type { ProjectStep } from '../facts'
import { details } from '../links'
import { committees } from '../shared/committees'
import { appointments, BEFORE_OPENING } from '../shared/meetings'
import { sectionsOf, showsBidders } from '../shared/sections'
import { premeetLinks, premeetRows, surveyLink, surveyRows, type Survey } from '../shared/visits'

interface Bond extends NamedSection {
  bidBondType?: number
  bidBondAmount?: number
  bidBondEndTime?: number
  paymentCount?: number
}

interface Bids extends NamedSection {
  id?: string
  bidSectionId?: string | null
  bidEndTime?: number
  bidDocUploadCount?: number
  backOutBidDocCount?: number
}

interface Bidding extends NamedSection {
  viewSupplierInfo?: unknown
  currentStepName?: string
  openBidTime?: number
}

/** The amount of a bond. For a share of the price it is not known yet. */
function amountOf({ bidBondType, bidBondAmount }: Bond): string {
  if (Number(bidBondType) === BOND_AMOUNT) return yuanUnit(bidBondAmount)
  return Number(bidBondType) === BOND_SHARE ? '--' : ''
}

/** What happens in all sections of a project until the bids are opened. */
export default function tender(step: ProjectStep) {
  const { base, settings } = step
  const { purchaseProjectId } = base
  const bid = isYuShenProject(base) ? '投标' : '报价'
  const sections = sectionsOf(purchaseProjectId)
  return [
    listBlock('保证金递交情况', {
      when: settings.some(({ needBidbond }) => isOne(needBidbond)) && !isYuShenStage(base),
      ask: () => acceptedList(purchaseExecuteApi.bidBondListForProjectWorkBench<Bond[]>({ purchaseProjectId })),
      rows: [
        ...sectionNames,
        ['保证金金额', amountOf],
        ['缴纳截止时间', 'bidBondEndTime', time],
        ['已缴纳保证金家数', 'paymentCount'],
      ],
      links: (bond) => details('bondPayment', bond),
    }),
    listBlock('投标文件递交情况', {
      when: settings.some(({ showPotentialBidder }) => String(showPotentialBidder) === '1'),
      ask: async () => {
        // Online bidding has no bid files.
        if (isCompete(base)) return []
        const call = isYuShenStage(base)
          ? purchaseExecuteApi.bidDocQualificationGetBidDocBaseInfoForProjectWorkBench
          : purchaseExecuteApi.getBidDocBaseInfoForProjectWorkBench
        const bids = await acceptedList(call<Bids[]>({ purchaseProjectId }))
        // One section may show its bidders, and the next one keep them secret until the deadline.
        return bids.filter(({ id, bidSectionId, bidEndTime }) =>
          settings.every((each) => !isSameId(each.bidSectionId, bidSectionId ?? id) || showsBidders(each, bidEndTime)),
        )
      },
      rows: [
        ...sectionNames,
        ['递交截止时间', 'bidEndTime', time],
        [`${bid}文件递交家数`, 'bidDocUploadCount'],
        [`撤销${bid}文件家数`, 'backOutBidDocCount'],
      ],
      links: (bids) => details('bidFileSubmit', bids),
    }),
    listBlock('供应商投标信息', {
      ask: async () => {
        const query = { purchaseProjectId, pageNum: 1, pageSize: 10 }
        const page = await accepted(wholeList(purchaseExecuteApi.getPageByProject<{ list?: Bidding[] }>, query))
        return (page?.list ?? []).filter(({ viewSupplierInfo }) => isOne(viewSupplierInfo))
      },
      rows: [
        ['标段/包名称', 'bidSectionName'],
        ['当前阶段', 'currentStepName'],
        [isCompete(base) ? '竞价开始时间' : '开标时间', 'openBidTime', time],
      ],
    }),
    appointments(BEFORE_OPENING, step, sections),
    committees(base, sections),
    listBlock('踏勘通知', {
      when: settings.some(({ onlinePublishSurveyNotice }) => isOne(onlinePublishSurveyNotice)),
      ask: () =>
        acceptedList(purchaseExecuteApi.getSurveyNoticeListByPurchaseProjectId<Survey[]>({ purchaseProjectId })),
      rows: surveyRows,
      links: surveyLink,
    }),
    listBlock('投标预备会通知', {
      when: settings.some(({ publishBidPremeetNotice }) => isOne(publishBidPremeetNotice)),
      ask: () =>
        acceptedList(
          purchaseExecuteApi.getPremeetNoticeListByPurchaseProjectId<Premeet[]>({ projectId: purchaseProjectId }),
        ),
      rows: premeetRows,
      links: premeetLinks,
    }),
  ]
}
