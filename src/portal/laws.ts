import { openScreen } from '@/kit'
import { acceptedList } from '@/server/accepted'
import { saasSystemManagerApi } from '@/server/api/saasSystemManagerApi'
import { forReaders } from './reading'
import type { ReadingRow } from './ReadingRows.vue'
import { portalServer } from './server'

export interface LawRecord {
  id: string
  lawName?: string
  lawCode?: string
  lawContent?: string
}

/** A folder of laws. */
export interface LawTreeNode {
  nodeName: string
  nodeCode: string
  children?: LawTreeNode[] | null
}

export const getTree = (fileLibCategoryId: string) =>
  forReaders(() =>
    acceptedList(
      saasSystemManagerApi.getTreeByFileLibCategoryId<LawTreeNode[]>({ fileLibCategoryId }, { server: portalServer() }),
    ),
  )

/** A page of the laws that lie directly in a folder. */
export const getLaws = (fileLibCategoryId: string, { nodeCode: fileTreeCode }: LawTreeNode, page: object) =>
  forReaders(() =>
    saasSystemManagerApi.getLawByFileTreeCode<{ list?: LawRecord[] }>(
      { ...page, fileTreeCode, fileLibCategoryId, createTime: 1 },
      { server: portalServer() },
    ),
  )

export const openLaw = (id: string, text?: string) =>
  openScreen('/packages_nformation/pages/knowledge/knowledge-base', { id, ...(text && { text }) })

export const folderRow = (folder: LawTreeNode, open: (folder: LawTreeNode) => void): ReadingRow => ({
  icon: 'folder',
  name: folder.nodeName,
  open: () => open(folder),
})
export const lawRow = ({ id, lawName }: LawRecord): ReadingRow => ({
  icon: 'file',
  name: lawName,
  open: () => void openLaw(id),
})
