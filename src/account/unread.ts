import deployment from '@deployment'
import { clock, download, emitEvent, vault } from '@/kit'
import { ifAccepted, listIfAccepted } from '@/server/accepted'
import { dataCollectionApi } from '@/server/api/dataCollectionApi'
import { fileServiceApi } from '@/server/api/fileServiceApi'
import { loginApi } from '@/server/api/loginApi'
import { saasAssembleApi } from '@/server/api/saasAssembleApi'
import { saasPortalApi } from '@/server/api/saasPortalApi'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { saasTenantApi } from '@/server/api/saasTenantApi'
import { session, type IdentityEntry, type PlatformRecord } from '@/session'
import { isSameId } from '@/values/texts'
import { apiChangeAccount, getEntranceGetIdentityList } from './subject'
import { duringSession } from './user'

// What else a session can do. No screen asks for it.

/** Renews the login without its person, as long as the page lives. */
export async function getAccessToken(): Promise<void> {
  const renewal = loginApi.handleLogin({
    grant_type: 'refresh_token',
    client_id: 'giv_krwu',
    client_secret: deployment.refreshClientSecret,
    refresh_token: vault.refreshToken,
  })
  const result = await duringSession(renewal).catch(() => {
    throw new Error('登录失效')
  })
  if (!result.access_token) throw new Error(`token 获取失败${result.errMessage ?? ''}`)
  session.token.set(result.access_token)
  vault.refreshToken = result.refresh_token
}

/** Works again for whom this person has worked last, or else for the first for whom they may act. */
export async function choiseAccount(): Promise<void> {
  const before = session.changePath.get()?.[session.loginParam.get()?.username ?? '']
  const entries = await duringSession(getEntranceGetIdentityList())
  const entry = entries.find(({ accountId }) => isSameId(accountId, before?.accountId)) ?? entries[0]
  if (!entry) return
  if (isSameId(entry.accountId, session.user.get()?.accId)) session.identityData.set(entry)
  else await apiChangeAccount(entry)
  session.systemList.set(await duringSession(getEntranceGetSystemList(entry)))
  emitEvent('platformChange')
}

/** The systems that a company or person can use. */
export const getEntranceGetSystemList = (entry: IdentityEntry) =>
  listIfAccepted(saasAssembleApi.entranceGetSystemList<object[]>(entry)).catch(() => [])

export const getEntranceGetPlatformList = () =>
  listIfAccepted(saasAssembleApi.entranceGetPlatformList<PlatformRecord[]>())

/** Loads and keeps the platforms that the present company or person has joined. */
export async function findSubjectTenantRelInfoList(): Promise<void> {
  const { subjectId } = session.identityData.get() ?? {}
  const call = saasSubjectApi.findSubjectTenantRelInfo<PlatformRecord[]>({ subjectId })
  const platforms = await ifAccepted(duringSession(call))
  if (platforms) session.business.set(platforms)
}

/** The name of the present platform. */
export const transGetPlatformInfo = async () =>
  (await ifAccepted(saasTenantApi.transGetPlatformInfo<{ platformName?: string }>()))?.platformName

/** Downloads the present platform's logo. */
export async function transGetByPlatformId(): Promise<string | undefined> {
  type Page = { pageTopLogoUrl?: string; pageTopLogoId?: string }
  const page = await ifAccepted(saasPortalApi.transGetByPlatformId<Page>())
  if (page?.pageTopLogoUrl) return keepFile(page.pageTopLogoUrl)
  return page && getConfigByTenantIdDownloadInfo(page.pageTopLogoId ?? '')
}

/** Downloads the first file of a group, which is kept by the user centre or by the present platform. */
export async function getConfigByTenantIdDownloadInfo(pathId: string, onPlatform = false): Promise<string | undefined> {
  const files = await ifAccepted(
    onPlatform
      ? fileServiceApi.generatorDownloadInfo({ pathId })
      : fileServiceApi.generatorDownloadInfo({ pathId, pathIdOnlyMode: true }, { server: deployment.centerServerUrl }),
  )
  return files && (files[0] ? keepFile(files[0].downLoadUrl) : '')
}

/** Answers where the page has the file now; an empty text if it has not come. */
async function keepFile(url: string): Promise<string> {
  const file = await download({ url }).catch(() => undefined)
  return file?.status === 200 ? URL.createObjectURL(file.blob) : ''
}

/** Reports that somebody has shown their face. Nobody waits for the answer. */
export function dataCollectionFace(fields: object): void {
  const record = {
    area: '北京',
    bidId: '无',
    bidName: '无',
    bidPrjId: '无',
    createTime: clock.now(),
    factory: 'rez-事件证书',
    serverName: 'face',
    idNum: '无',
    projectName: 'saasPellmarAPP',
    sysName: '北京-saasPellmarAPP',
    userName: '',
    ...fields,
  }
  dataCollectionApi.collectionDataSave(record).catch(() => {})
}
