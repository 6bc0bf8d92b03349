import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_PORTAL', lapsed: 'logout' })

/** Public trade search, subject icon, dictionary. */
export const publicSearchApi = {
  getDoAuthSubjectBussinessTypebyTenantId: get('/center/human/subject/getDoAuthSubjectBussinessTypebyTenantId', { service: 'SUBJECT_PATH', at: 'center' }),
  getDictTypeCodeByParentId: post('/noauth/platformDictConfig/purchaseCatalogue/getDictTypeCodeByParentId', {
    service: 'DICT_PATH',
    notToken: true,
  }),
  getMorvanePurchaseTypeName: get('/noauth/trans/trade/getMorvanePurchaseTypeName'),
  noauthPlatformTradePageEs: post('/noauth/trans/trade/pageEs', { at: 'center', notToken: true }),
  getSubjectIcon: get('/noauth/platform/trade/getSubjectIcon', { at: 'center' }),
}
