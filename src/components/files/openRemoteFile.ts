import {
  decode,
  download,
  GivenUp,
  openFile,
  pageAddress,
  safeFileName,
  toast,
  untilGivenUp,
  whileBusy,
  type DownloadRequest,
} from '@/kit'
import { authorization, inShort } from '@/server/request'
import { session } from '@/session'
import { kindOf } from './names'

const FAILED = '文件下载失败'

interface Manner {
  /** The name that the person has read. */
  name?: string
  /** Called with the progress. Without it a mask blocks the screen until the file has come. */
  onProgress?: (fraction: number) => void
  /** Sends the login along, if the address is that of a file on one of the platform's own servers. */
  asUser?: boolean
}

/** Fetches a file and opens it with the phone's viewer. When that fails, the person is told why; nobody has to wait for it. */
export function openRemoteFile(address: string, { name = '', onProgress, asUser }: Manner = {}): Promise<void> {
  const request = { url: address, headers: asUser && !isCall(address) ? authorization(address) : {}, onProgress }
  const open = () => fetchAndOpen(request, nameOf(address, name))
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

async function fetchAndOpen(request: DownloadRequest, name: string): Promise<void> {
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
  if (refusal) toast(request.method === 'POST' ? refusal : FAILED)
  else if (!(await openFile(blob, withKind(safeFileName(name), blob.type)))) toast('打开失败请下载office或wps')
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
