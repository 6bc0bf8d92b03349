import { expect, it } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import confiscation from '../bond-not-return/bond-not-return-apply-detail'
import bondReturn from './bid-bond-return'
import returnList from './bid-bond-return-list'

it.each([
  [{ payType: 104, returnStatus: 2 }, '保函无需退还'],
  [{ payType: 103, returnStatus: 2, returnType: 2 }, '线下退还'],
  [{ payType: 103, returnStatus: 2, returnType: 1 }, '已退还'],
  [{ payType: 103, returnStatus: 6 }, '--'],
])('tells what became of a bond: %j', async (bond, status) => {
  const answers = {
    getBidBondReturnDetail: { returnType: 3 },
    getBidBaseInfo: { bidStatus: 6 },
    getNeedReturnBidBond: [{ ...bond, payAmount: 150 }],
  }
  const { sent, shown } = await openRecord(bondReturn, { bidSectionId: '31' }, answers)
  expect(shown()).toMatchObject({ '标段/包状态': '中止', 退还方式: '3', '保证金金额（元）': '1.5', 退还状态: status })
  expect(sent.find(({ path }) => path.endsWith('getNeedReturnBidBond'))!.data).toEqual({
    returnType: '3',
    bidSectionId: '31',
  })
})

it.each([
  [{ bidSectionId: '31', purchaseProjectId: '9' }, 'getReturnListForBid'],
  [{ purchaseProjectId: '9' }, 'getReturnListForProject'],
  [{}, 'getAllReturnListForManager'],
])('lists the applications within reach of %j', async (query, call) => {
  const rows = [
    { id: '1', status: 4, finalConfirmStatus: 1, purchaseProjectType: 'A', bidSectionId: '32' },
    { id: '2', status: '1' },
  ]
  const answers = { [call]: { list: rows }, findAllMenus: [{ id: 'A', dictName: '工程类' }] }
  const details = { getBidBondReturnDetail: {}, getBidBaseInfo: {}, getNeedReturnBidBond: [] }
  const { page, sent, shown, tap } = await openRecord(returnList, query, { ...answers, ...details })
  expect(sent[0]!.data).toEqual(query)
  expect(shown()).toMatchObject({ 项目类型: '工程类', 状态: '财务审核通过' })
  expect(page.text()).not.toContain('内部审批中')

  await tap('查看详情')
  expect(sent.find(({ path }) => path.endsWith('getBidBondReturnDetail'))!.data).toEqual({ id: '1' })
  expect(sent.find(({ path }) => path.endsWith('getBidBaseInfo'))!.data).toEqual({ bidSectionId: '32' })
})

it('marks the bonds that are to be kept, and shows from which account each was paid', async () => {
  const answers = {
    getBidBonConfiscateVO: { confiscateReason: 0, bidBondIdList: ['2'] },
    getBidBaseInfo: { bidStatus: 1 },
    getNeedConfiscateBidBond: [
      { id: '1', status: 3, accountNum: '6222' },
      { id: '2', status: 7, accountNum: '6333' },
    ],
  }
  const { page, shown, tap } = await openRecord(confiscation, {}, answers)
  expect(shown()['标段/包状态']).toBe('流标')
  const blocks = page
    .findAll('.record-block')
    .map((bond) => [bond.get('.state-tag').text(), bond.get('input').element.checked])
  expect(blocks).toEqual([
    ['已缴纳', false],
    ['不予退还失败', true],
  ])
  await tap('查看付款账户', 1)
  expect(page.get('.drawer-body').text()).toBe('开户银行名称--银行账号6333')
})
