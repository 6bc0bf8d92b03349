import { businessOptionSets, supervisionOptionSets } from '@/domain/optionSets'
import { blocks, code, exactCode, recordScreen, time, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { sectionState, type DissentRecord } from '../../shared/dissents'
import details from './dissent-manage-details'

const ALL = { pageNum: 1, pageSize: 1000 }

/** The objections to a section, else to all sections of a project. */
function objections({ bidSectionId, purchaseProjectId, prefix: identity }: DetailPageParams<'prefix'>) {
  const { dissentFindDissentForBid, dissentGetProjectDissentList } = purchaseExecuteApi
  const reply = bidSectionId
    ? dissentFindDissentForBid<{ list?: DissentRecord[] }>({ ...ALL, bidSectionId }, { identity })
    : dissentGetProjectDissentList<{ list?: DissentRecord[] }>({ ...ALL, purchaseProjectId }, { identity })
  return accepted(reply)
}

export default recordScreen({
  approval: 'none',
  record: objections,
  view: ({ list }) =>
    blocks(
      '查看异议',
      list ?? [],
      [
        ['异议标题', 'title'],
        ['标段/包名称', 'bidSectionName'],
        ['异议阶段', 'sourceType', exactCode(businessOptionSets.sourceType)],
        ['异议发起单位', 'bidderName'],
        ['异议发起时间', 'submitTime', time],
        ['项目状态', 'bidStatus', sectionState],
        // In the words of supervisors, unlike the details.
        ['答复状态', 'replyStatus', code(supervisionOptionSets.replyStatus)],
      ],
      { details: { title: '查看异议', screen: details, props: ({ id }) => ({ businessId: id }) } },
    ),
})
