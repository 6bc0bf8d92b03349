import { session } from './keys'

const read = () => session.drafts.get() ?? {}

/**
 * What a person has typed and not sent yet, by the place where they did. Only they see it again, and only for the same
 * company and platform. It goes with the logout.
 */
export const drafts = {
  /** The name of a place for whoever works now; none while nobody is known. */
  placeOf(...names: string[]): string | undefined {
    const userId = session.user.get()?.userId
    const company = session.identityData.get()?.accountId
    const platform = [session.baseUrl.get(), session.tenantId.get()]
    return userId && JSON.stringify([userId, company, ...platform, ...names])
  },
  get: (place: string): object | undefined => read()[place],
  /** Without anything typed there is no draft. */
  set(place: string, typed: object): void {
    const { [place]: _, ...others } = read()
    const all = Object.keys(typed).length ? { ...others, [place]: typed } : others
    try {
      session.drafts.set(all)
    } catch {
      // A full storage keeps what it has. What was typed still stands on the screen.
    }
  },
}
