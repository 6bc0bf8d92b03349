import { operatorDeployment } from './shared'

export default operatorDeployment({
  NODE_ENV: 'Production',
  PORT_SCHEME: 'https://',
  PORT_ENV: '',
  CA_TYPE: /SAAS_TIAN_WEI_SINGLE/,
})
