import { NoReply, Refused, upload } from '@/kit'
import { accepted } from '@/server/accepted'
import { fileServiceApi } from '@/server/api/fileServiceApi'

interface Destination {
  /** The group that the file joins; a new one without it. */
  pathId?: string
  /** Into the user centre, where those of applications are. The demonstration keeps them all in one place. */
  isPtFile?: boolean
  /** Called from when the upload begins. */
  onProgress?: (fraction: number) => void
  /** Stops the upload. */
  signal?: AbortSignal
}

/** Sends a file to the file service, and answers the group that it is in. */
export async function sendFile(
  file: File,
  { pathId, isPtFile, onProgress, signal }: Destination = {},
): Promise<string> {
  const ask = isPtFile ? fileServiceApi.generatorUploadInfoPT : fileServiceApi.generatorUploadInfo
  const ticket = await accepted(ask({ fileType: /(^|\.)zbj$/i.test(file.name) ? 1 : 2, pathId }))
  // Nobody is logged in, so the file service was never asked.
  if (!ticket.url) throw new Error('登录失效，请重新登录')
  const fields = (ticket.formDTOList ?? []).map(({ key, value }): [string, string] => [key, value])
  fields.push(['key', ticket.pathPre + file.name])
  if (signal?.aborted) throw new NoReply()
  onProgress?.(0)
  const { status } = await upload({ url: ticket.url, fields, file, onProgress, signal }).catch((error: unknown) => {
    throw error instanceof NoReply ? new Error('网络异常，上传失败') : error
  })
  if (status === 413) throw new Refused('文件过大，上传失败')
  if (status !== 200) throw new Error('上传失败')
  return ticket.pathId
}
