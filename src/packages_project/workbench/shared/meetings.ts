import { h } from 'vue'
import { isCompete, type PurchaseFacts } from '@/domain/purchaseMode'
import type { ProcessSettings } from '@/domain/services/processControl'
import { acceptedList } from '@/server/accepted'
import { saasMeetingApi } from '@/server/api/saasMeetingApi'
import { listBlock, rowsOf } from '../blocks'
import { details } from '../links'

/** Rooms are booked before the announcement or before the opening. */
export const BEFORE_NOTICE = 1
export const BEFORE_OPENING = 2

/** The rooms that are booked at this step, for one section or all sections of a project. */
export const appointments = (
  step: number,
  { base, settings }: { base: PurchaseFacts; settings: ProcessSettings | ProcessSettings[] },
  sections: () => Promise<string[]>,
) =>
  listBlock('会议预约', {
    when: [settings]
      .flat()
      .some(
        ({ haveMeetingReservation, meetingReservationStep }) =>
          [1, 2].includes(Number(haveMeetingReservation)) && Number(meetingReservationStep) === step,
      ),
    ask: async () => {
      // Online bidding starts by itself, and needs no room.
      if (step === BEFORE_OPENING && isCompete(base)) return []
      const bidSectionIds = await sections()
      return acceptedList(saasMeetingApi.getProjectAppointments({ bidSectionIds }))
    },
    rows: [['会议状态', 'verifyStatusName']],
    more: ({ meetInfoList }) =>
      meetInfoList?.map((meeting) => [
        h('hr'),
        rowsOf(meeting, [
          ['会议类型', 'meetingType'],
          ['会议时间', 'startEndTimeStr', inLines],
        ]),
      ]),
    links: (appointment) => details('bidOpenEvalDetail', appointment),
  })

/** Breaks a period only between its start and its end. */
const inLines = (span?: string) => span?.split(/ *(?=至)/).map((end) => h('div', { style: 'white-space: nowrap' }, end))
