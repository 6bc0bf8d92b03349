import { session } from './keys'

const read = () => session.drafts.get() ?? {}

/** How many drafts are kept. The oldest one makes room, so that they never fill the phone's storage. */
const MOST = 50

/**
 * What a person has typed and not sent yet, by the form. Only the same person sees it again, with the same company and
 * platform. A logout deletes it.
 */
export const drafts = {
  /** The key of a draft for the present person, company and platform; undefined without a login. */
  placeOf(...names: string[]): string | undefined {
    const userId = session.user.get()?.userId
    const company = session.identityData.get()?.accountId
    const platform = [session.baseUrl.get(), session.tenantId.get()]
    return userId && JSON.stringify([userId, company, ...platform, ...names])
  },
  get: (place: string): object | undefined => read()[place],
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
