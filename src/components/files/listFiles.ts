import { acceptedList, listAnyway } from '@/server/accepted'
import { fileServiceApi, type FileDownloadInfo } from '@/server/api/fileServiceApi'
import type { ResponseEnvelope } from '@/server/request'

/** Which files are meant, and how the file service lists them. */
export interface FileGroup {
  pathId: string
  tenantId?: string
  /** The files of the user centre, in place of those of the chosen platform. */
  isPtFile?: boolean
  /** The files of any tenant. */
  isCostManage?: boolean
  /** Asks without a login, as public screens do. */
  notToken?: boolean
  /** Another server to ask. */
  server?: string
}

/** How boxes and viewers hold a listed file. Some have no name. */
export const recordOf = ({ fileName, fileSize, downLoadUrl, createTime }: FileDownloadInfo) => ({
  name: fileName || '附件',
  path: downLoadUrl ?? '',
  size: fileSize,
  createTime,
})

/** The files of a group. */
export const listFiles = (group: FileGroup): Promise<FileDownloadInfo[]> => listAnyway(askForFiles(group))

/** Whether a group still has files. If the server does not tell, it counts as having some. */
export const holdsFiles = (group: FileGroup): Promise<boolean> =>
  acceptedList(askForFiles(group)).then(
    (files) => files.length > 0,
    () => true,
  )

export function askForFiles(group: FileGroup): Promise<ResponseEnvelope<FileDownloadInfo[]>> {
  const { pathId, tenantId = '', isPtFile, isCostManage, notToken, server } = group
  const list = isCostManage ? 'tenantDownloadInfo' : isPtFile ? 'generatorDownloadInfoPT' : 'generatorDownloadInfo'
  return fileServiceApi[list]({ pathId, tenantId }, { server, notToken })
}
