import type { Call } from '@/server/endpoints'
import type { Reply } from '@/server/request'

type Read<Answer> = (call: Promise<Reply<any>>) => Promise<Answer>

/**
 * A part of a card that is asked for by the id of its project or section. `when` tells whether it is shown at all, which
 * may depend on the settings.
 */
const askedBy =
  <Id extends string>(id: Id) =>
  <Answer, Given extends { base: Record<Id, string> }>(
    read: Read<Answer>,
    call: Call,
    when: (given: Given) => unknown = () => true,
  ) =>
  async (given: Given): Promise<Answer | undefined> =>
    (await when(given)) ? read(call({ [id]: given.base[id] })) : undefined

export const ofProject = askedBy('purchaseProjectId')
export const ofSection = askedBy('bidSectionId')
