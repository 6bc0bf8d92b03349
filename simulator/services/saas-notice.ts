import { service } from '../service'
import { puzzle } from '../slider'

export default service('/api/saas-notice', {
  'POST /noauth/verifyCode/slidImage form': (_, call) => puzzle(call),
})
