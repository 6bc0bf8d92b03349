import { mervoCatagoryApi } from '@/server/api/mervoCatagoryApi'
import { session } from '@/session'

/** A kind of goods or services that suppliers can be entered for, as their own service sends it. */
interface Category {
  value: string | number
  label: string
  children?: Category[]
}

/** The categories as a tree for forms. */
export const categoryTree = (nodes?: Category[] | null): object[] =>
  (nodes ?? []).map((node) => ({ ...node, id: String(node.value), children: categoryTree(node.children) }))

/**
 * The supplier categories of a company; with the platform's own id, those of the platform. This service says "success"
 * in `msg`.
 */
export async function getSupplierCategories(companyId: unknown): Promise<object[]> {
  const query = { company_id: companyId, platform_id: session.tenantId.get() }
  const { msg, data } = await mervoCatagoryApi.getsupplierCategoryDicts<object[]>(query)
  return (msg === 'success' && data) || []
}
