import type { Account } from './accounts'
import { applications } from './applications'
import { calendar } from './calendar'
import { subjects } from './companies'
import { people } from './people'
import { settle } from './standing'

export type { Account } from './accounts'
export type { Platform } from './companies'

/** Everything that the platform knows and remembers. It begins anew when the server starts or is reset. */
export function createWorld(now: () => number) {
  const time = calendar(now)
  const beginning = { time, people: people(), subjects: subjects(), applications: applications(time) }
  settle(beginning)
  return {
    ...beginning,
    /** The current account of each login, by token. */
    logins: new Map<string, Account>(),
    /** Codes that were sent or drawn and are still good, by phone number or picture key. */
    codes: new Map<string, string>(),
  }
}

export type World = ReturnType<typeof createWorld>
