import { paged, service } from '../service'
import { CATALOGUE, figures, groups, groupsOf, shares, warningsOf } from '../world/market'

const MODES = ['公开招标', '邀请招标', '竞争性谈判', '询比采购', '单一来源', '竞价']

/** The same in yuan, as the data board of the app is told them. */
const inYuan = (told: object): object =>
  JSON.parse(JSON.stringify(told), (key, value) => (/Amount(S[nw])?$/.test(key) ? value * 10_000 : value))

const parts = (names: string[], whole: number) =>
  shares(names, whole).map(({ name, share }) => ({ name, ...figures(share) }))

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
  [...new Set(all.map(({ warningName }) => warningName))].map((warningName) => {
    const found = all.filter((one) => one.warningName === warningName)
    return { warningName, ct: found.length, warningLevel: found[0]!.warningLevel }
  })

/** Figures and warnings of the whole trade, or of the groups that are asked for. */
export default service('/api/saas-system-manager', {
  'POST /dataAnalysisPull/getData': ({ companyCode, clientId }, { world }) => {
    const chosen = groupsOf(companyCode)
    const whole = chosen.reduce((sum, { size }) => sum + size, 0) / groups.reduce((sum, { size }) => sum + size, 0)
    const byMode = parts(MODES, whole).map(({ name, ...each }) => ({ purchaseModeName: name, ...each }))
    const byCompany = chosen.map(({ companyName, size }, index) => ({
      companyName,
      ...figures(size / 4),
      selfPurchaseRate: 30 + (index % 5) * 10,
      agentPurchaseRate: 70 - (index % 5) * 10,
      bargainAmountSn: Math.round(size * 290_000),
      bargainAmountSw: Math.round(size * 95_000),
    }))
    const byMonth = Array.from({ length: 12 }, (_month, index) => ({
      month: `${index + 1}月`,
      ...figures((whole * (5 + (index % 4))) / 78),
    }))
    const catalogue = parts(Object.keys(CATALOGUE), whole)
    const told = {
      ...figures(whole),
      zhfwptxmslList: byMode,
      zhfwptxmjeList: byMode,
      jgqyxmslList: byCompany,
      jgqyxmjeList: byCompany,
      zhfwptjyxmqkList: byMonth,
      zhfwptjyjeqkList: byMonth,
      jgqyqdxmzzxsList: byCompany,
      jgqyjyxmcjjelxList: byCompany,
      // In the ranking the number is the place.
      zhfwptjyxmpmqkList: byCompany.map((one, index) => ({ ...one, bargainNumber: index + 1 })),
      cjxmglxslyjehzList: catalogue.map(({ name, ...each }) => ({ projectTypeName: name, ...each })),
      gzwcgmlslyjehzList: catalogue.map(({ name, ...each }) => ({ sasacFirstName: name, ...each })),
      jyzxmlslyjehzList: catalogue.map(({ name, ...each }) => ({ tradingFirstName: name, ...each })),
      time: world.time.now(),
    }
    return clientId === 'app' ? inYuan(told) : told
  },

  /** The blocks that a person has hidden from the board. */
  'POST /bigdata/appmoudel/getByPersonId': (_, { world, account }) =>
    world.saved.get(`board ${account.person.id}`) ?? { enableModel: '' },
  'POST /bigdata/appmoudel/saveOrUpdate': (form, { world, account }) =>
    void world.saved.set(`board ${account.person.id}`, form),

  'GET /dataAnalysisPull/trvApp/getRegulateCompany open': (_, { world }) =>
    groups.map(({ companyName, code }) => ({
      companyName,
      companyCode: [code],
      logoPathId: '',
      logoShowStatus: false,
      hasUnhandledData: warningsOf(world, companyName).some(({ improvementStatus }) => improvementStatus === '1'),
    })),
  'POST /dataAnalysisPull/trvApp/generateReport': () => '交易统计报告',

  'GET /dataAnalysisPull/trvApp/getWarningStatus': (_, { world }) => summary(warningsOf(world)),
  'GET /dataAnalysisPull/trvApp/getWarningProportion': (_, { world }) => matters(warningsOf(world)),
  'GET /dataAnalysisPull/trvApp/getEntGroupWarningProportion': (_, { world }) =>
    groups.map(({ companyName }) => {
      const { highNum, middleNum } = summary(warningsOf(world, companyName))
      return { entGroupName: companyName, highNum, middleNum }
    }),
  'GET /dataAnalysisPull/trvApp/getEntWarningStatus': ({ purchaserName }, { world }) =>
    summary(warningsOf(world, purchaserName)),
  'GET /dataAnalysisPull/trvApp/getEntWarningProportion': ({ purchaserName }, { world }) =>
    matters(warningsOf(world, purchaserName)),
  'GET /dataAnalysisPull/trvApp/getEntWarningDetail': ({ purchaserName, improvementStatus }, { world }) =>
    paged(
      warningsOf(world, purchaserName).filter(
        (one) => !improvementStatus || one.improvementStatus === improvementStatus,
      ),
    ),
})
