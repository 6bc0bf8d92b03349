import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'CTRL_PATH_USER' })

/** A person's name and certificate, and the state of their review. */
export interface Person {
  nickName?: string
  /** 0 an identity card. */
  certType?: number
  certNo?: string
  attachmentDto?: { attachmentId?: string; attachmentName?: string }
  /** Missing or 0: never handed in; 1 and 2: under review; 3: passed; -1: refused. */
  authStatus?: number
  failReason?: string
}

/** Accounts, passwords and codes. */
export const saasUserApi = {
  getPlatformList: post('/center/personal/quickEntrance/getPlatformList', { at: 'center' }),
  personalQuickEntrance: get('/center/personal/quickEntrance/personalQuickEntrance', { at: 'center' }),
  noauthRealAuthCommitAuth: post('/noauth/platform/user/commitAuth', { at: 'center' }),
  getRealNameAuthType: get('/noauth/realNameAuth/getRealNameAuthType', { at: 'center', notToken: true }),
  realAuthCommitAuth: post('/noauth/trans/user/commitAuth', { at: 'center' }),
  transFindPassword: post('/noauth/trans/user/findPassword', { at: 'center', notToken: true }),
  userRegister: post('/noauth/trans/user/register', { at: 'center', notToken: true }),
  sendFindPwdVerifyCode: post('/noauth/trans/user/sendFindPwdVerifyCode', { at: 'center', notToken: true }),
  sendVerifyCode: post('/noauth/trans/user/sendVerifyCode', { at: 'center', notToken: true }),
  checkPhoneHasRegistered: post('/noauth/user/checkPhoneHasRegistered', { at: 'center', notToken: true }),
  getUserById: get<Person>('/center/personal/user/getUserById', { at: 'center' }),
  getUserDetailUserId: get('/center/personal/user/getUserDetailUserId', { at: 'center' }),
  resetPassword: post('/center/personal/user/resetPassword', { at: 'center' }),
  saveUserDetail: post('/center/personal/user/saveUserDetail'),
  corpList: post('/superviseSystemTenant/dataPrivilege/corpList'),
}
