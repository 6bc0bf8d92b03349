import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'
import { uniqBy } from 'es-toolkit'
import { toast, type NativePlugin } from '@/kit'
import deployment from './demo'

/**
 * What the certificate vendors' plugins do on a phone, played for the demonstration, where there is none. Its key store
 * ends with the browser's tab. Of a PIN it keeps what is enough to know it again.
 */
interface Key {
  serialNum: string
  subjectDn: string
  userName: string
  base64: string
  lock: string
}

const storeOf = <Kept>(name: string) => ({
  read: (): Kept[] => JSON.parse(sessionStorage.getItem(name) ?? '[]'),
  write: (all: Kept[]) => sessionStorage.setItem(name, JSON.stringify(all)),
})
const keys = storeOf<Key>('demo-key-store')

const digest = (text: string) => bytesToHex(sha256(utf8ToBytes(text)))
const lockOf = (serialNum: string, pin: string) => digest(`${serialNum} ${pin}`)

const toBase64 = (text: string) => btoa(String.fromCharCode(...utf8ToBytes(text)))
const fromBase64 = (text: string) =>
  new TextDecoder().decode(Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0)))

type Params = Record<string, any>
type Operations = Record<string, (params: Params) => object>

/** An operation that has no substitute is done at once. */
const plugin = (operations: Operations): NativePlugin => ({
  call: async (operation, params) => operations[operation]?.((params ?? {}) as Params) ?? { code: 0 },
})

/** What plugins do on screens of their own, which nobody plays. */
function openOwnScreen() {
  toast('演示环境没有证书插件自己的页面')
  return { code: 0 }
}

/** Runs with the key that is asked for, if the PIN opens it. */
const withKey = (serial: string, pin: string, work: (key: Key) => object) => {
  const key = keys.read().find(({ serialNum }) => serialNum === serial)
  return key?.lock === lockOf(serial, pin) ? { code: 0, ...work(key) } : { code: 1 }
}

export const tianWei = plugin({
  getLocalList: () => ({ code: 0, data: keys.read() }),
  getP10: ({ infoParam: { pin } }) => ({ code: 0, data: toBase64(`P10 ${digest(pin)}`) }),
  installCert({ data: { cert_sign, cert_enc, pin } }) {
    const added = [cert_sign, cert_enc].filter(Boolean).map((base64: string): Key => {
      const content = JSON.parse(fromBase64(base64))
      return { ...content, base64, lock: lockOf(content.serialNum, pin) }
    })
    if (!added.length) return { code: 1 }
    keys.write(uniqBy([...added, ...keys.read()], ({ serialNum }) => serialNum))
    return { code: 0, cert: { serialNum: added[0]!.serialNum } }
  },
  modifyCertPIN({ oldPin, newPin, keyInfo: { signCertSn, encCertSn } }) {
    const pair = [signCertSn, encCertSn]
    const all = keys.read()
    const asked = all.filter(({ serialNum }) => pair.includes(serialNum))
    if (!asked.length) return { code: 1, message: '本地无证书' }
    if (asked.some(({ serialNum, lock }) => lock !== lockOf(serialNum, oldPin)))
      return { code: 1, message: '原密码错误' }
    keys.write(all.map((key) => (asked.includes(key) ? { ...key, lock: lockOf(key.serialNum, newPin) } : key)))
    return { code: 0 }
  },
  certSign: ({ pin, srcData, keyInfo: { signCertSn } }) =>
    withKey(signCertSn, pin, () => ({ signature: digest(`${signCertSn} ${srcData}`) })),
  certEncrypt: ({ pin, srcData, keyInfo: { encCertSn } }) =>
    withKey(encCertSn, pin, () => ({ encrypt: toBase64(`${encCertSn} ${srcData}`) })),
  certDecrypt: ({ pin, srcData, keyInfo: { encCertSn } }) =>
    withKey(encCertSn, pin, () => {
      const [serial, ...text] = fromBase64(srcData).split(' ')
      return serial === encCertSn ? { source: text.join(' ') } : { code: 1 }
    }),
})

/** Vendors whose plugin issues certificates itself. All of them open with the PIN of a new one. */
function issuer(name: string, answersAll: boolean): NativePlugin {
  const certs = storeOf<{ owner: string }>(name)
  /** Each vendor knows people by another number. */
  const ownerOf = ({ thirdUid, cardNum }: Params): string => thirdUid ?? cardNum
  const listFor = (person: Params) => certs.read().filter(({ owner }) => owner === ownerOf(person))
  const open = (pin: string, isAsked: boolean, value: object) =>
    pin === deployment.certificates.gzCertInitialPin || !isAsked ? { code: 0, ...value } : { code: 1 }
  return plugin({
    getLocalList: ({ keyInfo }) => ({ code: 0, data: listFor(keyInfo) }),
    installCert({ data }) {
      const { userName, cardNum, orgName, socialCode } = data
      const serial = digest(`${Date.now()} ${cardNum}`).slice(0, 20)
      const day = (years: number) => `${new Date().getFullYear() + years}-01-01 00:00:00`
      const cert = {
        owner: ownerOf(data),
        subjectDn: `CN=${orgName ?? userName},C=CN`,
        user: userName,
        certType: socialCode ? '2' : '1',
        orgCode: socialCode,
        cardNum,
        cert_code: socialCode ?? cardNum,
        startDate: day(0),
        endDate: day(2),
        signCertSn: serial,
        encCertSn: `${serial}E`,
        signCert: serial,
        encCert: toBase64(`${serial}E`),
        trustNumber: serial,
        msspId: serial,
      }
      certs.write([...certs.read(), cert])
      return { code: 0, data: answersAll ? listFor(data) : cert }
    },
    certListManager: openOwnScreen,
    orderListManager: openOwnScreen,
    certSealManager: openOwnScreen,
    certSign: ({ pin, srcData }) => open(pin, !answersAll, { signature: digest(srcData) }),
    certEncrypt: ({ srcData }) => ({ code: 0, encrypt: toBase64(srcData) }),
    certDecrypt: ({ pin, srcData }) => open(pin, true, { source: fromBase64(srcData) }),
  })
}
export const morvane = issuer('demo-morvane', false)
export const beiJin = issuer('demo-bei-jin', true)

export const qys = plugin({
  getLocalList: openOwnScreen,
  certSignature: openOwnScreen,
  certSign: () => ({ code: 0, signature: 'done' }),
})
