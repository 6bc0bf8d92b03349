import { accepted } from '@/components/accepted'
import { card, nothing, recordScreen, rows, unit } from '@/records'
import { cancelBidApi } from '@/server/api/cancelBidApi'

interface Summary {
  bidSectionName?: string
  bidSectionCode?: string
  tenderName?: string
  tenderAgencyName?: string
  purchaseProjectManagerName?: string
  purchaseProjectManagerNumber?: string
  giveUpNumber?: number
}

export default recordScreen({
  approval: false,
  record: ({ bidSectionId }) => accepted(cancelBidApi.bidRejectionLetterGetByBidSectionId<Summary>({ bidSectionId })),
  view: (summary) => [
    card(
      '基本信息',
      rows(summary, [
        ['标段名称', 'bidSectionName'],
        ['标段编号', 'bidSectionCode'],
        ['采购单位', 'tenderName'],
        ['代理机构', 'tenderAgencyName'],
        ['项目经理', 'purchaseProjectManagerName'],
        ['联系电话', 'purchaseProjectManagerNumber'],
        ['弃标家数', 'giveUpNumber', unit('家')],
      ]),
    ),
    // The platform tells only how many gave up, not who.
    card('递交记录', nothing('暂无数据')),
  ],
})
