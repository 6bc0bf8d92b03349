import { session } from '@/session'
import type { Adapter } from './adapter'
import { bjInstall, bjUse } from './bj'
import { gzInstall, gzUse } from './gz'
import { qysInstall, qysSeal, qysWork } from './qys'
import { twInstall, twUse } from './tw'

/** The vendors that people can install and use certificates of, by a part of their type. */
const ADAPTERS: Record<string, Adapter> = {
  BEI_JIN: { install: bjInstall, use: bjUse },
  MORVANE: { install: gzInstall, use: gzUse },
  TIAN_WEI: { home: '/packages_certificate/pages/ca-manage', install: twInstall, use: twUse },
  QYS: { install: qysInstall, work: qysWork, seal: qysSeal },
}

export const adapterOf = (type = '') => Object.entries(ADAPTERS).find(([part]) => type.includes(part))?.[1]

/** Whether the person may go on. A plugin that does everything itself needs no login at the CA server. */
export function isLoggedInToCa(): boolean {
  const type = session.factoryType.get()
  return !!type && (!!session.caData.get() || !!adapterOf(type)?.work)
}
