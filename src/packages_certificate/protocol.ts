/** The code by which a vendor is known: `factory_type` in `vendors.ts`. */
type Factory = string | number

/**
 * What the plugin of a certificate vendor is asked to do, and with what. `SaasCertPlugin` serves several vendors: it gets
 * `factoryType` with each call, and the first four without the record around their parameters.
 */
export interface PluginCalls {
  /** Comes before all others, with the settings of vendor and deployment. 契约锁 is also told who asks. */
  init: { InitParam: object }
  /** Answers with the certificates on this phone, as `data` or `certList`. 契约锁 shows them on its own screen. */
  getLocalList: { keyInfo: { factoryType: Factory } | Owner } | { InitParam: object }
  /** Answers with the request for a certificate, as `data`. */
  getP10: { infoParam: { factoryType: Factory; pin: string; userName?: string } }
  /**
   * 天威, 华测 and CFCA install what the CA server has issued, and answer with its `cert`. Others issue a certificate
   * themselves, and answer with that one, or with all, as `data`.
   */
  installCert: { data: (Download & { pin?: string; userName?: string }) | Owner }
  modifyCertPIN: Pins & {
    factoryType: Factory
    keyInfo: Pins & { signCertSn: string; encCertSn?: string; userName?: string; subjectDn?: string }
  }
  /** Answers with the `signature`. */
  certSign: CertUse
  /** Answers with the text that this makes, as `encrypt`. */
  certEncrypt: CertUse
  /** Answers with the text that this makes, as `source`. */
  certDecrypt: CertUse
  /** 契约锁 seals on its own screen. */
  certSignature: { srcData: string }
  /** Morvane manages certificates, orders and seals on screens of its own. */
  certListManager: Manager
  orderListManager: Manager
  certSealManager: Manager
}

interface Manager {
  data: { thirdUid?: string }
}

interface Pins {
  oldPin: string
  newPin: string
}

/** For whom certificates are listed or issued. 北京 is told the first two alone. */
export interface Owner {
  userName?: string
  cardNum?: string
  thirdUid?: string
  certType?: '0' | 0 | 1
  pin?: string
  socialCode?: string
  orgName?: string
}

/** What the CA server issues: a certificate for signing, and one for encrypting with its key. */
export interface Download {
  cert_id?: string
  cert_sign?: string
  cert_enc?: string
  cert_enc_key?: string
}

/** Each vendor finds the certificate to use in its own way. */
export type CertKey =
  | { factoryType: Factory; keyInfo: { signCertSn: string } | { encCertSn: string } } // 天威
  | { factoryType: Factory; serialNum: string } // the same, by SaasCertPlugin
  | { factoryType: Factory; userName?: string } // 华测
  | { factoryType: Factory; subjectDn?: string } // CFCA
  | { keyInfo: { userId?: string; offlinePolicy: unknown } } // Morvane
  | { keyInfo: { userName?: string; msspid?: string } & Pick<CaLocalCert, KeyFields> } // 北京
  | { keyInfo: { certType: 0 } } // 契约锁
type KeyFields = 'signCertSn' | 'signCert' | 'encCertSn' | 'encCert'

type CertUse = CertKey & { srcData?: string; pin?: string }

/** A certificate on this phone. Its fields depend on the vendor. */
export interface CaLocalCert {
  serialNum?: string
  subjectDn?: string
  base64?: string
  userName?: string

  signCertSn?: string
  encCertSn?: string
  signCert?: string
  encCert?: string
  /** Texts such as "2026-01-31 08:00:00". */
  startDate?: string
  endDate?: string
  /** "2" is an organisation's; all others are a person's. */
  certType?: string
  orgCode?: string
  cardNum?: string
  offlinePolicy?: unknown
  trustNumber?: string
  msspId?: string
  user?: string
  cert_code?: string
}

export interface CaPluginResult {
  /** 0: done; -1020: refused, with a text that can be shown. */
  code: number
  msg?: string
  message?: string
  data?: any
  certList?: CaLocalCert[]
  signature?: string
  encrypt?: string
  source?: string
  errorMsg?: string
  cert?: { serialNum?: string; m_serialNumber?: string }
}
