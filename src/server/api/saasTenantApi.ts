import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'TENANT_PATH' })

/** Some paths name the kind of subject: "corp", "personal" or "human". */
const whose = (kind: string) => encodeURIComponent(kind || 'corp')

/** Platforms and their settings. */
export const saasTenantApi = {
  getApplyPlatformtList: post(({ kind }) => `/center/${whose(kind)}/getApplyPlatformtList`, { at: 'center' }),
  cancalDoAuth: get('/center/corp/cancalDoAuth', { at: 'center' }),
  commitPlatformInfo: get('/center/corp/commitPlatformInfo', { at: 'center', contentType: 'formType' }),
  fetchOperateSubjectInfo: get('/center/corp/getDetailById'),
  transGetPlatformInfo: get('/trans/corp/getPlatformInfo'),
  savePlatformInfo: post('/center/corp/savePlatformInfo', { at: 'center' }),
  noauthTenantListForApp: post('/noauth/tenant/listForApp', { at: 'center', notToken: true }),
  getTransPlatform: get('/tenantUserCenter/getTransPlatform'),
}
