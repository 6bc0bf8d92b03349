import type { World } from '.'
import { pdfOf } from '../pdf'
import { biddersOf, winnersOf } from './bidders'
import { workday } from './calendar'
import type { StoredFile } from './files'
import { recordId } from './ids'
import type { Section } from './projects'
import { documentQuestions } from './questions'
import { datesOf, hasCome, inPart, type Moment } from './timeline'
import { TRADES } from './trades'

/** The id of a section's document, by its name: "9011-评标报告". It is written when somebody asks for it. */
export const paper = ({ bidSectionId }: { bidSectionId: string }, name: string) => recordId(bidSectionId, name)

/** Only what is made after the award names its winner. */
const AFTER_AWARD: Moment[] = ['notified', 'contracted']

/** Bids are uploaded on the day on which the first supplier hands one in. */
const uploadedAt = ({ bidEndTime }: Section) => workday(bidEndTime, -2, '11:20')

type Clauses = (section: Section, world: World) => string[]

/** When a document is made, and what stands in it. The first row that fits its name counts. */
const KINDS: [name: RegExp, moment: Moment | ((section: Section) => number), clauses: Clauses][] = [
  [/预审申请/, (section) => uploadedAt(inPart(section, 1)), () => ['附企业资质、同类业绩与项目负责人证书。']],
  [/委托|需求/, 'approved', () => ['委托范围包括编制采购文件、组织开标与评标，直至合同签订。']],
  [/异议/, 'registered', () => ['异议的内容与理由见平台记录，所附材料真实有效。']],
  [/申请|异常|撤回|意见/, 'opened', () => ['事由见平台记录，请予审核。']],
  [/报名/, 'registered', ({ qualificationRequirement }) => [`本单位符合下列要求并附证明：${qualificationRequirement}`]],
  [/保函|缴款/, 'asked', () => ['用于缴纳本标段的投标保证金，有效期与投标有效期一致。']],
  [
    /澄清说明|澄清答复|变更澄清/,
    'changed',
    (section, world) => documentQuestions(section, world).map(({ content, answer }) => content + answer),
  ],
  [
    /投标文件|报价|回执/,
    uploadedAt,
    ({ tradeModeId }) => [TRADES[tradeModeId]!.ofCommittee[1], '投标有效期为截止之日起 90 天。'],
  ],
  [
    /开标/,
    'opened',
    (section, world) => biddersOf(section, world).map(({ name }) => `${name}：密封完好，报价已当众宣读。`),
  ],
  [
    /评标|评审/,
    'evaluated',
    (section, world) => biddersOf(section, world).map(({ name, rank }) => `${name}：符合性审查通过，排名第 ${rank}。`),
  ],
  [/落标/, 'notified', () => ['感谢贵单位参与本次采购，投标保证金按规定退还。']],
  [/候选人|结果/, 'candidates', () => ['公示期内如有异议，请以书面形式向采购人提出。']],
  [/归档/, 'archived', () => ['采购文件、投标文件、评标报告、通知书与合同各一份。']],
  [/证明/, 'notified', () => ['兹证明上述交易已在本平台依程序完成。']],
  [/通知书/, 'notified', () => ['请自收到本通知书之日起三十日内，与采购人签订书面合同。']],
  [
    /合同|协议|费|订单/,
    'contracted',
    ({ tradeModeId }) => [TRADES[tradeModeId]!.terms, '本文件一式四份，双方各执两份。'],
  ],
  [
    /./,
    'announced',
    ({ tradeModeId, qualificationRequirement }) => [
      `供应商资格：${qualificationRequirement}`,
      `履行期限：${TRADES[tradeModeId]!.days} 日历天。`,
      TRADES[tradeModeId]!.terms,
    ],
  ],
]

/** The files of a group: what was uploaded or lies there from the beginning, or else the document that its id names. */
export function filesOf(id: string, world: World): StoredFile[] | undefined {
  const name = id.split('-').at(-1)!
  return world.files.get(id) ?? (/\p{Script=Han}/u.test(name) ? [write(name, world.section(id), world)] : undefined)
}

function write(name: string, section: Section | undefined, world: World): StoredFile {
  const [, moment, clauses] = KINDS.find(([kind]) => kind.test(name))!
  const isAwarded = section && AFTER_AWARD.some((one) => one === moment) && hasCome(section, 'notified', world)
  const winners = isAwarded ? winnersOf(section, world) : []
  const content = pdfOf({
    title: name,
    about: section?.bidSectionName,
    facts: section && {
      标段编号: section.bidSectionCode,
      采购人: section.tendererName,
      代理机构: section.tenderAgencyName,
      采购方式: section.purchaseModeName,
      成交供应商: winners.map(({ name: winner }) => winner).join('、'),
      成交金额: winners.map(({ price }) => `${(price / 100).toLocaleString('zh-CN')} 元`).join('、'),
    },
    clauses: section ? clauses(section, world) : ['内容以平台记录为准。'],
  })
  const made = section && (typeof moment === 'string' ? datesOf(section)[moment] : moment(section))
  const createTime = made ? Math.min(made, world.time.now()) : world.time.day(-12, '15:40')
  return { fileName: `${name}.pdf`, type: 'application/pdf', content, createTime }
}
