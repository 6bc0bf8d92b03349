/** What records tell of the bid section and the project that they belong to. Each of them tells some of it. */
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
