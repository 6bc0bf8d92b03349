import { approvals, codes, editions, frozen } from './codes'

// Award
export const CALI_TYPE = codes([1, '总价'], [2, '入围'], [3, '明细'])

// Transaction certificates
export const TRADE_CERTIFICATE_STATUS = codes(
  [0, '已保存'],
  [1, '审核通过'],
  [2, '已撤回'],
  [3, '审核中'],
  [4, '审核不通过'],
  ...approvals('采购人审批结束'),
)
export const TRADECERTFICATE_STATUS = TRADE_CERTIFICATE_STATUS

/** Contracts and framework agreements after the award. */
export const afterTenderOptions = frozen({
  purchaseModeList: codes([1, '集中采购'], [2, '分散采购'], [3, '框架协议采购'], [4, '其他']),
  allowUnionEnterprise: codes([false, '不接受'], [true, '接受']),
  agreementState: codes(
    [0, '已保存'],
    [1, '待审核'],
    [2, '已撤回'],
    [3, '审核通过'],
    [4, '审核不通过'],
    [5, '待签订'],
    [6, '待生效'],
    [7, '生效中'],
    [8, '已终止'],
    ...approvals('采购人审批结束'),
  ),
})

const released = codes([0, '已保存'], [1, '内部审批中'], [2, '审核不通过'], [3, '审批通过/已发布'])
const candidate = codes(...released, [4, '变更中'], ...approvals('采购人审批结束'))
const candidateOfBusiness = codes(...released, [4, '变更中'], ...approvals('采购人审结束'))
const result = codes(...released, [4, '撤回'], ...approvals('采购人审批结束'))
const resultOfBusiness = codes(...released, [4, '撤回'], [5, '变更中'], ...approvals('采购人审结束'))

export const awardSets = editions({
  both: {
    tradeCertificateStatus: TRADE_CERTIFICATE_STATUS,
  },
  supervision: {
    candidateStatus: candidate,
    supplierStatus: candidate,
    bidResultStatus: result,
    bidBookStatus: result,
    contractStatus: codes(
      [0, '已保存'],
      [1, '审核中'],
      [2, '审核不通过'],
      [3, '审核通过/已备案'],
      [4, '采购人签章中'],
      [5, '采购人签章中'],
      [6, '中标供应商签章中'],
      [7, '采购人与中标人签章完成'],
      [8, '采购人拒绝签章'],
    ),
    projectArchiveStatus: codes(
      [0, '未提交'],
      [1, '内部审批中'],
      [2, '已撤回'],
      [3, '审核通过'],
      [4, '审核不通过'],
      ...approvals('采购人审批结束'),
    ),
  },
  business: {
    candidateStatus: candidateOfBusiness,
    supplierStatus: candidateOfBusiness,
    bidResultStatus: resultOfBusiness,
    bidBookStatus: resultOfBusiness,
  },
})
