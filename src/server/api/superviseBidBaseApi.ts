import { endpoints } from '../endpoints'
import { superviseBidApi } from './superviseBidApi'

const { get } = endpoints({ service: 'RULE_PATH' })

/** The same as `superviseBidApi`, with trade domains as the supervisor sees them. */
export const superviseBidBaseApi = {
  ...superviseBidApi,
  purchaseGetValidAllList: get('/jd/tradeDomain/getValidAllList'),
}
