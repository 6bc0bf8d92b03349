import { pickBy } from 'es-toolkit'

/** The record and its task. */
type OfTask =
  | 'id'
  | 'businessId'
  | 'taskId'
  | 'busType'
  /** The `busType` up to its first "-". */
  | 'busTypeOld'
  | 'processInstId'
  | 'tenantId'
  | 'operateType'
  | 'detailTitle'
  | 'messageTitle'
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
 * The parameters with which a record is opened: texts from an address, or values from another record. Missing ones have
 * no key. A screen names the parameters that only it uses, as in `DetailPageParams<'noticeId'>`, or with their types:
 * `DetailPageParams<{ section: Section }>`.
 */
export type DetailPageParams<Own extends string | object = never> = Partial<Record<OfTask | OfProject, any>> &
  ([Own] extends [string] ? Partial<Record<Own, any>> : Partial<Own>)

/** Some openers send these texts instead of leaving a parameter out. */
const WRITTEN_NOTHING = ['undefined', 'null']
const isGiven = (value: unknown) => !!value && !WRITTEN_NOTHING.includes(value as string)

/**
 * The parameters of a record. Those of the screen around it win over those of the address, unless they are empty, false
 * or 0.
 */
export function readParams(options: object, detailProps: object = {}): DetailPageParams {
  const params: DetailPageParams = { ...pickBy(options, isGiven), ...pickBy(detailProps, isGiven) }
  if (params.busType) params.busTypeOld = params.busType.split('-')[0]
  return params
}
