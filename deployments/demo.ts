import type { Deployment, TabName } from '@/server/deployment'

/** The simulated platform plays all servers, on the page's own origin. */
const here = location.origin

const everyday: TabName[] = ['交易数据', '平台资讯', '项目', '消息', '我的']
const supervisorCreditCode = '91429099MA7557107K'

const deployment: Deployment = {
  NODE_ENV: 'Production',
  PORT_SCHEME: `${location.protocol}//`,
  PORT_ENV: '',
  CA_TYPE: /SAAS_(TIAN_WEI|MORVANE|BEI_JIN|QYS)_SINGLE/,
  COPY_RIGHT: '岚川易采信息技术有限公司',

  requestUrl: here,
  loginServerUrl: here,
  centerServerUrl: here,
  caSearverUrl: here,
  indexReqUrl: here,
  grapeUrl: here,
  dataCollectionServerUrl: here,
  appResourcesUrl: here,
  frontUrl: `${here}/web-public/legal.html`,
  portalUrl: here,
  thirdScanUrl: `${here}/signature-pad/scan?cloudSignAppCode=DEMO0000&cloudSignAppSecret=demo`,

  clientId: 'purchaseSystem',
  clientSecret: 'demo',
  loginClientSecret: 'demo',
  refreshClientSecret: 'demo',

  defaultPlatformRecord: {
    platformId: '1001',
    platformName: '岚川城投电子采购平台',
    subjectId: '508',
    subjectName: '岚川市国有资本运营有限公司',
    creditCode: supervisorCreditCode,
    domainName: `${location.host}/p1`,
    businessType: '',
    regulatoryEnterprisesStatus: false,
  },
  /** None, so that everybody chooses a platform. */
  operatorPlatformName: '',
  supervisorCreditCode,
  tabs: {
    everybody: everyday,
    supervisor: ['交易预警', ...everyday],
    dataBoard: ['数据看板', '交易预警', ...everyday],
  },
  functions: {
    everybody: ['数字证书', '扫一扫'],
    supervisor: ['数字证书', '扫一扫', '数据统计', '项目监督'],
  },
  theme: 'template3-blue-theme',

  standIns: {
    QKTWCACertPlugin: async () => (await import('./demoPhone')).tianWei,
    QKGZCACertPlugin: async () => (await import('./demoPhone')).morvane,
    QKBJCACertPlugin: async () => (await import('./demoPhone')).beiJin,
    QKQYSCertPlugin: async () => (await import('./demoPhone')).qys,
  },
  certificates: { plugins: {}, gzCertInitialPin: '123456', smsDigestSalt: '' },
  legalNames: {
    version: '1',
    operator: {
      name: '岚川易采信息技术有限公司',
      phone: '400-000-0000',
      registeredAddress: '岚川市高新区创智街1号',
      officeAddress: '岚川市高新区创智街1号',
    },
    developer: {
      name: '岚川易采信息技术有限公司',
      founded: '2012',
      investor: '岚川市国有资本运营有限公司',
      staff: '260',
      customers: '岚川城建投资集团有限公司、岚川轨道交通建设有限公司',
      customerCount: '120',
      countedIn: '2025',
      team: {
        size: '80',
        postgraduates: '20人，占25%',
        seniorEngineers: '16人，占20%',
        tenYears: '32人，占40%',
      },
    },
    cloudVendor: { name: '岚川云服务有限公司', termsUrl: 'https://cloud.example/terms' },
  },
  legalTexts: async (...facts) => (await import('./legalTexts')).legalTexts(...facts),
  customerTexts: { constructionUnitOption: [], managementUnitOption: [], plateOption: [], financeSystem: '' },
}

export default deployment
