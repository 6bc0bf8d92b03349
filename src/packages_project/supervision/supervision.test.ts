import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { PullRefresh } from 'vant'
import { defineComponent, h } from 'vue'
import { clock, relaunch, topScreen, useQuery } from '@/kit'
import { installScreens } from '@/kit/screens'
import { byHand, drawTopScreen, tap } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import { openPage } from '@/server/openPage.testing'
import { session } from '@/session'
import lists from '../pages-supervise/bid-supervise.vue'
import projects from '../pages-supervise/project-supervise.vue'
import warnings from '../pages-supervise/project-warning'
import section from '../pages-supervise/step-bd-detail.vue'
import detail from '../pages-supervise/supervise-detail.vue'
import quotations from '../pages-supervise/supervise-components/online-price-list'
import { CUSTOM, emptyFilter, queryOf } from './warnings'
import { stepName, stepRecords } from './steps'

beforeEach(() => {
  session.token.set('mine')
  session.identity.set('superviseSystem')
})

const [PRE, TENDER, TALKS, BIDDING] = [
  { qualificationExaminationType: 1, projectStage: 2, purchaseMode: 10 },
  { purchaseMode: '1' },
  { purchaseMode: 4 },
  { purchaseMode: 10 },
]
it.each([
  ['11', PRE, {}, {}, '预审公告'],
  ['11', { ...PRE, projectStage: 3 }, {}, {}, '竞价公告'],
  ['36', TENDER, {}, { sellDoc: true }, '文件发售情况'],
  ['42', { purchaseMode: 6 }, {}, {}, '报价文件递交情况'],
  ['51', TALKS, { bidOpenMode: 2 }, {}, '查看开标'],
  ['61', PRE, {}, {}, '查看竞价'],
  ['61', { purchaseMode: 22 }, { evaluationMode: 2 }, {}, '报价大厅'],
  ['61', { purchaseMode: 6 }, { evaluationMode: 1 }, {}, '查看评审'],
  ['82', { ...TENDER, purchasePatternCode: 3 }, {}, {}, '确定入围供应商'],
  ['82', { ...TENDER, purchasePatternCode: '3' }, {}, {}, '确认中标人'],
  ['47', TENDER, {}, {}, ''],
])('item %s of %j with %j is named for its kind of purchase', (code, of, settings, detail, name) => {
  expect(stepName(code, of, settings, detail)).toBe(name)
})

const QUOTED = { bidOpenMode: 2, evaluationMode: 2 }
it.each([
  ['31', TENDER, {}, { 31: {} }, 1],
  ['31', TENDER, {}, { 31: {}, 36: {} }, 2],
  ['51', TALKS, QUOTED, {}, 1],
  ['51', TALKS, {}, {}, 0],
  ['61', TALKS, {}, {}, 2],
  ['61', TALKS, QUOTED, {}, 0],
  ['61', BIDDING, {}, {}, 0],
  ['61', PRE, {}, {}, 0],
  ['51', { purchaseMode: 22, solicitationStage: 2 }, QUOTED, {}, 0],
])('item %s of %j with %j and %j leads to so many records', (code, of, settings, details, count) => {
  expect(stepRecords(code, of, settings, new Map(Object.entries(details)))).toHaveLength(count)
})

const item = (itemCode: string | number, dataDetailMap: object | null, status: unknown = 1) => ({
  itemCode,
  status,
  dataDetailMap,
})
const progress = (...stepItemList: object[]) => ({
  bidSectionId: '8',
  bidSectionName: '施工一标段',
  purchaseMode: 1,
  purchaseProjectId: '7',
  stepList: [{ code: '1', name: '公告', status: 1, stepItemList }],
})

const OF_SECTION = { bidSectionId: '8', projectStage: 3, prefix: 'superviseSystem' }

it('tells how each item stands and what falls short, and no missing count as 0', async () => {
  const { page } = await openPage(section, OF_SECTION, {
    getProcessControlInfo: { leastSignUpBidderNum: 3, openNumber: 3 },
    getTenderProgress: progress(
      item('12', { signUpNum: 2, qualifiedNum: '2' }),
      item('13', { enquireNum: 5 }),
      item('31', { sellDoc: 1, docPrice: 1250 }),
      item('34', { controlPriceId: '1', controlPriceName: '限价' }),
      item('81', { winBidCandidateNum: 0 }, '0'),
      item('42', null),
      item('42', { potentialBidderNum: 4 }, null),
      item('36', {}),
    ),
  })
  const told = page.findAll('.step-told').map((one) => one.text())
  expect(told).toHaveLength(7)
  expect(told[0]).toContain('总共2家提交，--家已审核，其中2家审核通过；不满足数量要求；')
  expect(told[1]).toContain('总共5个澄清，其中--个未答复；')
  expect(told[2]).toContain('于/发布；/开始发售，/发售截止；标书价格12.5，已有--家购标；')
  expect(told[3]).toContain('情况说明：控制价清单限价，，于/发布；')
  expect(told[4]).toBe('中标候选人公示暂无信息')
  expect(told[5]).toBe('投标文件递交情况暂无信息查看递交情况')
  expect(told[6]).toContain('已有4家单位参与此项目，已有--家申请单位成功递交；--数量要求；')
})

it.each([
  [10, '竞价失败'],
  [1, '4'],
])('tells of a failed bidding, and of no other purchase, that it failed: mode %i', async (purchaseMode, state) => {
  const { page } = await openPage(section, OF_SECTION, {
    getProcessControlInfo: {},
    getTenderProgress: { ...progress(item('61', { status: 4 })), purchaseMode },
  })
  expect(page.get('.step-told').text()).toContain(`评标状态：${state}；`)
})

it('does not say that there are enough suppliers where the platform refuses what is demanded', async () => {
  const { page } = await openPage(section, OF_SECTION, {
    getProcessControlInfo: { success: false, errMessage: '无权查看' },
    getTenderProgress: progress(item('12', { qualifiedNum: 2 })),
  })
  expect(page.get('.step-told').text()).toContain('其中2家审核通过；--数量要求；')
})

it.each([
  ['22', { id: '1' }, '查看澄清问题', 'clarify-question-list', { businessId: '1', matterType: '3' }],
  [
    '34',
    { id: '1', inventoryDocId: '2', controlPriceId: '3', inventoryDocName: 'a&prefix=cg' },
    '查看工程/控制价文件',
    'inventory-detail',
    { inventoryId: '2', priceControlId: '3' },
  ],
  ['31', { id: '1' }, '查看文件下载情况', 'file-sale-detail-doc', { tenderDocId: '1' }],
  ['14', { id: '1' }, '查看交易证明书', 'transaction-certificate-dialog', { businessType: '4' }],
  [13, { id: '1' }, '查看澄清问题', 'clarify-question-list', { businessId: '1', matterType: '2' }],
  ['104', { id: '1' }, '查看试用结果', 'trial-result', { businessId: '9' }],
])('opens the record behind item %s with what it reads', async (code, detail, text, name, query) => {
  const { page } = await openPage(section, OF_SECTION, {
    getProcessControlInfo: { tradeCertificateGenerateStep: 4 },
    getTenderProgress: progress(item(code, detail), item('36', {})),
    getByTenantId: { createType: 2 },
    getByBidId: { detailDtos: [{ id: '9' }] },
  })
  await tap(page, text)
  expect(topScreen()!.route.split('/').at(-1)).toBe(name)
  expect(topScreen()!.query).toMatchObject({
    ...{ bidSectionId: '8', purchaseProjectId: '7', prefix: 'superviseSystem', detailTitle: text },
    ...query,
  })
  expect(topScreen()!.query).not.toHaveProperty('inventoryDocName')
})

it('changes between the two stages of a pre-qualification and asks for the settings once', async () => {
  const pre = { ...progress(item('11', {})), qualificationExaminationType: 1, arrivePostStage: true }
  const answers = { getProcessControlInfo: {}, getTenderProgress: pre }
  const { page, sentTo } = await openPage(section, { ...OF_SECTION, projectStage: 1 }, answers)
  expect(page.text()).toContain('预审公告')
  await tap(page, '切换后审阶段')
  expect(page.text()).toContain('切换预审阶段')
  expect(page.text()).toContain('采购公告')
  expect(sentTo('getTenderProgress').map(({ projectStage }) => projectStage)).toEqual(['1', '3'])
  expect(sentTo('getProcessControlInfo')).toHaveLength(1)

  Object.assign(answers, { getTenderProgress: new Error('offline') })
  await tap(page, '切换预审阶段')
  expect(page.text()).toContain('重新加载')
})

/** A line stands in the place of each record. */
async function openDetail(getTenderProgress: object, query: typeof OF_SECTION) {
  answerCalls({ getProcessControlInfo: {}, getTenderProgress })
  const record = defineComponent(() => {
    const { projectStage } = useQuery()
    return () => h('p', `第${projectStage}阶段的公告`)
  })
  const find = (route: string) => ({ load: async () => (route.endsWith('supervise-detail') ? detail : record) })
  installScreens({ find })
  relaunch('/packages_project/pages-supervise/supervise-detail', query)
  const page = await drawTopScreen()
  await flushPromises()
  return page
}

it('shows the record of the other stage after a change, also where the step has the same code', async () => {
  const pre = { ...progress(item('11', {})), qualificationExaminationType: 1, arrivePostStage: true }
  const page = await openDetail(pre, { ...OF_SECTION, projectStage: 1 })
  expect(page.text()).toContain('第1阶段的公告')
  await tap(page, '切换后审阶段')
  await flushPromises()
  expect(page.text()).toContain('第3阶段的公告')
})

it('looks for no record behind an item that is not reached', async () => {
  const page = await openDetail(progress(item('11', null, 0)), OF_SECTION)
  expect(page.text()).toContain('暂无信息')
})

it('lists the sections of all units once these are known, and what is asked for afterwards', async () => {
  const answers: Record<string, unknown> = {
    getValidAllList: [],
    findAllMenus: [],
    corpList: { success: false, errMessage: '暂无权限' },
    getBidPage: { list: [{ id: '8', purchaseProjectName: '综合管廊' }], totalCount: 1 },
  }
  const { page, sentTo } = await openPage(lists, {}, answers)
  expect([page.text().includes('暂无权限'), sentTo('getBidPage')]).toEqual([true, []])

  answers.corpList = [
    { dataId: 'a', dataName: '甲', dataType: '1' },
    { dataId: 'b', dataName: '乙', dataType: '2' },
  ]
  await tap(page, '重新加载')
  expect(sentTo('getBidPage')).toMatchObject([
    { tenantLevel: false, tendererNames: ['a', 'b'], dataPrivilege: { 1: ['a'], 2: ['b'] } },
  ])

  await page.find('[aria-label=筛选]').trigger('click')
  await page.find('[aria-label=采购标段编号]').setValue('LC')
  await tap(page, '乙')
  await tap(page, '确定')
  expect(sentTo('getBidPage')[1]).toMatchObject({ bidSectionCode: 'LC', dataPrivilege: { 1: ['a'] } })
  await page.find('[aria-label=筛选]').trigger('click')
  await tap(page, '重置')
  await tap(page, '确定')
  expect(sentTo('getBidPage')[2]).toMatchObject({ tendererNames: [], dataPrivilege: {} })
  expect(sentTo('getBidPage')[2]).not.toHaveProperty('bidSectionCode')
})

it('keeps the sections with their project when another one has come before it', async () => {
  const project = (id: string) => ({ id, purchaseProjectName: `项目${id}`, status: 1 })
  const answers = {
    getValidAllList: [],
    findAllMenus: [],
    corpList: [],
    projectPage: { list: [project('1')] },
    getList: [{ id: '11', bidSectionName: '施工一标段' }],
  }
  const { page } = await openPage(projects, {}, answers)
  await tap(page, '展开')
  answers.projectPage = { list: [project('2'), project('1')] }
  page.findComponent(PullRefresh).vm.$emit('refresh')
  await flushPromises()
  const cards = page.findAll('.list-card').map((card) => card.text())
  expect(cards.map((card) => card.includes('施工一标段'))).toEqual([false, true])
})

it('filters among all units, also for whoever wants to before these are known', async () => {
  const { call: corpList, answer } = byHand()
  const answers = { getValidAllList: [], findAllMenus: [], corpList, getBidPage: { list: [] } }
  const { page, sent } = await openPage(lists, {}, answers)
  await page.find('[aria-label=筛选]').trigger('click')
  await answer(0, [{ dataId: 'a', dataName: '甲', dataType: '1' }])
  await page.find('[aria-label=采购标段编号]').setValue('LC')
  await tap(page, '确定')
  expect(sent.at(-1)!.data).toMatchObject({ bidSectionCode: 'LC', tendererNames: ['a'] })
})

it.each([
  [[{ id: '1', tradeDomainName: '工程建设' }], '1'],
  [[{ id: '1' }, { id: '2' }], ''],
  [[], ''],
])('warnings of a platform with the fields of trade %j are asked for with %j', async (getValidAllList, tradeModeId) => {
  const answers = { getValidAllList, getWarnMatterList: [], getList: [], getAllRiskInfo: { list: [] } }
  const { sentTo } = await openPage(warnings, {}, answers)
  expect(sentTo('getAllRiskInfo')).toMatchObject([
    { tradeModeId, powerCode: 'projectWarningForSupervise', riskLevel: '' },
  ])
})

it('a supplier has quoted also where there is only a first or only a final price', async () => {
  const getOpenBidDocInfo = [
    { finalPrice: 700 },
    { quotedPrice: 800, finalPrice: null },
    { quotedPrice: 900, finalPrice: 0 },
    {},
  ]
  const { page } = await openPage(quotations, {}, { getOpenBidDocInfo })
  await flushPromises()
  expect(page.text().match(/[789]|[已未]报价/g)).toEqual(['7', '已报价', '8', '已报价', '9', '已报价', '未报价'])
})

it('asks for a period that ends now in milliseconds, and for a chosen one in words', () => {
  for (const day of [5, 6]) {
    const [startTime, endTime] = [new Date(2026, 2, day - 7), new Date(2026, 2, day, 10)].map(Number)
    clock.set(() => endTime!)
    expect(queryOf({ ...emptyFilter(), period: 1 })).toMatchObject({ startTime, endTime })
  }
  clock.reset()
  const chosen = { period: CUSTOM, startTime: new Date(2026, 2, 1, 8, 30).getTime(), endTime: '' } as const
  expect(queryOf({ ...emptyFilter(), ...chosen })).toMatchObject({ startTime: '2026-03-01 08:30:00', endTime: '' })
})
