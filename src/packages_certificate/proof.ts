/** Certificates for which the code sent to the installer's phone was entered correctly. A reload clears them. */
const proven = new Set<string>()

export const isProven = (id: string) => proven.has(id)
export const prove = (id: string) => void proven.add(id)
/** After one new PIN, another code is needed. */
export const useUp = (id: string) => void proven.delete(id)
