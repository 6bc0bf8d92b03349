import type { World } from '.'
import { BRINGING, MATTERS } from '../facts/matters'
import { togetherWith, type Section } from './projects'
import { bringTo } from './timeline'
import { keyOfTask, MENDED_AFTER, type Task } from './workflow'

/** What has passed happens: a section comes to the moment for which it was needed. Whoever is told of it is returned. */
function happen(task: Task, section: Section, world: World): string[] {
  const [, , , moment] = MATTERS.find(([key]) => key === keyOfTask(task))!
  /** Sections that are announced together have their notice in common, and all that leads to it. */
  const isShared = ['approved', 'planned', 'announced'].includes(moment)
  return (isShared ? togetherWith(world.project(section.bidSectionId)!, section) : [section]).flatMap((each) => {
    bringTo(each, moment, world.time.now())
    return world.messages.tell(each, moment)
  })
}

/** What follows from the last decision on a record. Whoever handed it in hears how that ended, and hands it in again. */
export function follow(task: Task, world: World): void {
  const { businessId, applicant, decisions, refused, title, turn, steps } = task
  if (turn < steps.length) return
  const section = world.section(businessId)
  const told = !refused && section && BRINGING.test(keyOfTask(task)) ? happen(task, section, world) : []
  if (told.includes(applicant.id)) return
  world.messages.notify(applicant.id, `${title}${refused ? '未' : '已'}通过`, {
    subjectId: applicant.enterpriseId,
    messageContent: refused ? `请修改后重新提交。审批意见：${decisions.at(-1)!.opinion}` : `${title}已审批通过。`,
    busType: `${keyOfTask(task)}-view`,
    businessId,
  })
}

/** Colleagues without an account to try agree after a while. */
export function letColleaguesAgree(world: World): void {
  for (const task of world.workflow.tasks) {
    const persons = task.steps[task.turn]?.persons ?? []
    const since = task.decisions.at(-1)?.endAt ?? task.createTime
    const isPlayed = persons.some(({ id }) => world.people.some((person) => person.id === id))
    if (!persons[0] || isPlayed || since + MENDED_AFTER > world.time.now()) continue
    world.workflow.act(task, persons[0], { sourceType: 0, taskStatus: 2, opinion: '同意。' })
    follow(task, world)
  }
}
