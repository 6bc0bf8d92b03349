import { endpoints } from '../endpoints'

const { post } = endpoints({ lapsed: 'logout' })

/** Internal-message service: app push messages. */
export const appPushMessageApi = {
  appPushMessageGetPage: post('/saas-internal-message/appPushMessage/getPage'),
  appPushMessageUpdateStatus: post('/saas-internal-message/appPushMessage/updateStatus'),
}
