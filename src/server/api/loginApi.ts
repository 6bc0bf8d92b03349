import type { LoginForm, LoginResult, UserRecord } from '@/session'
import { endpoints } from '../endpoints'

const { get, post } = endpoints({ at: 'login', only: '', notApi: true })
const service = endpoints()

const logIn = (withCookies: boolean) => post('/uaa/oauth/token', { notToken: true, contentType: 'formType', withCookies })

/** Logins, captchas and what is asked right after a login. */
export const loginApi = {
  /**
   * `server`: only for a login that began with a link from outside. It is finished on that server, with its cookies.
   */
  handleLogin: (form: LoginForm, server?: string): Promise<LoginResult> => logIn(!!server)(form, { server }),
  handleGetCode: post('/uaa/noauth/verifyCode/telephone', { notToken: true, contentType: 'formType' }),
  captchaKey: get('/uaa/noauth/verifyCode/captchaKey', { notToken: true }),
  captchaImage: get('/uaa/noauth/verifyCode/captchaImage', { notToken: true, responseType: 'arraybuffer' }),
  slidImage: service.post('/noauth/verifyCode/slidImage', { service: 'SAAS_NOTICE', at: 'login', notToken: true, contentType: 'formType' }),

  handleUserInfo: get('/uaa/resource/userInfo4show') as (params?: object, asking?: { token?: string }) => Promise<{ user?: UserRecord }>,
  changeAcc: post('/uaa/resource/changeAcc', { contentType: 'formType' }),
  /** Cancels the account for good. To log out is `utilGetCurrentPages` of `session/`. */
  handleLogout: service.post('/user/cancel', { service: 'CTRL_PATH_USER', at: 'login' }),
  getUserRole: service.get('/center/personal/user/getUserRole', 'CTRL_PATH_USER'),
  bindDeviceId: service.post('/center/corp/corpEmployee/bindDeviceId', 'SUBJECT_PATH'),
  checkSlideImage: service.post('/noauth/verifyCode/checkSlideImage', { service: 'SAAS_NOTICE', at: 'login', notToken: true }),
  handleCheck: get('/uaa/noauth/logout/check', { notToken: true, contentType: 'formType' }),
}
