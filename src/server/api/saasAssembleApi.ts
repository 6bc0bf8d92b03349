import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_ASSEMBLE' })

/** The companies and identities in which an account may act. */
export const saasAssembleApi = {
  centerGetCorpList: get('/center/personal/entrance/getCorpList', { at: 'center' }),
  entranceGetIdentityList: get('/center/personal/entrance/getIdentityList', { at: 'center' }),
  entranceGetIdentityListModify: get('/center/personal/entrance/getIdentityListModify', { at: 'center' }),
  entranceGetPlatformList: post('/center/personal/entrance/getPlatformList', { at: 'center' }),
  entranceGetSystemList: post('/center/personal/entrance/getSystemList', { at: 'center' }),
  getSystemInfoByAccountIdAndTenantId: post('/center/tenant/newEntrance/getSystemInfoByAccountIdAndTenantId', { at: 'center' }),
}
