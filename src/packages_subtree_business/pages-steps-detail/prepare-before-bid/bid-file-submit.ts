import { codes } from '@/domain/codes'
import { isYuShenStage } from '@/domain/purchaseMode'
import { blocks, code, minute, recordScreen, rows, time, unit, yesNo, type ProjectFacts } from '@/records'
import { biddingRows } from '@/records/business/sectionRows'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface Summary extends ProjectFacts {
  countBidDoc?: number
  bidDocOverTime?: number
}

interface BidDocSubmission {
  bidderName?: string
  representName?: string
  representMobile?: string
  representEmail?: string
  confirmSignatureTime?: number
  recallSignatureTime?: number
  status?: number
}

const SUBMIT_STATUS = codes(
  [0, '草稿'],
  [1, '已确认'],
  [2, '撤回'],
  [3, '签名中'],
  [4, '签名失败'],
  [5, '未确认'],
  [6, '未确认'],
  [7, '未确认'],
  [8, '未递交'],
)

export default recordScreen({
  // Before the qualification result suppliers hand in applications, afterwards bids.
  record: (params) => {
    const { biddocBidDocBaseInfo, bidDocQualificationBidDocBaseInfo } = purchaseExecuteApi
    const ask = isYuShenStage(params) ? bidDocQualificationBidDocBaseInfo : biddocBidDocBaseInfo
    return accepted(ask<Summary>({ bidSectionId: params.bidSectionId }))
  },
  more: {
    submissions: (params) => {
      const { biddocGetAllBidDocList, bidDocQualificationGetAllBidDocList } = purchaseExecuteApi
      const ask = isYuShenStage(params) ? bidDocQualificationGetAllBidDocList : biddocGetAllBidDocList
      return acceptedList(ask<BidDocSubmission[]>({ bidSectionId: params.bidSectionId }))
    },
  },
  view: (summary, { submissions }) => [
    rows('基本信息', summary, [
      ...biddingRows,
      ['联系电话', 'purchaseProjectManagerPhone'],
      ['已递交家数', 'countBidDoc', unit('家')],
      ['递交截标时间', 'bidDocOverTime', minute],
    ]),
    blocks(
      '递交记录',
      submissions,
      [
        ['供应商名称', 'bidderName'],
        ['是否确认投标', 'status', yesNo],
        ['联系人', 'representName'],
        ['联系电话', 'representMobile'],
        ['电子邮箱', 'representEmail'],
        ['递交时间', 'confirmSignatureTime', time],
        ['撤销时间', 'recallSignatureTime', time],
        ['递交状态', 'status', code(SUBMIT_STATUS)],
      ],
      { empty: '暂无数据' },
    ),
  ],
})
