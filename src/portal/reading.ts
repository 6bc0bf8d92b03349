import { LoginNeeded } from '@/kit'
import { session } from '@/session'
import { acceptedList } from '@/server/accepted'
import { saasSystemManagerApi } from '@/server/api/saasSystemManagerApi'
import { portalServer } from './server'

/** Notices, news, help and laws of the platform. */

/** Loads something that needs a login. Without one it fails: the call would not be sent, and read as an empty list. */
export async function forReaders<Answer>(fetch: () => Promise<Answer>): Promise<Answer> {
  if (!session.token.get()) throw new LoginNeeded('您未登录，请登录后查看')
  return fetch()
}

export interface Category {
  id: string
  classificationManageName: string
}

const TOP = '顶级'
export const NEWS = 5

/** The categories of a kind of text, below another category or at the top. */
export const getReadingCategories = (code: number | string, classificationManageParent = TOP) =>
  acceptedList(
    saasSystemManagerApi.getParentByOwningModule<Category[]>(
      { code, classificationManageParent },
      { server: portalServer() },
    ),
  )

export interface PortalArticle {
  id: string
  title?: string
  publishTime?: number | string
  content?: string
  contentAbstract?: string
  imgUrl?: string
  imgName?: string
  appendixUrl?: string
  appendixName?: string
  source?: string | number
}
