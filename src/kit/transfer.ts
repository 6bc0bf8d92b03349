import { NoReply } from './errors'
import { REQUEST_TIMEOUT } from './http'

const DOWNLOAD_TIMEOUT = 120_000

interface UploadRequest {
  url: string
  /** Sent in this order, before the file. */
  fields: [name: string, value: string][]
  file: File
  onProgress?: (fraction: number) => void
  /** Stops the upload. */
  signal?: AbortSignal
}

export interface DownloadRequest {
  url: string
  method?: 'GET' | 'POST'
  headers?: Record<string, string>
  body?: unknown
  onProgress?: (fraction: number) => void
}

/** Sends a file as a multipart form. Answers the status; a status that is not 200 is for the caller to judge. */
export function upload({ url, fields, file, onProgress, signal }: UploadRequest): Promise<{ status: number }> {
  const form = new FormData()
  for (const [name, value] of fields) form.append(name, value)
  form.append('file', file, file.name)
  return transfer('POST', url, {}, form, REQUEST_TIMEOUT, (request, moved) => {
    signal?.addEventListener('abort', () => request.abort())
    request.upload.onprogress = (event) => {
      moved()
      onProgress?.(event.loaded / (event.total || 1))
    }
  })
}

export function download({
  url,
  method = 'GET',
  headers = {},
  body,
  onProgress,
}: DownloadRequest): Promise<{ status: number; blob: Blob }> {
  const json = body === undefined ? undefined : JSON.stringify(body)
  return transfer(method, url, headers, json, DOWNLOAD_TIMEOUT, (request, moved) => {
    request.onprogress = (event) => {
      moved()
      if (event.lengthComputable) onProgress?.(event.loaded / event.total)
    }
  })
}

/** Tells a page from a file. Something on the way may answer with one, as for a login, and call that a success. */
const isPage = async (blob: Blob) =>
  /html/.test(blob.type) && /^\s*<(!doctype )?html/i.test(await blob.slice(0, 99).text())

/** Sends or loads a file without a time limit. It gives up only if nothing moves for `standstill` milliseconds. */
function transfer(
  method: string,
  url: string,
  headers: Record<string, string>,
  body: XMLHttpRequestBodyInit | undefined,
  standstill: number,
  watch: (request: XMLHttpRequest, moved: () => void) => void,
): Promise<{ status: number; blob: Blob }> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open(method, url)
    request.responseType = 'blob'
    let limit: ReturnType<typeof setTimeout> | undefined
    const moved = () => {
      clearTimeout(limit)
      limit = setTimeout(() => request.abort(), standstill)
    }
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    watch(request, moved)
    request.onload = async () => {
      const { status, response: blob } = request
      if (status === 200 && !/^blob:|\.html?\b/i.test(url) && (await isPage(blob))) reject(new NoReply())
      else resolve({ status, blob })
    }
    request.onerror = request.onabort = () => reject(new NoReply())
    request.onloadend = () => clearTimeout(limit)
    request.send(body)
    moved()
  })
}
