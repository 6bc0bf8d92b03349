import { blocks, files, recordScreen, rows, time, unit, type ProjectFacts } from '@/records'
import { biddingRows } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface Summary extends ProjectFacts {
  giveUpNumber?: number
  /** The suppliers who withdrew. Some platforms don't send them. */
  detailVOList?: Rejection[]
}

interface Rejection {
  bidderName?: string
  representName?: string
  representMobile?: string
  representEmail?: string
  cancelBidTime?: number
  attachmentId?: string
}

export default recordScreen({
  approval: 'none',
  record: ({ bidSectionId }) =>
    accepted(purchaseExecuteApi.bidRejectionLetterGetByBidSectionId<Summary>({ bidSectionId })),
  more: {
    setting: async () => (await purchaseExecuteApi.getCancelBidSetting<{ showPopWindow?: number | string }>()).data,
  },
  view: (summary, { setting }) => [
    rows('基本信息', summary, [
      ...biddingRows,
      ['联系电话', 'purchaseProjectManagerNumber'],
      ['弃标家数', 'giveUpNumber', unit('家')],
    ]),
    blocks(
      '递交记录',
      summary.detailVOList ?? [],
      [
        ['供应商名称', 'bidderName'],
        ['联系人', 'representName'],
        ['联系电话', 'representMobile'],
        ['电子邮箱', 'representEmail'],
        ['弃标时间', 'cancelBidTime', time],
        String(setting?.showPopWindow) !== '0' && ['弃标函', 'attachmentId', files],
      ],
      { empty: '暂无数据' },
    ),
  ],
})
