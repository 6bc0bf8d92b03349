import type { Deployment, EnvironmentProfile } from '@/server/deployment'
import { legalNames } from './legalNames'

/**
 * What the operator's four environments have in common. README.md tells of the variables. Each is read by its full name:
 * whatever else the building machine has set would travel in the client. `own` has the last word.
 */
export function operatorDeployment(own: Omit<EnvironmentProfile, 'COPY_RIGHT'> & Partial<Deployment>): Deployment {
  const platform = own.PORT_SCHEME + import.meta.env.VITE_PLATFORM_HOST + own.PORT_ENV
  return {
    COPY_RIGHT: '',

    requestUrl: platform,
    loginServerUrl: platform,
    centerServerUrl: platform,
    indexReqUrl: platform,
    grapeUrl: platform,
    caSearverUrl: import.meta.env.VITE_CA_URL || platform,
    dataCollectionServerUrl: import.meta.env.VITE_DATA_COLLECTION_URL || platform,
    appResourcesUrl: import.meta.env.VITE_RESOURCES_URL || platform,
    frontUrl: platform,
    portalUrl: platform,
    thirdScanUrl: import.meta.env.VITE_SIGNATURE_PAD_URL ?? '',

    clientId: import.meta.env.DEV ? 'devSystem' : 'purchaseSystem',
    clientSecret: import.meta.env.VITE_CLIENT_SECRET,
    loginClientSecret: import.meta.env.VITE_LOGIN_CLIENT_SECRET,
    refreshClientSecret: import.meta.env.VITE_REFRESH_SECRET ?? '',

    defaultPlatformRecord: {
      platformId: '',
      platformName: '',
      subjectId: '',
      subjectName: '',
      creditCode: '',
      domainName: location.hostname,
      businessType: '',
      regulatoryEnterprisesStatus: false,
    },
    operatorPlatformName: '',
    supervisorCreditCode: '',
    tabs: {
      everybody: ['交易数据', '我的'],
      supervisor: ['交易预警', '交易数据', '我的'],
      dataBoard: ['数据看板', '交易预警', '交易数据', '我的'],
    },
    functions: {
      everybody: ['数字证书', '扫一扫'],
      supervisor: ['数字证书', '扫一扫', '数据统计', '项目监督'],
    },
    theme: 'template3-blue-theme',

    // A vendor's secrets belong into the file of the deployment that offers it. None of these do.
    certificates: {
      plugins: {
        SAAS_SHAN_XI_SINGLE: { serverUrl: 'https://shanxi-ca.example/myb' },
        SAAS_QYS_SINGLE: { host: 'https://seal.example/' },
        SAAS_CFCA_QING_DAO_SINGLE: {
          appUrl: 'https://mobile-certificate.example/MobileCertificate/service/index/mobileLogin',
        },
      },
      gzCertInitialPin: '',
      smsDigestSalt: import.meta.env.VITE_SMS_DIGEST_SALT ?? '',
    },
    legalNames,
    legalTexts: async (...facts) => (await import('./legalTexts')).legalTexts(...facts),
    customerTexts: { constructionUnitOption: [], managementUnitOption: [], plateOption: [], financeSystem: '' },
    ...own,
  }
}
