import { refuse, service, type Answer } from '../../service'

const detail: Answer = ({ id }, { world, account }) => {
  const own = world.messages.notices.filter(({ personId }) => personId === account.person.id)
  const notice = own.find((one) => one.id === id) ?? refuse('消息不存在')
  return { ...notice, content: notice.messageContent }
}

export default service('/api/purchase-execute', {
  'GET /cg/messageRemind/detail': detail,
  'GET /tb/messageRemind/detail': detail,
})
