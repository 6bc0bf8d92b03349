import { pick } from 'es-toolkit'
import { formStage, type PurchaseFacts } from './purchaseMode'

type Id = string | number | null

export interface ProjectRecord extends PurchaseFacts {
  tradeModeId?: Id
  tenderOrganizeFormId?: Id
  purchaseModeId?: Id
  purchaseProjectId?: Id
  /** One id, or several with commas. */
  bidSectionId?: Id
}

/** The project context that a step's screen is opened with. */
export type StepPageParams = ReturnType<typeof getDefaultDealtData>
export const getDefaultDealtData = (project: ProjectRecord) => ({
  tradeDomainId: project.tradeModeId,
  organizeFormId: project.tenderOrganizeFormId,
  purchaseMethodId: project.purchaseModeId,
  purchaseMode: project.purchaseMode,
  purchaseType: project.purchaseType,
  qualificationExaminationType: project.qualificationExaminationType,
  projectStage: project.projectStage,
  purchaseProjectId: project.purchaseProjectId,
  stage: formStage(project),
  bidSectionId: typeof project.bidSectionId === 'string' ? project.bidSectionId.split(',')[0] : project.bidSectionId,
})

/** The fields of a record, beside its id, that go along when a step's screen opens. */
export const paramsOfRecord = (record: object) =>
  pick(record as Record<string, unknown>, [
    ...['bidSectionId', 'purchaseProjectId', 'purchaseMode', 'purchaseType', 'projectStage', 'isUseTag'],
    ...['qualificationExaminationType', 'purchasePatternCode', 'matterType', 'tenderDocId', 'sellDoc', 'detailTitle'],
  ])
