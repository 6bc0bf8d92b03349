import { acceptedList, listOf } from '@/server/accepted'
import { mervoCatagoryApi } from '@/server/api/mervoCatagoryApi'
import { session } from '@/session'
import { translateTreeData } from '@/values'

/** A kind of goods or services that suppliers can be entered for, as their own service sends it. */
export interface Category {
  value: string | number
  label: string
  children?: Category[]
}

/** The categories as a tree for forms. */
export const categoryTree = (nodes?: Category[] | null): object[] =>
  listOf(nodes).map((node) => ({ ...node, id: String(node.value), children: categoryTree(node.children) }))

/** The names of several categories, whose codes a record holds with commas between them. */
export const supplierCategoryNames = (codes: unknown, tree?: object[]) =>
  translateTreeData(codes, tree, 'value', { label: 'label' }, true)

/** The supplier categories of a company; with the platform's own id, those of the platform. */
export const getSupplierCategories = (companyId: unknown) =>
  acceptedList(
    mervoCatagoryApi.getsupplierCategoryDicts<object[]>({
      company_id: companyId,
      platform_id: session.tenantId.get(),
    }),
  )
