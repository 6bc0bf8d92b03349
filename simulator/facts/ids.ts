/** The kinds of records that belong to the first part of a purchase where it has two: suppliers are examined there. */
const OF_EXAMINATION = /^(pre(?!meet)|qualification|tenderNotice|projectPlan)/

/**
 * The id of a section's record of some kind, such as "9011-tenderDoc". Where there are several, a number ends it. The
 * examination has an id of its own, "9151-pre", and so have its records if their kind doesn't tell: "9151-pre-question".
 */
export const recordId = (sectionId: string, key: string, number?: number) =>
  [OF_EXAMINATION.test(key) ? ownerOfRecord(sectionId) : sectionId, key, number]
    .filter((part) => part !== undefined)
    .join('-')

/** The id of a section's document, by its name: "9011-评标报告". It is written when somebody asks for it. */
export const paper = ({ bidSectionId }: { bidSectionId: string }, name: string) => recordId(bidSectionId, name)

/** Whether a record, or a section itself, is meant as it stood in that part. */
export const isOfExamination = (id: unknown) => OF_EXAMINATION.test(keyOfRecord(String(id)))

/** The business key, or any other kind, for which a record's id was made. */
export const keyOfRecord = (id = '') => String(id).split('-')[1] ?? ''

/** Which one of its kind a record is; 1 where there is only one. */
export const numberOfRecord = (id: string) => Number(/\d+$/.exec(id.replace(/^\d+/, ''))?.[0] ?? 1)

/** The four figures of a section, or three of a project, with which an id begins. A list of ids counts as its first. */
export const ownerOfRecord = (id: unknown) => /^\d{3,4}/.exec(String(id))?.[0]
