import { calendar } from '../facts/calendar'
import { subjects, type Account, type Platform } from '../facts/companies'
import { isOfExamination, ownerOfRecord } from '../facts/ids'
import { employees } from '../facts/organisation'
import { people } from '../facts/people'
import { applications } from './applications'
import { certificates } from './certificates'
import { files } from './files'
import { grantMemberships } from './memberships'
import { messages } from './messages'
import { projects } from './projects'
import { inPart } from './timeline'
import { workflow } from './workflow'

export type { Account, Platform } from '../facts/companies'

/** Everything that the platform knows and remembers. It begins anew when the server starts or is reset. */
export function createWorld(now: () => number) {
  const time = calendar(now)
  const beginning = { time, people: people(), subjects: subjects(), applications: applications(time) }
  grantMemberships(beginning)
  const staff = employees(beginning.subjects)
  const allProjects = projects(time, beginning.subjects)
  const sections = allProjects.flatMap((project) => project.sections)

  /**
   * The section of an id, or of any record's id, in the part of its purchase to which that belongs. A project's id leads
   * to its first section.
   */
  function section(id: unknown) {
    const owner = ownerOfRecord(id)
    const whole =
      sections.find(({ bidSectionId }) => bidSectionId === owner) ??
      sections.find(({ purchaseProjectId }) => purchaseProjectId === owner)
    return whole && inPart(whole, isOfExamination(id) ? 1 : 3)
  }

  return {
    ...beginning,
    staff,
    projects: allProjects,
    sections,
    section,
    project: (id: unknown) =>
      allProjects.find(
        ({ purchaseProjectId, sections: own }) =>
          purchaseProjectId === ownerOfRecord(id) || own.some(({ bidSectionId }) => bidSectionId === ownerOfRecord(id)),
      ),
    workflow: workflow(time, staff, section),
    messages: messages(time, sections),
    files: files(time, section('9011')!),
    /** What people have saved or changed, by the id of its record. */
    saved: new Map<string, Record<string, any>>(),
    certificates: certificates(time),
    /** The current account of each login, by token. */
    logins: new Map<string, Account>(),
    /** The platform that was chosen in each login, by token. */
    workplaces: new Map<string, Platform>(),
    /** Codes that were sent or drawn and are still good, by phone number or picture key. */
    codes: new Map<string, string>(),
    /** The phone of whoever is logged in on the platform's own site, through which links from outside lead. */
    visitor: beginning.people[0]!.phone,
  }
}

export type World = ReturnType<typeof createWorld>
