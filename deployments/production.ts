import { operatorDeployment } from './shared'

export default operatorDeployment(
  { NODE_ENV: 'Production', PORT_SCHEME: 'https://', PORT_ENV: '', CA_TYPE: /SAAS_TIAN_WEI_SINGLE/ },
  {
    dataCollectionPort: 18096,
    signaturePad: 'https://sign.example:8083/signature-pad/scan',
    cloudSignAppCode: '7KW31xyd',
    cloudSignAppSecret: 'f3e8d1c6b9a4f7e2d5c0b8a3f6e1d4c9b2a7f0e5',
  },
)
