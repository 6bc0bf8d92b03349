import type { World } from '.'
import { BRINGING, MATTERS } from '../facts/matters'
import { togetherWith } from './projects'
import { bringTo } from './timeline'
import { keyOfTask, type Task } from './workflow'

/**
 * What follows from a decision. What has passed happens: its sections come to the moment for which it was needed, and
 * all whom that concerns are told. What is refused waits for a new submission, and whoever handed it in is told why.
 */
export function follow(task: Task, world: World): void {
  const { businessId, applicant, decisions, refused, title, turn, steps } = task
  const key = keyOfTask(task)
  const section = world.section(businessId)
  if (turn < steps.length) return
  world.messages.notify(applicant.id, `${title}${refused ? '未' : '已'}通过`, {
    subjectId: applicant.enterpriseId,
    messageContent: refused ? `审批意见：${decisions.at(-1)!.opinion}。请修改后重新提交。` : `${title}已审批通过。`,
    busType: `${key}-view`,
    businessId,
  })
  if (refused || !section || !BRINGING.test(key)) return
  const [, , , moment] = MATTERS.find(([each]) => each === key)!
  /** Sections that are announced together have their notice in common, and all that leads to it. */
  const isShared = ['approved', 'planned', 'announced'].includes(moment)
  for (const each of isShared ? togetherWith(world.project(businessId)!, section) : [section]) {
    bringTo(each, moment, world.time.now())
    world.messages.tell(each, moment)
  }
}
