import { pickBy } from 'es-toolkit'
import { businessKey } from '@/domain/businessRoutes'

/** The record and its task. */
type OfTask =
  | 'id'
  | 'businessId'
  | 'taskId'
  | 'busType'
  | 'busTypeOld'
  | 'processInstId'
  | 'tenantId'
  | 'operateType'
  | 'detailTitle'
  | 'hideTitle'

/** The project and bid section that the record belongs to. */
type OfProject =
  | 'purchaseProjectId'
  | 'bidSectionId'
  | 'tradeDomainId'
  | 'organizeFormId'
  | 'purchaseMethodId'
  | 'purchaseMode'
  | 'purchaseType'
  | 'qualificationExaminationType'
  | 'projectStage'
  | 'stage'

/**
 * What the opener of a record hands over: texts of an address, or values of a record. Absent ones have no key. A screen
 * names those that only it reads, as in `DetailParams<'noticeId'>`, with their types where a host has them at hand:
 * `DetailParams<{ section: Section }>`.
 */
export type DetailParams<Own extends string | object = never> = Partial<Record<OfTask | OfProject, any>> &
  ([Own] extends [string] ? Partial<Record<Own, any>> : Partial<Own>)

/** What some openers write where they have nothing. */
const WRITTEN_NOTHING = ['undefined', 'null']
const isGiven = (value: unknown) => !!value && !WRITTEN_NOTHING.includes(value as string)

/** What a host hands over wins over the address, unless it is empty, false or 0. */
export function readParams(options: object, detailProps: object = {}): DetailParams {
  const params: DetailParams = { ...pickBy(options, isGiven), ...pickBy(detailProps, isGiven) }
  if (params.busType) params.busTypeOld = businessKey(params.busType)
  return params
}
