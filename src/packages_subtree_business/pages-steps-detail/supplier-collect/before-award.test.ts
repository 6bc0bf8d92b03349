import { beforeEach, expect, it, vi } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import application from '../bid-opening-application-form/bid-opening-application-form'
import inventory from '../inventory/inventory-detail'
import committee from '../prepare-before-bid/set-bid-evaluation-committee'
import sales from '../purchase-file/file-sale-detail-doc'
import notice from '../qualification-result/prequalification-notice'
import entry from './result-entry'
import trials from './trial-situation'

beforeEach(() => localStorage.clear())

it.each([
  [{ pingWeiRenShu: 7, appointPwNum: 2, chouQuFangShi: 10 }, '5', '2', true],
  [{ pingWeiRenShu: 7, chouQuFangShi: 30 }, '7', '0', false],
  [{ appointPwNum: 1 }, '--', '1', false],
])('a committee %j draws %s and appoints %s', async (xiangMu, drawn, appointed, hasRoster) => {
  const { page, shown } = await openRecord(
    committee,
    { businessId: '7' },
    { queryXiangMuByBusiniessId: { xiangMu }, getChouQuKu: null },
  )
  expect(shown()).toMatchObject({ 抽取评委数量: drawn, 指定评委数量: appointed })
  expect(page.text().includes('抽取专家名单')).toBe(hasRoster)
})

const both = { haveBillOfQuantities: 1, needControlPrice: 1 }
it.each([
  ['inventoryDoc', both, ['工程量清单']],
  ['tenderPriceControl', both, ['控制价文件']],
  ['inventoryTenderPriceControl', both, ['工程量清单', '控制价文件']],
  // Which documents there are is not told.
  ['inventoryTenderPriceControl', { success: false }, ['工程量清单', '控制价文件']],
])('a section opened for %s, with the settings %j, shows %j', async (busType, getProcessControlInfo, documents) => {
  const answers = {
    getBaseInfoById: {},
    getProcessControlInfo,
    getInventoryDocById: { fileId: 'a' },
    getTenderPriceControlById: { fileId: 'b' },
  }
  const { page, sent } = await openRecord(inventory, { businessId: '7', busType, inventoryId: '70' }, answers)
  const cards = page.findAll('h2').map((heading) => heading.text())
  expect(cards.filter((card) => /清单|控制价/.test(card) && !card.includes('/'))).toEqual(documents)
  // Nobody asks for a document by the id of the other one.
  const asked = sent.filter(({ path }) => path.endsWith('getInventoryDocById')).map(({ data }) => data)
  expect(asked).toEqual(busType === 'tenderPriceControl' ? [] : [{ id: '70' }])
})

it.each([
  ['inventoryTenderPriceControl-approve', false],
  ['tenderPriceControl-approve', true],
])(
  'tells whoever decides on %s that something is missing where only the bill is found: %s',
  async (busType, isTold) => {
    const { page } = await openRecord(
      inventory,
      { businessId: '7', taskId: '6', busType },
      {
        getProjectInfo: { bidSectionIds: ['31'], purchaseProjectId: '3', purchaseMode: 1 },
        getBaseInfoById: { bidSectionName: '一标段' },
        getBasicInfo: { purchaseProjectName: '水厂' },
        getProcessControlInfo: both,
        getInventoryDocById: { fileId: 'a' },
        getTenderPriceControlById: null,
        qryTaskForCurrentPerson: { status: 1, operable: true },
        qryTaskSetting: {},
      },
    )
    await vi.waitFor(() => expect(page.text()).toMatch(/通过$/))
    expect(page.text().includes('部分内容未能加载')).toBe(isTold)
  },
)

it.each([
  ['1', '发售记录', 'tenderDocSellHistory'],
  ['true', '发售记录', 'tenderDocSellHistory'],
  ['0', '下载记录', 'getTenderDocDownloadDetailRecord'],
])('documents with sellDoc %s have a card %s', async (sellDoc, card, asked) => {
  const sections = {
    sellInfoBidVOS: [{ bidSectionId: '91', bidSectionName: '一标段', docPrice: 0 }, { bidSectionId: '92' }],
  }
  const readers = Array.from({ length: 12 }, () => ({ downloadTotal: 0, downloadNum: 0 }))
  const answers = {
    tenderDocSellInfo: sections,
    getTenderDocDownloadRecord: sections,
    [asked]: ({ pageSize }: { pageSize: number }) => ({ list: readers.slice(0, pageSize), totalCount: 12 }),
  }
  const { page, sent, shown } = await openRecord(sales, { sellDoc }, answers)
  expect(page.text()).toContain(`${card}一标段`)
  expect(sent.find(({ path }) => path.endsWith(asked))!.data).toMatchObject({ bidSectionId: '91' })
  expect(shown()).toMatchObject({ '文件发售金额(元)': '0', 下载次数: '0' })
  expect(page.text().match(/下载次数/g)).toHaveLength(readers.length)
})

it('opens the letter of the applicant that was tapped', async () => {
  const queryNoticeInfoById = { detailVOS: [{ bidderName: '甲', content: '致甲' }, { bidderName: '乙' }] }
  const { page, tap } = await openRecord(notice, { businessId: '7' }, { queryNoticeInfoById })
  queryNoticeInfoById.detailVOS[1]!.content = '<b onclick="x()">致乙</b>'
  await tap('查看', 1)
  expect(page.html()).toContain('致乙')
  expect(page.html()).not.toContain('onclick')
})

it.each([
  [0, '未入围'],
  [2, '暂定入围'],
  [4, '4'],
])('a supplier with result %s is %s', async (enterStatus, text) => {
  const { shown } = await openRecord(
    entry,
    {},
    { getByBidSectionId: { detailVOList: [{ enterStatus }] }, getBaseInfoByBidSectionId: null },
  )
  expect(shown()['征集结果']).toBe(text)
})

it('shows purchasers the trials that were handed in', async () => {
  const detailVOList = [1, 2, 3].map((status) => ({ status, bidderName: `供应商${status}` }))
  const { page } = await openRecord(trials, {}, { getByBidSectionId: { detailVOList } })
  expect(page.text()).not.toContain('供应商2')
})

it.each(['', 'broken'])('an application whose text is %j counts as none', async (auditReason) => {
  const { page } = await openRecord(application, { businessId: '7' }, { findBusinessData: { auditReason } })
  expect(page.text()).toContain('没有数据')
})
