import { h } from 'vue'
import { card, nothing, recordScreen, remoteFile, richText, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { saasSystemManagerApi } from '@/server/api/saasSystemManagerApi'
import { dateFormatter, lookUp } from '@/values'
import ArticleHead from './ArticleHead.vue'
import { forReaders, type PortalArticle } from './reading'
import { portalServer } from './server'

export const publishedOn = (time?: number | string) => `（发布日期：${dateFormatter(time)}）`

const KINDS = {
  profession: ['news', 'SYSTEM_MANAGER'],
  announcement: ['announcement', 'SAAS_PORTAL'],
} as const

/** A notice or a piece of news, whichever the address names. */
export const articleScreen = ({ namesSource = false } = {}) =>
  recordScreen({
    approval: 'none',
    record: ({ type, id }: DetailPageParams<'type'>): Promise<PortalArticle | undefined> =>
      forReaders(async () => {
        const [kind, service] = lookUp(KINDS, type) ?? []
        if (!kind) return undefined
        return accepted(
          saasSystemManagerApi.getHomeInfoDetail<PortalArticle>(kind, { id }, { service, server: portalServer() }),
        )
      }),
    view(article) {
      if (!article.id) return nothing('没有数据哦~')
      const { title, source, publishTime, content, appendixUrl, appendixName, imgUrl, imgName } = article
      // Some platforms send a number in place of the source's name.
      const isNamed = namesSource && !!source && Number.isNaN(Number(source))
      return [
        h(ArticleHead, { title, lines: [...(isNamed ? [`（来源：${source}）`] : []), publishedOn(publishTime)] }),
        !!content && richText('', content),
        !!appendixUrl && card('附件', remoteFile(appendixName || '附件', appendixUrl)),
        !namesSource && !!imgUrl && card('图片', remoteFile(imgName || '图片', imgUrl)),
      ]
    },
  })
