import { submit } from '@/components/loading/submit'
import { ask } from '@/kit'
import { accepted } from '@/server/accepted'
import { saasMeetingApi } from '@/server/api/saasMeetingApi'
import { saasPortalApi } from '@/server/api/saasPortalApi'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import type { Reply } from '@/server/request'
import type { TodoMessage } from './message'

/** Accepts an item so that it can be reviewed. Tells whether the person wants to review it at once. */
export async function handleShouLi(item: TodoMessage): Promise<boolean> {
  const way = WAYS[item.busType]
  const isAccepted = !!way && (await submit(() => accepted(way(item))))
  return isAccepted && ask({ title: '提示', text: '受理成功!', cancel: '稍后审核', confirm: '马上审核' })
}

const { acceptPlatformCorpInfo, subjectAcceptPlatformCorpInfo, ztAcceptAuth } = saasSubjectApi
const { accept, remoteAccept } = saasMeetingApi
const { applyAnnouncementUpdateStatus } = saasPortalApi

/** Who takes an item, by its number. What has another number is accepted on a PC. */
const WAYS: Record<string, (item: TodoMessage) => Promise<Reply>> = {
  5001: ({ businessId: id }) => acceptPlatformCorpInfo({ id, businessType: 5 }),
  5002: ({ businessId: id }) => acceptPlatformCorpInfo({ id, businessType: 4 }),
  5003: ({ businessId: id }) => acceptPlatformCorpInfo({ id, businessType: 6 }),
  5004: ({ businessId: id }) => subjectAcceptPlatformCorpInfo({ id, businessType: 7 }),
  5005: ({ businessId: id }) => subjectAcceptPlatformCorpInfo({ id, businessType: 12 }),
  5007: ({ businessId: subjectId, systemCode }) =>
    ztAcceptAuth({ subjectId }, { kind: systemCode === 'tradePlatformControlSystem' ? 'trans' : 'platform' }),
  4000: ({ businessId: id }) => accept({ id, verifyStatus: 2 }),
  4001: ({ businessId: id }) => remoteAccept({ id }),
  4002: ({ businessId: id }) => accept({ id, verifyStatus: 2 }),
  4100: ({ businessId: id }) => applyAnnouncementUpdateStatus({ id, status: 2 }),
}
