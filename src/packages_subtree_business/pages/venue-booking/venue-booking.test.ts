import { expect, it } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import booking from './bid-open-eval-detail'

it.each([
  [{ meetingType: '1,2' }, ['开标会议室预约', '评标会议室预约'], '否'],
  [{ meetingType: 2, meetDetails: [{ meetingType: 4, isExclusive: 1 }] }, ['评标会议室预约'], '是'],
  [
    { meetingType: 2, meetDetails: [{ meetingType: 2 }, { meetingType: 2 }] },
    ['评标会议室预约', '评标会议室预约'],
    '否',
  ],
  [{ meetDetails: [{ meetingType: 1 }] }, [], undefined],
])('shows the rooms that are booked: %j', async (view, rooms, exclusive) => {
  const { page, shown } = await openRecord(booking, {}, { view })
  expect(page.findAll('h2').map((title) => title.text())).toEqual(['会议基本信息', '标段信息', ...rooms])
  expect(page.findAll('.record-tick input:checked')).toHaveLength(new Set(rooms).size)
  expect(shown().是否独占).toBe(exclusive)
})
