import { h } from 'vue'
import { isCompete, type PurchaseFacts } from '@/domain/purchaseMode'
import { listIfAccepted } from '@/server/accepted'
import { saasMeetingApi } from '@/server/api/saasMeetingApi'
import { each, one } from '../blocks'
import { any, type Settings } from '../facts'
import { details } from '../links'

/** Rooms are booked before the announcement or before the opening. */
export const [BEFORE_NOTICE, BEFORE_OPENING] = [1, 2]

interface Appointment {
  id: string
  verifyStatusName?: string
  meetInfoList?: { meetingType?: string; startEndTimeStr?: string }[]
}

const areBooked = (settings: Settings | Settings[], step: number) =>
  any(
    settings,
    ({ haveMeetingReservation, meetingReservationStep }) =>
      [1, 2].includes(Number(haveMeetingReservation)) && Number(meetingReservationStep) === step,
  )

export const appointmentsAt =
  <Base extends PurchaseFacts>(step: number, sections: (base: Base) => Promise<string[]>) =>
  async ({ base, settings }: { base: Base; settings: Promise<Settings | Settings[]> }) => {
    if (!areBooked(await settings, step)) return undefined
    // Online bidding is opened by the clock.
    if (step === BEFORE_OPENING && isCompete(base)) return []
    const bidSectionIds = await sections(base)
    return listIfAccepted(saasMeetingApi.getProjectAppointments<Appointment[]>({ bidSectionIds }))
  }

/** Both ends of a time stay in one piece. */
const inLines = (span?: string) => span?.split(/至 */).map((end, at) => [at > 0 && ['至', h('br')], end])

export const appointments = (list: Appointment[] | undefined, settings: Settings | Settings[], step: number) =>
  areBooked(settings, step) &&
  each(
    '会议预约',
    list,
    [['会议状态', 'verifyStatusName']],
    (appointment) => details('bidOpenEvalDetail', appointment),
    ({ meetInfoList }) =>
      meetInfoList?.map((meeting) => [
        h('hr'),
        one('', meeting, [
          ['会议类型', 'meetingType'],
          ['会议时间', 'startEndTimeStr', inLines],
        ]),
      ]),
  )
