import type { World } from '.'
import type { Calendar } from './calendar'
import { recordId } from './ids'
import { MATTERS } from './matters'
import type { Employee } from './organisation'

/** A person as the workflow service names one. */
export interface Participant {
  id: string
  name: string
  enterpriseId: string
}

/** One after the other decides; within a step any one person's decision counts. */
export interface Step {
  name: string
  persons: Participant[]
}

/** The approval of one business record. */
export interface Task {
  taskId: string
  /** Business key and suffix. */
  busType: string
  businessId: string
  matterName: string
  firstClass: string
  platformId: string
  createTime: number
  steps: Step[]
  /** The step whose turn it is; none is left when the approval has ended. */
  turn: number
  refused: boolean
  decisions: {
    endAt: number
    /** 0 with a `taskStatus` (2 passed, 4 refused), else `operate` says what was done. */
    sourceType: number
    taskStatus?: number
    operate?: string
    taskName: string
    approveId: string
    approveName: string
    opinion: string
    pathId: string
  }[]
}

export const titleOf = ({ section }: World, { businessId, matterName }: Task) =>
  `${section(businessId)!.bidSectionName}${matterName}`

/** The same matters also wait for others, and on the other platform. */
const MORE: [personId: string, sectionId: string, keys: string[]][] = [
  ['201', '9012', ['bondPayment']],
  ['201', '9021', ['tenderNotice', 'bidFileSubmit']],
  ['201', '9031', ['tenderNotice', 'tenderDoc', 'bondPayment', 'bidFileSubmit']],
  ['202', '9012', ['tenderNotice', 'tenderDoc', 'bidBondReturn', 'serviceCharge']],
  ['205', '9012', ['winBidCandidate', 'tenderException']],
  ['201', '9211', ['tenderNotice', 'tenderDoc', 'bondPayment', 'bidFileSubmit']],
]

export function workflow(time: Calendar, staff: Employee[]) {
  const tasks: Task[] = []
  const participant = (id: string): Participant => {
    const { employeeName: name, corpId: enterpriseId } = staff.find(({ employeeId }) => employeeId === id)!
    return { id, name, enterpriseId }
  }

  function begin(personId: string, [key, matterName, , firstClass = '']: (typeof MATTERS)[number], sectionId: string) {
    const index = tasks.length
    const createTime = time.ago(0.4 + index * 3.7)
    const first = participant('50112')
    tasks.push({
      taskId: String(60_000 + index),
      busType: `${key}-approve`,
      businessId: recordId(sectionId, key),
      matterName,
      firstClass,
      platformId: sectionId === '9211' ? '1002' : '1001',
      createTime,
      steps: [
        { name: '部门审核', persons: [first] },
        { name: '业务审批', persons: [participant(personId)] },
        { name: '分管领导审批', persons: [participant('50111')] },
      ],
      turn: 1,
      refused: false,
      decisions: [
        {
          endAt: createTime,
          sourceType: 0,
          taskStatus: 2,
          taskName: '部门审核',
          approveId: first.id,
          approveName: first.name,
          opinion: '资料齐全，同意上报。',
          pathId: '',
        },
      ],
    })
  }
  for (const matter of MATTERS) begin('201', matter, matter[2])
  for (const [personId, sectionId, keys] of MORE) {
    for (const matter of MATTERS.filter(([key]) => keys.includes(key))) begin(personId, matter, sectionId)
  }

  return {
    tasks,
    isOpenFor: ({ steps, turn }: Task, personId: string) =>
      Boolean(steps[turn]?.persons.some(({ id }) => id === personId)),

    /** Notes what a person did. A decision passes the turn on, or ends the approval. */
    act(task: Task, { id, name }: { id: string; name: string }, done: Partial<Task['decisions'][number]>): void {
      const taskName = task.steps[task.turn]!.name
      const nothing = { endAt: time.now(), sourceType: 1, opinion: '', pathId: '' }
      task.decisions.push({ ...nothing, taskName, approveId: id, approveName: name, ...done })
      if (done.taskStatus === 2) task.turn++
      if (done.taskStatus === 4) Object.assign(task, { turn: task.steps.length, refused: true })
    },
  }
}
