import { h } from 'vue'
import { publishedOn } from '@/portal/articles'
import ArticleHead from '@/portal/ArticleHead.vue'
import { HELP_KINDS } from '@/portal/help'
import { forReaders } from '@/portal/reading'
import { portalServer } from '@/portal/server'
import { card, recordScreen, remoteFile, richText, rows, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { saasSystemManagerApi } from '@/server/api/saasSystemManagerApi'
import { isSameId } from '@/values/texts'

interface Item extends Record<string, any> {
  id?: string
  publishTime?: number
  fileInfos?: Download[] | null
}
interface Download {
  fileName?: string
  downLoadUrl?: string
}

type HelpParams = DetailPageParams<'code' | 'classificationManageId'>

/** There is no call for a single template, so it is looked up in the list of its category. */
async function getTemplate({ id, classificationManageId }: HelpParams): Promise<Item> {
  const query = {
    classificationManageId,
    commonTemplateName: '',
    commonTemplateStatus: true,
    pageNum: 1,
    pageSize: 2000,
    status: 1,
  }
  const call = saasSystemManagerApi.getHelpData<{ list?: Item[] }>('commonTemplate', query, { server: portalServer() })
  return (await accepted(call))?.list?.find((template) => isSameId(template.id, id)) ?? {}
}

/** A video comes with its cover. */
const filesOf = (item: Item, isVideo: boolean): Download[] => {
  if (!isVideo) return item.fileInfos ?? []
  const { videoCoverFileName, videoCoverFileUrl, videoFileName, videoFileUrl } = item
  return videoCoverFileUrl && videoFileUrl
    ? [
        { fileName: videoCoverFileName, downLoadUrl: videoCoverFileUrl },
        { fileName: videoFileName, downLoadUrl: videoFileUrl },
      ]
    : []
}

export default recordScreen({
  approval: 'none',
  async record(params: HelpParams): Promise<Item> {
    const kind = HELP_KINDS[Number(params.code)]
    if (!kind) return {}
    if (kind.path === 'commonTemplate') return getTemplate(params)
    return forReaders(() =>
      accepted(saasSystemManagerApi.getHomeInfoDetail<Item>(kind.path, { id: params.id }, { server: portalServer() })),
    )
  },
  view(item, _, { code }: HelpParams) {
    const kind = HELP_KINDS[Number(code)]
    const downloads = filesOf(item, kind?.path === 'operationVideo')
    return [
      h(ArticleHead, { title: kind && item[kind.name], lines: [publishedOn(item.publishTime)] }),
      !!kind?.text && !!item[kind.text] && richText('', item[kind.text]),
      h('article', [
        rows('', item, [
          ['模板编号', 'commonTemplateCode'],
          ['模板类型', 'templateFileId'],
          ['项目类型', 'projectType'],
        ]),
      ]),
      downloads.length > 0 &&
        card(
          '附件',
          downloads.map(({ fileName, downLoadUrl }) => remoteFile(fileName || '下载', downLoadUrl)),
        ),
    ]
  },
})
