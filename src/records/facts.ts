/** The fields by which records name their bid section and project. Each record has some of them. */
export type ProjectFacts = Partial<Record<OfProject | OfSection | OfPeople, string>>

type OfProject =
  'purchaseProjectName' | 'purchaseProjectCode' | 'purchaseProjectTypeName' | 'purchasePatternName' | 'purchaseModeName'
type OfSection = 'bidSectionName' | 'bidSectionCode'
type OfPeople =
  | 'tenderName'
  | 'tenderAgencyName'
  | 'purchaseProjectManagerName'
  | 'purchaseProjectManagerPhone'
  | 'purchaseProjectManagerNumber'
  | 'contactNumber'
