import { httpText } from '@/kit'
import { listFiles } from '../files/listFiles'

/** A record whose text lies in an HTML file: at an address, else as the first file of a group. */
export interface HtmlFileRecord {
  htmlFileUrl?: string | null
  htmlFileId?: string | null
  /** Everybody may read it. */
  notToken?: boolean
}

/**
 * The body of the record's HTML file, where browsers find it: people on a PC must not read another text. What its style
 * sheets say belongs to it. Empty when the record has none.
 */
export async function fetchHtml({ htmlFileUrl, htmlFileId, notToken }: HtmlFileRecord): Promise<string> {
  const address = htmlFileUrl || (htmlFileId && (await listFiles({ pathId: htmlFileId, notToken }))[0]?.downLoadUrl)
  if (!address) return ''
  const { head, body } = new DOMParser().parseFromString(await httpText(address), 'text/html')
  const styles = Array.from(head.querySelectorAll('style'), (style) => style.outerHTML).join('')
  return body.innerHTML.trim() && styles + body.innerHTML
}
