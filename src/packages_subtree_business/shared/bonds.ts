import { BOND_PAY_METHOD } from '@/domain/bonds'
import { codes } from '@/domain/codes'
import { code, rows, yuan, type ProjectFacts, type Row } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { projectRows } from '@/records/business/sectionRows'

/** The bid section whose bonds an application is about. */
export interface BondBidSectionInfo extends ProjectFacts {
  bidStatus?: number
}

export const bondSection = (title: string, section: BondBidSectionInfo = {}) =>
  rows(title, section, [
    ...sectionNames,
    ...projectRows,
    ['项目经理', 'purchaseProjectManagerName'],
    ['联系电话', 'purchaseProjectManagerNumber'],
  ])

/** What a supplier has paid for a section. */
export interface Bond {
  bidderName?: string
  winStatus?: number
  payAmount?: number
  payType?: number
}

const winOptions = codes([1, '中标'], [2, '落标'], [3, '未参与投标'], [4, '标段异常'])

export const bondRows: Row<Bond>[] = [
  ['供应商名称', 'bidderName'],
  ['中标情况', 'winStatus', code(winOptions)],
  ['保证金金额（元）', 'payAmount', yuan],
  ['缴纳形式', 'payType', code(BOND_PAY_METHOD)],
]
