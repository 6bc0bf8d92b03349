import { expect, it } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import bidFileSubmit from './bid-file-submit'
import bidRejectionLetter from './bid-rejection-letter'
import bondPayment from './bond-payment'

it.each([
  [{ bidBondType: 1, bidBond: 250 }, { 保证金金额: '2.5元' }, '保证金比例'],
  [{ bidBondType: 2, bidBond: 5 }, { 保证金比例: '5%' }, '保证金金额'],
  [{ countBidBond: 0, bidBondEndTime: null }, { 已递交家数: '0', 截标时间: '--' }, '保证金金额'],
])('tells the bond of a section: %j', async (getBidBondAndBidBaseInfo, rows, hidden) => {
  const { page, shown } = await openRecord(bondPayment, {}, { getBidBondAndBidBaseInfo, getBidBondList: [] })
  expect(shown()).toMatchObject(rows)
  expect(hidden in shown()).toBe(false)
  expect(page.text()).toContain('没有数据')
})

it.each([
  [3, '已缴纳'],
  [6, '审核通过'],
])('opens a payment in state %i with what is known of it', async (status, state) => {
  const payment = { id: '6', bidderName: '磐石建筑', payType: 107, payAmount: 0, status }
  const answers = { getBidBondAndBidBaseInfo: {}, getBidBondList: [payment], getBidBondDetail: payment }
  const { page, tap, sent, shown } = await openRecord(bondPayment, {}, answers)
  expect(shown()).toMatchObject({ 供应商名称: '磐石建筑', 递交方式: '107', '金额(元)': '0', 缴纳状态: '审核通过' })

  await tap('查看详情')
  expect(sent.at(-1)!.data).toEqual({ id: '6' })
  expect(page.get('.drawer-body').text()).toMatch(new RegExp(`^详情.*投标人名称磐石建筑状态${state}$`))
})

it.each([
  ['2', '/bidDocQualification/'],
  ['3', '/biddoc/'],
  ['', '/biddoc/'],
])('lists what suppliers hand in at stage "%s"', async (projectStage, service) => {
  const answers = { bidDocBaseInfo: { countBidDoc: 0 }, getAllBidDocList: [{ status: 3 }] }
  const { sent, shown } = await openRecord(bidFileSubmit, { bidSectionId: '31', projectStage }, answers)
  expect(sent.every(({ path }) => path.includes(service))).toBe(true)
  expect(shown()).toMatchObject({ 已递交家数: '0家', 是否确认投标: '否', 递交状态: '签名中' })
})

it.each([
  [{ showPopWindow: '0' }, false],
  [{ showPopWindow: 1 }, true],
  [null, true],
])('shows the letters of those who gave up unless %j', async (getCancelBidSetting, hasLetter) => {
  const answers = { getCancelBidSetting, getByBidSectionId: { detailVOList: [{ bidderName: '磐石建筑' }] } }
  const { page, shown } = await openRecord(bidRejectionLetter, { busType: 'bidRejectionLetter' }, answers)
  expect('弃标函' in shown()).toBe(hasLetter)
  expect(page.text()).not.toContain('审批记录')
})
