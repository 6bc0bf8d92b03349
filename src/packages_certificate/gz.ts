import deployment from '@deployment'
import { askForCamera, cameraState, NEEDS_HTTPS } from '@/kit'
import { isOne } from '@/values'
import type { InstallAdapter } from './adapter'
import { getProvenPerson, heldDetails, heldInstall, heldUse, isOrganisation, type Keeper } from './held'
import { caPluginDone, startPlugin } from './plugin'
import { caUser } from './session'

/** The operator's own vendor. Its plugin has screens for certificates, orders and seals. */
const keeper: Keeper = {
  empty: '本地无证书,如果您已办理过证书请到证书管理重新补办~',
  nameOf: (cert) => cert.subjectDn,
  details: (cert) =>
    heldDetails(cert, [
      ['证书主题', cert.subjectDn],
      ['加密序列号', cert.encCertSn],
      ['签名序列号', cert.signCertSn],
      ['生效日期', cert.startDate],
      ['终止日期', cert.endDate],
    ]),
  start: startPlugin,
  owner: (_, { phone_num }) => ({ thirdUid: phone_num, certType: '0' }),
  order: ({ nickName, certNo }, { phone_num }, company) => ({
    thirdUid: phone_num,
    userName: nickName,
    cardNum: certNo,
    certType: company ? 0 : 1,
    pin: deployment.certificates.gzCertInitialPin,
    ...(company && { socialCode: company.creditCode, orgName: company.subjectName }),
  }),
  storedAs: 'qk_gzca_data',
  reports(cert) {
    const here = { cert_type: isOne(cert.certType) ? 1 : 2 }
    return { here, inUse: [here, { ...here, serial_Num: cert.trustNumber }] }
  },
  asksPin: (request) => request !== '2',
  sealKey: (cert) => cert.trustNumber,
  key: (cert) => ({
    keyInfo: { userId: isOrganisation(cert) ? cert.orgCode : cert.cardNum, offlinePolicy: cert.offlinePolicy },
  }),
}

async function allowCamera(): Promise<void> {
  if (await askForCamera()) return
  if (!isSecureContext) throw new Error(NEEDS_HTTPS)
  throw new Error((await cameraState()) === 'denied' ? '权限被永久拒绝：相机' : '权限被临时拒绝：相机')
}

export function gzInstall(type: string): InstallAdapter {
  const { adapter, install } = heldInstall(type, keeper)
  const manage = (operation: 'certListManager' | 'orderListManager' | 'certSealManager') =>
    caPluginDone(type, operation, { data: { thirdUid: caUser().phone_num } })
  return {
    ...adapter,
    tasks: [
      { text: '证书管理', run: () => allowCamera().then(() => manage('certListManager')) },
      { text: '订单管理', run: () => allowCamera().then(() => manage('orderListManager')) },
      { text: '印章管理', run: () => manage('certSealManager') },
    ],
    add: { text: '申请证书', applicant: getProvenPerson, install },
  }
}

export const gzUse = (type: string) => heldUse(type, keeper)
