import {
  clock,
  decode,
  download,
  GivenUp,
  openFile,
  pageAddress,
  safeFileName,
  savePicture,
  toast,
  untilGivenUp,
  whileBusy,
  type DownloadRequest,
} from '@/kit'
import { authorization, inShort } from '@/server/request'
import { session } from '@/session'
import { isPicture, kindOf } from './names'

const FAILED = '文件下载失败'

interface Manner {
  /** The name that the person has read. */
  name?: string
  /** Called with the progress. Without it a mask blocks the screen until the file has come. */
  onProgress?: (fraction: number) => void
  /**
   * For what the platform has published: sends the login along, if the address is that of a file on one of the platform's
   * own servers.
   */
  asUser?: boolean
}

/** Fetches a file and opens it with the phone's viewer. When that fails, the person is told why; nobody has to wait for it. */
export function openRemoteFile(address: string, { name = '', onProgress, asUser }: Manner = {}): Promise<void> {
  const request = { url: address, headers: asUser && !isCall(address) ? authorization(address) : {}, onProgress }
  const open = () => fetchAndOpen(request, nameOf(address, name), asUser)
  return onProgress ? open() : whileBusy(open)
}

/**
 * Whoever writes a notice chooses where its files lie. With the login, the address of a call would act in the reader's
 * name. Only the file service has files at such addresses.
 */
const isCall = (address: string): boolean =>
  /\/(api|uaa)[/;](?!file\/(?!.*\.\.[/\\;%]))/i.test(
    // One by one, as servers do: `decode` leaves all as they are where another one is broken.
    new URL(address, pageAddress.read()).pathname.replace(/%[0-7][\da-f]/gi, decodeURIComponent),
  )

/** The last part of the address. What reads like a document never opens as something else, such as a program. */
function nameOf(address: string, read: string): string {
  const name = safeFileName(decode(address.split(/[?#]/)[0]!))
  const [kind, kindRead] = [name, read].map((each) => kindOf({ name: each, path: each }))
  return kindRead && kind !== kindRead ? read : name
}

/** Fetches a report that the platform makes on request, and opens it. */
export function createDownload(path: string, query: object, fileName: string): Promise<void> {
  const url = (session.baseUrl.get() ?? '') + path
  const headers = { 'Content-Type': 'application/json;charset=utf-8', ...authorization(url) }
  return whileBusy(() => fetchAndOpen({ url, method: 'POST', headers, body: query }, fileName))
}

/** Opens a spreadsheet that is on the phone already. No screen has one yet. */
export const APPExportFile = (bytes: BlobPart): Promise<void> =>
  whileBusy(() => openOnPhone(new Blob([bytes]), `excel${clock.now()}.xlsx`), '正在导出')

async function openOnPhone(content: Blob, name: string, failed = '打开失败请下载office或wps'): Promise<void> {
  if (!(await openFile(content, name))) toast(failed)
}

async function fetchAndOpen(request: DownloadRequest, name: string, isPublished = false): Promise<void> {
  const none = { status: 0, blob: new Blob() }
  let hasStopped = false
  const { status, blob } = request.url
    ? await untilGivenUp(download(request)).catch((failure) => {
        hasStopped = failure instanceof GivenUp
        return none
      })
    : none
  if (hasStopped) return
  const refusal = status === 200 ? await readRefusal(blob, name) : FAILED
  // Reports alone are the platform's own. Whoever has uploaded any other file could speak as the app.
  if (refusal) return void toast(request.method === 'POST' ? refusal : FAILED)
  const file = withKind(safeFileName(name), blob.type)
  if (isPublished) return openOnPhone(blob, file, '打开文档失败,请下载wps查看')
  if (isPicture({ name: file, path: '' })) savePicture(blob, file)
  await openOnPhone(blob, file)
}

/** Phones choose the viewer by the name alone. Where that has no kind, a PDF document or a picture gets its own. */
function withKind(name: string, type: string): string {
  const [, kind] = /^(?:application|image)\/(pdf|png|jpeg|gif|webp)/.exec(type) ?? []
  return kind && !kindOf({ name, path: '' }) ? `${name}.${kind}` : name
}

/** In place of a file, a server or a gateway may send a JSON reply, or nothing. That must not pass for the document. */
export async function readRefusal(blob: Blob, name: string): Promise<string | undefined> {
  if (!blob.size) return FAILED
  if (!blob.type.includes('json') || /\.json$/i.test(name)) return undefined
  const reply = await new Response(blob).json().catch(() => undefined)
  return reply && inShort(reply.errMessage || FAILED)
}
