import { session } from './keys'

const read = () => session.drafts.get() ?? {}

/** How many drafts are kept. The oldest one makes room, so that they never fill the phone's storage. */
const MOST = 50

/** Forms about the person, and about companies that they apply for. They can be sent from wherever somebody works. */
const OF_PERSON = /^\/packages_info\/pages\/(certification|subject-info)\//

/**
 * What a person has typed and not sent yet, by the form. Only the same person sees it again, with the same company and
 * platform. A logout deletes it.
 */
export const drafts = {
  /** The key of a draft for the present person, company and platform; undefined without a login. */
  placeOf(address: string, ...names: string[]): string | undefined {
    const { userId, accId } = session.user.get() ?? {}
    const workplace = OF_PERSON.test(address) ? [] : [accId, session.tenantId.get()]
    return userId && JSON.stringify([userId, ...workplace, address, ...names])
  },
  get: (place: string): object | undefined => read()[place],
  isEmpty: () => !Object.keys(read()).length,
  /** Stores a draft, or deletes it if nothing is typed. */
  set(place: string, typed: object): void {
    const others = Object.entries(read()).filter(([key]) => key !== place)
    const all = Object.keys(typed).length ? [...others, [place, typed]] : others
    try {
      session.drafts.set(Object.fromEntries(all.slice(-MOST)))
    } catch {
      // If the storage is full, the draft is not saved. The text is still on the screen.
    }
  },
}
