import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'PURCHASE_PATH' })

/** Framework agreements by step, project and bid section. */
export const frameworkAgreementApi = {
  getFrameworkAgreementByProjectStep: get('/{me}/frameAgreement/getByPurchaseProjectId'),
  getFrameworkAgreementByBidStep: get('/{me}/frameAgreement/getListByBidSectionId'),
  getFrameworkAgreementByBidStepTB: get('/tb/frameAgreement/getTimeAndStatus'),
  frameworkAgreementSignByGetTB: get('/tb/frameAgreement/view'),
}
