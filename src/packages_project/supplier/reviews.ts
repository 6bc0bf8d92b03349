import { BID_BOND_RESULT } from '@/domain/bonds'
import { blocks, code, type DetailPageParams, type Row } from '@/records'
import { acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { Review } from '@/server/api/purchaseExecuteReplies'
import type { Time } from '@/values'

/** Codes of the things that are reviewed. */
export const REGISTRATION = 1
export const BOND = 2

export const getReviews =
  (type: number) =>
  async ({ id }: DetailPageParams) =>
    id ? acceptedList(purchaseExecuteApi.fetchTenderSignUpRecord({ id, type })) : []

/**
 * The review of something that the supplier has handed in; nothing if it is not reviewed. `words` are the labels for
 * the reviewer and the result.
 */
export function reviewRecords(
  title: string,
  reviews: Review[] | undefined,
  { time, words }: { time: (value?: Time) => string; words?: [reviewer: string, outcome: string] },
) {
  const reviewed: Row<Review>[] = words
    ? [
        [words[0], 'confirmor'],
        [words[1], 'confirmResult', code(BID_BOND_RESULT)],
        ['审核时间', 'confirmTime', time],
        ['审核意见', 'confirmRemark'],
      ]
    : []
  return blocks(title, reviews, [['提交人', 'submitter'], ['提交时间', 'submitTime', time], ...reviewed])
}
