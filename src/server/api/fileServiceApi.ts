import type { ResponseEnvelope } from '../request'
import { endpoints, type Asking } from '../endpoints'

const { post } = endpoints()

/**
 * Files are stored in groups, and records only have the id of a group. Calls with `center` are for files of the user
 * centre, all others for files of the chosen platform.
 */
export const fileServiceApi = {
  generatorUploadInfo: post('/file/generatorUploadInfo') as AskForUpload,
  generatorDownloadInfo: post('/file/generatorDownloadInfo', { priority: 'low' }) as ListGroup,
  deleteFile: post('/file/deleteFile'),

  generatorUploadInfoPT: post('/file/pt/generatorUploadInfo', { at: 'center' }) as AskForUpload,
  generatorDownloadInfoPT: post('/file/pt/generatorDownloadInfo', { at: 'center', priority: 'low' }) as ListGroup,
  deleteFilePT: post('/file/pt/deleteFile', { at: 'center' }),

  tenantDownloadInfo: post('/file/pt/tenantDownloadInfo', { at: 'center', priority: 'low' }) as ListGroup,
}

/** The address and the fields for an upload. */
interface FileUploadInfo {
  url: string
  /** The id of the file's group. Without one in the request, it is a new group. */
  pathId: string
  /** The file's key is this text followed by its name. */
  pathPre: string
  /** Fields to send in this order, before the key and the file. */
  formDTOList: { key: string; value: string }[]
}

export interface FileDownloadInfo {
  fileName: string
  fileSize: number
  downLoadUrl: string
  createTime: number | string
}

type AskForUpload = (wanted: { fileType: 1 | 2; pathId?: string }, asking?: Asking) => Promise<ResponseEnvelope<FileUploadInfo>>

type ListGroup = (group: { pathId: string; tenantId?: string; pathIdOnlyMode?: boolean }, asking?: Asking) => Promise<ResponseEnvelope<FileDownloadInfo[]>>
