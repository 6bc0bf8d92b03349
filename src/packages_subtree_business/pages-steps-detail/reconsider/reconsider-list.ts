import { codes } from '@/domain/codes'
import { blocks, recordScreen, type ProjectFacts } from '@/records'
import { accepted, wholeList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import reconsiderDetail from './reconsider-detail'

interface Reconsideration extends ProjectFacts {
  id: string
  reconsiderName?: string
  status?: number | string
}

const STATES = codes(
  [0, '已保存'],
  [1, '已确认'],
  [2, '撤回'],
  [3, '内部审批中'],
  [4, '审批不通过'],
  [21, '内部审核结束'],
  [22, '采购人审批中'],
  [23, '采购人审批结束'],
  [24, '交易平台审批中'],
)
const state = (status: unknown) => STATES.find(({ code }) => String(code) === String(status))?.name ?? ''

export default recordScreen({
  approval: 'none',
  record: ({ bidSectionId }) =>
    accepted(
      wholeList(purchaseExecuteApi.reconsiderPage<{ list?: Reconsideration[] }>, {
        bidSectionId,
        pageNum: 1,
        pageSize: 10,
      }),
    ),
  view: ({ list }) =>
    blocks(
      '',
      list ?? [],
      [
        ['复议名称', 'reconsiderName'],
        ['标段/包名称', 'bidSectionName'],
        ['项目类型', 'purchaseProjectTypeName'],
        ['采购方式', 'purchaseModeName'],
        ['状态', 'status', state],
      ],
      {
        empty: '暂无数据',
        details: {
          text: '查看',
          title: '复议详情',
          screen: reconsiderDetail,
          props: ({ id }) => ({ businessId: id }),
        },
      },
    ),
})
