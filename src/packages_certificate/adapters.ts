import type { ScreenPath } from '@/kit'
import { session } from '@/session'
import type { Adapter } from './adapter'
import { bjInstall, bjUse } from './bj'
import { gzInstall, gzUse } from './gz'
import { qysInstall, qysSeal, qysWork } from './qys'
import { twInstall, twUse } from './tw'

/** The vendors that people can install and use certificates of, by a part of their type. Each has a way of its own. */
const ADAPTERS: Record<string, Adapter> = {
  BEI_JIN: { install: bjInstall, use: bjUse },
  MORVANE: { install: gzInstall, use: gzUse },
  TIAN_WEI: { install: twInstall, use: twUse },
  QYS: { install: qysInstall, work: qysWork, seal: qysSeal },
}

export const adapterOf = (type = '') => Object.entries(ADAPTERS).find(([part]) => type.includes(part))?.[1]

/** The vendors whose certificates lie on the CA server, which also knows who uses them and what for. */
const ON_SERVER = /TIAN_WEI|HUA_CHE|CFCA|MORE/

/** The first screen after the CA login. */
export const homeOf = (type: string): ScreenPath =>
  ON_SERVER.test(type) ? '/packages_certificate/pages/ca-manage' : '/packages_certificate/pages/ca-install'

/** Whether the person has logged in to the CA server. Vendors whose plugin does everything need no such login. */
export function isLoggedInToCa(): boolean {
  const type = session.factoryType.get()
  return !!type && (!!session.caData.get() || !!adapterOf(type)?.work)
}
