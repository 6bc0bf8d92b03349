import deployment from '@deployment'
import { codes } from '@/domain/codes'
import type { VendorType } from '@/server/deployment'

/** The codes by which the CA server and the plugins know a vendor. They are sent exactly like this. */
interface CaFactoryInfo {
  factory_type_id: number | string
  factory_type: number | string
  factory_type_name: string
  platform_id: string
  project_type: string
  project_type_login: string
}

interface CaVendor {
  type: VendorType
  /** The name that people see. */
  name: string
  plugin: string
  factory: CaFactoryInfo
  /** Parameters for starting its plugin. The deployment can add more. */
  start?: object
}

const vendor = (
  type: VendorType,
  name: string,
  plugin: string,
  factory_type: number | string,
  factory_type_name: string,
  { project = 'SAAS', platform_id = '89', start }: { project?: string; platform_id?: string; start?: object } = {},
): CaVendor => ({
  type,
  name,
  plugin,
  factory: {
    factory_type_id: factory_type,
    factory_type,
    factory_type_name,
    platform_id,
    project_type: project,
    project_type_login: project,
  },
  start,
})

/** The code of 天威 at the CA server. Plugins know it as 1. */
export const TIAN_WEI_CODE = '911101088020176135'
/** The `business_type` of its certificates. */
export const TIAN_WEI_BUSINESS = 2202
const QING_DAO_CODE = '9110000759626025U'
const TIAN_WEI_START = { start: { factoryType: 1 } }

/**
 * All vendors, in the order in which they are offered. "MORE" types share one plugin for several vendors, "SINGLE" types
 * have their own.
 */
const VENDORS = [
  vendor('SAAS_TIAN_WEI_MORE', '天威CA', 'SaasCertPlugin', TIAN_WEI_CODE, '天威CA', TIAN_WEI_START),
  vendor('SAAS_CFCA_MORE', '宜宾CFCA', 'SaasCertPlugin', 10, 'CFCA', { project: 'YIBIN', platform_id: '12' }),
  vendor('SAAS_HUA_CHE_MORE', '华测CA', 'SaasCertPlugin', 14, ''),
  vendor('SAAS_CFCA_SINGLE', 'CFCA', 'QKCFCACertPlugin', 10, 'CFCA'),
  vendor('SAAS_BEI_JIN_SINGLE', '北京CA', 'QKBJCACertPlugin', 16, '北京CA'),
  vendor('SAAS_HUA_CHE_SINGLE', '华测CA', 'QKHCCACertPlugin', 14, '', { start: { companyId: '100024' } }),
  vendor('SAAS_SHAN_XI_SINGLE', '山西CA', 'QKSXCACertPlugin', 5, '山西CA'),
  vendor('SAAS_TIAN_WEI_SINGLE', '天威CA', 'QKTWCACertPlugin', TIAN_WEI_CODE, '天威CA', TIAN_WEI_START),
  vendor('SAAS_MORVANE_SINGLE', 'MorvaneCA', 'QKGZCACertPlugin', '915201007753135128', '贵州CA'),
  vendor('SAAS_CFCA_QING_DAO_SINGLE', '青岛CFCA', 'QKCFCACertPlugin', QING_DAO_CODE, 'CFCA'),
  vendor('SAAS_QYS_SINGLE', '契约锁', 'QKQYSCertPlugin', TIAN_WEI_CODE, '契约锁'),
]

/** The vendors that this deployment offers. */
export const factory_type_list = VENDORS.filter(({ type }) => deployment.CA_TYPE.test(type))

export function vendorOf(type = ''): CaVendor {
  const found = factory_type_list.find((offered) => offered.type === type)
  if (!found) throw new Error('请先选择证书并登录CA')
  return found
}

/** The short names of vendors in the logs. */
export const CA_FACTORY_TYPE = codes(
  [1, '天威'],
  [TIAN_WEI_CODE, 'saas天威'],
  [5, '山西'],
  [7, '云南'],
  [10, 'CFCA'],
  [13, '青岛'],
  [14, '华测'],
)

/** Texts for refusals of a plugin that bring none. */
export const FAILURES: Record<string, string> = {
  init: '初始化失败',
  getP10: '获取P10失败',
  installCert: '证书安装失败',
  getCertInfo: '获取证书失败',
  getLocalList: '获取证书列表失败',
  modifyCertPIN: '修改证书密码失败',
  certSign: '签名失败：请确定证书密码正确',
  certEncrypt: '加密失败：请确定证书密码正确',
  certDecrypt: '解密失败：请检查您所选证书或密码是否正确',
  certSignature: '签章失败：无法处理二维码中的信息',
}
