import type { Deployment, EnvironmentProfile } from '@/server/deployment'

/**
 * Hosts and secrets that a build has to be given. The rest of this deployment's settings stands below. Each is read by its
 * full name: whatever else the building machine has set would travel in the client.
 */
const PLATFORM_HOST = import.meta.env.VITE_PLATFORM_HOST ?? 'platform.example'
const DATA_COLLECTION_HOST = import.meta.env.VITE_DATA_COLLECTION_HOST ?? 'data-collection.example'
const RESOURCES_HOST = import.meta.env.VITE_RESOURCES_HOST ?? 'resources.example'
const TEST_CA_HOST = import.meta.env.VITE_TEST_CA_HOST ?? 'test-ca.example'
const CLIENT_SECRET = import.meta.env.VITE_CLIENT_SECRET ?? ''
const LOGIN_CLIENT_SECRET = import.meta.env.VITE_LOGIN_CLIENT_SECRET ?? ''
const CLOUD_SIGN_APP_CODE = import.meta.env.VITE_CLOUD_SIGN_APP_CODE ?? ''
const CLOUD_SIGN_APP_SECRET = import.meta.env.VITE_CLOUD_SIGN_APP_SECRET ?? ''
const SMS_DIGEST_SALT = import.meta.env.VITE_SMS_DIGEST_SALT ?? ''

type Profile = Omit<EnvironmentProfile, 'COPY_RIGHT'>

interface Servers {
  /** Where it is not the platform itself. */
  caSearverUrl?: string
  dataCollectionPort: number
  /** The vendor's page for signing. */
  signaturePad: string
}

/** What the operator's four environments have in common. */
export function operatorDeployment(profile: Profile, servers: Servers): Deployment {
  const platform = profile.PORT_SCHEME + PLATFORM_HOST + profile.PORT_ENV
  return {
    ...profile,
    COPY_RIGHT: '',

    requestUrl: platform,
    loginServerUrl: platform,
    centerServerUrl: platform,
    indexReqUrl: platform,
    grapeUrl: platform,
    caSearverUrl: servers.caSearverUrl ?? platform,
    // A page that came by https may not ask anything else.
    dataCollectionServerUrl: `${profile.PORT_SCHEME}${DATA_COLLECTION_HOST}:${servers.dataCollectionPort}`,
    appResourcesUrl: `https://${RESOURCES_HOST}`,
    frontUrl: platform,
    portalUrl: platform,
    thirdScanUrl: `${servers.signaturePad}?cloudSignAppCode=${CLOUD_SIGN_APP_CODE}&cloudSignAppSecret=${CLOUD_SIGN_APP_SECRET}`,

    clientId: import.meta.env.DEV ? 'devSystem' : 'purchaseSystem',
    clientSecret: CLIENT_SECRET,
    loginClientSecret: LOGIN_CLIENT_SECRET,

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
      smsDigestSalt: SMS_DIGEST_SALT,
    },
    legalNames: {
      operator: {
        name: '〔运营公司〕',
        phone: '〔电话〕',
        registeredAddress: '〔注册地址〕',
        officeAddress: '〔办公地址〕',
      },
      developer: { name: '〔开发公司〕', investor: '〔战略投资方〕', customers: '〔客户名单〕' },
      cloudVendor: { name: '〔云服务商〕', termsUrl: 'https://cloud.example/terms' },
    },
    legalTexts: async (names) => (await import('./legalTexts')).legalTexts(names),
    customerTexts: { constructionUnitOption: [], managementUnitOption: [], plateOption: [], financeSystem: '' },
  }
}

/** The three environments before production use one CA server, data-collection port and page for signing. */
export const testServers: Servers = {
  caSearverUrl: `http://${TEST_CA_HOST}:18080`,
  dataCollectionPort: 10086,
  signaturePad: 'https://test-sign.example/signature-pad/scan',
}
