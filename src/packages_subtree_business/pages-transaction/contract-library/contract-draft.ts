import { blocks, recordScreen, rows, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { saasContractManagementSystemApi } from '@/server/api/saasContractManagementSystemApi'
import { contractForm, contractParts, contractText, goods, type ContractRecord } from '../../shared/contracts'

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId }: DetailPageParams) =>
    accepted(saasContractManagementSystemApi.queryContractDraftDetail<ContractRecord>({ id: businessId })),
  more: contractParts,
  view: (draft, parts) => [
    rows('关联的数据', draft, [
      ['关联标段/包名称', 'bidSectionName'],
      ['关联标段/包编号', 'bidSectionCode'],
      ['项目类型', 'purchaseProjectTypeName'],
      ['采购方式', 'purchaseModeName'],
    ]),
    contractForm(draft, parts),
    blocks(
      '相对方名称',
      draft.counterpart ?? [],
      [
        ['相对方名称', 'counterpartName'],
        ['相对方身份', 'counterpartIdentity'],
        ['联系人', 'contacts'],
        ['联系电话', 'phone'],
      ],
      { empty: '暂无数据' },
    ),
    goods(draft.biaodiwu),
    contractText(draft),
  ],
})
