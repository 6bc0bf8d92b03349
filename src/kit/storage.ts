import { phoneShell } from './shell'

/** Told of each key that this tab changes. Other tabs change the same storage. */
export const storageChanged = new Set<(key: string) => void>()

/**
 * Other applications of the same host keep theirs beside ours, and a logout must not touch it. So each name begins with
 * "qk_" there, or with "kit-" for what belongs to the phone, not to a session: no logout deletes that.
 */
const nameOf = (key: string) => (/^(qk_|kit-)/.test(key) ? key : `qk_${key}`)

/** Key-value storage of the phone: synchronous, structured values, read at the moment of use. */
export const storage = {
  /** Returns undefined if the key is missing or its value is damaged. */
  get: <T>(key: string): T | undefined => read(localStorage.getItem(nameOf(key))),
  set(key: string, value: unknown): void {
    if (value === undefined) return storage.remove(key)
    write(localStorage, nameOf(key), value)
    for (const listener of storageChanged) listener(key)
  },
  remove(key: string): void {
    localStorage.removeItem(nameOf(key))
    for (const listener of storageChanged) listener(key)
  },
  /** Those of the session. */
  keys: (): string[] => Object.keys(localStorage).filter((name) => name.startsWith('qk_')),
}

/** What this tab of the browser keeps for itself, also through a reload. The others have a storage of their own. */
export const tabStorage = {
  get: <T>(key: string): T | undefined => read(sessionStorage.getItem(key)),
  set: (key: string, value: unknown) => write(sessionStorage, key, value),
  remove: (key: string) => sessionStorage.removeItem(key),
}

function write(place: Storage, key: string, value: unknown): void {
  const text = JSON.stringify(value)
  try {
    place.setItem(key, text)
  } catch {
    throw new Error('手机存储空间不足，请清理后重试')
  }
}

function read<T>(text: string | null): T | undefined {
  if (text === null) return undefined
  try {
    return JSON.parse(text) as T
  } catch {
    return undefined
  }
}

const AGREED = 'kit-agreed-version'

/** Which version of the agreements the person of this phone has accepted. */
export const agreement = {
  accepted: (version: string) => localStorage.getItem(AGREED) === version,
  accept: (version: string) => localStorage.setItem(AGREED, version),
  /** Withdraws the consent, so that the next start asks again. */
  withdraw: () => localStorage.removeItem(AGREED),
}

let { password: secret } = phoneShell
// Scripts of the page find it there no longer.
delete phoneShell.password

function keep(value?: string) {
  secret = value
  try {
    phoneShell.keepPassword?.(value || undefined)
  } catch (error) {
    // A phone's safe place can fail, and people log in and out all the same.
    reportError(error)
  }
}

/** Holds the password of the last login. A browser has no safe place for it: there it ends with the page. */
export const vault = {
  get: () => secret,
  set: (value: string) => keep(value),
  /** Renews the login. It always ends with the page. */
  refreshToken: undefined as string | undefined,
  clear() {
    vault.refreshToken = undefined
    keep()
  },
}
