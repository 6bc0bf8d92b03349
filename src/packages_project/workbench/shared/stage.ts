import {
  isHouShenStage,
  isYuShenStage,
  POST_QUALIFICATION,
  PRE_QUALIFICATION,
  type PurchaseFacts,
} from '@/domain/purchaseMode'

/** The stage that is sent when asking for openings and evaluations. */
export function stageOf(base: PurchaseFacts): { projectStage?: number } {
  if (isYuShenStage(base)) return { projectStage: PRE_QUALIFICATION }
  return isHouShenStage(base) ? { projectStage: POST_QUALIFICATION } : {}
}
