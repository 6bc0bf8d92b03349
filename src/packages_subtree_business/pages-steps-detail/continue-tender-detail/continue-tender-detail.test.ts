import { expect, test } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import screen from './continue-tender-detail'

test.each([true, false])('only who decides sees the purchasers: %s', async (audit) => {
  const { page } = await openRecord(
    screen,
    { taskId: 't', busType: 'continueBidOpen-x', businessId: '1' },
    {
      qryTaskForCurrentPerson: { status: 1, operable: audit },
      getByBidSectionId: { bidSectionName: 'S', minSupNum: 3 },
      queryTaskSetting: {},
      listTendererByPurchaseProjectId: [{ tendererName: '甲' }],
      getBasicInfo: { purchaseProjectName: 'P' },
    },
  )
  expect(page.text().includes('采购单位信息')).toBe(audit)
})
