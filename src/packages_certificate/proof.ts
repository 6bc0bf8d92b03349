/** Certificates whose installer's phone has just received a code and given it back. A reload forgets them. */
const proven = new Set<string>()

export const isProven = (id: string) => proven.has(id)
export const prove = (id: string) => void proven.add(id)
/** One code is good for one new PIN. */
export const useUp = (id: string) => void proven.delete(id)
