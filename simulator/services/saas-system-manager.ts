import { service } from '../service'

const MODES = ['公开招标', '邀请招标', '竞争性谈判', '询比采购', '单一来源', '竞价']
const COMPANIES = ['岚川城建投资集团有限公司', '岚川轨道交通集团有限公司', '岚川水务有限公司', '岚川交投物资有限公司']

const figures = (index: number) => ({
  publishNumber: 42 - index * 6,
  publishAmount: 186_500_000 / (index + 1),
  bargainNumber: 31 - index * 5,
  bargainAmount: 154_300_000 / (index + 1),
})

/** Figures of the trade, in the same shape whoever asks. */
export default service('/api/saas-system-manager', {
  'POST /dataAnalysisPull/getData': (_, { world }) => {
    const byMode = MODES.map((purchaseModeName, index) => ({ purchaseModeName, ...figures(index) }))
    const byCompany = COMPANIES.map((companyName, index) => ({
      companyName,
      ...figures(index),
      selfPurchaseRate: 30 + index * 10,
      agentPurchaseRate: 70 - index * 10,
    }))
    const byMonth = Array.from({ length: 12 }, (_month, index) => ({ month: `${index + 1}月`, ...figures(index % 6) }))
    return {
      publishNumber: 168,
      publishAmount: 612_400_000,
      bargainNumber: 121,
      bargainAmount: 498_000_000,
      zhfwptxmslList: byMode,
      zhfwptxmjeList: byMode,
      jgqyxmslList: byCompany,
      jgqyxmjeList: byCompany,
      zhfwptjyxmqkList: byMonth,
      zhfwptjyjeqkList: byMonth,
      jgqyqdxmzzxsList: byCompany,
      cjxmglxslyjehzList: ['工程', '货物', '服务'].map((projectTypeName, index) => ({
        projectTypeName,
        ...figures(index),
      })),
      time: world.time.now(),
    }
  },
})
