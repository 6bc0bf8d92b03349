import { MATTERS } from '../facts/matters'
import { approvalOf } from '../records/approval'
import { refuse, service, type Answer, type Call, type Params } from '../service'
import { colleaguesOf, isRegulator } from '../world/accounts'
import { follow } from '../world/decisions'
import { review } from '../world/newcomers'
import type { Participant, Step, Task } from '../world/workflow'

/** Tasks whose settings differ from the usual ones, by business key. */
const SETTINGS: Record<string, Params> = {
  tenderDoc: { counterSignNode: true },
  bondPayment: { approveType: 2 },
  bidFileSubmit: { addSign: false },
  winBidCandidate: { changeTaskCc: false },
}

const settingOf: Answer = ({ taskId }, { world }) => ({
  transfer: true,
  addSign: true,
  approveType: 1,
  counterSignNode: false,
  changeTaskCc: true,
  ...SETTINGS[taskOf(world, taskId)?.busType.split('-')[0] ?? ''],
})

/** Two colleagues of whoever decides are told too. */
const copies: Answer = (_, { world, account }) =>
  colleaguesOf(world, account)
    .slice(-2)
    .map(({ employeeId: id, employeeName: name, corpId: enterpriseId }) => ({ id, name, enterpriseId }))

const finish: Answer = ({ taskId, pass, option, pathId, isAfterSign, candidateList, ccPersonReqList }, call) => {
  const { world, account } = call
  const task = openTask(taskId, call)
  if (!pass && !option?.trim()) refuse('请输入审核意见!')
  if (pass && isAfterSign) insert(task, 1, [step('后加签', chosen(candidateList, call))])
  world.workflow.act(task, account.person, { sourceType: 0, taskStatus: pass ? 2 : 4, opinion: option, pathId })
  if (task.application) review(task.application, pass, option || undefined, world)
  else follow(task, world)
  for (const { id } of ccPersonReqList as Participant[]) {
    world.messages.notify(id, `${task.title}已${pass ? '通过' : '驳回'}，抄送给您`)
  }
}

const transfer: Answer = ({ taskId, candidateList }, call) => {
  const task = openTask(taskId, call)
  const [successor] = chosen(candidateList, call)
  call.world.workflow.act(task, call.account.person, { operate: `转审给${successor!.name}` })
  insert(task, 1, [step(task.steps[task.turn]!.name, [successor!])])
  task.turn++
}

/** With way 1 any one of the added persons decides, otherwise each of them, one after the other. */
const addBefore: Answer = ({ taskId, byWay, participantGroups }, call) => {
  const task = openTask(taskId, call)
  const persons = chosen(
    participantGroups.flatMap((group: Params) => group.participants),
    call,
  )
  call.world.workflow.act(task, call.account.person, { operate: '前加签' })
  insert(task, 0, byWay === '1' ? [step('前加签', persons)] : persons.map((person) => step('前加签', [person])))
}

const addAfter: Answer = ({ taskId, candidateList }, call) => {
  const task = openTask(taskId, call)
  insert(task, 1, [step('后加签', chosen(candidateList, call))])
  call.world.workflow.act(task, call.account.person, {
    sourceType: 0,
    taskStatus: 2,
    opinion: '同意，并请加签人员审批',
  })
}

export default service('/api/workflow2', {
  'GET /common/busTypeList': () => MATTERS.map(([key, value]) => ({ key: `${key}-approve`, value })),

  'GET /{p}/task/qryTaskForCurrentPerson'({ taskId }, { world, account }) {
    const task = taskOf(world, taskId) ?? refuse('任务不存在！')
    const operable = world.workflow.isOpenFor(task, account.person.id)
    return { taskId, status: operable ? 1 : 2, operable }
  },
  'GET /{p}/task/qryTaskSetting': settingOf,
  'GET /{p}/task/listTaskCc': copies,
  'GET /center/corp/management/listTaskCc': copies,

  /** Purchasers and contract managers act on tasks; everybody else goes through the management. */
  'POST /cg/task/finishTask': finish,
  'POST /ht/task/finishTask': finish,
  'POST /{p}/management/adminFinishTask': finish,
  'POST /cg/task/addAfterSign': addAfter,
  'POST /ht/task/addAfterSign': addAfter,
  'POST /{p}/management/addAfterSign': addAfter,
  'POST /cg/task/transfer': transfer,
  'POST /{p}/management/transfer': transfer,
  'POST /cg/task/addPreSign': addBefore,
  'POST /{p}/management/addPreSign': addBefore,

  'POST /{p}/management/approvalProcess': approvals,
  'POST /{p}/management/approvalRecord': approvals,
  'POST /{p}/management/showStageDetail': ({ busTypeCodeList, businessId }, call) =>
    (busTypeCodeList as string[]).map((busTypeCode) => ({
      busTypeCode,
      singleDetailVOList: approvals({ busType: busTypeCode, businessId }, call),
    })),
  'GET /{p}/businessType/getPersonVariablesByCode': () => [
    { code: 'projectManager', name: '项目负责人', remark: '由采购项目确定' },
    { code: 'agencyManager', name: '代理机构负责人', remark: '' },
  ],
})

const taskOf = (world: Call['world'], wanted: string) => world.workflow.tasks.find(({ taskId }) => taskId === wanted)

function openTask(taskId: string, { world, account }: Call): Task {
  const task = taskOf(world, taskId)
  return task && world.workflow.isOpenFor(task, account.person.id) ? task : refuse('该任务已处理或不属于您')
}

/** The colleagues who were chosen to decide too, or instead. */
function chosen(persons: Participant[], { world, account }: Call): Participant[] {
  const colleagues = colleaguesOf(world, account).map(({ employeeId }) => employeeId)
  if (!persons.length) refuse('请选择审批人员')
  if (persons.some(({ id }) => id === account.person.id)) refuse('不能选择本人')
  return persons.every(({ id }) => colleagues.includes(id)) ? persons : refuse('只能选择本单位的人员')
}

function approvals({ busType, businessId }: Params, call: Call) {
  const { workflow } = call.world
  const task = workflow.approvalOf(businessId, busType)
  const before = workflow.submissionsOf(businessId, busType.split('-')[0]).slice(1)
  return task && isInsider(task, call) ? [approvalOf(task, before)] : []
}

/** How a company decides is its own affair, and that of its supervisor. Purchasers and their agencies act as one. */
function isInsider({ applicant, businessId, steps }: Task, { world, account }: Call): boolean {
  const { tendererId = '', agencyId = '' } = world.section(businessId) ?? {}
  const [own, partners] = [account.subject?.subjectId ?? '-', [tendererId, agencyId]]
  return (
    isRegulator(account) ||
    (partners.includes(own) && partners.includes(applicant.enterpriseId)) ||
    [applicant, ...steps.flatMap(({ persons }) => persons)].some(
      ({ id, enterpriseId }) => id === account.person.id || enterpriseId === own,
    )
  )
}

const step = (name: string, persons: Participant[]): Step => ({ name, persons })
const insert = (task: Task, offset: number, steps: Step[]) => task.steps.splice(task.turn + offset, 0, ...steps)
