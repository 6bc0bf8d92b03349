import { openScreen } from '@/kit'
import { acceptedList, acceptedPage } from '@/server/accepted'
import { saasPortalApi } from '@/server/api/saasPortalApi'
import { saasSystemManagerApi } from '@/server/api/saasSystemManagerApi'
import { HELP_KINDS } from './help'
import { getReadingCategories, NEWS, type PortalArticle } from './reading'
import type { ReadingRow } from './ReadingRows.vue'
import { portalServer } from './server'

/** One kind of reading on the information tab: its entries, and where they lead. */
export interface ReadingMenu {
  code: string
  name: string
  /** Can be read without a login. */
  isOpen?: boolean
  fetch: () => Promise<ReadingRow[]>
}

async function getNotices(): Promise<ReadingRow[]> {
  const query = { pageNum: 1, pageSize: 10, publishStatus: true, source: 1 }
  const call = saasPortalApi.getAnnouncement<{ list?: PortalArticle[] }>(query, { server: portalServer() })
  return (await acceptedPage(call)).map(({ id, title }) => ({
    icon: 'bell',
    name: title,
    open: () => openScreen('/packages_nformation/pages/notice/notice-children-pages', { type: 'announcement', id }),
  }))
}

const getNewsCategories = async (): Promise<ReadingRow[]> =>
  (await getReadingCategories(NEWS)).map(({ id, classificationManageName: argum }) => ({
    icon: 'folder',
    name: argum,
    open: () => openScreen('/packages_nformation/pages/nformation/nformation-children-pages', { id, argum }),
  }))

/** The kinds of help that the platform has in its menu. */
async function getHelpKinds(): Promise<ReadingRow[]> {
  const call = saasPortalApi.getByPlatformIdByType<{ menuName: string }[]>({ type: 2 }, { server: portalServer() })
  const menu = new Set((await acceptedList(call)).map(({ menuName }) => menuName))
  return HELP_KINDS.flatMap(({ title }, code) =>
    menu.has(title)
      ? {
          icon: 'folder' as const,
          name: title,
          open: () => openScreen('/packages_nformation/pages/help-center/help-children-pages', { code }),
        }
      : [],
  )
}

async function getLibraries(): Promise<ReadingRow[]> {
  const { getTransFileLibCategoryByPlatformId: ask } = saasSystemManagerApi
  const libraries = await acceptedList(
    ask<{ id: string; fileLibCategoryName: string }[]>({}, { server: portalServer() }),
  )
  return libraries.map(({ id, fileLibCategoryName }) => ({
    icon: 'folder',
    name: fileLibCategoryName,
    open: () => openScreen('/packages_nformation/pages/knowledge/knowledge-list', { id }),
  }))
}

export const READING_MENUS: ReadingMenu[] = [
  { code: 'notice', name: '通知', fetch: getNotices },
  { code: 'nformation', name: '专业资讯', isOpen: true, fetch: getNewsCategories },
  { code: 'help', name: '帮助中心', fetch: getHelpKinds },
  { code: 'knowledge', name: '政策知识库', fetch: getLibraries },
]
