import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'PURCHASE_PATH' })

/** Bid-bond return lists. */
export const bondReturnApi = {
  getAllReturnListForManager: post('/{me}/bidbondreturn/getAllReturnListForManager'),
  returnGetReturnListForProject: post('/{me}/bidbondreturn/getReturnListForProject'),
  returnGetReturnListForBid: post('/{me}/bidbondreturn/getReturnListForBid'),
  getBasicInfoByProjectId: get('/cg/purchaseProject/getBasicInfo'),
}
