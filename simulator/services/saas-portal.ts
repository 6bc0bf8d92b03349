import { service } from '../service'

const clauses = (...texts: string[]) => texts.map((text, index) => `<p>${index + 1}. ${text}</p>`).join('')

const USER_AGREEMENTS = [
  {
    id: '31',
    agreementName: '岚川电子采购平台注册协议',
    agreementContent: `<h3>岚川电子采购平台注册协议</h3>${clauses(
      '用户应使用本人手机号注册，并对账号下的全部操作负责。',
      '用户提交的身份信息应真实、准确，发生变化时应及时更新。',
      '平台仅提供信息与技术服务，不参与任何采购活动的决策。',
      '用户可随时在“设置”中注销账号，注销后数据依法保留或删除。',
    )}`,
  },
  {
    id: '32',
    agreementName: '电子签名使用约定',
    agreementContent: `<h3>电子签名使用约定</h3>${clauses(
      '用户使用数字证书所作的电子签名，与手写签名具有同等效力。',
      '用户应妥善保管证书口令，遗失时应立即申请冻结。',
    )}`,
  },
]

const ADMISSION_AGREEMENTS = [
  {
    id: '41',
    agreementName: '供应商入库承诺书',
    agreementContent: `<h3>供应商入库承诺书</h3>${clauses(
      '所提交的资质、业绩及财务资料真实有效。',
      '不围标串标，不弄虚作假，不行贿。',
      '按约履行合同，自觉接受平台的履约评价。',
    )}`,
  },
]

export default service('/api/saas-portal', {
  'POST /noauth/trans/agreement/getAllAgreement': ({ agreementClassify }) =>
    agreementClassify === '8596952584' ? USER_AGREEMENTS : ADMISSION_AGREEMENTS,
  'GET /center/corp/agreement/getByTenantId': () => ADMISSION_AGREEMENTS,
})
