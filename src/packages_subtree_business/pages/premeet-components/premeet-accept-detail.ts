import { blocks, figure, recordScreen, type DetailPageParams, type ProjectFacts } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted, wholeList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface PremeetAccedingSection extends ProjectFacts {
  id?: string
  accedingNumber?: number
}

interface PremeetAccedingCompany {
  subjectName?: string
  bidderCode?: string
}

const ALL = { pageNum: 1, pageSize: 1000 }
const NOTHING = '暂无数据'

/** Who takes part for one section. */
const companies = recordScreen({
  approval: 'none',
  record: ({ bidSectionId }: DetailPageParams) =>
    accepted(
      wholeList(purchaseExecuteApi.getViewAccedingPage<{ list?: PremeetAccedingCompany[] }>, { bidSectionId, ...ALL }),
    ),
  view: ({ list }) =>
    blocks(
      '明细',
      list ?? [],
      [
        ['企业名称', 'subjectName'],
        ['社会信用代码', 'bidderCode'],
      ],
      { empty: NOTHING },
    ),
})

export default recordScreen({
  approval: 'unrecorded',
  record: ({ businessId: bidPremeetNoticeId }: DetailPageParams) =>
    accepted(
      wholeList(purchaseExecuteApi.getMeetAccedingPage<{ list?: PremeetAccedingSection[] }>, {
        bidPremeetNoticeId,
        ...ALL,
      }),
    ),
  view: ({ list }) =>
    blocks('标段/包信息', list ?? [], [...sectionNames, ['参与家数', 'accedingNumber', figure]], {
      empty: NOTHING,
      details: { title: '查看参与明细', screen: companies, props: ({ id }) => ({ bidSectionId: id }) },
    }),
})
