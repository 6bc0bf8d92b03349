import { operatorDeployment } from './shared'

export default operatorDeployment({
  NODE_ENV: 'preProduction',
  PORT_SCHEME: 'http://',
  PORT_ENV: ':30081',
  CA_TYPE: /SAAS_TIAN_WEI_SINGLE/,
})
