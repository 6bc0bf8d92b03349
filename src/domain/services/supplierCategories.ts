/** A kind of goods or services that suppliers can be entered for, as their own service sends it. */
interface Category {
  value: string | number
  label: string
  children?: Category[]
}

/** The categories as a tree from which forms choose by `id`. */
export const categoryTree = (nodes?: Category[] | null): object[] =>
  (nodes ?? []).map((node) => ({ ...node, id: String(node.value), children: categoryTree(node.children) }))
