import { submit } from '@/components/loading/submit'
import { NEEDS_PC } from '@/domain/words'
import { ask, toast } from '@/kit'
import { accepted } from '@/server/accepted'
import { saasMeetingApi } from '@/server/api/saasMeetingApi'
import { saasPortalApi } from '@/server/api/saasPortalApi'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import type { ResponseEnvelope } from '@/server/request'
import { session } from '@/session'
import { lookUp } from '@/values'
import type { TodoMessage } from './message'

/** Accepts an item, which can then be reviewed. True if the person wants to do that at once. */
export async function handleShouLi(item: TodoMessage): Promise<boolean> {
  const way = lookUp(WAYS, item.busType)
  if (!way) toast(NEEDS_PC)
  if (!way || !(await submit(() => accepted(way(item)), { unsure: '未能确认是否已受理，请稍后核对' }))) return false
  if (item.workFlowMessage !== 0 && reviewAddress(item)) {
    return ask({ title: '提示', text: '受理成功!', cancel: '稍后审核', confirm: '马上审核' })
  }
  toast('受理成功!')
  return false
}

/** The screen that reviews an application for a role; undefined if the item is something else. */
export function reviewAddress({ busType = '', businessId, taskId, messageTitle }: Partial<TodoMessage>) {
  const businessType = lookUp(ROLES, busType)
  if (!businessType) return undefined
  const name = businessType === NATURAL_PERSON ? 'natural-apply' : 'supplier-apply'
  const application = { supplierFormId: businessId, businessType, platformId: session.service.get()?.platformId }
  return {
    path: `/packages_subtree_business/pages/supplier-apply/${name}` as const,
    // The decision's screen shows this as the title, as it does the bid section's name for other todos.
    params: { businessId, taskId, busType, bidSectionName: messageTitle, ...application },
  }
}

/** The roles that applications are for. To this service that of a natural person is 12, to all others 8. */
const NATURAL_PERSON = 12
const ROLES: Record<string, number> = { 5001: 5, 5002: 4, 5003: 6, 5004: 7, 5005: NATURAL_PERSON }

const { acceptPlatformCorpInfo, subjectAcceptPlatformCorpInfo, ztAcceptAuth } = saasSubjectApi
const { accept, remoteAccept } = saasMeetingApi
const { applyAnnouncementUpdateStatus } = saasPortalApi

function acceptForPlatform({ businessId: id, busType }: TodoMessage) {
  return acceptPlatformCorpInfo({ id, businessType: lookUp(ROLES, busType) })
}
function acceptForSuppliers({ businessId: id, busType }: TodoMessage) {
  return subjectAcceptPlatformCorpInfo({ id, businessType: lookUp(ROLES, busType) })
}

/** The calls that accept an item, by its number. All others are accepted on a PC. */
const WAYS: Record<string, (item: TodoMessage) => Promise<ResponseEnvelope>> = {
  5001: acceptForPlatform,
  5002: acceptForPlatform,
  5003: acceptForPlatform,
  5004: acceptForSuppliers,
  5005: acceptForSuppliers,
  5007: ({ businessId: subjectId, systemCode }) =>
    ztAcceptAuth({ subjectId }, { kind: systemCode === 'tradePlatformControlSystem' ? 'trans' : 'platform' }),
  4000: ({ businessId: id }) => accept({ id, verifyStatus: 2 }),
  4001: ({ businessId: id }) => remoteAccept({ id }),
  4002: ({ businessId: id }) => accept({ id, verifyStatus: 2 }),
  4100: ({ businessId: id }) => applyAnnouncementUpdateStatus({ id, status: 2 }),
}
