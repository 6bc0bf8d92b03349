import { CLARIFY_QUESTION_AUDIT_STATUS } from '@/domain/documents'
import { blocks, code, recordScreen, time, type DetailPageParams } from '@/records'
import { accepted, wholeList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import questionDetails, { questionStage, type Question } from '../../shared/question'

export default recordScreen({
  approval: 'none',
  record: ({ bidSectionId, matterType }: DetailPageParams<'matterType'>) =>
    accepted(
      wholeList(purchaseExecuteApi.getEnquireList<{ list?: Question[] }>, { bidSectionIds: bidSectionId, matterType }),
    ),
  view: ({ list }, _, { matterType }: DetailPageParams<'matterType'>) => {
    const stage = questionStage(matterType)
    return blocks(
      '',
      list ?? [],
      [
        ['澄清问题标题', 'enquireTitle'],
        ['标段/包名称', 'bidSectionName'],
        stage && ['澄清阶段', stage],
        ['发起澄清单位', 'inquirerName'],
        ['问题发起时间', 'enquireTime', time],
        ['答复状态', 'auditStatus', code(CLARIFY_QUESTION_AUDIT_STATUS)],
      ],
      {
        empty: '暂无数据',
        details: { text: '查看', title: '查看澄清问题', screen: questionDetails, props: ({ id }) => ({ id }) },
      },
    )
  },
})
