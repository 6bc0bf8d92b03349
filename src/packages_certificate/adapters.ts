import type { Adapter } from './adapter'
import { twInstall, twUse } from './tw'

/** The vendors that people can install and use certificates of, by a part of their type. */
const ADAPTERS: Record<string, Adapter> = {
  TIAN_WEI: { install: twInstall, use: twUse },
}

export const adapterOf = (type = '') => Object.entries(ADAPTERS).find(([part]) => type.includes(part))?.[1]
