import type { World } from '.'
import { platforms, subjectOf, SUPERVISOR, type Account, type Platform } from '../facts/companies'
import type { Person } from '../facts/people'

export const personByPhone = ({ people }: World, phone?: string): Person | undefined =>
  people.find((person) => person.phone === phone)

export function accountsOf({ applications, subjects }: World, person: Person): Account[] {
  const own: Account = { accId: `${person.id}000`, accType: person.regulator ? 7 : 1, admin: false, person }
  const passed = applications
    .find({ personId: person.id, authStatus: 3 })
    .filter(({ kind }) => ['corp', 'human', 'join'].includes(kind))
  return [
    ...passed.map(({ kind, subjectId }) => {
      const subject = subjectOf(subjects, subjectId)
      const accType = person.regulator ? 7 : subject.subjectType
      return { accId: person.id + subjectId, accType, admin: kind === 'corp', person, subject }
    }),
    own,
  ]
}

/** Who works for the same company. Approvals are handed to nobody else. */
export const colleaguesOf = ({ staff }: World, { subject }: Account) =>
  staff.filter(({ corpId }) => corpId === subject?.subjectId)

/** Who supervises the trade finds the projects of all. */
export const isRegulator = ({ person, subject }: Account) => person.regulator || subject?.subjectId === SUPERVISOR

/** The roles that a subject holds, on one platform or on any. */
export const rolesOf = ({ applications }: World, subjectId?: string, platformId?: string) =>
  applications
    .find({ kind: 'role', authStatus: 3, subjectId, ...(platformId ? { platformId } : {}) })
    .map(({ businessType }) => businessType)

export const joinedPlatforms = (world: World, subjectId: string) =>
  platforms.filter(({ platformId }) => rolesOf(world, subjectId, platformId).length)

/** A platform as the client keeps it. Its domain leads back to this server, whatever name it was called by. */
export function platformRecord({ subjects }: World, platform: Platform, origin: string) {
  const { path, ownUserCentre: _own, ...record } = platform
  const { subjectName, creditCode } = subjectOf(subjects, platform.subjectId)
  const domainName = `${new URL(origin).host}/${path}`
  return { ...record, subjectName, creditCode, domainName, businessType: '', regulatoryEnterprisesStatus: false }
}
