import { codes } from '@/domain/codes'

export const ARCHIVE_STATUS = codes(
  [0, '未提交'],
  [1, '已提交、未签收'],
  [2, '已撤回'],
  [3, '审核通过'],
  [4, '审核不通过'],
)
