import { businessOptionSets } from '@/domain/optionSets'
import { blocks, exactCode, recordScreen, time, unit, type DetailPageParams } from '@/records'
import { acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { TenderDocChange } from '@/server/api/purchaseExecuteReplies'
import { optionReflect } from '@/values'
import fileClarify from './file-clarify'

const { tenderDocChangeType, tenderDocChangeStatus, tenderSignatureStatus } = businessOptionSets
const REFUSED = 4

const purchaserSignature = ({ tenderSignatureStatus: status, remark }: TenderDocChange) =>
  status === REFUSED ? `采购单位拒绝签章（${remark ?? ''}）` : optionReflect(status, tenderSignatureStatus)

export default recordScreen({
  approval: 'none',
  record: ({ tenderDocId }: DetailPageParams<'tenderDocId'>) =>
    acceptedList(purchaseExecuteApi.getProjectTenderDocChangeList({ tenderDocId, matterType: 1 })),
  view: (changes) =>
    blocks(
      '',
      changes,
      [
        ['澄清问题标题', 'title'],
        ['版本号', 'versionNumber', unit('.0', (version) => `V${version}`)],
        ['发布时间', 'auditTime', time],
        ['变更澄清类型', 'type', exactCode(tenderDocChangeType)],
        ['文件状态', 'status', exactCode(tenderDocChangeStatus)],
        ['代理签章状态', 'signatureStatus', exactCode(tenderSignatureStatus)],
        ['采购人签章状态', purchaserSignature],
      ],
      {
        empty: '暂无数据',
        details: { text: '查看', title: '文件变更澄清', screen: fileClarify, props: ({ id }) => ({ businessId: id }) },
      },
    ),
})
