import { BOND_KEPT_STATUS } from '@/domain/bonds'
import { businessOptionSets } from '@/domain/optionSets'
import { blocks, code, files, recordScreen, rows, ticks } from '@/records'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isSameId, optionReflect } from '@/values'
import { bondRows, bondSection, type Bond, type BondBidSectionInfo } from '../../shared/bonds'

interface BidBondConfiscation {
  title?: string
  remark?: string
  fileId?: string
  /** State of the section when the application was made. */
  confiscateReason?: number
  bidBondIdList?: string[]
}

interface ConfiscationBondRow extends Bond {
  id: string
  status?: number
  accountOpenBank?: string
  accountNum?: string
}

export default recordScreen({
  atOnce: 'record',
  record: ({ businessId }) =>
    accepted(purchaseExecuteApi.getBidBonConfiscateVO<BidBondConfiscation>({ bidBondConfiscateId: businessId })),
  more: {
    section: ({ bidSectionId }) =>
      accepted(purchaseExecuteApi.getBidBaseInfoByBondNotReturn<BondBidSectionInfo>({ bidSectionId })),
    bonds: ({ bidSectionId }) =>
      acceptedList(purchaseExecuteApi.getNeedConfiscateBidBond<ConfiscationBondRow[]>({ bidSectionId })),
  },
  view: (application, { section, bonds }) => [
    bondSection('项目基本概况', section),
    rows('保证金不予退还申请', application, [
      ['申请名称', 'title'],
      [
        '标段/包状态',
        () => code(businessOptionSets.exceptionType)(section ? section.bidStatus : application.confiscateReason),
      ],
      ['申请事项', () => '保证金不予退还'],
      ['申请理由', 'remark'],
      ['附件', 'fileId', files],
    ]),
    blocks(
      '标段/包信息',
      bonds,
      [
        bondRows[0],
        // The bonds of this application are ticked.
        ['状态', ({ id }) => ticks(['', application.bidBondIdList?.some((own) => isSameId(own, id))])],
        ...bondRows.slice(1),
        ['状态', ({ status }) => optionReflect(status, BOND_KEPT_STATUS) || '已缴纳'],
      ],
      {
        details: {
          text: '查看付款账户',
          title: '付款账户',
          view: (bond) =>
            rows('', bond, [
              ['开户银行名称', 'accountOpenBank'],
              ['银行账号', 'accountNum'],
            ]),
        },
      },
    ),
  ],
})
