import { timeText, workday, type Calendar } from '../facts/calendar'
import { keyOfRecord, numberOfRecord, ownerOfRecord, recordId } from '../facts/ids'
import { ALIKE, BRINGING, DAYS_OFF, DECIDED, MATTERS, MINUTES_LATER, OF_SUPPLIERS, WAITING } from '../facts/matters'
import type { Employee } from '../facts/organisation'
import type { Application } from './applications'
import { inWordsOf, named, type Section } from './projects'
import { datesOf } from './timeline'

/** A person as the workflow service names one. */
export interface Participant {
  id: string
  name: string
  /** The company for which the person decides. */
  enterpriseId: string
}

/** One after the other decides; within a step any one person's decision counts. */
export interface Step {
  name: string
  persons: Participant[]
  /** Only large purchases have it. */
  isForLarge?: boolean
}

/** The approval of one business record. */
export interface Task {
  taskId: string
  /** Business key and suffix. */
  busType: string
  businessId: string
  title: string
  firstClass: string
  platformId: string
  createTime: number
  /** Who has handed in the record. */
  applicant: Participant
  steps: Step[]
  /** The step whose turn it is; none is left when the approval has ended. */
  turn: number
  refused: boolean
  /** What is decided on where it lies outside of all projects: a company asks the platform for a role. */
  application?: Application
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

/** The number under which a platform's operator is told of an application, by the role applied for. */
const ROLES: Record<number, [busType: string, name: string]> = {
  4: ['5002', '供应商'],
  5: ['5001', '平台采购商'],
  6: ['5003', '招标代理'],
  8: ['5005', '自然人供应商'],
}

const OPINIONS = ['资料齐全，同意上报。', '同意。', '同意，按计划办理。']
/** When people hand things in, the latest hour first. */
const HOURS = [16, 15, 14, 11, 10]
/** From this estimate on, in cents, the finance department is heard too on who gets the order, and on what terms. */
const LARGE = 1_000_000_000
const AWARDS = /^(winBid|confirm|dealing|contract)/
const MINUTE = 60_000
/** After so long whoever was refused has mended the record, and hands it in again. */
export const MENDED_AFTER = 2 * MINUTE

/** The business key of what a task decides on. */
export const keyOfTask = ({ busType }: Pick<Task, 'busType'>) => busType.split('-')[0]!

/** Whether two keys stand for one decision. */
const isAlike = (one: string, other: string) => one !== other && (ALIKE[one] ?? one) === (ALIKE[other] ?? other)

const [NOT_HANDED_IN, IN_REVIEW, REFUSED, PASSED] = [0, 1, 2, 3]

/** When a matter of a section has to be decided, at the latest. */
export const neededAt = (section: Section, key: string): number => {
  const [, , , before] = MATTERS.find(([each]) => each === key)!
  const time = datesOf(section)[before]
  return workday(time, DAYS_OFF[key] ?? 0, timeText(time).slice(11))
}

/** What is needed in the afternoon is handed in that morning, all else on the afternoon before. */
const handedInFor = (time: number, minute: number) =>
  timeText(time).slice(11) < '13' ? workday(time, -1, `14:${minute}`) : workday(time, 0, `09:${minute}`)

export function workflow(time: Calendar, staff: Employee[], sectionOf: (id: string) => Section | undefined) {
  let lastId = 60_000

  function begin([personIds, companyId, sectionId, key]: [string, string, string, string], days?: number): Task {
    const [, name, , before, firstClass = ''] = MATTERS.find(([each]) => each === key)!
    const businessId = recordId(sectionId, key)
    const section = sectionOf(businessId)!
    const index = parseInt(sectionId) + (ALIKE[key] ?? key).length
    const createTime =
      days === undefined
        ? handedInFor(neededAt(section, key), 32 + ((index * 7) % 19) + (MINUTES_LATER[key] ?? 0))
        : time.workday(-days, `${HOURS[index % HOURS.length]}:${12 + ((index * 17) % 45)}`)

    const colleagues = staff.filter(({ corpId }) => corpId === companyId)
    const participant = (id: string, enterpriseId = companyId): Participant => ({
      id,
      name: staff.find(({ employeeId }) => employeeId === id)!.employeeName,
      enterpriseId,
    })
    const [accountant, reviewer, colleague] = [2, 3, 4].map((place) => participant(colleagues[place]!.employeeId))
    /** Agencies draw up what their purchasers decide on, and purchasers what their supervisor does. */
    const officeId = section.agencyId || section.tendererId
    const office =
      OF_SUPPLIERS.includes(key) || firstClass ? undefined : staff.find(({ corpId }) => corpId === officeId)
    const isEntrusted = office && office.corpId !== companyId
    const isLarge = section.estimatePrice >= LARGE && AWARDS.test(key)
    const steps = [
      { name: '部门审核', persons: [reviewer!] },
      ...(isLarge ? [{ name: '财务审核', persons: [accountant!], isForLarge: true }] : []),
      { name: '业务审批', persons: personIds.split(' ').map((id) => participant(id)) },
    ]
    const turn = steps.length - (days === undefined ? 0 : 1)
    /** Nobody may open a tender with too few bids. */
    const refusal = key === 'continueBidOpen' && { taskStatus: 4, opinion: '不足三家不得开标，请重新招标。' }
    if (days !== undefined && BRINGING.test(key)) section.decided = { ...section.decided, [before]: 0 }
    return {
      taskId: String(++lastId),
      busType: `${key}-approve`,
      businessId,
      title: named(section.bidSectionName, inWordsOf(section, name.replace(/(中标结果|中标|成交)\/入围/, '中标'))),
      firstClass,
      platformId: section.platformId,
      createTime,
      applicant: isEntrusted ? participant(office.employeeId, office.corpId) : colleague!,
      steps,
      turn,
      refused: Boolean(refusal),
      decisions: steps.slice(0, turn).map((step, place) => ({
        endAt: createTime + (10 + ((index * 5) % 13) + place * 40) * MINUTE,
        sourceType: 0,
        taskStatus: 2,
        taskName: step.name,
        approveId: step.persons[0]!.id,
        approveName: step.persons[0]!.name,
        opinion: OPINIONS[place % OPINIONS.length]!,
        pathId: '',
        ...(place === steps.length - 1 && refusal),
      })),
    }
  }

  const all: Task[] = [
    ...WAITING.map(([personIds, companyId, sectionId, key, days]) =>
      begin([personIds, companyId, sectionId, key], days),
    ),
    ...MATTERS.map(([key, , sectionId]) =>
      begin(
        OF_SUPPLIERS.includes(key)
          ? ['203', '504', sectionId, key]
          : ['201', sectionOf(sectionId)!.tendererId, sectionId, key],
      ),
    ),
    ...DECIDED.flatMap(([personIds, companyId, sectionIds, keys]) =>
      sectionIds.flatMap((sectionId) => keys.map((key) => begin([personIds, companyId, sectionId, key]))),
    ),
  ]

  /** What was handed in by now. */
  const tasks = () => all.filter(({ createTime }) => createTime <= time.now())
  /** Submissions of a record, the newest first; else those of the same decision, or of the notice that it comes with. */
  function submissionsOf(businessId: string, key = keyOfRecord(businessId)): Task[] {
    const [all, owner] = [tasks().reverse(), ownerOfRecord(businessId)]
    const own = all.filter((task) => task.businessId === businessId && keyOfTask(task) === key)
    if (own.length) return own
    const alike = all.filter((task) => ownerOfRecord(task.businessId) === owner && isAlike(keyOfTask(task), key))
    const isWithNotice = !alike.length && /^(tenderDoc|inventoryTenderPriceControl)$/.test(ALIKE[key] ?? key)
    return isWithNotice ? submissionsOf(`${owner}-tenderNotice`) : alike
  }

  return {
    get tasks() {
      return tasks()
    },
    submissionsOf,
    /** A task ends with the application that it is about, also where that is withdrawn or decided elsewhere. */
    isOpenFor: ({ steps, turn, application }: Task, personId: string) =>
      (!application || [1, 2].includes(application.authStatus)) &&
      Boolean(steps[turn]?.persons.some(({ id }) => id === personId)),

    /** Lets somebody decide on what has just been handed in. */
    assign(matter: Parameters<typeof begin>[0]): void {
      const [task, createTime] = [begin(matter, 0), time.now()]
      all.push({ ...task, createTime, decisions: task.decisions.map((one) => ({ ...one, endAt: createTime })) })
    },

    /** Lets a platform's operator decide on an application, once for each time that it was handed in. */
    beginReview(application: Application, applicant: string, operator: Participant): void {
      const { id: businessId, platformId, subjectId, applyTime: createTime } = application
      const [busType, role] = ROLES[application.businessType] ?? []
      if (!busType || all.some((task) => task.application === application && task.createTime === createTime)) return
      all.push({
        taskId: String(++lastId),
        busType,
        businessId,
        title: `${applicant}申请成为${role}`,
        firstClass: '平台管理',
        platformId,
        createTime,
        applicant: { id: application.personId, name: applicant, enterpriseId: subjectId },
        steps: [{ name: '平台审核', persons: [operator] }],
        turn: 0,
        refused: false,
        application,
        decisions: [],
      })
    },

    /** How far a record is: 0 not handed in, 1 somebody still has to decide on it, 2 refused, 3 all have agreed. */
    statusOf(businessId: string): number {
      const [task] = submissionsOf(businessId)
      if (!task) return NOT_HANDED_IN
      return task.refused ? REFUSED : task.turn < task.steps.length ? IN_REVIEW : PASSED
    },

    /** The approval of a record. One that nobody here has had was decided on like others of its kind. */
    approvalOf(businessId: string, busType: string): Task | undefined {
      const key = busType.split('-')[0]!
      const [known] = submissionsOf(businessId, key)
      const section = sectionOf(businessId)
      if (known || !section || !MATTERS.some(([each]) => each === key)) {
        return known ?? all.find((task) => task.busType === busType && task.turn === task.steps.length)
      }
      const companyId = OF_SUPPLIERS.includes(key)
        ? section.bidders[numberOfRecord(businessId) - 1]
        : section.tendererId
      const decider = staff.find(({ corpId }) => corpId === companyId)
      const decided = decider && begin([decider.employeeId, decider.corpId, section.bidSectionId, key])
      return decided && decided.createTime < time.now() ? decided : undefined
    },

    /** Notes what a person did. A decision passes the turn on, or ends the approval. */
    act(task: Task, { id, name }: { id: string; name: string }, done: Partial<Task['decisions'][number]>): void {
      const taskName = task.steps[task.turn]!.name
      const nothing = { endAt: time.now(), sourceType: 1, opinion: '', pathId: '' }
      task.decisions.push({ ...nothing, taskName, approveId: id, approveName: name, ...done })
      if (done.taskStatus === 2) task.turn++
      if (done.taskStatus !== 4) return
      if (!task.application) {
        const createTime = time.now() + MENDED_AFTER
        const decisions = task.decisions.filter(({ taskStatus }) => taskStatus === 2)
        const again = { createTime, decisions: decisions.map((one) => ({ ...one, endAt: createTime })) }
        all.push({ ...task, ...again, taskId: String(++lastId), steps: [...task.steps] })
      }
      Object.assign(task, { turn: task.steps.length, refused: true })
    },
  }
}
