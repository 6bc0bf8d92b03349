/** The id of a section's record of some kind, such as "9011-tenderDoc". Where there are several, a number ends it. */
export const recordId = (sectionId: string, key: string, number?: number) =>
  [sectionId, key, number].filter((part) => part !== undefined).join('-')

/** The business key, or any other kind, for which a record's id was made. */
export const keyOfRecord = (id = '') => String(id).split('-')[1] ?? ''

/** Which one of its kind a record is; 1 where there is only one. */
export const numberOfRecord = (id: string) => Number(id.split('-')[2] ?? 1)

/** The four figures of a section, or three of a project, with which an id begins. A list of ids counts as its first. */
export const ownerOfRecord = (id: unknown) => /^\d{3,4}/.exec(String(id))?.[0]
