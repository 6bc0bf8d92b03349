import { codes } from '@/domain/codes'
import type { ProjectFacts } from '@/records'
import { optionReflect } from '@/values'

/** An objection. */
export interface DissentRecord extends ProjectFacts {
  id: string
  bidderName?: string
  contactPerson?: string
  contactNumber?: string
  sourceType?: number
  submitTime?: number
  endTime?: number
  title?: string
  content?: string
  /** The state of the section. */
  bidStatus?: number
  replyStatus?: number
  projectFileId?: string
  fileId?: string
  /** A list, as JSON text. */
  operationRecords?: string
}

const STATES = codes([1, '正常'], [2, '暂停'], [3, '流标'], [4, '终止'])

/** The state of a section to which somebody objects. */
export const sectionState = (status: unknown): string => optionReflect(status, STATES) || '其他'
