import { timeText } from '../facts/calendar'
import { recordId } from '../facts/ids'
import { bookingOf } from '../records/meetings'
import { sectionOf, service } from '../service'
import { hasCome } from '../world/timeline'

export default service('/api/saas-meeting', {
  'GET /{p}/meetAppointment/view': ({ mainId }, call) => bookingOf(mainId, sectionOf(mainId, call)),
  'POST /{p}/meetAppointment/getProjectAppointments': ({ bidSectionIds }, call) =>
    (bidSectionIds as string[])
      .map((bidSectionId) => sectionOf(bidSectionId, call))
      .filter((section) => hasCome(section, 'announced', call.world))
      .map((section) => {
        const { bidSectionId } = section
        const id = recordId(bidSectionId, 'bidOpenEvalDetail')
        const { meetDetails, meetingName } = bookingOf(id, section)
        return {
          id,
          bidSectionId,
          bidderName: meetingName,
          meetBaseId: recordId(bidSectionId, 'setBidEvaluationCommittee'),
          verifyStatusName: ['审核通过', '待审核', '审核不通过', '审核通过'][call.world.workflow.statusOf(id)],
          meetInfoList: meetDetails.map(({ meetingType, meetingStartTime, meetingEndTime }) => ({
            meetingType: meetingType === 1 ? '开标' : '评标',
            startEndTimeStr: `${timeText(meetingStartTime)} 至 ${timeText(meetingEndTime)}`,
          })),
        }
      }),
})
