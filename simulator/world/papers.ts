import { recordId } from './ids'

const EXAMINATION = 'examination'

/** The id of a section's document, by its name: "9011-评标报告". It is written when somebody asks for it. */
export const paper = (
  { bidSectionId, projectStage = 3 }: { bidSectionId: string; projectStage?: number },
  name: string,
) => recordId(projectStage < 3 ? recordId(bidSectionId, EXAMINATION) : bidSectionId, name)

/** Whether a document belongs to the examination before the bidding. */
export const isOfExamination = (paperId: string) => paperId.includes(EXAMINATION)
