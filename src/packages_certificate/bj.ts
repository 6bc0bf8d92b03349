import type { InstallAdapter } from './adapter'
import { heldDetails, heldInstall, heldUse, type Keeper } from './held'
import { caPluginFunction } from './plugin'

const owner: Keeper['owner'] = ({ nickName, certNo }) => ({ userName: nickName, cardNum: certNo })

const keeper: Keeper = {
  empty: '暂无数据~',
  nameOf: (cert) => cert.user,
  details: (cert) =>
    heldDetails(cert, [
      ['证书名称', cert.user],
      ['加密序列号', cert.encCertSn],
      ['签名序列号', cert.signCertSn],
      ['生效日期', cert.startDate],
      ['终止日期', cert.endDate],
      ['证书主题', cert.subjectDn],
    ]),
  start: (type) => caPluginFunction(type, 'init', { InitParam: {} }),
  owner,
  order: owner,
  storedAs: 'qk_bjca_data',
  reports: () => ({ here: { cert_type: 2 }, inUse: [{ cert_type: 2, platform_id: undefined }] }),
  asksPin: (request) => request === '3',
  sealKey: (cert) => cert.signCert,
  key: ({ msspId, signCertSn, signCert, encCert, encCertSn }, { certNo }) => ({
    keyInfo: { msspid: msspId, userName: certNo, signCertSn, signCert, encCert, encCertSn },
  }),
}

export function bjInstall(type: string): InstallAdapter {
  const { adapter, install } = heldInstall(type, keeper)
  return { ...adapter, add: { text: '安 装', install } }
}

export const bjUse = (type: string) => heldUse(type, keeper)
