import { timeText } from '../facts/calendar'
import { recordId } from '../facts/ids'
import { bookingOf } from '../records/meetings'
import { sectionOf, service } from '../service'

export default service('/api/saas-meeting', {
  'GET /{p}/meetAppointment/view': ({ mainId }, call) => bookingOf(mainId, sectionOf(mainId, call)),
  'POST /{p}/meetAppointment/getProjectAppointments': ({ bidSectionIds }, call) =>
    (bidSectionIds as string[])
      .map((bidSectionId) => sectionOf(bidSectionId, call))
      .filter(({ step }) => step !== 'plan')
      .map((section) => {
        const { bidSectionId } = section
        const id = recordId(bidSectionId, 'bidOpenEvalDetail')
        const { meetDetails, meetingName } = bookingOf(id, section)
        return {
          id,
          bidSectionId,
          bidderName: meetingName,
          meetBaseId: recordId(bidSectionId, 'setBidEvaluationCommittee'),
          verifyStatusName: call.world.workflow.isWaiting(id) ? '待审核' : '审核通过',
          meetInfoList: meetDetails.map(({ meetingType, meetingStartTime, meetingEndTime }) => ({
            meetingType: meetingType === 1 ? '开标' : '评标',
            startEndTimeStr: `${timeText(meetingStartTime)} 至 ${timeText(meetingEndTime)}`,
          })),
        }
      }),
})
