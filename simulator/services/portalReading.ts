import { announcements, HELP, LAWS, LIBRARIES, NEWS } from '../facts/reading'
import { paged, service, type Address, type Answer } from '../service'
import type { World } from '../world'

const TEMPLATE = '/web-public/app-resources/file/fengongshixiangmubushouquanshu.docx'

const html = (text: string) =>
  text
    .split('\n')
    .map((line) => `<p>${line.trim()}</p>`)
    .join('')

const notices = ({ time }: World) =>
  announcements(time).map(([title, text], index) => ({
    id: `n${index}`,
    title,
    publishTime: String(time.workday(-index * 7 - 2, `1${index}:2${index}`)),
    content: html(text),
    source: '1',
  }))

const news = ({ time }: World) =>
  NEWS.map(([category, title, text], index) => ({
    id: `w${index}`,
    category,
    title,
    contentAbstract: text.split('\n')[0],
    publishTime: time.workday(-index * 4 - 1, `${9 + index}:4${index}`),
    content: html(text),
    imgUrl: index ? '' : '/api/file/content/news/配图.jpg',
    source: '岚川日报',
  }))

/** The kinds of help in the order of their codes: address, and the fields that hold the name and the text of an item. */
const HELP_KINDS = [
  ['帮助文档', 'helpArticle', 'helpArticleName', 'helpArticleContent'],
  ['操作视频', 'operationVideo', 'operationVideoName', 'operationVideoContent'],
  ['常见问题FAQ', 'commonProblem', 'commonProblemName', 'commonProblemAnswer'],
  ['工具软件', 'toolSoftwareManagement', 'toolSoftwareName', 'toolSoftwareContent'],
  ['常用模板', 'commonTemplate', 'commonTemplateName', 'commonTemplateContent'],
] as const

const helpItems = ([kind, , name, content]: (typeof HELP_KINDS)[number], { time }: World, wanted?: string) =>
  HELP.flatMap(([itsKind, category, title, text], index) => {
    if (itsKind !== kind || (wanted && wanted !== category)) return []
    return {
      id: `h${index}`,
      [name]: title,
      [content]: html(text),
      publishTime: time.workday(-index * 9 - 30, `1${index}:3${index}`),
      ...(!text && {
        commonTemplateCode: 'MB-01',
        projectType: '通用',
        fileInfos: [{ fileName: `${title}.docx`, downLoadUrl: TEMPLATE }],
      }),
    }
  })

function ofKind(kind: (typeof HELP_KINDS)[number]): Record<Address, Answer> {
  const path = `/saas-system-manager/noauth/trans/${kind[1]}` as const
  return {
    [`POST ${path}/topListByConditionForPortal` as const]: ({ classificationManageId }, { world }) =>
      helpItems(kind, world, classificationManageId),
    [`POST ${path}/pageByCondition` as const]: ({ classificationManageId }, { world }) =>
      paged(helpItems(kind, world, classificationManageId)),
    [`GET ${path}/getById` as const]: ({ id }, { world }) => helpItems(kind, world).find((item) => item.id === id),
  }
}

const OF_NEWS = 5
/** None has others below it. */
const categories: Answer = ({ code, classificationManageParent: parent }) => {
  const ofHelp = HELP.filter(([kind]) => kind === HELP_KINDS[code]?.[0]).map(([, category]) => category)
  const all = Number(code) === OF_NEWS ? NEWS.map(([category]) => category) : ofHelp
  return parent === '顶级' ? [...new Set(all)].map((id) => ({ id, classificationManageName: id })) : []
}

const laws = LAWS.map(([place, lawName, lawCode, text], index) => {
  return { id: `l${index}`, place, lawName, lawCode, text: html(text) }
})
const marked = (text: string, word: string) =>
  word ? text.replaceAll(word, `<span style='background-color:red'>${word}</span>`) : text

/** Notices, news, help and laws. */
export default service('/api', {
  ...Object.assign({}, ...HELP_KINDS.map(ofKind)),
  'POST /saas-portal/noauth/trans/announcement/page': (_, { world }) => paged(notices(world)),
  'GET /saas-portal/noauth/trans/announcement/getById': ({ id }, { world }) =>
    notices(world).find((notice) => notice.id === id),
  /** Only kinds of which there is something. */
  'GET /saas-portal/noauth/trans/navigationConfig/getByPlatformIdByType': () =>
    [...new Set(HELP.map(([kind]) => kind))].map((menuName, sort) => ({ menuName, sort })),

  'GET /saas-system-manager/noauth/trans/classificationManagement/getParentByOwningModule4Portal': categories,
  'POST /saas-system-manager/noauth/trans/news/page': ({ category }, { world }) =>
    paged(news(world).filter((one) => one.category === category)),
  'GET /saas-system-manager/noauth/trans/news/getById': ({ id }, { world }) => news(world).find((one) => one.id === id),

  'GET /saas-system-manager/noauth/trans/fileLibCategory/getFileLibCategoryBySubjectId4Portal': () =>
    Object.keys(LIBRARIES).map((id) => ({ id, fileLibCategoryName: id })),
  'GET /saas-system-manager/noauth/trans/lawTree/getTreeByFileLibCategoryId': ({ fileLibCategoryId: id }) => [
    { nodeName: '全部', nodeCode: id, children: LIBRARIES[id]?.map((name) => ({ nodeName: name, nodeCode: name })) },
  ],
  'POST /saas-system-manager/noauth/trans/law/getLawByFileTreeCode': ({ fileTreeCode }) =>
    paged(laws.filter(({ place }) => place === fileTreeCode)),
  'POST /saas-system-manager/noauth/trans/law/portalSearchForEs': ({ searchText = '' }) =>
    paged(
      laws
        .filter(({ lawName, text }) => (lawName + text).includes(searchText))
        .map(({ text: _text, ...law }) => ({ ...law, lawName: marked(law.lawName, searchText) })),
    ),
  'GET /saas-system-manager/noauth/trans/law/getLawByIdForEs': ({ lawId, searchText = '' }) => {
    const { text, ...law } = laws.find(({ id }) => id === lawId) ?? {}
    if (!text?.includes(searchText)) return null
    const matchCount = searchText ? text.split(searchText).length - 1 : 0
    return { ...law, lawContent: marked(text, searchText), matchCount }
  },
})
