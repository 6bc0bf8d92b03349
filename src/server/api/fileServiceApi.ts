import type { Reply } from '../request'
import { endpoints, type Service } from '../endpoints'

const { post } = endpoints({ lapsed: 'byScreen' })

/**
 * Files are kept in groups, of which a record holds only the id. The forms with "PT" serve the files of the user
 * centre, those without the files of the chosen platform.
 */
export const fileServiceApi = {
  generatorUploadInfo: post('/file/generatorUploadInfo') as AskForUpload,
  generatorDownloadInfo: listing('/file/generatorDownloadInfo'),
  deleteFile: post('/file/deleteFile'),

  generatorUploadInfoPT: post('/file/pt/generatorUploadInfo', { at: 'center' }) as AskForUpload,
  generatorDownloadInfoPT: listing('/file/pt/generatorDownloadInfo', 'center'),
  deleteFilePT: post('/file/pt/deleteFile', { at: 'center' }),

  tenantDownloadInfo: listing('/file/pt/tenantDownloadInfo', 'center'),
}

/** Where and with what a file has to be sent. */
export interface FileUploadInfo {
  url: string
  /** The group that the file joins, a new one where none was asked for. */
  pathId: string
  /** The file's key is this text followed by its name. */
  pathPre: string
  /** Goes along in this order, before the key and the file. */
  formDTOList: { key: string; value: string }[]
}

export interface FileDownloadInfo {
  fileName: string
  fileSize: number
  downLoadUrl: string
  createTime: number | string
}

type AskForUpload = (wanted: { fileType: 1 | 2; pathId?: string }, service?: Service) => Promise<Reply<FileUploadInfo>>

/** Lists a group. Another server may be asked, and public pages ask without a login. */
function listing(path: string, at?: 'center') {
  return (
    group: { pathId: string; tenantId?: string; pathIdOnlyMode?: boolean },
    service?: Service,
    server?: string | null,
    notToken?: boolean,
  ): Promise<Reply<FileDownloadInfo[]>> => post(path, { at, elsewhere: true, notToken })(group, service, server)
}
