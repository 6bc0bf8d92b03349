import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_DRIVER_MANAGER' })

/** Signature systems, scenes and configuration. */
export const signatureApi = {
  sysAndSceneList: get('/out/sysAndSceneList'),
  tenantInfo: get('/bus/tenantInfo'),
  getSysInfoByCode: post('/bus/getSysInfoByCode'),
  getSignatureConfigList: post('/{me}/purchaseSignatureConfig/getList', 'RULE_PATH'),
  getByMatterCode: post('/{as}/purchaseSignatureConfig/getByMatterCode', 'RULE_PATH'),
  signtureCreatPDF: post('/{me}/signture/creatPDF', 'PURCHASE_PATH'),
  signtureSaveSign: post('/{me}/signture/saveSign', 'PURCHASE_PATH'),
}
