import type { World } from '.'
import { subjectOf } from '../facts/companies'
import { staffOf } from '../facts/organisation'
import { FIRST_PURCHASES } from '../facts/projectList'
import { KINDS, type Application } from './applications'
import { projects } from './projects'
import { bringTo, hasCome } from './timeline'

const COLLEAGUES = '沈佳宁 罗文博 唐心怡 邱明哲'

/** Ends the review of an application, and tells whoever handed it in. */
export function review(application: Application, pass: boolean, opinion: string | undefined, world: World): void {
  world.applications.review(application, pass, opinion)
  world.messages.notify(application.personId, `${KINDS[application.kind]}${pass ? '已' : '未'}通过`, {
    messageContent: `${KINDS[application.kind]}${pass ? '已通过，可以继续办理下一步。' : `未通过：${application.failReason}`}`,
    firstClassBusinessName: '平台管理',
  })
  if (pass && application.kind === 'role') beginWork(application, world)
}

/** Whoever has just got a role on a platform finds a purchase there, and a todo about it. */
function beginWork({ businessType, subjectId, personId, platformId }: Application, world: World): void {
  const { people, staff, time, subjects, sections, workflow } = world
  const person = people.find(({ id }) => id === personId)
  const [key, draw] = FIRST_PURCHASES[businessType] ?? []
  if (!person || !key || !draw) return
  const [own, ...others] = staffOf(subjectOf(subjects, subjectId), `${person.name} ${COLLEAGUES}`)
  const isNew = !staff.some(({ corpId }) => corpId === subjectId)
  const { phone, certNo } = person
  staff.push({ ...own!, employeeId: personId, phone, certNo }, ...(isNew ? others : []))
  const id = String(990 + (world.projects.length % 10))
  const [project] = projects(time, subjects, [{ ...draw(id, subjectId), platformId }])
  for (const section of project!.sections)
    if (hasCome(section, 'announced', world)) bringTo(section, 'announced', time.now())
  world.projects.push(project!)
  sections.push(...project!.sections)
  workflow.assign([personId, subjectId, project!.sections[0]!.bidSectionId, key])
}
