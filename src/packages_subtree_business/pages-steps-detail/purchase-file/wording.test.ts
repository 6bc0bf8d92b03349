import { expect, it, vi } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import fileSale from './file-sale-detail-bid'

vi.mock('@deployment', async (load) => {
  const { default: standard } = await load<{ default: object }>()
  return { default: { ...standard, optionSets: { bidDocPayType: [{ code: 1, name: '集团结算' }] } } }
})

it('names codes in the words of its deployment', async () => {
  const answers = { tenderDocSellInfoByBidSectionId: {}, tenderDocSellHistory: [{ purchaseMethod: 1 }] }
  const { shown } = await openRecord(fileSale, { bidSectionId: '31' }, answers)
  expect(shown().购买方式).toBe('集团结算')
})
