import { httpText } from '@/kit'
import { listFiles } from '../files/listFiles'

/** A record whose text lies in an HTML file: at an address, else as the first file of a group. */
export interface HtmlFileRecord {
  htmlFileUrl?: string | null
  htmlFileId?: string | null
  /** Everybody may read it. */
  notToken?: boolean
}

/** The body of the record's HTML file; empty when it has none. */
export async function fetchHtml({ htmlFileUrl, htmlFileId, notToken }: HtmlFileRecord): Promise<string> {
  const address = htmlFileUrl || (htmlFileId && (await listFiles({ pathId: htmlFileId, notToken }))[0]?.downLoadUrl)
  if (!address) return ''
  const page = await httpText(address)
  return /<body>(.*)<\/body>/s.exec(page)?.[1] ?? page
}
