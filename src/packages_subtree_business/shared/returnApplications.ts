import type { Component } from 'vue'
import { blocks, type ProjectFacts } from '@/records'

/** An application to return bonds, in a list. */
export interface ReturnApplication extends ProjectFacts {
  id: string
  bidSectionId?: string
  title?: string
  purchaseProjectType?: string
  status?: number
  finalConfirmStatus?: number
}

/** The states of an application. In state 4, a second code says how far the finance department is. */
const STATES: [status: number, text: string, atFinance?: number][] = [
  [0, '未提交'],
  [1, '内部审批中'],
  [2, '已撤回'],
  [3, '审批不通过'],
  [4, '财务审核中', 0],
  [4, '财务审核通过', 1],
  [4, '财务驳回', 2],
  [5, '退还失败'],
  [6, '退还成功'],
  [21, '内部审批结束'],
  [22, '采购人审批中'],
  [23, '采购人审批结束'],
  [24, '交易平台审批中'],
]

function state({ status, finalConfirmStatus }: ReturnApplication) {
  const found = STATES.find(
    ([code, , atFinance]) => code === status && (atFinance === undefined || atFinance === finalConfirmStatus),
  )
  return found?.[1]
}

/** A list of applications. Each opens in a drawer with the given title and screen. */
export const returnApplications = (
  list: ReturnApplication[] | undefined,
  {
    title = '',
    drawer,
    screen,
    typeOf,
  }: { title?: string; drawer: string; screen: Component; typeOf?: (code?: string) => string | undefined },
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
        screen,
        props: ({ id, bidSectionId }) => ({ businessId: id, bidSectionId }),
      },
    },
  )
