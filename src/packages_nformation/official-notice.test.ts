import { expect, it } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import { session } from '@/session'
import officialNotice from './pages/index/official-notice.vue'

const lists = {
  getProgressByTradeId: [],
  getProgressChangeNotices: [],
  getTradeAndCrospondingPurchasing: [
    { transPurchasingMethodVOList: [{ id: '5', purchasingMethodName: '询比', value: 7, dictNodeCode: '10' }] },
  ],
  getMorvanePurchaseModeName: [],
  getMorvanePurchaseTypeName: [{ id: '88', purchasingMethodName: '自营类' }],
  getDictTypeCodeByParentId: [],
}

it('names what a notice only has codes for, and leaves out what its method does not know', async () => {
  const biddingNotice = {
    businessName: '管廊采购公告',
    purchaseMode: 7,
    purchaseName: '询比采购',
    purchaseProjectType: '88',
    bidSectionList: [{ bidSectionName: '一标段', docPrice: 500 }, { bidSectionName: '二标段' }],
  }
  const { page, shown, tap } = await openRecord(
    officialNotice,
    { id: '1', noticeType: '1' },
    { ...lists, getByTradeId: { biddingNotice } },
  )
  expect(page.text()).toContain('采购方式：询比采购')
  expect(shown()).toMatchObject({ 项目类型: '自营类', '标段/包名称': '一标段', 公告PDF: '无' })
  expect('文件发售金额(元)' in shown()).toBe(false)
  await tap('标段二')
  expect(page.text()).toContain('二标段')
})

it('leads to the other notices of the trade and to the changes of one', async () => {
  const { page, sent, tap } = await openRecord(
    officialNotice,
    { id: '1', noticeType: '3' },
    {
      ...lists,
      getByTradeId: {
        bidResultAnnounce: { bidderForPlatFormDTOList: [{ bidderName: '按费率中标', winBidPrice: 0 }] },
        bidCandidateAnnounce: {
          endTime: 1709280300000,
          winBidCandidateList: [
            { quotedPrice: 250, multipleQuoteInfo: [{ var: '工期', value: '30天' }] },
            { bidderName: '按费率报价', quotedPrice: 0 },
          ],
        },
      },
      getProgressByTradeId: [
        { tradeId: '1', noticeType: 3 },
        { tradeId: '7', noticeType: 7 },
        { tradeId: '2', noticeType: 4 },
      ],
      getProgressChangeNotices: [{ id: '1' }, { id: '11' }],
    },
  )
  expect(page.text()).toMatch(
    /1\. 候选人公告.*2\. 中标结果公告.*第二次变更.*第一次变更.*公示结束时间2024-03-01.*2\.5（元）.*工期\*\*\*.*按费率报价投标报价\(元\)--/,
  )

  await tap('1. 候选人公告')
  expect(page.text()).toContain('第二次变更')
  const asked = () => sent.findLast(({ path }) => path.endsWith('getByTradeId'))!.data
  await tap('第一次变更')
  expect(asked()).toEqual({ id: '11', noticeType: '3' })
  await tap('2. 中标结果公告')
  expect(asked()).toEqual({ id: '2', noticeType: '4' })
  expect(page.text()).toMatch(/公示期.*按费率中标投标报价\(元\)--/)
})

it.each([[[]], [[{ bidSectionName: '一标段' }]]])(
  'tells once until when candidates are published, for the sections %j',
  async (bidSectionList) => {
    const getByTradeId = { bidCandidateAnnounce: { endTime: 1709280300000, bidSectionList } }
    const { page } = await openRecord(officialNotice, { id: '1', noticeType: '3' }, { ...lists, getByTradeId })
    expect(page.text().match(/公示结束时间2024-03-01/g)).toHaveLength(1)
  },
)

it.each([
  ['no answer', new Error('offline'), ''],
  ['a refusal', { success: false, errMessage: '服务繁忙' }, '：服务繁忙'],
  ['a gateway', Response.json({ code: 503, msg: '服务繁忙' }), ''],
])('says that the other notices of its project did not come, and asks for them again: %s', async (_, failure, why) => {
  let others: unknown = failure
  const { page, tap } = await openRecord(
    officialNotice,
    { id: '1', noticeType: '1' },
    { ...lists, getByTradeId: { biddingNotice: {} }, getProgressByTradeId: () => others },
  )
  others = [1, 2].map((noticeType) => ({ tradeId: `${noticeType}`, noticeType }))
  await tap(`相关公告未能加载${why}，点击重试`)
  expect(page.text()).toContain('2. 变更公告')
  expect(page.text()).not.toContain('未能加载')
})

it.each([
  ['files', { fileId: 'g' }],
  ['text', { showType: '2', htmlFileId: 'g' }],
])('asks the platform that the person looks at for all of a notice, its %s too', async (_, own) => {
  session.baseUrl.set('https://platforms/own')
  session.indexUrl.set('https://platforms/other')
  const { sent } = await openRecord(
    officialNotice,
    { id: '1', noticeType: '5' },
    { ...lists, getByTradeId: { tenderExceptionNotice: { purchaseProjectType: '88', ...own } } },
  )
  const paths = sent.map(({ path }) => path)
  expect(paths).toContain('/other/api/file/generatorDownloadInfo')
  expect(paths.filter((path) => !path.startsWith('/other/'))).toEqual([])
})
