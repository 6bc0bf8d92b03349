import { h } from 'vue'
import { files, minute, recordScreen, rows, whether, type DetailPageParams } from '@/records'
import { acceptedAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import FileGroupLink from './FileGroupLink.vue'
import { sectionCard, type SectionFacts } from './section'

interface Notice {
  bidEvaluationStartTime?: number
  fileId?: string
  isDownLoadFile?: boolean
}

interface QualificationNotice extends SectionFacts {
  reviewTime?: number
  fileId?: string[] | null
  downLoad?: boolean
}

const TITLE = '查看结果通知书'
const FETCHED = '已下载'
const NOT_FETCHED = '未下载'

/** The letter that tells a supplier how a section was awarded. */
export const resultNotice = recordScreen({
  title: TITLE,
  approval: 'none',
  record: ({ bidSectionId }: DetailPageParams) =>
    acceptedAnyway(purchaseExecuteApi.getNoticeBaseInfo<Notice>({ bidSectionId })),
  more: {
    section: ({ bidSectionId }) =>
      acceptedAnyway(purchaseExecuteApi.getWinBidResultNoticeBidInfo<SectionFacts | null>({ bidSectionId })),
  },
  view: (notice, { section }) => [
    sectionCard('项目基本信息', section),
    rows('查看通知书', notice, [
      ['评标开始时间', 'bidEvaluationStartTime', minute],
      ['通知书', () => h(FileGroupLink, { text: '通知书.pdf', group: () => notice.fileId })],
      ['下载状态', 'isDownLoadFile', whether(FETCHED, NOT_FETCHED)],
    ]),
  ],
})

/** The letter that tells a supplier whether it has passed the pre-qualification. */
export const qualificationNotice = recordScreen({
  title: TITLE,
  approval: 'none',
  record: ({ id }: DetailPageParams) =>
    acceptedAnyway(purchaseExecuteApi.queryReportInfoById<QualificationNotice>({ id })),
  view: (notice) => [
    sectionCard('项目基本信息', notice),
    rows('查看通知书', notice, [
      ['评标开始时间', 'reviewTime', minute],
      ['资格预审结果通知书', 'fileId', files],
      ['下载状态', ({ downLoad }) => (downLoad ? FETCHED : NOT_FETCHED)],
    ]),
  ],
})
