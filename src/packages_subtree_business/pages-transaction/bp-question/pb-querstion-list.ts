import { isPreQualification } from '@/domain/purchaseMode'
import {
  blocks,
  card,
  files,
  howSigned,
  recordScreen,
  rows,
  time,
  type DetailPageParams,
  type ProjectFacts,
} from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted, wholeList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasMessageApi } from '@/server/api/saasMessageApi'
import { isOne } from '@/values'

interface EvaluationQuestion {
  messageId: string
  messageContent?: string
  creator?: string
  tbrName?: string
  sendTime?: number
  problemBeReplied?: boolean
  endTimeStamp?: number
  replyTime?: number
}

interface Answered extends EvaluationQuestion {
  respondContent?: string
  fileId?: string
  replyFileIdWithSign?: string
}

const MATTER = '1151'
const KIND = '评审答疑'

const questionDetails = recordScreen({
  approval: 'none',
  record: ({ messageId }: DetailPageParams<'messageId'>) =>
    accepted(saasMessageApi.getProblemDetail<Answered>({ messageId })),
  more: {
    section: ({ bidSectionId }) =>
      accepted(purchaseExecuteApi.getBidSectionBaseInfo<ProjectFacts>({ bidSection: bidSectionId })),
    signature: howSigned(MATTER),
  },
  view: (question, { section = {}, signature }) => [
    rows('项目信息', section, [
      ['项目名称', 'purchaseProjectName'],
      ['项目编号', 'purchaseProjectCode'],
      ...plainSectionNames,
      ['项目经理', 'purchaseProjectManagerName'],
      ['联系方式', 'contactNumber'],
    ]),
    rows('评审澄清回复', question, [
      ['答复截止时间', 'endTimeStamp', time],
      ['澄清类型', () => KIND],
      ['要求澄清问题', 'messageContent'],
      ['投标人答复', 'respondContent'],
      ['澄清回复附件(如有)', 'fileId', files],
    ]),
    isOne(signature?.signatureStatus) && card('澄清回复(签章)', files(question.replyFileIdWithSign)),
  ],
})

/** What the committee asked bidders during the evaluation. */
export default recordScreen({
  approval: 'none',
  record: (params) =>
    accepted(
      wholeList(saasMessageApi.getProblemRecordsAllTbr<{ list?: EvaluationQuestion[] }>, {
        pageNum: 1,
        pageSize: 10,
        bdId: params.bidSectionId,
        zbStage: isPreQualification(params) ? 1 : 2,
      }),
    ),
  view: ({ list }) =>
    blocks(
      '',
      list ?? [],
      [
        ['答疑标题', 'messageContent'],
        ['发出人', 'creator'],
        ['投标单位', 'tbrName'],
        ['答疑类型', () => KIND],
        ['答疑提出时间', 'sendTime', time],
        ['回复状态', 'problemBeReplied', (isReplied) => (isReplied ? '已答复' : '未答复')],
        ['澄清截止时间', 'endTimeStamp', time],
        ['评标澄清回复时间', 'replyTime', time],
      ],
      {
        details: {
          text: '查看',
          title: '评标问题',
          screen: questionDetails,
          props: ({ messageId }) => ({ messageId }),
        },
      },
    ),
})
