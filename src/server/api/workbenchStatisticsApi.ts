import { prefix } from '@/session'
import { endpoints } from '../endpoints'
import { serverTime } from './serverTime'

const verbs = endpoints({ service: 'PURCHASE_PATH', lapsed: 'logout' })
const { get, post } = verbs

/** Workbench figures, trade domains, purchase patterns, server time. */
export const workbenchStatisticsApi = {
  myProjectPage: post('/{me}/purchaseProject/myProjectPage'),
  getBidPage: post('/{me}/bidSection/getBidPage'),
  myProjectPageTB: post('/tb/bidProgress/myProjectPage', 'TENDER_PATH'),
  getWorkbenchBid: get('/{me}/bidSection/getWorkbenchBid'),
  getSupplierSolicitationBidZj: get('/{as}/bidSection/getSupplierSolicitationBid'),
  purchaseGetValidAllList: get('/{me}/tradeDomain/getValidAllList', 'RULE_PATH'),
  /** The platform's operator has patterns of its own. */
  getModeData: get(() => `/${prefix() === 'trans' ? 'trans' : 'center'}/purchasePattern/getList`, 'RULE_PATH'),
  getServerTime: serverTime(verbs),
}
