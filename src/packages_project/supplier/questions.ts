import { codes } from '@/domain/codes'

/** `enquireType`: what a question is about. */
export const ABOUT_DOCUMENT = 1
export const SUBJECTS = codes([ABOUT_DOCUMENT, '招标文件'], [2, '采购公告'], [3, '邀请函'])
/** The documents before and after a qualification. */
export const DOCUMENTS = codes([1, '预审文件'], [2, '招标文件'])
