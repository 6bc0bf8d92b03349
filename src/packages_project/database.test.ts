import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import { clock, openScreens } from '@/kit'
import { notices } from '@/kit/notices'
import { tap } from '@/kit/app.testing'
import { openPage } from '@/server/openPage.testing'
import { session } from '@/session'
import MoneyFlow from './database/MoneyFlow.vue'
import { amendparameter, KINDS } from './database/queries'
import QueryFilter from './database/QueryFilter.vue'
import SecondLevel from './database/SecondLevel.vue'
import query from './pages-database/data-query.vue'
import quick from './pages-database/quick-template.vue'
import work from './pages-database/database-work.vue'
import board from './pages-database/data-statistics.vue'
import report from './pages-database/data-report.vue'

vi.mock('@/components/charts/draw', () => ({ drawIn: () => ({ draw() {}, dispose() {} }) }))
const createDownload = vi.hoisted(() => vi.fn())
vi.mock('@/components/files/openRemoteFile', () => ({ createDownload }))
beforeEach(() => session.token.set('mine'))

it.each([
  [{ enableModel: 'gzwProjectCatalogConfig,ofAnotherBoard' }, 'gzwProjectCatalogConfig,ofAnotherBoard,tradingOverview'],
  [null, 'tradingOverview'],
])('hides the blocks that a person does without, and keeps what it does not know: %j', async (before, enableModel) => {
  const { page, sent } = await openPage(
    board,
    {},
    {
      getData: { publishAmount: 98765, publishNumber: 3 },
      systemTime: clock.now(),
      getByPersonId: before,
    },
  )
  expect(sent.find(({ path }) => path.endsWith('getData'))!.data).toEqual({
    largeScreenRecordId: 0,
    largeScreenType: 9,
  })
  expect([page.text().includes('98765万元'), page.text().includes('国资委采购目录数量与金额汇总')]).toEqual([
    true,
    !before,
  ])

  await page
    .findAll('button')
    .find((button) => button.text() === '筛选')!
    .trigger('click')
  await tap(page, '交易情况一览')
  await tap(page, '确定')
  expect(sent.at(-1)!.data).toEqual({ enableModel })
  expect(page.text()).not.toContain('98765万元')
})

it.each([
  [[{ bargainAmountSn: 1.5, bargainAmountSw: 1 }, { bargainAmountSn: 2.5 }], /5万元省内4万元 80%省外1万元 20%/],
  [[], /0万元省内0万元 0%省外0万元 0%/],
])('tells what stays in the province: %j', (rows, text) => {
  expect(mount(MoneyFlow, { props: { rows } }).text()).toMatch(text)
})

it('shows what a slice of a catalogue consists of, as shares of that slice', async () => {
  const rows = [
    { sasacFirstName: '工程', sasacsecondname: '市政', sasacsecondnum: 3 },
    { sasacFirstName: '货物', sasacsecondname: '建材', sasacsecondnum: 9 },
  ]
  const ask = vi.fn(async () => ({ success: true, data: rows }))
  const chart = { kind: 'ring', category: 'sasacsecondname' }
  const props = {
    breakdown: { own: 'sasacFirstName', chart, figures: [['sasacsecondnum', ask]] },
    choice: 0,
    name: '工程',
    value: 12,
    period: { startTime: Date.parse('2025-12-23T04:00Z'), endTime: Date.parse('2026-12-23T04:00Z') },
  }
  const page = mount(SecondLevel, { props: props as never })
  await flushPromises()
  expect(ask).toHaveBeenCalledWith({ startTime: '2025-12-23', endTime: '2026-12-23' })
  expect(page.get('.ring-legend').text()).toBe('市政325%')
})

it('exports the ranking for the year and in the order that is shown', async () => {
  const { page } = await openPage(
    report,
    {},
    {
      getData: {
        zhfwptjyxmpmqkList: [
          { companyName: '城投', bargainAmount: 17 },
          { companyName: '水务', bargainAmount: '9' },
        ],
      },
      systemTime: new Date(2024, 1, 29, 10).getTime(),
    },
  )
  const companies = () => page.findAll('tbody td:nth-child(2)').map((cell) => cell.text())
  expect(companies()).toEqual(['城投', '水务'])
  await tap(page, '导出报表')
  await tap(page, '项目金额(万元)')
  expect(companies()).toEqual(['水务', '城投'])
  await tap(page, '导出报表')
  await flushPromises()
  const asked = { startTime: '2023-02-28', endTime: '2024-02-29', detailCode: '13' }
  expect(createDownload.mock.calls.map(([, ...given]) => given)).toEqual([
    [{ ...asked, orderBy: 'priceDesc' }, '交易项目情况.xlsx'],
    [{ ...asked, orderBy: 'priceAsc' }, '交易项目情况.xlsx'],
  ])
})

it.each([
  ['供应商查询', { prefix: 'supplierSystem', identity: 'supplierSystem' }],
  ['标段查询', { prefix: 'purchaseSystem', type: 'bidding' }],
])('opens "%s" for the identity that sees it, and leaves the chosen one alone', async (text, query) => {
  session.identity.set('superviseSystem')
  const { page } = await openPage(work)
  await page
    .findAll('button')
    .find((row) => row.text() === text)!
    .trigger('click')
  expect([openScreens().at(-1)!.query, session.identity.get()]).toEqual([query, 'superviseSystem'])
})

const FILLED = {
  trading: '',
  purchasingAgent: [],
  kbimeAll: [new Date(2026, 2, 1, 8).getTime(), undefined],
  warehouseEntryTime: [new Date(2025, 0, 1).getTime()],
  projectParticipationTime: [new Date(2026, 0, 1).getTime(), new Date(2026, 5, 1).getTime()],
  subjectType: [2],
  isBidWinner: [0, 1],
}
it.each([
  [1, { kbTime: '2026-03-01 08:00:00' }],
  [2, { startTime: '2025-01-01 00:00:00', subjectType: [2] }],
  [3, { startTime: '2026-01-01 00:00:00', endTime: '2026-06-01 00:00:00', isBidWinner: [0, 1] }],
  [4, {}],
])('details of kind %i are narrowed by what was filled in for them alone', (type, sent) => {
  expect(amendparameter(KINDS[type - 1]!, FILLED)).toEqual(sent)
})

it('a moment that narrows a search can be taken back', async () => {
  const noon = new Date(2026, 2, 1, 12).getTime()
  const filled = reactive({ kbimeAll: [noon, noon] })
  const fields = KINDS[0]!.fields
  const page = mount(QueryFilter, { props: { fields, offered: {}, modelValue: filled } })
  await page.get('[aria-label="清空开标时间（开始）"]').trigger('click')
  expect(amendparameter({ fields }, filled)).toEqual({ jbTime: '2026-03-01 12:00:00' })
})

const COLUMNS = [
  { id: '1', detailName: '标段', detailCode: 'a' },
  { id: '2', detailName: '采购人', detailCode: 'b' },
]
const QUERY = {
  getDataColnumListByDetailCode: COLUMNS,
  getExportTemplateByTemplateCategory: [{ id: '7', templateName: '概览' }],
  getDetailCodeByTemplateId: COLUMNS.slice(0, 1),
  '1531103506520342557': { list: [{ a: '施工一标段', b: '城投' }], totalCount: 1 },
}

it('searches by the columns of a template, and forgets them with their kind', async () => {
  const { page, sent } = await openPage(query, {}, QUERY)
  const results = () => document.querySelector('.query-result')?.textContent ?? page.find('.query-result').text()
  await tap(page, '查询')
  expect(sent.some(({ path }) => path.includes('/page/'))).toBe(false)
  await tap(page, '概览')
  await tap(page, '查询')
  expect(results()).toMatch(/标段\s*施工一标段/)
  expect(results()).not.toContain('采购人')

  await tap(page, '用户明细数据')
  expect(page.findAll('[aria-pressed=true]')).toEqual([])
})

it('a template whose columns did not come takes away none, and can be chosen again', async () => {
  let columns: object = new Error('no connection')
  const { page } = await openPage(query, {}, { ...QUERY, getDetailCodeByTemplateId: () => columns })
  const chosen = () => page.findAll('[aria-pressed=true]').map((chip) => chip.text())
  await tap(page, '采购人')
  await tap(page, '概览')
  expect(chosen()).toEqual(['采购人'])
  columns = COLUMNS.slice(0, 1)
  await tap(page, '概览')
  expect(chosen()).toEqual(['概览', '标段'])
})

it.each([
  ['made', true, '新建成功！'],
  ['not made', false, '请求异常'],
  ['perhaps made', true, '未能确认是否已提交，请稍后核对'],
])('a new template whose answer got lost is told as %s, and listed if it has arrived', async (_, arrives, text) => {
  const templates = [{ id: '7', templateName: '概览' }]
  const failures = text.startsWith('未能确认') ? [undefined, new Error('no connection')] : []
  const { page } = await openPage(
    query,
    {},
    {
      ...QUERY,
      getExportTemplateByTemplateCategory: () => failures.shift() ?? [...templates],
      add() {
        if (arrives) templates.push({ id: '8', templateName: '概览' })
        return new Error('no connection')
      },
    },
  )
  await tap(page, '+新建模板')
  await page.get('.new-template input').setValue('概览')
  await page.get('.new-template [aria-pressed]').trigger('click')
  await tap(page, '确认')
  await vi.waitFor(() => expect(notices.toast?.text).toBe(text))
  await vi.waitFor(() => expect(page.text()).toContain(templates.map((one) => one.templateName).join('')))
})

it('finds prepared searches by their very words, and runs one without a filter', async () => {
  const { page, sent } = await openPage(
    quick,
    {},
    {
      ...QUERY,
      getExportTemplateByTemplateCategory: ({ templateCategory }: { templateCategory: number }) =>
        templateCategory === 1 ? [{ id: '7', templateName: '概览(月)' }] : [],
    },
  )
  const titles = () => page.findAll('h2').map((title) => title.text())
  expect(titles()).toHaveLength(4)
  await page.find('input').setValue('(月')
  await page.find('form').trigger('submit')
  expect(titles()).toEqual(['标段明细数据'])
  await page.find('.menu-rows button').trigger('click')
  await flushPromises()
  expect(sent.at(-1)!.data).toEqual({
    ...{ pageNo: 1, pageSize: 10, orderBy: 'default' },
    dataPrivilegeCode: 'dataSearchForDataAnalyse',
  })
})
