/** A kind of goods or services that suppliers can be entered for, as their own service sends it. */
interface Category {
  value: string | number
  label: string
  children?: Category[]
}

/** The same as forms choose from it. */
export const categoryTree = (nodes?: Category[] | null): object[] =>
  (nodes ?? []).map((node) => ({ ...node, id: String(node.value), children: categoryTree(node.children) }))
