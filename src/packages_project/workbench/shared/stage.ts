import { isHouShenStage, isYuShenStage, type PurchaseFacts } from '@/domain/purchaseMode'

/** The part of the project that openings and evaluations are asked for. */
export const partOf = (base: PurchaseFacts) => ({
  projectStage: isYuShenStage(base) ? 1 : isHouShenStage(base) ? 3 : undefined,
})
