import { timestampFormat, transformYuan, translateData, translateTreeData } from '@/values'

/** How a stored value reads: `data` is a moment, `date` a day, `price` cents as money, `val` and `tree` name codes. */
export type ValueKind = 'data' | 'date' | 'price' | 'val' | 'tree'

export interface ValueConfig {
  /** The unit of a price, as a power of ten over cents. */
  digits?: number
  /** The list (`code`, `name`) or tree (`value`, `label`, `children`) that names the codes. */
  formatList?: readonly object[] | null
}

export function showValue(kind: ValueKind | undefined, value: any, config: ValueConfig = {}): string | number {
  const { digits = 2, formatList } = config
  switch (kind) {
    case 'data':
      return timestampFormat(value, 'minute')
    case 'date':
      return timestampFormat(value, 'date')
    case 'price':
      return transformYuan(value, digits)
    case 'val':
      return translateData(value, formatList)
    case 'tree':
      return translateTreeData(value, formatList, 'value', { children: 'children', label: 'label' }, false, '/')
    default:
      return value ?? ''
  }
}
