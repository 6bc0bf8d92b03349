import { endpoints } from '../endpoints'
import { lookups } from './lookupApi'

const verbs = endpoints({ service: 'SAAS_WORKFLOW2', lapsed: 'logout' })
const { post } = verbs

/** Workflow: my tasks, business types, messages read; progress and dictionaries. */
export const workbenchTaskApi = {
  pageMyTaskTodo: post('/{as}/task/pageMyTaskTodo'),
  pageMyInstDone: post('/{as}/task/pageMyInstDone'),
  getBusinessTypeList: post('/{as}/businessType/getBusinessTypeList'),
  fetchMessageReadAll: post('/{as}/messageRemind/viewAll'),
  ...lookups(verbs),
}
