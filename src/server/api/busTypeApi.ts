import { endpoints } from '../endpoints'

const { get } = endpoints({ lapsed: 'logout' })

/** Workflow: business types. */
export const busTypeApi = {
  busTypeGetAvailableBusType: get('/common/busTypeList', 'SAAS_WORKFLOW2'),
}
