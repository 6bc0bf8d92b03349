import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_PURCHASE_RISK' })

/** Warnings about projects. */
export const purchaseRiskApi = {
  getAllRiskInfo: post('/jd/risk/getAllRiskInfo'),
  getRiskInfoDetail: get('/jd/risk/getRiskInfoDetail'),
  getWarnMatterList: get('/jd/risk/getWarnMatterList'),
}
