import { blocks, card, files, recordScreen, rows, yesNo, type DetailPageParams, type ProjectFacts } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { lookUp } from '@/values'
import questionDetails from '../../shared/question'
import type { DocChangeAddendum } from '../../pages-steps-detail/purchase-file/file-clarify'

interface Document extends ProjectFacts {
  noticeName?: string
  inviteLetterName?: string
}

const NOTICE = 2
const LETTER = 3

/** What was changed, by the kind of the addendum. */
const MATTERS: Record<string, number> = {
  preTenderNoticeChangeAddendum: NOTICE,
  tenderNoticeDocChangeAddendum: NOTICE,
  bidInviteLetterChangeAddendum: LETTER,
}

const matterOf = ({ busType, busTypeOld, matterType }: DetailPageParams<'matterType'>) =>
  busType ? lookUp(MATTERS, busTypeOld) : matterType

export default recordScreen({
  atOnce: 'all',
  record: (params: DetailPageParams<'matterType'>) =>
    accepted(
      purchaseExecuteApi.getTenderDocChangeInfo<DocChangeAddendum>({
        id: params.businessId,
        matterType: matterOf(params),
      }),
    ),
  more: {
    async document(params: DetailPageParams<'matterType'>, addendum) {
      const { tenderDocId } = await addendum
      return accepted<Document>(
        Number(matterOf(params)) === LETTER
          ? purchaseExecuteApi.getInviteLetterBaseClarifyInfo({ bidInviteId: tenderDocId })
          : purchaseExecuteApi.getNoticeBaseClarifyInfo({ tenderNoticeId: tenderDocId }),
      )
    },
  },
  view: (addendum, { document }, params: DetailPageParams<'matterType'>) => [
    rows('项目信息', document ?? ({} as Document), [
      ['项目名称', 'purchaseProjectName'],
      ['项目编号', 'purchaseProjectCode'],
      Number(matterOf(params)) === NOTICE && ['公告名称', 'noticeName'],
      Number(matterOf(params)) === LETTER && ['邀请函名称', 'inviteLetterName'],
      ['变更澄清标题', () => addendum.title],
    ]),
    card('补遗澄清-澄清问题', [
      blocks(
        '',
        addendum.problemLists ?? [],
        [
          ['澄清问题标题', 'enquireTitle'],
          ['提出单位', 'inquirerName'],
        ],
        {
          details: {
            text: '查看',
            title: '澄清问题详情',
            screen: questionDetails,
            props: ({ id }) => ({ id, matterType: matterOf(params) }),
          },
        },
      ),
      rows('', addendum, [
        ['补遗澄清说明', 'replyExplain'],
        ['补遗澄清文件', 'addendumFileId', files],
        ['是否公开回复', 'haveDiscloses', yesNo],
      ]),
    ]),
  ],
})
