import { prefix } from '@/session'
import { endpoints } from '../endpoints'
import { procurementApi } from './procurementApi'

const { get, post } = endpoints({ service: 'TENDER_PATH' })

/** Purchasers and the contract system act on their tasks, everybody else manages them. */
const actionRoot = (identity?: string | null) => (['cg', 'ht'].includes(prefix(identity)) ? 'task' : 'management')

/** Procurement execution for the project screens, with the actions on a task. */
export const projectProcessApi = {
  ...procurementApi,

  // Task actions and organisation pickers
  finishTask: post(({ identity }) => `/{as}/${actionRoot(identity) === 'task' ? 'task/finishTask' : 'management/adminFinishTask'}`, 'SAAS_WORKFLOW2'),
  addAfterSign: post(({ identity }) => `/{as}/${actionRoot(identity)}/addAfterSign`, 'SAAS_WORKFLOW2'),
  getListTaskCc: get(({ identity }) => `/{as}/${prefix(identity) === 'center/corp' ? 'management' : 'task'}/listTaskCc`, {
    service: 'SAAS_WORKFLOW2',
    timeout: 15_000,
  }),
  AllOrganizationTree: post('/{as}/corpEmployee/AllOrganizationTree', 'SUBJECT_PATH'),
  allOrganizationPage: post('/{as}/corpEmployee/allOrganizationPage', 'SUBJECT_PATH'),
  fetchApprovalMattersAllOrganizationCorp: get('/{as}/corpEmployee/getAllOrganizationCorp', 'SUBJECT_PATH'),
  fetchApprovalMattersAllOrganizationDept: get('/{as}/corpEmployee/getAllOrganizationDept', 'SUBJECT_PATH'),

  // The supplier's own records
  getBidProgress: get('/tb/bidProgress/bidConsole'),
  fetchTenderSignUpRecord: get('/tb/confirmrecord/getConfirmRecord'),
  fetchTenderSignUpDetail: get('/tb/bidRegistration/getBidRegistrationDetail'),
  fetchClarifyBidSectionInfo: get('/tb/enquire/getBidSectionBaseInfo'),
  fetchClarifyDetail: get('/tb/enquire/getEnquireDetailById'),
}
