import type { Reply } from '../request'
import { endpoints, type Asking } from '../endpoints'

const { post } = endpoints()

/**
 * Files are kept in groups, of which a record holds only the id. The forms with "PT" serve the files of the user
 * centre, those without the files of the chosen platform.
 */
export const fileServiceApi = {
  generatorUploadInfo: post('/file/generatorUploadInfo') as AskForUpload,
  generatorDownloadInfo: post('/file/generatorDownloadInfo') as ListGroup,
  deleteFile: post('/file/deleteFile'),

  generatorUploadInfoPT: post('/file/pt/generatorUploadInfo', { at: 'center' }) as AskForUpload,
  generatorDownloadInfoPT: post('/file/pt/generatorDownloadInfo', { at: 'center' }) as ListGroup,
  deleteFilePT: post('/file/pt/deleteFile', { at: 'center' }),

  tenantDownloadInfo: post('/file/pt/tenantDownloadInfo', { at: 'center' }) as ListGroup,
}

/** Where and with what a file has to be sent. */
interface FileUploadInfo {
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

type AskForUpload = (wanted: { fileType: 1 | 2; pathId?: string }, asking?: Asking) => Promise<Reply<FileUploadInfo>>

type ListGroup = (group: { pathId: string; tenantId?: string; pathIdOnlyMode?: boolean }, asking?: Asking) => Promise<Reply<FileDownloadInfo[]>>
