import type { VNodeChild } from 'vue'
import { blocks, type ProjectFacts } from '@/records'
import bidBondReturn from '../pages/bond-return/bid-bond-return'
import { toned } from './bonds'

/** An application to return bonds, as lists tell it. */
export interface ReturnApplication extends ProjectFacts {
  id: string
  bidSectionId?: string
  title?: string
  purchaseProjectType?: string
  status?: number
  finalConfirmStatus?: number
}

/** What is with the finance department has a second state there. */
const STATES: [status: number, text: string, tone: Parameters<typeof toned>[1], atFinance?: number][] = [
  [0, '未提交', 'ink-soft'],
  [1, '内部审批中', 'good'],
  [2, '已撤回', 'ink-soft'],
  [3, '审批不通过', 'bad'],
  [4, '财务审核中', 'good', 0],
  [4, '财务审核通过', 'good', 1],
  [4, '财务驳回', 'bad', 2],
  [5, '退还失败', 'bad'],
  [6, '退还成功', 'good'],
  [21, '内部审批结束', 'good'],
  [22, '采购人审批中', 'good'],
  [23, '采购人审批结束', 'good'],
  [24, '交易平台审批中', 'good'],
]

function state({ status, finalConfirmStatus }: ReturnApplication): VNodeChild {
  const found = STATES.find(
    ([code, , , atFinance]) => code === status && (atFinance === undefined || atFinance === finalConfirmStatus),
  )
  return found && toned(found[1], found[2])
}

/** Each application leads to the whole of it, in a drawer of the given title. */
export const returnApplications = (
  list: ReturnApplication[] | undefined,
  { title = '', drawer, typeOf }: { title?: string; drawer: string; typeOf?: (code?: string) => string | undefined },
) =>
  blocks(
    title,
    list ?? [],
    [
      ['申请名称', 'title'],
      ['项目名称', 'purchaseProjectName'],
      ['标段/包名称', 'bidSectionName'],
      ['项目类型', ({ purchaseProjectTypeName: name, purchaseProjectType }) => name || typeOf?.(purchaseProjectType)],
      ['采购方式', 'purchaseModeName'],
      ['状态', state],
    ],
    {
      details: {
        title: drawer,
        screen: bidBondReturn,
        props: ({ id, bidSectionId }) => ({ businessId: id, bidSectionId }),
      },
    },
  )
