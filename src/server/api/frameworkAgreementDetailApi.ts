import { endpoints } from '../endpoints'

const { get } = endpoints()

/** Framework agreement of a bid section. */
export const frameworkAgreementDetailApi = {
  getFrameworkAgreementCodeType: get('/{me}/frameAgreement/getCodeType', 'PURCHASE_PATH'),
  getFrameworkAgreementByBidSectionId: get('/{me}/frameAgreement/getByBidSectionId', 'PURCHASE_PATH'),
}
