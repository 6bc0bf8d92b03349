import type { ListItemField } from '@/components/rows/QkListItem.vue'
import type { Person } from '@/server/api/saasUserApi'

/** Somebody's company, for which a certificate can be made out. */
export interface Company {
  subjectName: string
  creditCode: string
}

/** What somebody at a desk wants done with a certificate. They have shown its code, and wait for the answer. */
export interface ScanRequest {
  type?: '1' | '2' | '3' | '4' | '5'
  title?: string
  /** What is to be signed or decrypted. When a seal is revoked: what its certificate is known by. */
  message?: string
  /** A JSON text: whose certificate is expected. */
  initExtMessage?: string
}

/** A certificate as the lists show it. */
export interface CertRow<Cert> {
  cert: Cert
  name?: string
  /** How its holder signs. */
  picture?: string
  period?: string
  /** Whether it can be used, in a word. */
  state: string
  note?: string
}

/** Something that a vendor's plugin does on screens of its own, or that the person starts by hand. */
export interface Task {
  text: string
  run: () => Promise<unknown>
}

/** The install screen of a vendor. What a vendor can't do is missing here. */
export interface InstallAdapter<Cert = any> {
  hint: string
  tabs?: readonly { code: string; name: string }[]
  /** `warning` says why it is not known which certificates are on this phone. */
  list?: (tab?: string) => Promise<{ rows: CertRow<Cert>[]; warning?: string }>
  empty?: string
  /** Leads to the screen of a certificate. */
  open?: (cert: Cert, tab?: string) => void
  /** What a sheet over the list tells of a certificate. */
  details?: (cert: Cert) => ListItemField[]
  /** Scans a code. Some vendors hand their list on to the screen that answers it. */
  scan?: () => void
  /** Work that the plugin does on screens of its own. */
  tasks?: Task[]
  /** Gets a new certificate. Where there is an applicant, the person says whether it is for one of their companies. */
  add?: { text: string; install: (company?: Company) => Promise<void>; applicant?: () => Promise<Person> }
}

/** A scanned request, as far as a plugin with screens of its own has to know it. */
export interface ScannedWork {
  run: (params: object) => Promise<{ code?: number }>
  /** Whoever asked has got the outcome from the plugin. */
  end: () => void
}

type RequestType = ScanRequest['type']

/** How a vendor's certificates answer a scanned request. */
export interface UseAdapter<Cert = any> {
  list: (request: ScanRequest) => Promise<CertRow<Cert>[]>
  /** Whether a request of this kind wants the PIN. Others are only confirmed. */
  asksPin: (type: RequestType) => boolean
  /** What a seal keeps of the certificate that made it. Only that one may revoke it. */
  sealKey: (cert: Cert) => unknown
  /** By what the plugin finds the certificate. */
  key: (cert: Cert, type: RequestType) => object
  /** The holder's identity card or credit code. */
  holder: (cert: Cert) => string | undefined
  subject: (cert: Cert) => string | undefined
  certificate: (cert: Cert, type: RequestType) => string | undefined
  /** Goes along with a decrypted text. */
  decryptInfo: (cert: Cert) => object
  answer: (cert: Cert, type: RequestType) => { serial_num: string; platform_id?: string }
}

/** All that a vendor can do. */
export interface Adapter {
  install: (type: string) => InstallAdapter
  use?: (type: string) => UseAdapter
  /** In place of `use`, where the plugin answers a request on screens of its own. */
  work?: (type: string, scanned: ScannedWork) => Task[]
  /** For a scanned text that asks for no certificate. */
  seal?: (type: string, text: string) => Task[]
}
