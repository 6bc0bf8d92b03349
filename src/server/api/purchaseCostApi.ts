import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'BASE_PATH' })

/** Fees, and the orders with which they are paid. */
export const purchaseCostApi = {
  confirmExpertAgency: post('/cg/chargeManage/expertServiceCharge/confirmExpertAgency'),
  expertServiceChargeGetDetailById: get('/cg/chargeManage/expertServiceCharge/getDetailById'),
  getApproveList: get('/cg/chargeManage/getApproveList'),
  getOrderByBidSectionId: get('/tb/order/getOrderByBidSectionId'),
  getOrderListByBidSectionId: get('/tb/order/getOrderListByBidSectionId', { contentType: 'formType' }),
  getPayWay: get('/tb/order/getPayWay'),
  getAgency: get('/cg/servicecharge/getAgency'),
  getChargeReorderList: get('/cg/servicecharge/getChargeReorderList'),
  getInitAgency: post('/cg/servicecharge/getInitAgency'),
  getServiceChargeListByBidSectionId: get('/cg/servicecharge/getServiceChargeListByBidSectionId'),
  getServiceChargeListByProjectId: get('/cg/servicecharge/getServiceChargeListByProjectId'),
}
