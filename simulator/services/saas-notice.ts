import { puzzle } from '../captcha'
import { service } from '../service'

export default service('/api/saas-notice', {
  'POST /noauth/verifyCode/slidImage form': (_, call) => puzzle(call),
})
