import { subjectOf } from '../facts/companies'
import { MATTERS } from '../facts/matters'
import type { Person } from '../facts/people'
import { paged, refuse, service, type Answer } from '../service'
import type { Account, World } from '../world'
import type { Task } from '../world/workflow'

const detail: Answer = ({ id }, { world, account }) => {
  const own = world.messages.notices.filter(({ personId }) => personId === account.person.id)
  const notice = own.find((one) => one.id === id) ?? refuse('消息不存在')
  return { ...notice, content: notice.messageContent }
}

/** What people are told, and what waits for them. */
export default service('/api', {
  'POST /saas-internal-message/internalMessage/list'(query, { world, account }) {
    const { person } = account
    if (query.personId !== person.id) refuse('只能查看本人的消息')
    const all = query.messageType === 2 ? todos(world, account) : notices(world, account)
    /** What waits to be accepted waits like any other todo. */
    const wanted = query.messageStatus === 1 ? [1, 5] : [query.messageStatus]
    const found = all
      .filter(({ tenantId }) => !query.tenantId || tenantId === query.tenantId)
      .filter(({ messageTitle }) => messageTitle.includes(query.messageTitle ?? ''))
      .filter(({ messageStatus }) => !query.messageStatus || wanted.includes(messageStatus))
    return paged(found.sort((one, other) => other.createTime - one.createTime))
  },

  'POST /saas-internal-message/internalMessage/changeStatusToRead': ({ id }, { world, account }) =>
    read(world, account.person, id),

  'POST /saas-internal-message/appPushMessage/getPage': (_, { world, account }) => paged(notices(world, account)),
  'POST /saas-internal-message/appPushMessage/updateStatus': ({ id }, { world, account }) =>
    read(world, account.person, id),

  'GET /purchase-execute/cg/messageRemind/detail': detail,
  'GET /purchase-execute/tb/messageRemind/detail': detail,
})

const OPERATOR = { id: '209', name: '宋怀瑾', enterpriseId: '509' }

/** What waits for a person, and what they have decided on, as far as it is about the company for which they work now. */
function todos(world: World, { person, subject }: Account) {
  for (const asked of world.applications.find({ kind: 'role', authStatus: 1 })) {
    world.workflow.beginReview(asked, subjectOf(world.subjects, asked.subjectId).subjectName, OPERATOR)
  }
  const { tasks, isOpenFor } = world.workflow
  const own = tasks
    .filter(({ steps }) =>
      steps.some(({ persons }) =>
        persons.some(({ id, enterpriseId }) => id === person.id && (!subject || enterpriseId === subject.subjectId)),
      ),
    )
    .filter((task) => isOpenFor(task, person.id) || task.decisions.some(({ approveId }) => approveId === person.id))
    .map((task) => ({
      id: `todo${task.taskId}`,
      messageTitle: task.title,
      messageType: 2,
      messageStatus: isOpenFor(task, person.id) ? (task.application?.authStatus === 1 ? 5 : 1) : 2,
      busType: task.busType,
      businessId: task.businessId,
      taskId: task.taskId,
      workFlowMessage: 1,
      systemCode: task.application ? 'tradePlatformControlSystem' : 'purchaseSystem',
      firstClassBusinessName: task.firstClass,
      businessName: matterOf(task),
      tenantId: task.platformId,
      createTime: arrivedAt(task, person),
    }))
  const acceptances = world.messages.acceptances
    .filter(({ personId }) => personId === person.id)
    .map(({ accepted, ...message }) => ({
      ...message,
      id: message.businessId,
      messageType: 2,
      messageStatus: accepted ? 1 : 5,
      taskId: '',
      /** Once accepted, it is reviewed on a PC. */
      workFlowMessage: accepted ? 0 : 1,
      systemCode: 'tradePlatformControlSystem',
      firstClassBusinessName: '平台管理',
      tenantId: '1001',
    }))
  return [...own, ...acceptances]
}

/** A todo comes once whoever decides before has passed it on. */
function arrivedAt({ createTime, decisions }: Task, { id }: Person): number {
  const own = decisions.findIndex(({ approveId }) => approveId === id)
  return decisions.slice(0, own < 0 ? undefined : own).at(-1)?.endAt ?? createTime
}

const notices = ({ messages }: World, { person, subject }: Account) =>
  messages.notices
    .filter(({ personId, subjectId }) => personId === person.id && (!subjectId || subjectId === subject?.subjectId))
    .map((notice) => ({
      ...notice,
      messageType: 1,
      workFlowMessage: 1,
      tenantId: '',
      businessName: matterOf(notice),
    }))

/** What a message is about, where that has a name. */
const matterOf = ({ busType }: { busType: string }) => MATTERS.find(([key]) => busType.startsWith(`${key}-`))?.[1]

function read({ messages }: World, person: Person, id: string): void {
  const notice = messages.notices.find((one) => one.personId === person.id && one.id === id) ?? refuse('消息不存在')
  notice.messageStatus = 4
}
