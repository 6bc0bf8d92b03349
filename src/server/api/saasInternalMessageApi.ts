import { endpoints } from '../endpoints'

const { post } = endpoints({ service: 'SAAS_INTERNAL_MESSAGE' })

/** Messages to a person, and todos. */
export const saasInternalMessageApi = {
  appPushMessageGetPage: post('/appPushMessage/getPage'),
  appPushMessageUpdateStatus: post('/appPushMessage/updateStatus'),
  getCardMessageRemindviewAllCenter: post('/internalMessage/changeAllMessageToRead'),
  viewMessageCenter: post('/internalMessage/changeStatusToRead'),
  internalMessageList: post('/internalMessage/list'),
}
