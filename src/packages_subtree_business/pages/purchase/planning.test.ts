import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import { session } from '@/session'
import { changeUnit } from '../../shared/planItems'
import programme from '../purchase-programme/purchase-programme-detail'
import strategy from '../purchase-strategy/strategy-detail'
import demandScreen from './purchaseDemandDetail'
import application from './purchase-apply-detail'
import plan from './purchase-plan-detail'

const query = { businessId: '7' }

it.each([
  [{ planType: '1', templateId: '8' }, ['CGGL-111'], '8'],
  [{ planType: 2, materialType: 2, templateId: null }, ['CGGL-121', 'CGGL-122'], '123123'],
  [{ planType: 3, materialType: 2, templateId: '8' }, ['CGGL-131', 'CGGL-133'], '8'],
  [{ planType: '5', templateId: '8' }, ['CGGL-132'], '8'],
])('a plan %j is read by the forms %j', async (getDetail, forms, template) => {
  const { sent } = await openRecord(plan, query, { getDetail })
  const asked = sent.filter(({ path }) => path.endsWith('getDomainFormField')).map(({ data }) => data)
  expect(asked.map(({ formCode }) => formCode)).toEqual(forms)
  expect(asked[0].tradeDomainTemplateSettingId).toBe(template)
})

const item = { materialName: '水泵', reckonAmount: 3_000_000, extMap: { colour: '红' } }
const columnInfos = [
  { columnNameCn: '名称', columnNameEn: 'materialName', showStatus: 1 },
  { columnNameCn: '预估金额', columnNameEn: 'reckonAmount', unit: '万元', showStatus: 1 },
  { columnNameCn: '颜色', columnNameEn: 'colour', showStatus: 1 },
  { columnNameCn: '内部编码', columnNameEn: 'innerCode', showStatus: 0 },
]

it.each([
  ['万元', '3'],
  ['元', '30000'],
])('names the items of a plan by the columns that the platform shows, amounts in %s', async (unit, amount) => {
  const getDetail = { isMaterial: true, materialType: 1, formCodeId: '9' }
  const inUnit = columnInfos.map((column) => (column.unit ? { ...column, unit } : column))
  const answers = { getDetail, getItemModels: [item], getMaterialDetailFormInfo: { columnInfos: inUnit } }
  const { shown } = await openRecord(plan, query, answers)
  expect(shown()).toMatchObject({ 名称: '水泵', [`预估金额（${unit}）`]: amount, 颜色: '红' })
  expect(shown()).not.toHaveProperty('内部编码')
})

it('brings amounts back to whole cents', () => {
  const projects = [{ budget: 2_010_000 }]
  expect(changeUnit(changeUnit(projects, 2, 2), 1, 2)).toEqual(projects)
})

it.each([
  ['plan', plan],
  ['application', application],
])('shows the items of a %s also where their kind is missing', async (_, screen) => {
  const getDetail = { id: '7', isMaterial: true, formCodeId: '9' }
  const answers = { getDetail, getItemModels: [item], getMaterialDetailFormInfo: { columnInfos } }
  const { shown } = await openRecord(screen, query, answers)
  expect(shown()).toMatchObject({ 名称: '水泵' })
})

const price = { key: 'price', name: '限价', detailType: 'input-number', createType: 'custom', format: 'money', unit: 2 }

it.each([
  ['plan', plan, '序号2'],
  ['application', application, ''],
])('reads what the platform has added to the projects of a %s as their form does', async (_, screen, order) => {
  const { page } = await openRecord(screen, query, {
    getDetail: { id: '7', isMaterial: true, materialType: 2 },
    getItemModels: [{ order: 2, projectName: '管廊', projectType: 'A', budget: 5_000_000, extMap: { price: 12_345 } }],
    getCustomFieldByCode: [{ extensions: JSON.stringify(price) }],
    getDomainFormField: [{ extensions: JSON.stringify({ key: 'projectName', config: { label: '工程名称' } }) }],
    getDictTypeCodeByParentId: [{ id: 'A', dictName: '工程' }],
  })
  expect(page.find('.record-block').text()).toMatch(new RegExp(`工程名称管廊${order}限价123\\.45元.*项目类型工程.*5$`))
})

it.each([
  ['a plan of the year', { planType: 3, sencondPlanPartList: [{ projectType: 'A' }] }],
  ['related plans', { relationDataType: 1, relationPlanPartList: [{ projectType: 'A' }] }],
  ['related demands', { relationDataType: 2, relationPlanPartList: [{ projectType: 'A' }] }],
])('names the type of project in %s, whose platform sends its id', async (_, getDetail) => {
  const { page } = await openRecord(plan, query, {
    getDetail,
    getDictTypeCodeByParentId: [{ id: 'A', dictName: '工程' }],
  })
  expect(page.get('.record-block').text()).toContain('项目类型工程')
})

it.each([
  ['plan', plan],
  ['application', application],
])('names the type of a %s’s project also where it comes as a number', async (_, screen) => {
  const answers = { getDetail: { id: '7', projectType: 1 }, getDictTypeCodeByParentId: [{ id: 'A', dictName: '设备' }] }
  expect((await openRecord(screen, query, answers)).shown().项目类型).toBe('工程')
})

it('misses nothing of an annual plan, which names no field of trade and no pattern', async () => {
  const refused = { success: false, errMessage: 'tradeDomainId不能为空' }
  const answers = { getByTradeDomainId: refused, getPurchaseMethodListByOrganizeId: refused }
  const { page } = await openRecord(plan, query, { ...answers, getDetail: { planType: 3, transFieldId: null } })
  expect(page.text()).toContain('子计划')
  expect(page.text()).not.toContain('部分内容未能加载')
})

it('shows an application whose plan and choices are refused', async () => {
  const getDetail = { id: '7', planId: '6' }
  const refused = { success: false, errMessage: '无权查看' }
  const { page } = await openRecord(application, query, {
    getDetail,
    getItemModels: refused,
    getFrameAgreementPage: {},
  })
  expect(page.text()).toContain('采购协议')
  expect(page.text()).toContain('没有数据')
})

it.each([
  ['plan', plan, { isMaterial: true, materialType: 2, formCodeId: '9' }],
  ['application', application, { id: '7', isMaterial: false, formCodeId: '9' }],
  ['demand', demandScreen, { demandName: '水泵', haveDetail: false, materialDetailId: '9' }],
])(
  'leaves the decision on a %s without materials, for which the platform has no columns',
  async (_, screen, record) => {
    const todo = { ...query, taskId: '6', busType: 'purchaseApply-approve' }
    const task = { qryTaskForCurrentPerson: { status: 1, operable: true }, qryTaskSetting: {} }
    const loaded = { getDetail: record, getById: record, getFrameAgreementPage: {} }
    const getItemModels = 'isMaterial' in record && record.isMaterial ? [] : { success: false, errMessage: '没有明细' }
    const none = { getMaterialDetailFormInfo: null, getItemModels }
    const { page } = await openRecord(screen, todo, { ...task, ...loaded, ...none })
    await vi.waitFor(() => expect(page.text()).toContain('通过'))
  },
)

it.each([
  ['purchaseCancelDemand-1', true],
  ['purchaseDemand-1', false],
])('tells why a demand was given up: %s %s', async (busType, isTold) => {
  const { page } = await openRecord(demandScreen, { ...query, busType }, { getById: { cancelReason: '改由调拨' } })
  expect(page.text().includes('改由调拨')).toBe(isTold)
})

/** This service sends its ids as numbers. */
const modes = [
  {
    id: 41,
    name: '集中',
    settingVos: [{ purchaseMethodId: 31, purchasingMethodName: '公开招标', dictNodeCode: '1' }],
  },
]
const HOME = { currency: '1', unit: '3', bidSectionBudget: 2_010_000 }

it.each([
  [[{ dictCode: '1', children: [{ dictCode: '3', dictName: '万元' }] }], '201万元', { currency: 1 }],
  [[{ dictCode: '1', children: [{ dictCode: '4', dictName: '%' }] }], '5%', { unit: '4', bidSectionBudget: 5 }],
  [[], '2010000元', {}],
])('tells a budget with its unit where the platform names %j', async (circleFindAllByDictTypeCode, budget, own) => {
  const outOfUse = {
    purchaseModeId: '37',
    purchaseModeName: '询价',
    judgingPrinciples: '79',
    judgingPrinciplesName: '最低价法',
  }
  const getById = { ...HOME, bidSectionBudget: 201_000_000, ...own, ...outOfUse }
  const { shown } = await openRecord(programme, query, { getById, circleFindAllByDictTypeCode })
  expect(shown()).toMatchObject({ '标段（包）预算': budget, 采购方式: '询价', 评审原则: '最低价法' })
})

it.each([
  ['5', '招标采购部'],
  ['6', '--'],
])('takes nobody who reads a programme for its applicant, of department %s', async (applyDepartmentId, department) => {
  const { shown } = await openRecord(programme, query, {
    getById: { applyDepartmentId },
    getUserInfo: { userName: '审批人', phone: '139', deptList: [{ id: '5', deptName: '招标采购部' }] },
  })
  expect(shown()['申请人']).toBe(department)
})

it('leaves the decision on a programme under a framework agreement, which has no form for documents', async () => {
  const todo = { ...query, taskId: '6', busType: 'purchaseScheme-approve' }
  const task = { qryTaskForCurrentPerson: { status: 1, operable: true }, qryTaskSetting: {} }
  const { page } = await openRecord(programme, todo, { ...task, getById: { ...HOME, schemeType: 2 } })
  await vi.waitFor(() => expect(page.text()).toContain('通过'))
})

it.each([
  ['on the limit', HOME, 2_010_000, false],
  ['above it', HOME, 2_009_999, true],
  ['without a strategy', HOME, undefined, false],
  ['in dollars', { currency: '2', unit: '1', bidSectionBudget: 300 }, 149, true],
  ['in dollars, on the limit', { currency: '2', unit: '1', bidSectionBudget: 300 }, 150, false],
])('says that a budget %s changes the way to purchase: %j with %s', async (_, budget, budgetMax, isChanged) => {
  const getById = {
    ...budget,
    templateId: '8',
    projectType: 'A',
    purchaseModeId: '31',
    purchasePatternId: '41',
    tradeModeId: '11',
    tenderOrganizeFormId: '21',
    additionalNotes: '工期紧',
  }
  const { page, shown } = await openRecord(programme, query, {
    getById,
    getUserInfo: { deptList: null },
    circleFindAllByDictTypeCode: [{ dictCode: '1', dictName: '人民币', children: null }],
    listAllRates: [{ convertRate: 0.5 }],
    getPurchaseMethodListByOrganizeId: modes,
    getByTradeModeAndOrganizeForm: budgetMax ? [{ projectType: 'A', budgetMax, fitPurchaseMode: ['31'] }] : [],
  })
  await vi.waitFor(() => expect(shown()['采购方式']).toBe('公开招标'))
  await flushPromises()
  expect('原因补充说明' in shown()).toBe(isChanged)
  expect(page.text()).not.toContain('部分内容未能加载')
})

it('does not say that a strategy allows no way to purchase while their names are missing', async () => {
  const strategyItemList = [{ cataId: '11', purchasePatternId: '41', fitPurchaseMode: ['31'], purchaseType: 1 }]
  const refused = { success: false, errMessage: '无权查看' }
  const { shown } = await openRecord(strategy, query, {
    getStrategyById: { strategyItemList },
    getPurchaseMethodListByOrganizeId: refused,
  })
  expect(shown()).toMatchObject({ 采购模式: '…', 适用采购方式: '…', 发布形式: '公开' })
})

it.each([
  ['11', '市政科', '工程部/市政科'],
  ['62', '设备处', '设备处'],
])('names the department %s, also one of another company', async (id, name, shownAs) => {
  const treeList = [{ nodeId: '1', nodeName: '工程部', subNodeList: [{ nodeId: '11', nodeName: '市政科' }] }]
  session.user.set({ subjectInfo: { id: '5' } } as never)
  const getById = { demandDepartmentId: id, demandDepartmentName: name }
  const { shown } = await openRecord(demandScreen, query, { getById, treeList })
  await vi.waitFor(() => expect(shown().需求部门).toBe(shownAs))
})

it('names a company below the one that reads its strategy', async () => {
  const units = { nodeId: 5, nodeName: '集团', subNodeList: [{ nodeId: 6, nodeName: '水务公司' }] }
  for (const [reply, name] of [
    [units, '水务公司'],
    [{ success: false }, '6'],
  ]) {
    const answers = { getStrategyById: { tendererUnits: '6' }, getChildCorpNodeByTenantId: reply }
    expect((await openRecord(strategy, query, answers)).shown().采购单位).toBe(name)
  }
})
