import { httpText } from '@/kit'
import { listFiles, type FileGroup } from '../files/listFiles'

/** A record whose text lies in an HTML file: at an address, else as the first file of a group. */
export interface HtmlFileRecord extends Pick<FileGroup, 'notToken' | 'server'> {
  htmlFileUrl?: string | null
  htmlFileId?: string | null
}

/** The body of the record's HTML file; empty when it has none. */
export async function fetchHtml({ htmlFileUrl, htmlFileId, notToken, server }: HtmlFileRecord): Promise<string> {
  const address =
    htmlFileUrl || (htmlFileId && (await listFiles({ pathId: htmlFileId, notToken, server }))[0]?.downLoadUrl)
  if (!address) return ''
  return new DOMParser().parseFromString(await httpText(address), 'text/html').body.innerHTML.trim()
}
