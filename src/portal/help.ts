import type { HelpKind } from '@/server/api/saasSystemManagerApi'

interface Kind {
  title: string
  path: HelpKind
  /** The fields of an item that hold its name and its text. */
  name: string
  text?: string
}

/** The kinds of help. The platform knows each by its place in this list, so a new one comes last. */
export const HELP_KINDS: readonly Kind[] = [
  { title: '帮助文档', path: 'helpArticle', name: 'helpArticleName', text: 'helpArticleContent' },
  { title: '操作视频', path: 'operationVideo', name: 'operationVideoName', text: 'operationVideoContent' },
  { title: '常见问题FAQ', path: 'commonProblem', name: 'commonProblemName', text: 'commonProblemAnswer' },
  { title: '工具软件', path: 'toolSoftwareManagement', name: 'toolSoftwareName', text: 'toolSoftwareContent' },
  { title: '常用模板', path: 'commonTemplate', name: 'commonTemplateName' },
]
