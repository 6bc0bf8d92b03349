import { isTender } from '@/domain/purchaseMode'
import { blocks, card, files, howSigned, recordScreen, rows, time, yuanUnit, type ProjectFacts } from '@/records'
import { awardRows } from '@/records/business/sectionRows'
import { accepted, acceptedAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'

interface Contracts extends ProjectFacts, Purchaser, ContractFiles {
  purchaseMode?: number
  /** True if each winner has its own contract. Then there are no rows for all contracts together. */
  multipleContract?: boolean
  winContractBidders?: Winner[]
  contractName?: string
  content?: string
  remarksFileId?: string
}

interface Purchaser {
  tendererName?: string
  tendererCode?: string
}

interface ContractFiles {
  contractFileId?: string
  signatureFileId?: string
}

interface Winner extends ContractFiles {
  bidderName?: string
  bidderCode?: string
  contractCode?: string
  contractAmount?: number
  signDate?: number
}

const MATTER = 1201
export default recordScreen({
  approval: 'unrecorded',
  /** Some refusals bring the contracts all the same. */
  record: ({ businessId, bidSectionId }) =>
    acceptedAnyway(purchaseExecuteApi.contractView<Contracts>({ id: businessId, bidSectionId })),
  more: {
    signature: howSigned(MATTER),
    async purchaser({ purchaseProjectId }, contracts): Promise<Purchaser> {
      const { tendererName, tendererCode } = await contracts
      if (tendererName && tendererCode) return { tendererName, tendererCode }
      return accepted(purchaseExecuteApi.getBasicInfoByProjectId({ purchaseProjectId }))
    },
  },
  view: (contracts, { signature, purchaser }) => {
    const { winContractBidders: winners } = contracts
    const only = winners?.length === 1 ? winners[0] : undefined
    const isSingle = !!only || !contracts.multipleContract
    const { contractFileId, signatureFileId } = only ?? contracts

    const won = isTender(contracts)
    const winner = won ? '中标人' : '成交供应商'
    return [
      rows('基本信息', contracts, [
        ...awardRows,
        ['项目经理', 'purchaseProjectManagerName'],
        ['联系电话', 'contactNumber'],
      ]),
      card(won ? '中标' : '成交合同信息', [
        blocks(
          '',
          winners,
          [
            [winner, 'bidderName'],
            [`${winner}代码`, 'bidderCode'],
            ['合同编号', 'contractCode'],
            ['合同金额', 'contractAmount', yuanUnit],
            ['合同签署时间', 'signDate', time],
          ],
          { empty: '暂无数据' },
        ),
        isSingle &&
          rows('', contracts, [
            ['合同名称', 'contractName'],
            ['招标人', () => purchaser?.tendererName ?? contracts.tendererName],
            ['招标人代码', () => purchaser?.tendererCode ?? contracts.tendererCode],
            ['合同内容', 'content'],
            ['中标/成交合同', () => files(contractFileId)],
            ['其他合同附件', 'remarksFileId', files],
          ]),
      ]),
      isSingle &&
        isOne(signature?.signatureStatus) &&
        rows('签章', contracts, [['公告附件', () => files(signatureFileId)]]),
    ]
  },
})
