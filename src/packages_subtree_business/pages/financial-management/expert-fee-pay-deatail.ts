import { codes } from '@/domain/codes'
import { businessOptionSets } from '@/domain/optionSets'
import {
  blocks,
  card,
  code,
  exactCode,
  fact,
  files,
  recordScreen,
  rows,
  time,
  yuan,
  type DetailPageParams,
  type ProjectFacts,
} from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted, acceptedAnyway, listOf } from '@/server/accepted'
import { purchaseCostApi } from '@/server/api/purchaseCostApi'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { isPresent } from '@/values'

interface ExpertServiceCharge extends ProjectFacts {
  totalAmount?: number
  impowerAttachId?: string
  remark?: string
  purchaseOrderDTOList?: Order[] | null
  payWayName?: string
  payAccountNo?: string
  payAccountName?: string
  payBankName?: string
}

/** The fee of one expert. */
interface Order {
  orderNum?: string
  payStatus?: number
  expertName?: string
  expertPhone?: string
  expertCode?: string
  amount?: number
  payeeAccountNo?: string
  payeeUnit?: string
}

interface Payer {
  bankAccount?: string
  accountName?: string
  bankName?: string
  payWayName?: string
}

interface ChargeConfirmRecord {
  submitter?: string
  submitTime?: number
  comfierIName?: string
  status?: number
  confirmTime?: number
  reason?: string
}

const RESULTS = codes([0, '审批中'], [1, '待确认'], [2, '确认不通过'], [3, '确认通过'], [4, '已撤销'])

/** Cents as yuan, always with two decimals. */
const exactYuan = (cents?: number) => (isPresent(cents) ? (Number(cents) / 100).toFixed(2) : '')

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId: id }: DetailPageParams) =>
    accepted(purchaseCostApi.expertServiceChargeGetDetailById<ExpertServiceCharge>({ id })),
  more: {
    payer: async () => (await accepted(saasSubjectApi.queryAccountGgExpert<Payer>())) ?? null,
    confirmations: async ({ businessId: id }) =>
      listOf(await acceptedAnyway(purchaseCostApi.getApproveList<ChargeConfirmRecord[]>({ id }))),
  },
  view: (payment, { confirmations, payer }) => [
    rows('基本信息', payment, [
      ...plainSectionNames,
      ['项目名称', 'purchaseProjectName'],
      ['项目编号', 'purchaseProjectCode'],
    ]),
    card('专家及支付信息', [
      rows('', payment, [
        ['支付方式', () => (payer ?? payment).payWayName || fact(payer, 'payWayName')],
        ['金额(元)', 'totalAmount', yuan],
        ['付款账号', () => (payer ? payer.bankAccount : payment.payAccountNo) || fact(payer, 'bankAccount')],
        ['账号名称', () => (payer ? payer.accountName : payment.payAccountName) || fact(payer, 'accountName')],
        ['开户银行', () => (payer ? payer.bankName : payment.payBankName) || fact(payer, 'bankName')],
        ['附件', 'impowerAttachId', files],
        ['备注', 'remark'],
      ]),
      blocks('', payment.purchaseOrderDTOList, [
        ['订单号', 'orderNum'],
        ['交易状态', 'payStatus', exactCode(businessOptionSets.expertFeeConfirmArr)],
        ['姓名', 'expertName'],
        ['手机号', 'expertPhone'],
        ['身份证号', 'expertCode'],
        ['专家服务费金额(元)', 'amount', exactYuan],
        ['银行账号', 'payeeAccountNo'],
        ['账号名称', 'payeeUnit'],
      ]),
    ]),
    blocks('确认记录', confirmations, [
      ['提交人', 'submitter'],
      ['提交时间', 'submitTime', time],
      ['确认人', 'comfierIName'],
      ['确认状态', 'status', code(RESULTS)],
      ['确认时间', 'confirmTime', time],
      ['审批意见', 'reason'],
    ]),
  ],
})
