import { BOND_RETURN_STATUS } from '@/domain/bonds'
import { codes } from '@/domain/codes'
import { businessOptionSets } from '@/domain/optionSets'
import { blocks, card, code, exactCode, fact, files, recordScreen, rows } from '@/records'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { optionReflect } from '@/values'
import { bondRows, bondSection, type Bond, type BondBidSectionInfo } from '../../shared/bonds'

interface BidBondReturnApply {
  title?: string
  returnType?: number
  remark?: string
  fileId?: string
}

interface ReturnBondRow extends Bond {
  returnStatus?: number
  returnType?: number
  receiveAccountBankName?: string
  receiveAccount?: string
}

const OFFLINE = 2
const RETURN_TYPES = codes([1, '线上退还'], [OFFLINE, '线下退还'])

const GUARANTEES = [104, 105]
const RETURNED = 2
const RETURN_STATUS = codes(...BOND_RETURN_STATUS, [3, '退还中'], [4, '退还失败'], [5, '退还审核中'])

function returnStatus({ payType = 0, returnStatus: status, returnType }: ReturnBondRow): string {
  if (GUARANTEES.includes(payType)) return '保函无需退还'
  return status === RETURNED && returnType === OFFLINE ? '线下退还' : optionReflect(status, RETURN_STATUS)
}

export default recordScreen({
  atOnce: 'record',
  record: ({ businessId }) =>
    accepted(purchaseExecuteApi.returnGetBidBondReturnDetail<BidBondReturnApply>({ id: businessId })),
  more: {
    section: ({ bidSectionId }) =>
      accepted(purchaseExecuteApi.returnGetBidBaseInfo<BondBidSectionInfo>({ bidSectionId })),
    async bonds({ bidSectionId }, application) {
      const { returnType } = await application
      return acceptedList(purchaseExecuteApi.returnGetNeedReturnBidBond<ReturnBondRow[]>({ returnType, bidSectionId }))
    },
  },
  view: (application, { section, bonds }) => [
    bondSection('项目基本信息', section),
    card('保证金退还申请', [
      rows('', application, [
        ['申请名称', 'title'],
        ['标段/包状态', () => fact(section, 'bidStatus', exactCode(businessOptionSets.exceptionType))],
        ['退还方式', 'returnType', code(RETURN_TYPES)],
      ]),
      blocks('', bonds, [
        ...bondRows,
        ['退还状态', returnStatus],
        ['开户银行名称', 'receiveAccountBankName'],
        ['银行账号', 'receiveAccount'],
      ]),
      !bonds && rows<Bond>('', {}, [['保证金金额（元）', 'payAmount']]),
      rows('', application, [
        ['备注', 'remark'],
        ['附件', 'fileId', files],
      ]),
    ]),
  ],
})
