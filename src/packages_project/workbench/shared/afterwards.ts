import { codes } from '@/domain/codes'

export const ARCHIVE_STATUS = codes(
  [0, '未提交'],
  [1, '已提交、未签收'],
  [2, '已撤回'],
  [3, '审核通过'],
  [4, '审核不通过'],
)

/** How many bid bonds of a section have been given back. */
export const RETURN_STATUS = codes([1, '全部已退还'], [2, '部分未退还'], [3, '全部未退还'])
