import type { LoginForm, LoginResult, UserRecord } from '@/session'
import { endpoints } from '../endpoints'

const { get, post } = endpoints({ at: 'login', only: '', notApi: true, lapsed: 'logout' })
const service = endpoints({ lapsed: 'logout' })

const logIn = post('/uaa/oauth/token', { notToken: true, contentType: 'formType' })

/** Logins, captchas and what is asked right after a login. */
export const loginApi = {
  /** A login that an outside link began is finished on the server that began it. */
  handleLogin: (form: LoginForm, server?: string): Promise<LoginResult> => logIn(form, { server }),
  handleGetCode: post('/uaa/noauth/verifyCode/telephone', { notToken: true, contentType: 'formType' }),
  captchaKey: get('/uaa/noauth/verifyCode/captchaKey', { notToken: true }),
  captchaImage: get('/uaa/noauth/verifyCode/captchaImage', { notToken: true, responseType: 'arraybuffer' }),
  slidImage: service.post('/noauth/verifyCode/slidImage', { service: 'SAAS_NOTICE', at: 'login', notToken: true, contentType: 'formType' }),
  checkSlideImage: service.post('/noauth/verifyCode/checkSlideImage', { service: 'SAAS_NOTICE', at: 'login', notToken: true }),

  handleUserInfo: get('/uaa/resource/userInfo4show') as () => Promise<{ user?: UserRecord }>,
  changeAcc: post('/uaa/resource/changeAcc', { contentType: 'formType' }),
  handleCheck: get('/uaa/noauth/logout/check', { notToken: true, contentType: 'formType' }),
  handleLogout: service.post('/user/cancel', { service: 'CTRL_PATH_USER', at: 'login' }),
  getUserRole: service.get('/center/personal/user/getUserRole', 'CTRL_PATH_USER'),
  bindDeviceId: service.post('/center/corp/corpEmployee/bindDeviceId', 'SUBJECT_PATH'),

  platformGetConfigByTenantId: service.get('/plaApp/appPageConfig/getConfigByTenantId', { service: 'BIZ_SETTING_PATH', at: 'login' }),
  transGetConfigByTenantId: service.get('/trApp/appPageConfig/getConfigByTenantId', 'BIZ_SETTING_PATH'),
  transGetByPlatformId: service.get('/noauth/trans/pageManage/getByPlatformId', 'SAAS_PORTAL'),
  transGetPlatformInfo: service.get('/trans/corp/getPlatformInfo', 'TENANT_PATH'),
}
