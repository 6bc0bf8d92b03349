import { expect, it } from 'vitest'
import { openScreen, openScreens, topScreen } from '@/kit'
import { textOf } from '@/kit/app.testing'
import { openRecord } from '@/records/openRecord.testing'
import { session } from '@/session'
import serviceCharge from './bid-result/service-charge'
import resultAnnounce from './bid-result/win-bid-result-announce'
import resultNotice from './bid-result/win-bid-result-notice'
import candidates from './calibration-deal/win-bid-candidate'
import supervisedSuppliers from './confirm-bidder/confirm-suppiler-detail'
import winBidder from './confirm-bidder/confirm-win-bidder'
import dealingSupplier from './confirm-bidder/dealing-supplier'
import frameworkAgreement from './framework-agreement/framework-agreement-detail'
import certificate from './transaction-certificate/transaction-certificate'

const currencies = [
  { dictCode: '1', dictName: '人民币' },
  { dictCode: '2', dictName: '美元' },
]
const lists = {
  circleFindAllByDictTypeCode: currencies,
  getByMatterCode: { signatureStatus: 2 },
  getByTenantIdBill: { generatePdf: false },
  listPublishingMedia: [],
  listHistory: [],
  getMaterialDetailFormByBidSectionId: { columnInfos: [] },
  getDictTypeCodeByParentId: [{ id: '7', dictName: '工程类' }],
  findAllMenus: [],
}

it.each([
  [{ quotedPrice: 250 }, {}, '2.5元'],
  [{ quotedPrice: 250, currency: 1, unit: 3 }, { multipleCurrency: true }, '2.5万元 人民币'],
  [{ quotedPrice: 0, quotedProportion: 3.5 }, {}, '3.5%'],
  [{ quotedPrice: '0', quotedProportion: 3.5 }, {}, '3.5%'],
  [{}, {}, '--'],
])('reads the offer of a candidate %j', async (candidate, publicity, text) => {
  const view = { ...publicity, showType: 1, candidates: [{ bidderName: '甲', evaluationScore: 955, ...candidate }] }
  const { shown, page } = await openRecord(candidates, {}, { ...lists, view })
  expect(shown()).toMatchObject({ '投标报价(单位)': text, 评审分数: '9.55' })
  expect(page.text()).not.toContain('公告内容')
})

it.each([
  [{ winBidForm: 3 }, { 物料名称: '水泵', '含税单价(元)': '1.5', '含税总价(元)': '0.45', 是否成交: '是' }],
  [{ winBidForm: 1 }, { '成交金额(元)': '1.5' }],
  [{ winBidForm: null }, { '成交金额(元)': '1.5' }],
  [
    { winBidForm: 2, purchasePatternCode: 3 },
    { 入围供应商: '甲', 是否入围: '是' },
  ],
  [{ winBidForm: 4 }, { '费率(%)': '2.5%' }],
  [{ winBidForm: 1, showResultText: 2 }, { '报价（%）': '1.5' }],
  [{ winBidForm: 1, currency: 2 }, { '成交金额(元)': '1.5 美元' }],
  [{ winBidForm: 1, multipleQuote: true }, { '成交金额(元)': '1.5' }],
  [
    { winBidForm: 4, multipleQuote: true, multipleQuoteInfo: [{ var: '工期', key: 'days' }], days: 90 },
    { '费率(%)': '2.5%', 工期: '90' },
  ],
  [
    { winBidForm: 3, currency: '2' },
    { '含税单价(元)': '1.5 美元', '含税总价(元)': '0.45 美元' },
  ],
  [
    { winBidForm: 3, winBidPrice: '***' },
    { 成交候选人: '甲', '含税单价(元)': '***', '含税总价(元)': '--' },
  ],
])('confirms the winner of an award %j', async (award, rows) => {
  const offer = { winBidPrice: 150, supplyQuantity: 0.3, winBidProportion: 2.5, ...award }
  const winners = [{ bidderName: '甲', materialName: '水泵', winBid: true, ...offer }]
  const { shown } = await openRecord(dealingSupplier, {}, { ...lists, view: { ...award, winners } })
  expect(shown()).toMatchObject(rows)
})

it.each([
  [{ winBidForm: 1 }, { '中标金额（元）': '1.5', '报价（元）': '2' }],
  [{ winBidForm: 1, showResultText: 2 }, { '报价（%）': '1.5' }],
  [{ winBidForm: 4 }, { '中标金额（元）': '1.5', '报价（元）': '2', '费率(%)': '2.5%' }],
  [{ winBidForm: 3 }, { 物料名称: '水泵', '含税单价(元)': '1.5', '含税总价(元)': '6' }],
  [
    { winBidForm: 1, multipleQuote: true },
    { '中标金额（元）': '1.5', 工期: '90' },
  ],
  [
    { winBidForm: 4, multipleQuote: true },
    { '费率(%)': '2.5%', 工期: '90' },
  ],
])('tells what everybody has offered where %j is awarded', async (award, rows) => {
  const quoted = {
    materialName: '水泵',
    supplyQuantity: 4,
    multipleQuoteInfo: [{ var: '工期', key: 'days' }],
    days: 90,
  }
  const winners = [true, '0'].map((winBid) => ({
    ...quoted,
    winBid,
    winBidPrice: winBid === true ? 150 : 200,
    winBidProportion: 2.5,
  }))
  const { shown } = await openRecord(winBidder, {}, { ...lists, view: { ...award, winners } })
  expect(shown()).toMatchObject(rows)
})

it.each([
  [{ winBidForm: 1 }, { '成交金额(单位)': '0.0005万元 人民币' }, '不含税成交金额(单位)'],
  [
    { winBidForm: 1, purchaseMode: 10, online: 1, bidderQuoteInfo: 2 },
    { '含税成交金额(单位)': '0.0005万元 人民币', '不含税成交金额(单位)': '4元', '税率(单位)': '9%' },
    '成交金额(单位)',
  ],
  [{ winBidForm: 1, showResultText: 2, precisionNumber: 3 }, { '报价（%）': '0.5' }, '成交金额(单位)'],
  [{ winBidForm: 4 }, { '费率(%)': '2.5%', 风险信息: '风险(3)' }, '成交金额(单位)'],
  [{ winBidForm: 4, showResultText: 2 }, { '报价（%）': '5 2.5%' }, '成交金额(单位)'],
  [{ winBidForm: 3, materialDetails: [{}] }, { 成交候选人: '甲', 风险信息: '风险(3)' }, '成交金额(单位)'],
])('shows supervisors the terms of an award %j', async (award, rows, hidden) => {
  session.user.set({ subjectInfo: { code: '91' } } as never)
  const offer = { winBidPrice: 500, preTaxPrice: 4, taxRate: 9, currency: 1, unit: 3, winBidProportion: 2.5 }
  const view = { ...award, winners: [{ bidderName: '甲', bidderRiskCount: 3, ...offer }] }
  const { shown } = await openRecord(supervisedSuppliers, {}, { ...lists, view, getList: [] })
  expect(shown()).toMatchObject(rows)
  expect(hidden in shown()).toBe(false)
})

it('shows supervisors a whole award where the platform sells no data about suppliers', async () => {
  const view = { winBidForm: 1, winners: [{ bidderName: '甲', bidderRiskCount: 3 }] }
  const answers = { ...lists, view, getList: new Response('', { status: 404 }) }
  const { page, shown } = await openRecord(supervisedSuppliers, {}, answers)
  expect(shown()).toMatchObject({ 成交候选人: '甲' })
  expect(page.text()).not.toMatch(/风险|未能加载/)
})

const offer = { bidderName: '甲', winBid: true, winBidPrice: 125, preTaxPrice: 100, taxRate: 9, winBidProportion: 80 }

it.each([
  [{ winBidForm: 1, accordingLawTender: true }, '中标结果公示-候选人信息', { '中标金额(单位)': '1.25元' }],
  [{ winBidForm: 1, showResultText: 2 }, '成交结果公示-候选人信息', { '报价(%)': '1.25' }],
  [{ winBidForm: 4, accordingLawTender: 0 }, '成交结果公示-候选人信息', { '中标/成交费率(%)': '80%' }],
  [{ winBidForm: 1, purchasePatternCode: 3 }, '入围结果公示-候选人信息', { 入围候选人: '甲', 是否入围: '是' }],
  [{ winBidForm: 2, purchasePatternCode: 3 }, '入围结果公示-候选人信息', { 入围候选人: '甲', 是否入围: '是' }],
  [{ winBidForm: null }, '成交结果公示-候选人信息', { 成交候选人: '甲', '税后成交金额(元)': '1.25元' }],
  [
    { winBidForm: 3, purchaseMode: 10, showResultText: 2, precisionNumber: 3, purchaseProjectType: 7 },
    '成交结果公示-物料信息',
    { '税前价(元)': '1元', '税率(%)': '9', '报价(%)': '0.125', 项目类型: '工程类' },
  ],
])('announces the result of an award %j', async (award, title, rows) => {
  const { page, shown } = await openRecord(
    resultAnnounce,
    { bidSectionId: '31', purchaseMode: (award as { purchaseMode?: number }).purchaseMode },
    {
      ...lists,
      getWinBidResultAnnounceBidInfo: { ...award, bidSectionName: '一标段' },
      getWinBidResultAnnounceDetail: { bidSectionName: null, title: '结果' },
      getWinBidCandidateList: [
        { bidInfoListVOList: award.winBidForm === 2 ? null : [offer], matterVOList: [{ bidInfoList: [offer] }] },
      ],
      getCompeteInfo: { bidSectionId: '31' },
      getBiddingConfig: { bidderQuoteInfo: 0 },
    },
  )
  expect(page.text()).toContain(title)
  expect(shown()).toMatchObject({ '标段/包名称': '一标段', 公示名称: '结果', 是否对外公示: '否', ...rows })
})

it.each([
  ['before', dealingSupplier, '报价（%）', ['含税单价(元)', '含税总价(元)']],
  ['after', resultAnnounce, '报价(%)', ['税后成交金额(元)']],
])('takes the share that a material goes for as no price %s the result is out', async (_, screen, share, prices) => {
  const award = { winBidForm: 3, showResultText: 2, purchaseMode: 10 }
  const { shown } = await openRecord(
    screen,
    { businessId: '5' },
    {
      ...lists,
      view: { ...award, winners: [offer] },
      getWinBidResultAnnounceBidInfo: award,
      getWinBidResultAnnounceDetail: { title: '结果' },
      getWinBidCandidateList: [{ matterVOList: [{ bidInfoList: [offer] }] }],
    },
  )
  expect(shown()).toMatchObject({ [share]: '1.25' })
  expect(Object.keys(shown()).filter((label) => prices.includes(label))).toEqual([])
})

it('keeps the letters to winners and to the others apart, in the words of the award', async () => {
  const { page } = await openRecord(
    resultNotice,
    { businessId: '5' },
    {
      ...lists,
      getWinBidResultNoticeBidInfo: { purchasePatternCode: 3 },
      getWinBidResultNoticeList: [
        { bidderName: '甲', isWinBid: 0, status: 4 },
        { bidderName: '乙', isWinBid: 1, status: 3 },
      ],
      listHistory: { list: [] },
    },
  )
  expect(page.text()).toMatch(
    /入围通知书.*入围供应商乙.*入围情况入围状态已确认未入围通知书.*未入围供应商甲.*未入围情况未入围状态--/,
  )
})

it('lets letters be decided on where the platform refuses to say whether they are signed', async () => {
  const { page } = await openRecord(
    resultNotice,
    { businessId: '5' },
    {
      ...lists,
      getByMatterCode: { success: false, errMessage: '未配置签章场景' },
      getWinBidResultNoticeBidInfo: { purchasePatternCode: 3 },
      getWinBidResultNoticeList: [{ bidderName: '乙', isWinBid: 1 }],
      listHistory: { list: [] },
    },
  )
  expect(page.text()).toContain('入围供应商乙')
  expect(page.text()).not.toMatch(/签章|未能加载/)
})

it.each([
  ['candidates', candidates, { view: { multipleQuote: true, candidates: null } }],
  ['materials', resultAnnounce, { getWinBidCandidateList: [{ materialName: '钢筋', matterVOList: null }] }],
  ['signed letters', resultNotice, { getWinBidResultNoticeList: [], listHistory: {} }],
])('says that there are no %s where the platform sends null', async (_, screen, answers) => {
  const section = { winBidForm: 3, signatureFileId: null }
  const { page } = await openRecord(
    screen,
    { businessId: '5' },
    {
      ...lists,
      getByMatterCode: { signatureStatus: 1 },
      getWinBidResultAnnounceBidInfo: section,
      getWinBidResultAnnounceDetail: { title: '结果' },
      getWinBidResultNoticeBidInfo: section,
      ...answers,
    },
  )
  expect(page.text()).toContain('没有数据')
})

it('shows what an award costs, and how each charge was changed', async () => {
  const details = [
    { id: '1', bidderName: '甲', type: 4, bidAmount: 500, currency: 1, unit: 2, actualAmount: 9, calProcess: '照价' },
    { id: '2', bidderName: '乙', type: 4, bidAmount: 500 },
  ]
  const charge = { type: 4, payment: 2, payCostObject: 2, payStatus: 7, amount: 250, canModifyAmount: true, details }
  const { page, sent, tap, shown } = await openRecord(
    serviceCharge,
    {},
    {
      ...lists,
      getInitAgency: [charge],
      getBaseInfoById: {},
      getChargeReorderList: { list: [{ modifyReason: '下浮' }] },
    },
  )
  expect(shown()).toMatchObject({ 收取对象: '招标人', 中标服务费合计: '2.5元', 缴纳状态: '退还失败' })
  expect(textOf(page)).toMatch(/中标金额\(单位\)0.005千元 人民币.*中标金额\(单位\)5中/)

  await tap('修改历史')
  expect(sent.at(-1)!.data).toEqual({ serviceChargeDetailId: '1' })
  expect(page.get('.drawer-body').text()).toMatch(/计算过程照价.*修改原因下浮/)
})

it('takes no share for money while the section is unknown', async () => {
  const charge = { type: '4', payment: '2', details: [{ id: '1', type: 4, bidAmount: 500, currency: 1 }] }
  const { shown } = await openRecord(
    serviceCharge,
    {},
    { ...lists, getInitAgency: [charge], getBaseInfoById: { success: false } },
  )
  expect(shown()['中标金额(单位)']).toBe('未获取到')
})

it('names the person of the first supplier that has one for a whole framework agreement', async () => {
  const bidderList = [{ bidderName: '甲' }, { bidderName: '乙', contactPerson: '陈牧野', agreementState: 7 }]
  const { page, shown } = await openRecord(
    frameworkAgreement,
    { bidSectionId: '31' },
    {
      ...lists,
      getByBidSectionId: { contactPerson: '旧', bidderList },
      getProcessControlInfo: { onlineSignProtocol: 0 },
      getBasicInfo: { purchaseProjectName: '滨江路', industrySort: 'E48,E' },
      findAllMenus: [
        { dictCode: 'E', dictName: '建筑业', children: [{ dictCode: 'E48', dictName: '土木工程建筑业' }] },
      ],
      listTendererByPurchaseProjectId: [{ tendererName: '城投' }, { tendererName: '水务' }],
    },
  )
  expect(shown()).toMatchObject({ 项目名称: '滨江路', 国民经济分类: '建筑业,土木工程建筑业' })
  expect(shown().协议业务联系人).toBe('陈牧野')
  expect(page.text()).toContain('生效中')
  expect(page.text()).not.toContain('框架协议签章文件')
  expect(page.findAll('[role=tab]').map((tab) => tab.text())).toEqual(['城投', '水务'])
})

const certificates = [{ fileName: 'a.pdf', downLoadUrl: '/a?b=1&c' }]

it.each([
  ['in the place of the screen that leads to it', {}, '7', 'packages_main/pages/worker/worker-detail', ''],
  ['inside another screen', { isComponent: 'true' }, '7', 'page', 'iframe'],
  ['as missing', {}, null, 'page', '.qk-abnormal'],
])('shows a certificate %s', async (_, query, group, route, shown) => {
  const answers = { getCertificateByBidSectionId: group, generatorDownloadInfo: certificates }
  const { page } = await openRecord(certificate, query, answers)
  expect(openScreens().map((screen) => screen.route)).toEqual([route])
  if (shown) expect(page.find(shown).exists()).toBe(true)
})

it('a certificate that comes late takes the place of no other screen', async () => {
  const getCertificateByBidSectionId = () => openScreen('/pages/index') && '7'
  await openRecord(certificate, {}, { getCertificateByBidSectionId, generatorDownloadInfo: certificates })
  expect(topScreen()?.route).toBe('pages/index')
})
