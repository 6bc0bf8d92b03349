import { groupBy } from 'es-toolkit'
import { timeText } from '../facts/calendar'
import { pdfOf } from '../pdf'
import { figuresBy, figuresOf, groupsOf, rankingOf, sectionsOf, warningsOf } from '../records/market'
import { paged, seenBy, service, type Params } from '../service'
import type { World } from '../world'

/** The same in yuan, as the data board of the app is told them. */
const inYuan = (told: object): object =>
  JSON.parse(JSON.stringify(told), (key, value) => (/Amount(S[nw])?$/.test(key) ? value * 10_000 : value))

const summary = (all: ReturnType<typeof warningsOf>) => {
  const count = (level: string, status?: string) =>
    all.filter((one) => one.warningLevel === level && (!status || one.improvementStatus === status)).length
  return {
    highNum: count('红色'),
    highProcessedCount: count('红色', '2'),
    highUnprocessedCount: count('红色', '1'),
    middleNum: count('黄色'),
    middleProcessedCount: count('黄色', '2'),
    middleUnprocessedCount: count('黄色', '1'),
  }
}

const matters = (all: ReturnType<typeof warningsOf>) =>
  Object.values(groupBy(all, ({ warningName }) => warningName)).map((found) => ({ ...found[0]!, ct: found.length }))

/** The board's figures as a document. */
function report(asked: Params, world: World): string {
  const title = '交易统计报告'
  const sections = sectionsOf(asked, world)
  const told = ({ publishNumber, publishAmount, bargainNumber, bargainAmount }: ReturnType<typeof figuresOf>) =>
    `启动 ${publishNumber} 个、${publishAmount} 万元，成交 ${bargainNumber} 个、${bargainAmount} 万元`
  const byMode = figuresBy(sections, world, ({ purchaseModeName }) => purchaseModeName)
  const content = pdfOf({
    title,
    about: `${timeText(asked.startTime)} 至 ${timeText(asked.endTime)}`,
    facts: {
      全部项目: told(figuresOf(sections, world)),
      ...Object.fromEntries(byMode.map(({ name, ...figures }) => [name, told(figures)])),
    },
    clauses: figuresBy(sections, world, ({ tendererName }) => tendererName).map(
      ({ name, ...figures }) => `${name}：${told(figures)}。`,
    ),
  })
  world.files.set(title, [{ fileName: `${title}.pdf`, type: 'application/pdf', content, createTime: world.time.now() }])
  return title
}

/** Figures and warnings of the whole trade, or of the groups that are asked for. */
export default service('/api/saas-system-manager', {
  'POST /dataAnalysisPull/getData': (asked, { world, account }) => {
    const seen = seenBy({ world, account })
    const sections = sectionsOf(asked, seen)
    const byMode = figuresBy(sections, world, ({ purchaseModeName }) => purchaseModeName).map(
      ({ name, ...figures }) => ({ purchaseModeName: name, ...figures }),
    )
    const byCompany = figuresBy(sections, world, ({ tendererName }) => tendererName).map(({ name, ...figures }) => {
      const own = sections.filter(({ tendererName }) => tendererName === name)
      const selfPurchaseRate = Math.round((own.filter(({ agencyId }) => !agencyId).length / own.length) * 100)
      return { companyName: name, ...figures, selfPurchaseRate, agentPurchaseRate: 100 - selfPurchaseRate }
    })
    const byMonth = Array.from({ length: 12 }, (_, at) => ({
      month: `${at + 1}月`,
      ...figuresOf(sectionsOf({ ...asked, month: `${at + 1}`.padStart(2, '0') }, seen), world),
    }))
    const byType = figuresBy(sections, world, ({ tradeModeName }) => tradeModeName.slice(0, 2)).map(
      ({ name, ...each }) => ({ projectTypeName: name, sasacFirstName: name, tradingFirstName: name, ...each }),
    )
    const told = {
      ...figuresOf(sections, world),
      zhfwptxmslList: byMode,
      zhfwptxmjeList: byMode,
      jgqyxmslList: byCompany,
      jgqyxmjeList: byCompany,
      zhfwptjyxmqkList: byMonth,
      zhfwptjyjeqkList: byMonth,
      jgqyqdxmzzxsList: byCompany,
      jgqyjyxmcjjelxList: byCompany,
      zhfwptjyxmpmqkList: rankingOf(sections, world),
      cjxmglxslyjehzList: byType,
      gzwcgmlslyjehzList: byType,
      jyzxmlslyjehzList: byType,
    }
    return asked.clientId === 'app' ? inYuan(told) : told
  },

  /** The blocks that a person has hidden from the board. */
  'POST /bigdata/appmoudel/getByPersonId': (_, { world, account }) =>
    world.saved.get(`board ${account.person.id}`) ?? { enableModel: '' },
  'POST /bigdata/appmoudel/saveOrUpdate': (form, { world, account }) =>
    void world.saved.set(`board ${account.person.id}`, form),

  'GET /dataAnalysisPull/trvApp/getRegulateCompany open': (_, { world }) => {
    const open = warningsOf(world).filter(({ improvementStatus }) => improvementStatus === '1')
    return groupsOf(world).map(({ subjectName: companyName, creditCode }) => ({
      companyName,
      companyCode: [creditCode],
      logoPathId: '',
      logoShowStatus: false,
      hasUnhandledData: open.some(({ purchaserName }) => purchaserName === companyName),
    }))
  },
  'POST /dataAnalysisPull/trvApp/generateReport': (asked, call) => report(asked, seenBy(call)),

  'GET /dataAnalysisPull/trvApp/getWarningStatus': (_, { world }) => summary(warningsOf(world)),
  'GET /dataAnalysisPull/trvApp/getWarningProportion': (_, { world }) => matters(warningsOf(world)),
  'GET /dataAnalysisPull/trvApp/getEntGroupWarningProportion': (_, { world }) =>
    groupsOf(world).map(({ subjectName: companyName }) => {
      const { highNum, middleNum } = summary(warningsOf(world, companyName))
      return { entGroupName: companyName, highNum, middleNum }
    }),
  'GET /dataAnalysisPull/trvApp/getEntWarningStatus': ({ purchaserName }, { world }) =>
    summary(warningsOf(world, purchaserName)),
  'GET /dataAnalysisPull/trvApp/getEntWarningProportion': ({ purchaserName }, { world }) =>
    matters(warningsOf(world, purchaserName)),
  'GET /dataAnalysisPull/trvApp/getEntWarningDetail': ({ purchaserName, improvementStatus: status }, { world }) =>
    paged(warningsOf(world, purchaserName).filter((one) => !status || one.improvementStatus === status)),
})
