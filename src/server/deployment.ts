import type { NativePlugin } from '@/kit'
import type { PlatformRecord } from '@/session'

/** The environment that a build is made for. */
export interface EnvironmentProfile {
  NODE_ENV: 'devProduction' | 'testProduction' | 'preProduction' | 'Production'
  /** The scheme ("https://") and port (":8080") of all trading platforms. */
  PORT_SCHEME: `${string}//`
  PORT_ENV: '' | `:${number}`
  /**
   * Which certificate vendors are offered, by their type code. Phones can install certificates only of those that
   * `packages_certificate/adapters.ts` has.
   */
  CA_TYPE: RegExp
  /** Last line of the about screen. */
  COPY_RIGHT: string
}

/** Addresses without a slash at their end. */
interface ServerConfig {
  /** The platform's gateway and web front. */
  requestUrl: string
  loginServerUrl: string
  centerServerUrl: string
  caSearverUrl: string
  /** Source of announcements and news while no platform is chosen. */
  indexReqUrl: string
  /** The viewer of dashboards, which lie below "/dashboards/view/" there. */
  grapeUrl: string
  /** Takes records of data collection, which no screen sends so far. */
  dataCollectionServerUrl: string
  /** Pictures and documents lie below "/web-public/app-resources/" there. */
  appResourcesUrl: string
  /** The platform's web front, which has its legal texts. */
  frontUrl: string
  /** The operator's web portal. */
  portalUrl: string
  /** Page on which an expert signs, with the app's code and secret. */
  thirdScanUrl: string

  /** OAuth client of the logins that come back with an authorization code. */
  clientId: string
  clientSecret: string
  /** Secret of the client behind a login on the phone. */
  loginClientSecret: string
  /** Secret of the client that renews logins, which no screen does so far. */
  refreshClientSecret: string
}

type OfSharedPlugin = 'TIAN_WEI' | 'CFCA' | 'HUA_CHE'
type OfOwnPlugin = OfSharedPlugin | 'BEI_JIN' | 'SHAN_XI' | 'MORVANE' | 'CFCA_QING_DAO' | 'QYS'
/** The type codes of the certificate vendors. */
export type VendorType = `SAAS_${OfSharedPlugin}_MORE` | `SAAS_${OfOwnPlugin}_SINGLE`

/** Settings that the certificate vendors and the CA server have given this deployment. */
interface CertificateSettings {
  /** Added to the parameters with which a vendor's plugin starts, by vendor type. */
  plugins: { [Vendor in VendorType]?: Record<string, string> }
  gzCertInitialPin: string
  smsDigestSalt: string
}

/** Names, numbers and addresses inside the legal and information texts. */
export interface LegalNames {
  /** Of the agreement and the privacy policy. Android phones ask for consent to each. */
  version: string
  operator: { name: string; phone: string; registeredAddress: string; officeAddress: string }
  developer: {
    name: string
    /** The year. */
    founded: string
    investor: string
    staff: string
    customers: string
    /** How many there were at the end of which year. */
    customerCount: string
    countedIn: string
    /** The technical service team. All but its size are told with their share, such as "36人，占30%". */
    team: { size: string; postgraduates: string; seniorEngineers: string; tenYears: string }
  }
  cloudVendor: { name: string; termsUrl: string }
}

export type LegalTextName = 'agreement' | 'policy' | 'introduction' | 'collected' | 'shared'

/**
 * Fixed texts of the app. "# " begins a chapter and "## " a part of it, "[链接]" leads to the terms of the cloud vendor;
 * any other line is a paragraph.
 */
export type LegalTexts = Record<LegalTextName, string>

/** Texts of option lists that name one customer's companies and districts, in the order of their codes. No screen reads them. */
interface CustomerTexts {
  constructionUnitOption: string[]
  managementUnitOption: string[]
  plateOption: string[]
  /** The customer's own finance system, among the ways to pay for documents. */
  financeSystem: string
}

export type TabName = '数据看板' | '交易预警' | '交易数据' | '平台资讯' | '项目' | '消息' | '我的'
export type FunctionName = '数字证书' | '扫一扫' | '数据统计' | '项目监督'

/**
 * All differences between deployments. A build uses one of these records, from `deployments/`. What one changes about
 * business forms is declared in `forms/table.ts`.
 */
export interface Deployment extends EnvironmentProfile, ServerConfig {
  /** The platform that regulators work on. */
  defaultPlatformRecord: PlatformRecord
  /** Platform management switches to the platform of this name by itself. */
  operatorPlatformName: string
  /** Unified social credit code of the organisation whose people see the supervisors' tabs. */
  supervisorCreditCode: string
  tabs: { everybody: TabName[]; supervisor: TabName[]; dataBoard: TabName[] }
  /** What the home tab leads to above its announcements. */
  functions: { everybody: FunctionName[]; supervisor: FunctionName[] }
  /** The colours of each are in `components/look.css`. */
  theme: `template3-${'default' | 'blue' | 'purple' | 'standard' | 'orange' | 'yellow' | 'red'}-theme`
  certificates: CertificateSettings
  /** Substitutes for native plugins, by their name, for demonstrations in a browser. */
  standIns?: Record<string, () => Promise<NativePlugin>>
  legalNames: LegalNames
  /** Loaded with the screen that shows them. */
  legalTexts: (names: LegalNames, portalUrl: string) => Promise<LegalTexts>
  customerTexts: CustomerTexts
}
