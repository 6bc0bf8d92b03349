import { codes } from '@/domain/codes'
import { optionReflect } from '@/values'

const STATES = codes([1, '正常'], [2, '暂停'], [3, '流标'], [4, '终止'])

/** The state of a section to which somebody objects. */
export const sectionState = (status: unknown): string => optionReflect(status, STATES) || '其他'
