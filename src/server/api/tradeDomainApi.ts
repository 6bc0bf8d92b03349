import { endpoints } from '../endpoints'

const { get } = endpoints({ lapsed: 'logout' })

/** Trade domains and their purchasing methods. */
export const tradeDomainApi = {
  getAllCrospondingPurchasing: get('/{me}/tradeDomain/getCrospondingPurchasing', 'RULE_PATH'),
  purchaseGetValidAllList: get('/{me}/tradeDomain/getValidAllList', 'RULE_PATH'),
}
