import { timeText } from '../facts/calendar'
import type { Moment } from '../facts/moments'
import { tradeOf } from '../facts/trades'
import { pdfOf } from '../pdf'
import { refuse } from '../refusal'
import type { World } from '../world'
import type { StoredFile } from '../world/files'
import { daysOf, materialsOf } from '../world/materials'
import { awardWordOf, type Section } from '../world/projects'
import { settingsOf } from '../world/settings'
import { datesOf, hasCome, isShortlist } from '../world/timeline'
import { biddersOf, MOST_CANDIDATES, UNQUALIFIED, winnersOf } from './bidders'
import { bondOf, submissions } from './bids'
import { SUPPLEMENT } from './contracts'
import { changeOf } from './documents'
import { expertsOf } from './experts'
import { agencyChargesOf, FEE_OF_EXPERT } from './fees'
import { MEETING_PLACE, premeetingOf } from './meetings'
import { dissentsOf, documentQuestions, wasBillWrong } from './questions'

/** Bids are uploaded when the first supplier hands one in, or lets its own people read it. */
const uploadedAt = (section: Section, world: World) =>
  Math.min(...submissions(section, world).map(({ uploadTime }) => uploadTime ?? Infinity))

const yuan = (cents: number) => `${(cents / 100).toLocaleString('zh-CN')} 元`

const OFFER = '报价以在平台填报的金额为准，投标有效期为截止之日起 90 天。'
const CORRECTION = '更正前次公示中第一名的金额，其他内容不变。'
/** An offer as it is published. A price that was wrong at first stands in the correction only. */
const told = (file: string, { twist }: Section, { name, price }: { name: string; price: number }) =>
  twist?.endsWith('Changed') && !file.includes('变更') ? name : `${name}，报价 ${yuan(price)}`

/** What is agreed with one company of a shortlist doesn't name the others. */
const isPartyTo = (file: string) => (winner: { name: string }) => !file.includes('公司') || file.startsWith(winner.name)

type Clauses = (section: Section, world: World, name: string) => string[]

/** When a document is made, and what stands in it. The first row that fits its name counts. */
const KINDS: [name: RegExp, moment: Moment | ((section: Section, world: World) => number), clauses: Clauses][] = [
  [/预审申请/, uploadedAt, () => ['附企业资质、同类业绩与项目负责人证书。']],
  [/专家费/, 'evaluated', (section) => [`${expertsOf(section).length} 名评标专家，每人 ${yuan(FEE_OF_EXPERT)}。`]],
  [/代理委托/, 'approved', ({ tenderAgencyName: agency }) => [`委托${agency}组织采购，服务费由中选供应商支付。`]],
  [/变更公告/, 'visitsAnnounced', (section) => [changeOf(section)]],
  [/公告附件/, 'announced', () => ['报名登记表的格式与平台操作说明。']],
  [
    /委托|需求|采购(申请|方案)/,
    'approved',
    (section) => [`采购范围：${section.biddingScope}`, '资金已落实，按计划时间开始采购。'],
  ],
  [/异议受理/, 'registered', () => ['异议已收到，符合受理条件，三日内答复。']],
  [
    /^对.*异议$|^关于.*答复$/,
    'registered',
    (section, world, name) =>
      dissentsOf(section, world).flatMap(({ title, content, answer }) =>
        title === name ? [content] : answer[0] === name ? [answer[1]!] : [],
      ),
  ],
  [/退还/, 'bondsReturned', () => ['合同签订后，请退还应退的保证金。']],
  [/申请|异常|撤回/, 'opened', () => ['事由见平台记录，请予审核。']],
  [/报名/, 'registered', ({ qualificationRequirement }) => [`本单位符合下列要求并附证明：${qualificationRequirement}`]],
  [/缴款/, 'asked', (section) => [`投标保证金 ${yuan(bondOf(section).amount)}已转入指定账户。`]],
  [/保函/, 'asked', (section) => [`担保金额 ${yuan(bondOf(section).amount)}，有效期与投标有效期一致。`]],
  [
    /澄清说明|澄清答复|变更澄清/,
    'changed',
    (section, world) => documentQuestions(section, world).map(({ content, answer }) => content + answer),
  ],
  [/有效期确认/, 'evaluation', () => ['确认投标有效期为自开标之日起 90 天。']],
  [/投标文件澄清/, 'evaluated', (section) => [tradeOf(section).ofCommittee[1]]],
  [/回执/, uploadedAt, () => ['平台已收到贵单位加密的投标文件，开标时解密。']],
  [
    /结果表|协商/,
    'evaluated',
    (section, world) => biddersOf(section, world).map(({ name, price }) => `${name}：最终报价 ${yuan(price)}。`),
  ],
  [/须知/, 'evaluated', () => ['请在截止时间前报出最终价格，逾期以原报价为准。']],
  [/商务|报价/, uploadedAt, () => [OFFER]],
  [/投标文件/, uploadedAt, (section) => [`本单位按采购文件的要求承担：${section.biddingScope}`, OFFER]],
  [
    /开标/,
    (section) => datesOf(section)[settingsOf(section).doubleEnvelope ? 'evaluated' : 'opened'],
    (section, world) =>
      biddersOf(section, world).map(
        ({ name, firstPrice }) => `${name}：解密成功${section.projectStage < 3 ? '' : `，报价 ${yuan(firstPrice)}`}。`,
      ),
  ],
  [
    /技术标/,
    'evaluation',
    (section, world) => biddersOf(section, world).map(({ name }) => `${name}：技术标合格，进入第二信封评审。`),
  ],
  [
    /评标|评审/,
    'evaluated',
    (section, world) =>
      biddersOf(section, world).map(({ id, name, rank }) =>
        section.projectStage === 3
          ? `${name}：符合性审查通过，排名第 ${rank}。`
          : `${name}：${id === UNQUALIFIED ? '业绩不足，未' : ''}通过资格审查。`,
      ),
  ],
  [/撤标/, 'candidatesEnd', () => ['本单位产能已另有安排，撤销在本标段的投标文件。']],
  [/预审结果通知/, 'candidates', () => ['申请已通过资格审查，请按邀请函的要求参加投标。']],
  [
    /落标/,
    'notified',
    (section) => [`感谢贵单位参与本次采购${settingsOf(section).needBidbond ? '，投标保证金按规定退还' : ''}。`],
  ],
  [
    /候选人/,
    'candidates',
    (section, world, name) => [
      ...biddersOf(section, world)
        .slice(0, MOST_CANDIDATES)
        .map((bidder) => `第 ${bidder.rank} 名：${told(name, section, bidder)}。`),
      ...(name.includes('变更') ? [CORRECTION] : []),
      '公示期内如有异议，请以书面形式向采购人提出。',
    ],
  ],
  [
    /结果/,
    'result',
    (section, world, name) => [
      ...winnersOf(section, world).map((winner) => `${awardWordOf(section)}供应商：${told(name, section, winner)}。`),
      ...(name.includes('变更') ? [CORRECTION] : []),
    ],
  ],
  [/归档/, 'archived', () => ['采购过程的全部文件与合同，一式两份。']],
  [/证明/, 'notified', () => ['兹证明上述采购在本平台进行，程序公开。']],
  [/范本/, 'approved', (section) => [tradeOf(section).terms]],
  [/通知书/, 'notified', () => ['请自收到本通知书之日起三十日内，与采购人签订书面合同。']],
  [
    /费/,
    'notified',
    (section, world) =>
      agencyChargesOf(section, world).map(({ name, amount }) => `${name}：代理服务费 ${yuan(amount)}。`),
  ],
  [/补充协议/, 'contracted', () => [SUPPLEMENT]],
  [
    /价格清单|合同附件/,
    'contracted',
    (section, world, title) => [
      `采购范围：${section.biddingScope}`,
      ...materialsOf(section).map(({ materialName, measurementUnit, unitPrice }) => {
        const parties = winnersOf(section, world).filter(isPartyTo(title))
        const prices = parties.map(({ name, price }) => `${name} ${yuan(unitPrice(price))}`)
        return `${materialName}（每 ${measurementUnit}，含税）：${prices.join('，')}。`
      }),
    ],
  ],
  [/意见/, 'contracted', () => ['付款比例按采购文件执行，其他条款无异议。']],
  [/合同|协议|订单/, 'contracted', (section) => [tradeOf(section).terms, '本文件由各方各执两份。']],
  [
    /限价|控制价/,
    'announced',
    ({ estimatePrice }) => [`最高投标限价为 ${yuan(estimatePrice)}，含税。`, '超过最高投标限价的报价无效。'],
  ],
  [
    /清单/,
    'announced',
    (section, _, name) => [
      ...materialsOf(section).map(
        ({ materialName, materialAttribute, purchaseQuantity, measurementUnit }) =>
          `${materialName}（${materialAttribute}）：${purchaseQuantity} ${measurementUnit}。`,
      ),
      ...(tradeOf(section).bill ?? []).map((row) =>
        wasBillWrong(section) && !name.includes('更正') ? row : row.replace(' 米', ' 平方米'),
      ),
    ],
  ],
  [
    /预备会通知/,
    'visitsAnnounced',
    (section, world) => [`时间：${timeText(premeetingOf(section, world).meetStartTime)}`, `地点：${MEETING_PLACE}`],
  ],
  [/预备会/, 'visited', () => ['介绍了项目概况与招标文件要点，解答了踏勘中提出的问题。']],
  [
    /./,
    'announced',
    (section, world, name) => [
      `采购范围：${section.biddingScope}`,
      `供应商资格：${section.qualificationRequirement}`,
      ...(tradeOf(section).bill ? [`工期 ${daysOf(section)} 日历天。`] : []),
      section.projectStage < 3 ? '通过资格审查的供应商将收到投标邀请。' : tradeOf(section).terms,
      ...(name.includes('变更后')
        ? documentQuestions(section, world).map(({ content, answer }) => `变更：${content}${answer}`)
        : []),
    ],
  ],
]

/** The files of a group: what was uploaded or lies there from the beginning, or else the document that its id names. */
export function filesOf(id: string, world: World): StoredFile[] | undefined {
  const name = id.split('-').at(-1)!
  return world.files.get(id) ?? (/\p{Script=Han}/u.test(name) ? [write(name, id, world)] : undefined)
}

/** Where the first file of a group is read. */
export function addressOf(pathId = '', world: World, origin: string): string {
  const [file] = filesOf(pathId, world) ?? refuse('文件不存在')
  return `${origin}/api/file/content/${encodeURIComponent(pathId)}/${encodeURIComponent(file!.fileName)}`
}

function write(name: string, id: string, world: World): StoredFile {
  const section = world.section(id)
  const [, moment, clauses] = KINDS.find(([kind]) => kind.test(name))!
  const made = section && (typeof moment === 'string' ? datesOf(section)[moment] : moment(section, world))
  /** Only what is made after the award names its winner. */
  const isAwarded =
    section?.projectStage === 3 && made! >= datesOf(section).notified && hasCome(section, 'resultEnd', world)
  const winners = isAwarded ? winnersOf(section, world).filter(isPartyTo(name)) : []
  const content = pdfOf({
    title: name,
    about: section?.bidSectionName,
    facts: section && {
      标段编号: section.bidSectionCode,
      采购人: section.tendererName,
      代理机构: section.tenderAgencyName,
      采购方式: section.purchaseModeName,
      [`${awardWordOf(section)}供应商`]: winners.map(({ name: winner }) => winner).join('、'),
      [`${awardWordOf(section)}金额`]: isShortlist(section) ? '' : winners.map(({ price }) => yuan(price)).join('、'),
    },
    clauses: section ? clauses(section, world, name) : ['内容以平台记录为准。'],
  })
  const createTime = made ? Math.min(made, world.time.now()) : world.time.day(-12, '15:40')
  return { fileName: `${name}.pdf`, type: 'application/pdf', content, createTime }
}
