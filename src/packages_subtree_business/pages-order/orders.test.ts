import { expect, it, vi } from 'vitest'
import { clock } from '@/kit'
import { openRecord } from '@/records/openRecord.testing'
import contractDraft from '../pages-transaction/contract-library/contract-draft'
import contractSign from '../pages-transaction/contract-library/contract-sign'
import enquiry from './enquiry-manage/check'
import orderDetail from './order-management/order-detail'

const columns = [
  { columnNameCH: '名称', columnNameEN: 'name' },
  { columnNameCH: '数量', columnNameEN: 'amount' },
]

it('sums up the goods of an order exactly, also beside a row that can not be read', async () => {
  const rows = [
    '{"name":"砂浆","amount":3,"taxUnitPrice":0.1}',
    '{"name":',
    '',
    '{"name":"钢筋","amount":"2","taxUnitPrice":10}',
  ]
  const { page, shown } = await openRecord(
    orderDetail,
    { businessId: '5' },
    {
      getOrder: { relationType: '2', percent: '30|0|0|0|0|5', othenName: '运费', cacheId: '8', status: 1000 },
      getDdColumn: { colValue: JSON.stringify(columns) },
      pageDdInventory: { list: rows.map((rowValue) => ({ rowValue })) },
      getSupplier: { consignee: '孟清和' },
    },
  )
  expect(shown()).toMatchObject({
    '含税总价（元）': '20.3',
    币种: '人民币',
    '预付款%': '30%',
    '运费%': '5%',
    订单状态: '--',
  })
  expect(page.text()).toContain('合同编号')
  expect(page.text()).toContain('钢筋')
})

it.each([
  ['all of its goods', 99, 1, '含税总价（元）50'],
  ['all of its goods, of which it never sends more than two,', 2, 9, '含税总价（元）50'],
  ['all of its goods, of which it refuses to send more than two,', 2, 9, '含税总价（元）50', true],
  ['nothing of them while some are missing', 2, 1, '部分内容未能加载'],
])('sums up %s where the platform sends them in pages', async (_, most, pages, shown, refuses = false) => {
  const rows = Array.from({ length: 5 }, (_, id) => ({ id, rowValue: '{"amount":1,"taxUnitPrice":10}' }))
  const pageDdInventory = ({ pageSize = 2, pageNum = 1 }) => {
    if (refuses && pageSize > most) return { success: false, errMessage: '每页条数过多' }
    const [size, page] = [Math.min(pageSize, most), Math.min(pageNum, pages)]
    return { list: rows.slice((page - 1) * size, page * size), totalCount: 5 }
  }
  const order = { getOrder: { orderName: '钢筋' }, getDdColumn: { colValue: '[]' }, pageDdInventory, getSupplier: null }
  const { page } = await openRecord(orderDetail, { businessId: '5' }, order)
  expect(page.text()).toContain(shown)
})

it.each([
  ['"1,200.00"', '--'],
  ['" 5 "', '15'],
])('tells the total of goods only where each price is a number: %s', async (other, total) => {
  const list = ['10', other].map((price) => ({ rowValue: `{"amount":1,"taxUnitPrice":${price}}` }))
  const order = { getOrder: {}, getDdColumn: { colValue: '[]' }, pageDdInventory: { list }, getSupplier: null }
  const { shown } = await openRecord(orderDetail, { businessId: '5' }, order)
  expect(shown()['含税总价（元）']).toBe(total)
})

it('draws no markup that stands in the place of a name', async () => {
  const colValue = '[{"columnNameCH":{"innerHTML":"<img>"},"columnNameEN":"name"}]'
  const order = {
    getOrder: {},
    getDdColumn: { colValue },
    pageDdInventory: { list: [{ rowValue: '{"name":"砂浆"}' }] },
  }
  const { page } = await openRecord(orderDetail, { businessId: '5' }, { ...order, getSupplier: null })
  expect([page.text().includes('砂浆'), page.find('.record img').exists()]).toEqual([true, false])
})

it.each([
  ['of a service, which lists no goods and which nobody receives', [], false],
  ['whose goods came without their columns', [{ rowValue: '{"name":"砂浆"}' }], true],
])('tells whoever decides on an order %s that something is missing: %s', async (_, list, isMissing) => {
  const task = { qryTaskForCurrentPerson: { status: 1, operable: true }, qryTaskSetting: {} }
  const order = { getOrder: { orderName: '设计' }, getDdColumn: null, pageDdInventory: { list }, getSupplier: null }
  const query = { businessId: '5', taskId: '6', busType: 'orderPublish-approve' }
  const { page } = await openRecord(orderDetail, query, { ...task, ...order })
  await vi.waitFor(() => expect(page.text()).toMatch(/通过$/))
  expect(page.text().includes('部分内容未能加载')).toBe(isMissing)
})

it.each([
  [{ endTime: 1 }, 2, '88'],
  [{ endTime: Number.MAX_SAFE_INTEGER }, 2, '价格未开启'],
  [{ endTime: null }, 2, '价格未开启'],
  [{ endTime: 1, openPrice: true, quoteSize: 1 }, 2, '价格未开启'],
  [{ endTime: 1, openPrice: true, quoteSize: 2 }, 2, '88'],
  [{ endTime: 1, openPrice: true, quoteSize: 2 }, undefined, '价格未开启'],
])('shows the prices of an enquiry %j only once they may be seen', async (getFirstStep, openSize, price) => {
  const { shown } = await openRecord(
    enquiry,
    { businessId: '5' },
    {
      getFirstStep,
      getSecondStep: { inquireRuleDTO: { openSize } },
      listByInquireId: [
        { supplierName: '甲', quotePrice: 88, endPrice: 88, quote: true, backStatus: '0', backTime: 1, negoPrice: 7 },
      ],
      circleFindAllByDictTypeCode: [],
      systemTime: clock.now(),
    },
  )
  expect(shown()).toMatchObject({ '报价(元)': price, '最终报价(元)': price, '谈判价(元)': '--', 谈判回复: '拒绝' })
})

it.each([
  [0, '价格未开启'],
  [1, '80'],
])('tells no negotiated price before the end, unless the deal %j is done', async (deal, price) => {
  const { shown } = await openRecord(
    enquiry,
    { businessId: '5' },
    {
      getFirstStep: { endTime: 1, negoEndTime: Number.MAX_SAFE_INTEGER },
      getSecondStep: {},
      listByInquireId: [{ quotePrice: 88, quote: true, nego: true, backStatus: 1, endPrice: 80, deal }],
      circleFindAllByDictTypeCode: [],
      systemTime: clock.now(),
    },
  )
  expect(shown()).toMatchObject({ '报价(元)': '88', '最终报价(元)': price })
})

it('tells no rule of an enquiry that it could not read', async () => {
  const answers = { getFirstStep: {}, getSecondStep: { success: false }, listByInquireId: [] }
  const { page } = await openRecord(enquiry, { businessId: '5' }, answers)
  expect(page.text()).toContain('供应商报价信息')
  expect(page.text()).not.toContain('价格开启限制')
})

it('takes nobody for refusing to negotiate who was never asked', async () => {
  const { shown } = await openRecord(
    enquiry,
    { businessId: '5' },
    { getFirstStep: {}, getSecondStep: {}, listByInquireId: [{ supplierName: '甲', nego: false, backStatus: 0 }] },
  )
  expect(shown()).toMatchObject({ 已发起谈判供应商: '否', 谈判回复: '--' })
})

it.each([
  ['甲公司', false],
  ['501', true],
])('a draft signed by %s needs the list of companies: %s', async (signingSubject, isNeeded) => {
  const answers = { detail: { signingSubject }, queryEmployeeByCondition: { success: false }, findAllMenus: [] }
  const { page } = await openRecord(contractDraft, { businessId: '5', prefix: 'contractSystem' }, answers)
  expect(page.text().includes('部分内容未能加载')).toBe(isNeeded)
})

it.each([
  ['contractTermination', true],
  ['contractChange', false],
])('shows who signs a contract in case of %s', async (key, hasInitiator) => {
  const counterpart = [
    { isOpposite: '2', counterpartName: '甲', signResult: '0' },
    { isOpposite: 1, counterpartName: '乙', signResult: 3, signOpinions: '价格有误' },
    { isOpposite: null, counterpartName: '丙' },
  ]
  const { page, shown, sent, tap } = await openRecord(
    contractSign,
    { businessId: '5', busType: `${key}-1`, prefix: 'contractSystem' },
    {
      viewContractSign: { counterpart, contractSignatureId: '7', contractFileId: '8' },
      queryEmployeeByCondition: [],
      findAllMenus: [],
      getPdfUrl: null,
      getProjectInfo: null,
    },
  )
  expect(shown()).toMatchObject({ 相对方名称: '乙', 本次签订结果: hasInitiator ? '同意签订' : '签订失败' })
  expect('发起方名称' in shown()).toBe(hasInitiator)
  expect(page.text()).not.toContain('丙')

  await tap('本次签订意见', -1)
  expect(page.get('.drawer-body').text()).toContain('价格有误')
  await tap('查看合同')
  expect(sent.at(-1)!.data).toEqual({ fileId: '7' })
})
