import { Refused } from '@/kit'
import { session } from '@/session'
import { endpoints, type Call, type Rules } from '../endpoints'

/** Ends the CA login. The next screen then asks for a new one. */
function endOwnLogin(): never {
  session.caData.remove()
  throw new Refused('CA登录已失效，请重新登录')
}

const verbs = endpoints({
  service: 'CA_PATH',
  at: 'ca',
  notToken: true,
  notApi: true,
  contentType: 'formType',
  endOwnLogin,
})

const DONE = 1000

/** This server sends a code in place of `success`. This makes its replies look like all others. */
const readable =
  (call: Call): Call =>
  async (...request) => {
    const reply = await call<any>(...request)
    return reply.code === undefined ? reply : { ...reply, success: Number(reply.code) === DONE, errMessage: reply.msg }
  }

const get = (path: string, rules?: Rules) => readable(verbs.get(path, rules))
const post = (path: string, rules?: Rules) => readable(verbs.post(path, rules))

/** CA certificate server. */
export const caServerApi = {
  caUserLogin: post('/api/user/login', { endOwnLogin: undefined }),
  caUserScan: post('/api/user/scan'),
  caUserScanResponse: post('/api/user/scan/response'),
  caCerts: get('/api/certs'),
  caCertsOrderList: get('/api/cert/getOrderList'),
  caCertOrderList: get('/api/cert/orderList'),
  caUserAdminOrComList: post('/api/user/get/adminOrComList'),
  caCertLogNum: get('/api/cert/log/num'),
  caApiCert: get('/api/cert'),
  apiUpdateCerts: get('/api/updateCerts'),
  apiUpdateCertsOrder: get('/api/updateCertsOrder'),
  caNotdownload: get('/api/cert/download'),
  caReDownload: get('/api/cert/reDownload', { contentType: 'json' }),
  caDownloadCallback: get('/api/cert/download/callback', { contentType: 'json' }),
  caCallBackWithoutOrder: post('/api/cert/download/callBackWithoutOrder'),
  caCertPasswordChg: post('/api/cert/password/chg'),
  caApiSMS: post('/api/sms'),
  caApiSmsCheck: get('/api/sms/check', { contentType: 'json' }),
  caApiUserPasswordSet: post('/api/user/password/set', { endOwnLogin: undefined }),
  caApiLogs: get('/api/logs'),
  caApiLog: get('/api/log'),
  caApicertList: get('/api/cert/certList'),
  caApiUserGrantAdmin: post('/api/user/grantAdmin'),
  caApiUserInfoChg: post('/api/user/info/chg'),
  caCertPassword: get('/api/cert/password'),
  caApiUserPasswordReset: post('/api/user/password/reset'),
  caApiCertAddGrantNum: post('/api/cert/add/grant/num'),
}
