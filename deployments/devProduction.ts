import { operatorDeployment } from './shared'

export default operatorDeployment({
  NODE_ENV: 'devProduction',
  PORT_SCHEME: 'http://',
  PORT_ENV: ':8000',
  CA_TYPE: /SAAS_TIAN_WEI_SINGLE/,
})
