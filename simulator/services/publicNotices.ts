import { paged, service } from '../service'
import { dictionary } from '../world/dictionaries'
import { subjectOf } from '../world/companies'

const TITLES: Record<number, string> = {
  1: '采购公告',
  2: '变更公告',
  3: '中标候选人公示',
  4: '中标结果公告',
  5: '采购异常公告',
  6: '询价公告',
  8: '中标候选人变更公示',
  9: '中标结果变更公告',
  10: '合同公示',
  15: '邀请函公告',
  16: '邀请函变更公告',
}
const DAY = 86_400_000

/** What everybody may read of the trade. */
export default service('/api/saas-portal', {
  'POST /noauth/trans/trade/pageEs': (query, { world }) => {
    const { noticeType, companyCodes = [], purchaseProjectType, tradePattern, releaseStartTime, releaseEndTime } = query
    const types = noticeType ? [Number(noticeType)] : Object.keys(TITLES).map(Number)
    const categories = dictionary('specialty_category') ?? []
    const rows = world.sections.flatMap((section) =>
      types.map((type) => {
        const start = section.noticeStartTime
        const category = categories.find(({ children }) =>
          children?.some(({ name }) => name === section.purchaseProjectTypeName),
        )
        return {
          id: `${section.bidSectionId}${type}`,
          noticeType: type,
          businessName: `${section.bidSectionName}${TITLES[type]}`,
          tendererId: section.tendererId,
          bidEndTime: section.bidEndTime,
          announceStartTime: section.bidEndTime + 5 * DAY,
          announceEndTime: section.bidEndTime + 8 * DAY,
          releaseTime: start,
          regionAddress: '岚川市',
          purchaseProjectType: category?.id,
          tradeModeId: section.tradeModeId,
        }
      }),
    )
    return paged(
      rows
        .filter((row) => !purchaseProjectType || row.purchaseProjectType === purchaseProjectType)
        .filter((row) => !tradePattern || row.tradeModeId === tradePattern)
        .filter((row) => !releaseStartTime || row.releaseTime >= releaseStartTime)
        .filter((row) => !releaseEndTime || row.releaseTime <= releaseEndTime)
        .filter(
          ({ tendererId }) =>
            !companyCodes.length || companyCodes.includes(subjectOf(world.subjects, tendererId).creditCode),
        )
        .sort((a, b) => b.releaseTime - a.releaseTime),
    )
  },
  'GET /noauth/trans/trade/getMorvanePurchaseTypeName': () => [],
})
