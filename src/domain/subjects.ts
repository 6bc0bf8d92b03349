import { codes, frozen } from './codes'

/** The identities in which people act. `rule` is the code of the sub-system. */
export const IDENTITY_DATA = frozen([
  { name: '供应商', rule: 'supplierSystem', image: 'bid', type: 4, subjectType: 2 },
  { name: '采购人', rule: 'purchaseSystem', image: 'cg', type: 5, subjectType: 2 },
  { name: '招标代理', rule: 'purchaseSystem-zbdl', image: 'dl', type: 6, subjectType: 2 },
  { name: '平台运营商', rule: 'tradePlatformControlSystem', image: 'pt', type: -1, subjectType: 2 },
  { name: '自然人供应商', rule: 'supplierSystem', image: 'jj', type: 8, subjectType: 1 },
])

/** The roles that a company or person can have on a platform, after the platform has approved them. */
export const BUSINESS_ROLES = codes(
  [4, '供应商'],
  [5, '平台采购商'],
  [6, '招标代理'],
  [7, '企业专属供应商'],
  [8, '自然人供应商'],
  [-1, '运营平台'],
)
export const ROLE = { operator: -1, supplier: 4, purchaser: 5, agency: 6, ownSupplier: 7, naturalPerson: 8 }

// Subjects and platforms
/** Whether a business role is held by a company or by a person. */
export const BUSUNESS_TYPE = codes([4, '企业'], [5, '企业'], [6, '企业'], [7, '企业'], [8, '自然人'])
export const corpType = codes([1, '企业'], [2, '个体工商户'], [3, '政府机构/事业单位'])
export const CERT_TYPE = codes([0, '身份证'], [1, '其他（护照/军官证）'])
export const PLATFORM_TYPE = codes(
  [1, '政府公共资源交易中心'],
  [2, '集团采购中心'],
  [3, '招标代理机构'],
  [4, '第三方交易中心'],
)

// Certification
export const CORPORATE_CERTIFICATION_STATUS = codes(
  [-2, '变更失败'],
  [-1, '认证失败'],
  [0, '未提交'],
  [1, '认证中'],
  [2, '认证中'],
  [3, '认证通过'],
  [4, '认证通过'],
)
export const AUTH_STATUS = codes([0, '未提交'], [1, '审核中'], [2, '审核中'], [3, '通过审核'], [-1, '审核失败'])
/** State of an application to join a platform. The certified-join records word it as in `content`. */
export const VERIFY_STATUS = frozen([
  { code: -1, name: '已拒绝', content: '已拒绝' },
  { code: 0, name: '未使用', content: '已撤回' },
  { code: 1, name: '待受理', content: '待受理' },
  { code: 2, name: '待审核', content: '待审核' },
  { code: 3, name: '通过', content: '通过' },
])

/** Kinds of certificates. The `CA_TYPE` of a deployment tells which vendors it offers. */
export const CA_TYPE = codes([0, '个人证书'], [1, '机构证书'], [2, '法人证书'])
