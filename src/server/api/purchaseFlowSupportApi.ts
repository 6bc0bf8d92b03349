import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'SAAS_PURCHASE_FLOW_SUPPORT' })

/** Corrections to records that are closed. */
export const purchaseFlowSupportApi = {
  getEnusreBusinessType: get('/cg/ensureRecord/getEnusreBusinessType'),
  getMaterialDetailFormInfoManagement: get('/cg/materialDetail/getMaterialDetailFormInfo'),
}
