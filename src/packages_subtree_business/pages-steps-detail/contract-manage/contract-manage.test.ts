import { expect, it } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import contractManage from './contract-manage-detail'
import winContract from './win-contract'

const currencies = [
  { dictCode: '1', dictName: '人民币' },
  { dictCode: '2', dictName: '美元' },
]

it.each([
  [{ contractAmount: 300, currency: 1, unit: 2 }, '3千元 人民币'],
  [{ contractAmount: 150, currency: null }, '1.5元'],
  [{ contractAmount: 100, currency: 2, unit: 3 }, '1 美元'],
  [{ contractAmount: 0, currency: 9 }, '0 币种9'],
  [{ currency: 1, unit: 2 }, '--'],
])('reads the amount of a contract %j as "%s"', async (getSingleWinContract, text) => {
  const answers = { getSingleWinContract, circleFindAllByDictTypeCode: currencies }
  const { shown } = await openRecord(winContract, {}, answers)
  expect(shown().合同金额).toBe(text)
})

it.each([
  ['several winners', true, [{ bidderName: '甲' }, { bidderName: '乙' }], false],
  ['one of several', true, [{ bidderName: '甲', signatureFileId: '7' }], true],
  ['no winner yet', false, [], true],
])('tells what is common to the contracts of %s: %s', async (_, multipleContract, winContractBidders, isSingle) => {
  const answers = {
    view: { multipleContract, winContractBidders, purchaseMode: 5 },
    getBasicInfo: { tendererName: '岚川城投' },
    getByMatterCode: { signatureStatus: '1' },
  }
  const { page, shown } = await openRecord(contractManage, { busType: 'winContract', bidSectionId: '31' }, answers)
  expect(shown().招标人).toBe(isSingle ? '岚川城投' : undefined)
  expect(page.findAll('h2').map((title) => title.text())).toEqual([
    '基本信息',
    '成交合同信息',
    ...(isSingle ? ['签章'] : []),
  ])
  expect(page.text()).not.toContain('审批记录')
})
