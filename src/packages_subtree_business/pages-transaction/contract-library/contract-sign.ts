import { blocks, drawer, files, minute, recordScreen, rows, time, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { saasContractManagementSystemApi } from '@/server/api/saasContractManagementSystemApi'
import { isEmpty } from '@/values'
import {
  contractForm,
  contractParts,
  contractText,
  goods,
  type ContractRecord,
  type ContractParty,
} from '../../shared/contracts'

/** `signResult` */
const AGREED = 0
const AWAITED = 2
/** `isOpposite` */
const OPPOSITE = 1
const INITIATOR = 2

function result(outcome?: number | null): string {
  if (isEmpty(outcome)) return ''
  if (Number(outcome) === AWAITED) return '待签订'
  return Number(outcome) === AGREED ? '同意签订' : '签订失败'
}

const opinion = (party: ContractParty) =>
  rows('', party, [
    ['签订意见', 'signOpinions'],
    ['文件', 'signOpinionFileId', files],
  ])

const history = (party: ContractParty) =>
  blocks('历史签订记录', party.history ?? [], [
    ['签订结果', 'signResult', result],
    ['本次签订时间', 'signTime', time],
    ['签订意见', 'signOpinions'],
    ['附件', 'signFilePathId', files],
  ])

const parties = (side: '发起方' | '相对方', list: ContractParty[]) =>
  blocks(
    `${side}信息`,
    list,
    [
      [`${side}名称`, 'counterpartName'],
      [`${side}身份`, 'counterpartIdentity'],
      ['联系人', 'contacts'],
      ['联系电话', 'phone'],
      ['本次签订结果', 'signResult', result],
      ['本次签订时间', 'signTime', time],
    ],
    {
      empty: '暂无数据',
      details: { text: '本次签订意见', title: '本次签订意见', view: opinion },
      foot: (party) => drawer({ text: '历史签订记录', title: '历史签订记录', view: history }, party),
    },
  )

/** A contract that is being changed or ended, with what its parties say to it. */
export default recordScreen({
  atOnce: 'all',
  record: ({ businessId, busTypeOld }: DetailPageParams) =>
    accepted(
      saasContractManagementSystemApi.viewContractSign<ContractRecord>({ id: businessId, businessType: busTypeOld }),
    ),
  more: contractParts,
  view(contract, parts, { busType }) {
    const onSide = (side: number) =>
      (contract.counterpart ?? []).filter(({ isOpposite }) => Number(isOpposite) === side)
    return [
      rows('关联项目的数据', contract, [
        ['关联标段/包名称', 'bidSectionName'],
        ['关联标段/包编号', 'bidSectionCode'],
        ['项目类型', 'purchaseProjectTypeName'],
        ['采购方式', 'purchaseModeName'],
        ['最终签订日期', 'contractSignTime', minute],
        ['创建人', 'creatorName'],
      ]),
      contractForm(contract, parts),
      !busType?.includes('contractChange') && parties('发起方', onSide(INITIATOR)),
      parties('相对方', onSide(OPPOSITE)),
      goods(contract.biaodiwu),
      contractText(contract),
    ]
  },
})
