import { blocks, card, files, recordScreen, rows, whether, type ProjectFacts, type DetailParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import questionDetails from '../../shared/question'
import type { Addendum } from '../../pages-steps-detail/purchase-file/file-clarify'

interface Document extends ProjectFacts {
  noticeName?: string
  inviteLetterName?: string
}

const NOTICE = 2
const LETTER = 3

/** What each kind of addendum belongs to. */
const MATTERS: Record<string, number> = {
  preTenderNoticeChangeAddendum: NOTICE,
  tenderNoticeDocChangeAddendum: NOTICE,
  bidInviteLetterChangeAddendum: LETTER,
}

export default recordScreen({
  context: ({ busType, busTypeOld = '' }) => (busType ? { matterType: MATTERS[busTypeOld] } : undefined),
  record: ({ businessId, matterType }: DetailParams<'matterType'>) =>
    accepted(purchaseExecuteApi.getTenderDocChangeInfo<Addendum>({ id: businessId, matterType })),
  more: {
    async document({ matterType }: DetailParams<'matterType'>, addendum) {
      const { tenderDocId } = await addendum
      return accepted<Document>(
        Number(matterType) === LETTER
          ? purchaseExecuteApi.getInviteLetterBaseClarifyInfo({ bidInviteId: tenderDocId })
          : purchaseExecuteApi.getNoticeBaseClarifyInfo({ tenderNoticeId: tenderDocId }),
      )
    },
  },
  view: (addendum, { document }, { matterType }: DetailParams<'matterType'>) => [
    rows('项目信息', { ...document, title: addendum.title }, [
      ['项目名称', 'purchaseProjectName'],
      ['项目编号', 'purchaseProjectCode'],
      Number(matterType) === NOTICE && ['公告名称', 'noticeName'],
      Number(matterType) === LETTER && ['邀请函名称', 'inviteLetterName'],
      ['变更澄清标题', 'title'],
    ]),
    card('补遗澄清-澄清问题', [
      blocks(
        '',
        addendum.problemLists ?? [],
        [
          ['澄清问题标题', 'enquireTitle'],
          ['提出单位', 'inquirerName'],
        ],
        { details: { text: '查看', title: '澄清问题详情', screen: questionDetails, props: (question) => question } },
      ),
      rows('', addendum, [
        ['补遗澄清说明', 'replyExplain'],
        ['补遗澄清文件', 'addendumFileId', files],
        ['是否公开回复', 'haveDiscloses', whether(1)],
      ]),
    ]),
  ],
})
