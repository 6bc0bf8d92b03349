import { h } from 'vue'
import { AWARD_BY } from '@/domain/award'
import { codes } from '@/domain/codes'
import { businessOptionSets } from '@/domain/optionSets'
import { quotedCents, type Quoted } from '@/domain/quotes'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { ask } from '@/kit'
import {
  blocks,
  card,
  code,
  drawer,
  fact,
  figure,
  files,
  recordScreen,
  rows,
  unit,
  yuan,
  yuanUnit,
  type DetailPageParams,
  type ProjectFacts,
  type Row,
} from '@/records'
import { awardRows } from '@/records/business/sectionRows'
import { accepted, acceptedAnyway, acceptedPage, listOf, wholeList } from '@/server/accepted'
import { purchaseCostApi } from '@/server/api/purchaseCostApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { fixNumber, isOne, isSameId } from '@/values'

interface Section extends ProjectFacts {
  /** 2 where results are shares. */
  showResultText?: number
}

/** Amounts are cents. */
interface ServiceChargeItem {
  type?: number
  cardTitle?: string
  paymentUnit?: string
  payment?: number
  payCostObject?: number
  amount?: number
  calMethod?: number
  fixAmount?: number
  payChargeWay?: number
  payStatus?: number
  canModifyAmount?: boolean
  winBidForm?: number
  remark?: string
  attachId?: string
  details?: ServiceChargeDetail[]
}

interface ServiceChargeDetail extends Quoted {
  id: string
  bidderName?: string
  type?: number
  winBidForm?: number
  bidAmount?: number
  winBidProportion?: number
  calMethod?: number
  multipleCurrency?: boolean
  multiCurrencyConvertAmount?: number
  actualAmount?: number
  payStatus?: number
  calProcess?: string
}

/** The process of the section, if the opener passes it on. */
interface Process {
  bidSectionId?: string
  bidOpenType?: unknown
  useBraidTool?: unknown
}

/** `type`: who is paid for a service. */
const PLATFORM = 1
const EXPERTS = 3
const AWARD = 4
/** `payment` */
const NEEDED = 2
/** `payCostObject` */
const BY_WINNER = 1
const BY_TENDERER = 2
/** `calMethod` */
const FIXED = 5
const FOLLOWS_PRICE = [2, 4]
/** `payChargeWay` */
const FROM_BOND = 107

const NAMES: Record<number, string> = { [PLATFORM]: '平台', [EXPERTS]: '专家', [AWARD]: '中标' }
const PAY_STATES = codes(...businessOptionSets.payStatus, [7, '退还失败'])
const PAY_WAYS = codes([103, '线下缴纳'], [FROM_BOND, '从投标保证金中扣除'])

const payState = code(PAY_STATES)
const percent = unit('%')
const nameOf = ({ type }: ServiceChargeItem) => NAMES[type ?? 0] ?? '代理'
const isOfExperts = ({ type }: ServiceChargeItem | ServiceChargeDetail) => Number(type) === EXPERTS
const isNeeded = ({ payment }: ServiceChargeItem) => Number(payment) === NEEDED

/** Whether the charge was calculated from a converted price, because there were bids in several currencies. */
function isConverted(detail: ServiceChargeDetail, process: Process): boolean {
  const isOnline = isOne(process.bidOpenType) && isOne(process.useBraidTool)
  const followsPrice = !isOfExperts(detail) && FOLLOWS_PRICE.includes(Number(detail.calMethod))
  return isOnline && followsPrice && !!detail.multipleCurrency
}

/** The changes of a supplier's charge. */
const changes = recordScreen({
  approval: 'none',
  more: {
    list: async ({ charge }: DetailPageParams<{ charge: ServiceChargeDetail }>) => {
      const query = { serviceChargeDetailId: charge?.id }
      return acceptedPage(wholeList(purchaseCostApi.getChargeReorderList<{ list?: object[] }>, query))
    },
  },
  view: (_, { list }, { charge = {} }: DetailPageParams<{ charge: Partial<ServiceChargeDetail> }>) => [
    h('article', [
      rows('', charge, [
        ['计算金额', 'actualAmount', yuan],
        ['计算过程', 'calProcess'],
      ]),
    ]),
    blocks<Record<string, string>>('修改信息', list as Record<string, string>[], [
      ['修改时间', 'createTime'],
      ['修改用户', 'creatorName'],
      ['修改内容', 'modifyContent'],
      ['修改原因', 'modifyReason'],
    ]),
  ],
})

/** Some refusals bring the charges all the same. */
const getCharges = async (bidSectionId: string): Promise<ServiceChargeItem[]> =>
  listOf(await acceptedAnyway(purchaseCostApi.getInitAgency<ServiceChargeItem[]>({ bidSectionId })))

const HISTORY = {
  text: '修改历史',
  title: '修改历史',
  screen: changes,
  props: (charge: ServiceChargeDetail) => ({ charge }),
}

const explain = (text: string, { calProcess }: ServiceChargeDetail) =>
  h('button', { type: 'button', class: 'qk-link', onClick: () => ask(explanation(calProcess)) }, text)

const explanation = (text?: string | null) => ({ title: '服务费计算过程', text: text || '--', cancel: false as const })

export default recordScreen({
  record: ({ bidSectionId }) => getCharges(bidSectionId),
  more: {
    section: ({ bidSectionId }) => accepted(purchaseExecuteApi.getBaseInfoById<Section>({ bidSection: bidSectionId })),
    currencies: () => findMultiCurrencyListByUnit('currency_type'),
  },
  view(charges, { section, currencies }, params: DetailPageParams<{ isShowNode: Process | Process[] }>) {
    const { isShowNode = {}, bidSectionId } = params
    const process = Array.isArray(isShowNode)
      ? (isShowNode.find((each) => isSameId(each.bidSectionId, bidSectionId)) ?? {})
      : isShowNode

    const award = (detail: ServiceChargeDetail) => {
      // Until the section has loaded, it is unknown whether this is money or a share.
      if (!section) return fact<Section>(section, 'showResultText')
      if (Number(section.showResultText) === 2) return unit('%', yuan)(detail.bidAmount)
      // Older quotes have no currency, and show without a unit.
      return 'currency' in detail
        ? quotedCents(detail.bidAmount, detail, currencies)
        : figure(fixNumber(detail.bidAmount, 2))
    }

    const ofSupplier =
      (charge: ServiceChargeItem) =>
      (detail: ServiceChargeDetail): Row<ServiceChargeDetail>[] => [
        ['中标人', 'bidderName'],
        !isOfExperts(detail) && Number(detail.winBidForm) !== AWARD_BY.rate && ['中标金额(单位)', award],
        !isOfExperts(charge) &&
          Number(charge.winBidForm) === AWARD_BY.rate && ['中标/成交费率(%)', 'winBidProportion', percent],
        isConverted(detail, process) && ['换算结果', 'multiCurrencyConvertAmount', yuanUnit],
        [`${nameOf(charge)}服务费金额(元)`, 'actualAmount', yuan],
        ['缴纳状态', 'payStatus', payState],
      ]
    const canChange = (charge: ServiceChargeItem) => !isOfExperts(charge) && !!charge.canModifyAmount

    const chargeRows = (charge: ServiceChargeItem): Row<ServiceChargeItem>[] => {
      const [type, payer, calMethod] = [charge.type, charge.payCostObject, charge.calMethod].map(Number)
      const name = nameOf(charge)
      const isOfOthers = type !== PLATFORM
      return [
        [`${name}服务费收费单位`, 'paymentUnit'],
        isOfOthers && [`是否缴纳${name}费`, () => (isNeeded(charge) ? '需要缴纳' : '不需要缴纳')],
        ...(isNeeded(charge)
          ? ([
              isOfOthers && ['收取对象', () => (payer === BY_WINNER ? '中标人' : '招标人')],
              [`${name}服务费合计`, 'amount', yuanUnit],
              !isOfExperts(charge) && ['收费规则', 'calMethod', code(businessOptionSets.feeMethod)],
              calMethod === FIXED && ['', 'fixAmount', yuan],
              type === AWARD && ['缴纳方式', 'payChargeWay', code(PAY_WAYS)],
              isOfOthers && payer === BY_TENDERER && ['缴纳状态', 'payStatus', payState],
            ] as Row<ServiceChargeItem>[])
          : []),
      ]
    }

    return [
      rows('基本信息', section ?? {}, [
        ...awardRows,
        ['项目经理', 'purchaseProjectManagerName'],
        ['联系方式', 'contactNumber'],
      ]),
      charges.map((charge) =>
        card(charge.cardTitle || `${nameOf(charge)}服务费`, [
          rows('', charge, chargeRows(charge)),
          isNeeded(charge) &&
            Number(charge.payChargeWay) !== FROM_BOND &&
            !!charge.details?.length &&
            blocks('', charge.details, ofSupplier(charge), {
              details: (detail) => explain(canChange(charge) ? '计算过程' : '查看计算过程', detail),
              foot: (detail) => canChange(charge) && drawer(HISTORY, detail),
            }),
          Number(charge.type) !== PLATFORM &&
            rows('', charge, [
              ['备注', 'remark'],
              ['附件', 'attachId', files],
            ]),
        ]),
      ),
    ]
  },
})
