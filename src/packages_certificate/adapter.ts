import type { ListItemField } from '@/components/rows/QkListItem.vue'
import type { Person } from '@/server/api/saasUserApi'
import type { CertKey } from './protocol'

/** A company for which a certificate can be issued. */
export interface Company {
  subjectName: string
  creditCode: string
}

/** A request from a PC to use a certificate. The PC shows it as a code, and waits for the answer. */
export interface CaScanRequest {
  /** 1 signs, 2 encrypts, 3 decrypts, 4 logs in, 5 revokes a seal. */
  type?: '1' | '2' | '3' | '4' | '5'
  title?: string
  /** The text to sign or decrypt. To revoke a seal: the key of its certificate. */
  message?: string
  /** JSON that says whose certificate is expected. */
  initExtMessage?: string
}

/** A certificate as the lists show it. */
export interface CertRow<Cert> {
  cert: Cert
  name?: string
  /** The picture of the owner's signature. */
  picture?: string
  period?: string
  state: string
  note?: string
}

/** Work that a plugin does on its own screens, or that the person starts with a button. */
export interface Task {
  text: string
  run: () => Promise<unknown>
}

/** What a vendor offers on the install screen. Functions that it lacks are missing. */
export interface InstallAdapter<Cert = any> {
  heading?: string
  hint: string
  tabs?: readonly { code: string; name: string }[]
  /** `warning` says why the phone's certificates could not be listed. */
  list?: (tab?: string) => Promise<{ rows: CertRow<Cert>[]; warning?: string }>
  empty?: string
  open?: (cert: Cert, tab?: string) => void
  /** The rows of a certificate's details, which open in a sheet. */
  details?: (cert: Cert) => ListItemField[]
  /** Scans a code. Some vendors pass their list of certificates on to the next screen. */
  scan?: () => void
  /** Work that the plugin does on its own screens. */
  tasks?: Task[]
  /** Gets a new certificate. With an applicant, the person is asked whether it is for one of their companies. */
  add?: { text: string; install: (company?: Company) => Promise<void>; applicant?: () => Promise<Person> }
}

/** The part of a scanned request that a plugin with its own screens needs. */
export interface ScannedWork {
  run: (params: CertKey) => Promise<{ code?: number }>
  /** Call it when the plugin itself has sent the answer. */
  end: () => void
}

type RequestType = CaScanRequest['type']

/** How a vendor's certificates answer a scanned request. */
export interface UseAdapter<Cert = any> {
  list: (request: CaScanRequest) => Promise<CertRow<Cert>[]>
  /** Whether this kind of request needs the PIN. All others only need a confirmation. */
  asksPin: (type: RequestType) => boolean
  /** What is stored with a seal, so that only the same certificate can revoke it. */
  sealKey: (cert: Cert) => unknown
  /** The parameters by which the plugin finds the certificate. */
  key: (cert: Cert, type: RequestType) => CertKey
  /** The owner's identity card number or credit code. */
  holder: (cert: Cert) => string | undefined
  subject: (cert: Cert) => string | undefined
  certificate: (cert: Cert, type: RequestType) => string | undefined
  /** Sent along with a decrypted text. */
  decryptInfo: (cert: Cert) => object
  answer: (cert: Cert, type: RequestType) => { serial_num: string; platform_id?: string }
}

/** Everything that a vendor offers. */
export interface Adapter {
  install: (type: string) => InstallAdapter
  use?: (type: string) => UseAdapter
  /** Replaces `use` if the plugin answers requests on its own screens. */
  work?: (type: string, scanned: ScannedWork) => Task[]
  /** For a scanned text that is no request for a certificate. */
  seal?: (type: string, text: string) => Task[]
}
