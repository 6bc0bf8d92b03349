import deployment from '@deployment'
import { h, type VNodeChild } from 'vue'
import FileRow from '@/components/files/FileRow.vue'
import QkUpload from '@/components/files/QkUpload.vue'
import { listFiles, recordOf } from '@/components/files/listFiles'
import { kindOf } from '@/components/files/names'
import { openRemoteFile } from '@/components/files/openRemoteFile'
import { http, fetchForTap, toast } from '@/kit'
import WebFrame from '@/kit/WebFrame.vue'
import { saasTemplateApi } from '@/server/api/saasTemplateApi'
import { openViewer, session } from '@/session'
import { action } from './action'

/** The first file of a group. Its address expires, so it is asked for each time. */
const fetchFirst = async (pathId: string | undefined) => (pathId ? (await listFiles({ pathId }))[0] : undefined)

function showFirst(file?: { downLoadUrl: string }): void {
  if (file) openViewer(pdfPage(file.downLoadUrl))
  else toast('暂无数据')
}

/** A file that the platform has published. It may show it only to those who are logged in. */
export const remoteFile = (name: string, address: string | undefined): VNodeChild =>
  fileLink(name, () => (address ? openRemoteFile(address, { name, asUser: true }) : toast('暂无数据')))

/** What a document is called that has no name, as some of the authoring tool. */
const PDF_FILE = 'pdf文件'

/** The first file of a group, shown with this name. */
export const groupFile = (name: string | undefined, pathId: string | undefined): VNodeChild =>
  fileLink(name || (pathId && PDF_FILE), () => fetchForTap(() => fetchFirst(pathId), showFirst))

/** A text that opens the first file of a group, which may be known only after the tap. */
export const viewGroup = (text: string, group?: string | (() => Promise<string | undefined>)): VNodeChild =>
  action(text, async () => fetchFirst(typeof group === 'function' ? await group() : group), showFirst)

/** The files of a group. PDF documents open in the viewer. Addresses expire, so each tap asks for them. */
export const viewedFiles = (pathId: string | undefined): VNodeChild =>
  pathId &&
  h(QkUpload, {
    pathId,
    disabled: true,
    itemClickFunction: ({ name }, index) =>
      void fetchForTap(
        () => listFiles({ pathId }),
        (listed) => {
          const files = listed.map(recordOf)
          // Several can have no name.
          const file = [files[index], ...files].find((each) => each?.name === name)
          if (!file) toast('暂无数据')
          else if (kindOf(file) === 'PDF') openViewer(pdfPage(file.path))
          else return openRemoteFile(file.path, { name })
        },
      ),
  })

/** A file of the platform's authoring tool. It opens beside a page about the purchaser, if there is one. */
export const authoredFile = (name: string | undefined, fileId: string | undefined): VNodeChild =>
  fileLink(name || (fileId && PDF_FILE), () =>
    fetchForTap(
      async () => {
        const { data } = await saasTemplateApi.previewFile<[companion: string, pdf: string]>({ fileId })
        if (!data) return
        const [companion, pdf] = data
        const introduction = { name: '招标人信息', type: 'url' as const, content: companion, isFile: true }
        return [
          { name: PDF_FILE, type: 'url' as const, content: pdfPage(pdf) },
          ...((await isThere(companion)) ? [introduction] : []),
        ]
      },
      (pages) => (pages ? openViewer(pages) : toast('暂无数据')),
    ),
  )

/** Shows a PDF document inside the record. All platforms use the same viewer for this. */
export const pdf = (address: string | undefined): VNodeChild =>
  address &&
  h(
    'div',
    { class: 'record-page' },
    h(WebFrame, { src: pdfPage(address, undefined, deployment.requestUrl), title: 'PDF' }),
  )

const fileLink = (name: string | undefined, onOpen: () => unknown): VNodeChild =>
  name && h('ul', [h(FileRow, { name, path: name, onOpen })])

/** The address of the viewer for a PDF document. Contracts have another `site`. */
export const pdfPage = (file: string, site = 'web-purchase/pdfn', base = session.baseUrl.get() ?? '') =>
  `${base}/${site}/web/viewer.html?file=${encodeURIComponent(file)}`

const isThere = (url: string): Promise<boolean> =>
  http({ method: 'GET', url, reply: 'text', timeout: 5000 }).then(
    ({ status }) => status === 200,
    () => false,
  )
