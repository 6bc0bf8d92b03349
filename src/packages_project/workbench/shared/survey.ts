import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { session } from '@/session'
import type { Survey } from './visits'

export interface AnsweredSurvey extends Survey {
  id: string
  /** Whether this supplier has answered. */
  responseStatus?: number
}

/** The notice of a site survey, with the supplier's answer. The answer is created when the notice is first opened. */
export async function surveyFor(bidSectionId: string): Promise<AnsweredSurvey | undefined> {
  const notice = await accepted(purchaseExecuteApi.getSurveyNoticeByBidSectionId<AnsweredSurvey>({ bidSectionId }))
  if (!notice?.surveyNoticeTitle) return notice
  return { ...notice, responseStatus: await answerTo(notice.id, bidSectionId) }
}

/** Answers that are being created, so that each is created only once. */
const begun = new Map<string, Promise<unknown>>()

async function answerTo(surveyNoticeId: string, bidSectionId: string): Promise<number> {
  const key = `${session.user.get()?.subjectInfo?.id} ${surveyNoticeId}`
  await begun.get(key)
  const answer = await accepted(
    purchaseExecuteApi.getSurveyResponseByBidSectionId<{ status?: number } | null>({ bidSectionId }),
  )
  if (!answer && !begun.has(key)) {
    const begins = accepted(purchaseExecuteApi.initSurveyBidderResponse({ bidSectionId, surveyNoticeId }))
    begun.set(
      key,
      begins.catch(() => begun.delete(key)),
    )
  }
  return answer?.status ?? 0
}
