import { groupBy } from 'es-toolkit'
import { timeOf, timeText, workday } from '../facts/calendar'
import { GROUPS, subjectOf, SUPERVISOR } from '../facts/companies'
import type { Moment } from '../facts/moments'
import type { World } from '../world'
import { WAN } from '../world/materials'
import type { Section } from '../world/projects'
import { datesOf, hasCome } from '../world/timeline'
import { biddersOf, MOST_CANDIDATES, winnersOf } from './bidders'
import { risksOf } from './risks'

/** The enterprise groups that a caller asks about: by credit code, or all. */
export function groupsOf({ subjects }: World, codes?: unknown) {
  const wanted = [codes ?? []].flat().filter(Boolean)
  const isAboutAll = !wanted.length || wanted.includes(subjectOf(subjects, SUPERVISOR).creditCode)
  return GROUPS.map((id) => subjectOf(subjects, id)).filter(
    ({ creditCode }) => isAboutAll || wanted.includes(creditCode),
  )
}

/** Each amount is rounded by itself, so that parts make up the whole. */
const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + Math.round(amount / WAN), 0)

/** What was put out and what was awarded in a period, with amounts in tens of thousands. */
export function figuresOf(sections: Traded[], world: World) {
  const [putOut, awarded] = [sections.filter(({ isPutOut }) => isPutOut), sections.filter(({ isAwarded }) => isAwarded)]
  const pricesOf = (isLocal: boolean) =>
    awarded
      .flatMap((section) => winnersOf(section, world).slice(0, 1))
      .filter(({ name }) => name.startsWith('澄江') !== isLocal)
      .map(({ price }) => price)
  /** Within the province, and beyond it. */
  const amounts = { bargainAmountSn: sum(pricesOf(true)), bargainAmountSw: sum(pricesOf(false)) }
  return {
    publishNumber: putOut.length,
    publishAmount: sum(putOut.map(({ estimatePrice }) => estimatePrice)),
    bargainNumber: awarded.length,
    bargainAmount: amounts.bargainAmountSn + amounts.bargainAmountSw,
    ...amounts,
  }
}

/** The same for each part of the trade, the largest first. */
export const figuresBy = (sections: Traded[], world: World, partOf: (section: Section) => string) =>
  Object.entries(groupBy(sections, partOf))
    .map(([name, own]) => ({ name, ...figuresOf(own, world) }))
    .sort((one, other) => other.publishAmount - one.publishAmount)

/** Nobody has won before that is confirmed. */
const confirmedWinners = (section: Section, world: World) =>
  hasCome(section, 'confirmed', world) ? winnersOf(section, world) : []

/** What the groups that are asked for, or all, have put out or awarded in a period, or in one month of it. */
export function sectionsOf(asked: Record<string, any>, world: World) {
  const { companyCode, startTime = 0, endTime = Infinity, month = '' } = asked
  const groups = groupsOf(world, companyCode).map(({ subjectId }) => subjectId)
  const isWithin = (time: number) => startTime <= time && time <= endTime && timeText(time).slice(5, 7).includes(month)
  return announced(world)
    .map((section) => ({
      ...section,
      isPutOut: isWithin(datesOf(section).announced),
      isAwarded: isWithin(cameAt(section, 'confirmed', world)),
    }))
    .filter(({ tendererId, isPutOut, isAwarded }) => groups.includes(tendererId) && (isPutOut || isAwarded))
}
type Traded = ReturnType<typeof sectionsOf>[number]

/** The groups by what they have dealt. Here the number is the place. */
export const rankingOf = (sections: Traded[], world: World) =>
  figuresBy(sections, world, ({ tendererName }) => tendererName)
    .sort((one, other) => other.bargainAmount - one.bargainAmount)
    .map(({ name, ...figures }, index) => ({ companyName: name, ...figures, bargainNumber: index + 1 }))

const HIGH = 3

/** Warnings about the trade of one company or of all. They are red or yellow here. */
export const warningsOf = (world: World, companyName?: string) =>
  risksOf(world)
    .filter((risk) => !companyName || risk.tendererName === companyName)
    .map((risk) => ({
      id: risk.id,
      bidSectionName: risk.bidSectionName,
      pubBidAnncTime: timeText(datesOf(risk).announced).slice(0, 10),
      warningLevel: risk.riskLevel === HIGH ? '红色' : '黄色',
      improvementStatus: risk.isSettled ? '2' : '1',
      warningName: risk.warningName,
      purchaseMode: risk.purchaseModeName,
      purchaseType: risk.tradeModeName.slice(0, 2),
      purchaserName: risk.tendererName,
      bidSectionBudget: risk.estimatePrice / WAN,
      winBidAmount: (confirmedWinners(risk, world)[0]?.price ?? 0) / WAN || null,
    }))

const yuan = (cents: number) => cents / 100
const announced = (world: World) => world.sections.filter((section) => hasCome(section, 'announced', world))

/** When something came; no period holds what is still to come. */
const cameAt = (section: Section, moment: Moment, world: World) =>
  hasCome(section, moment, world) ? datesOf(section)[moment] : NaN

/** Cents of registered capital. */
const SMALL = 1_000_000_000

/** A row by the titles of its columns, and behind them what filters test. */
type Row = [shown: Record<string, string | number>, tested: Record<string, unknown>]

const testedOf = (section: Section, world: World) => ({
  trading: section.tradeModeId,
  purchasingPattern: section.purchasePatternId,
  procurementMethodScope: section.accordingLawTender ? '1' : '0',
  purchasingAgent: section.tendererId,
  kbTime: section.bidOpenTime,
  resulAnnounceStartTime: datesOf(section).announced,
  issueTimeStart: cameAt(section, 'result', world),
  projectType: section.purchaseProjectType,
})

const sections = (world: World): Row[] =>
  announced(world).map((section) => [
    {
      标段名称: section.bidSectionName,
      标段编号: section.bidSectionCode,
      采购人: section.tendererName,
      交易领域: section.tradeModeName,
      采购方式: section.purchaseModeName,
      项目类型: section.purchaseProjectTypeName,
      '预算金额（元）': yuan(section.estimatePrice),
      公告发布时间: timeText(datesOf(section).announced),
      开标时间: timeText(section.bidOpenTime),
      中标人: confirmedWinners(section, world)
        .map(({ name }) => name)
        .join('、'),
    },
    testedOf(section, world),
  ])

const companies = ({ subjects, time }: World): Row[] =>
  subjects.map((subject, index) => [
    {
      主体名称: subject.subjectName,
      统一社会信用代码: subject.creditCode,
      主体类型: subject.subjectType === 2 ? '企业' : '自然人',
      法定代表人: subject.legalPerson,
      注册地址: subject.address,
      入库时间: timeText(time.workday(-3 * index - 300, '09:30')),
    },
    {
      subjectType: subject.subjectType,
      startTime: time.workday(-3 * index - 300, '09:30'),
      isSmallFirm: Number(subject.registerAmount < SMALL),
      isHeighFirm: Number(/技术|软件|检测/.test(subject.business)),
    },
  ])

const bids = (world: World): Row[] =>
  announced(world).flatMap((section) =>
    biddersOf(section, world).map(({ id, name, code, price, rank, joinedAt }): Row => {
      const isWinner = confirmedWinners(section, world).some((winner) => winner.id === id)
      return [
        {
          供应商名称: name,
          供应商代码: code,
          标段名称: section.bidSectionName,
          采购人: section.tendererName,
          招标代理机构: section.tenderAgencyName,
          '投标报价（元）': hasCome(section, 'evaluation', world) ? yuan(price) : '',
          是否中标人: isWinner ? '是' : '否',
          参与项目时间: timeText(joinedAt),
        },
        {
          bidSectionName: name,
          bidSectionCode: code,
          bidSectionNameBid: section.tendererName,
          tenderingAgencyName: section.tenderAgencyName,
          isWinningCandidate: Number(rank <= MOST_CANDIDATES && hasCome(section, 'candidates', world)),
          isBidWinner: Number(isWinner),
          issueTimeStart: cameAt(section, 'notified', world),
          startTime: joinedAt,
        },
      ]
    }),
  )

export const EXCEPTIONS = ['流标', '终止采购', '重新招标']
const exceptions = (world: World): Row[] =>
  announced(world)
    .filter(({ twist }) => twist === 'failed')
    .map((section) => [
      {
        标段名称: section.bidSectionName,
        标段编号: section.bidSectionCode,
        采购人: section.tendererName,
        异常类型: EXCEPTIONS[0]!,
        异常发布时间: timeText(workday(section.bidOpenTime, 1, '15:10')),
      },
      { ...testedOf(section, world), itemExceptionType: '1', startTime: workday(section.bidOpenTime, 1, '15:10') },
    ])

const KINDS = [sections, companies, bids, exceptions]
const columnKey = (place: number) => `c${place + 1}`

/** The columns of a kind of details, from 1 to 4. */
export const detailColumns = (kind: number, world: World) =>
  Object.keys(KINDS[kind - 1]!(world)[0]![0]).map((detailName, place) => ({
    id: `${kind}0${place}`,
    detailName,
    detailCode: columnKey(place),
  }))

/** The beginning of a period is asked for under a name of its own, and so is its end. */
const ENDS: Record<string, string> = {
  jbTime: 'kbTime',
  resultAnnounceEndTime: 'resulAnnounceStartTime',
  endTime: 'startTime',
  issueTimeEnd: 'issueTimeStart',
}

/** The details that fit a filter. */
export const tradeDetails = (kind: number, asked: Record<string, unknown>, world: World) =>
  KINDS[kind - 1]!(world)
    .filter(([, tested]) =>
      Object.entries(asked).every(([name, wanted]) => {
        const value = tested[ENDS[name] ?? name]
        if (value === undefined) return true
        if (Array.isArray(wanted)) return wanted.map(String).includes(String(value))
        if (/Time/.test(name)) return name in ENDS ? Number(value) <= timeOf(wanted) : Number(value) >= timeOf(wanted)
        return String(value).includes(String(wanted))
      }),
    )
    .map(([shown]) => Object.fromEntries(Object.values(shown).map((value, place) => [columnKey(place), value])))
