import { paged, service, type Address, type Answer } from '../service'
import type { World } from '../world'

const PDF = '/api/file/content/操作手册/操作手册.pdf'
const PICTURE = '/api/file/content/news/配图.jpg'

const notices = ({ time }: World) =>
  [
    '关于平台周末系统维护的通知',
    '关于启用新版投标文件制作工具的通知',
    '岚川市公共资源交易中心搬迁公告',
    '关于规范电子保函使用的通知',
    '关于开展供应商信息年度更新的通知',
  ].map((title, index) => ({
    id: `n${index}`,
    title,
    publishTime: String(time.workday(-index * 7 - 2, '16:00')),
    content: `<p>各有关单位：</p><p>${title.replace(/的?通知$/, '')}事宜安排如下，请提前做好准备。</p><ol><li>办理时间为工作日 9:00 至 17:30。</li><li>咨询电话 0429-8800166。</li></ol>`,
    appendixUrl: index % 2 ? PDF : '',
    appendixName: index % 2 ? '附件一.pdf' : '',
    imgUrl: '',
    source: '1',
  }))

const NEWS = [
  { id: 'c1', classificationManageName: '行业动态', children: ['市政工程', '信息化'] },
  { id: 'c2', classificationManageName: '政策解读', children: [] },
]
const news = ({ time }: World) =>
  [
    '今年全市公共资源交易额首破千亿元',
    '电子招投标全流程覆盖率达到百分之百',
    '绿色建材下乡活动启动',
    '综合评估法十问十答',
  ].map((title, index) => ({
    id: `w${index}`,
    title,
    contentAbstract: `${title}。记者从主管部门获悉，相关工作已取得阶段性成果，下一步将继续推进。`,
    publishTime: time.workday(-index * 4 - 1, '09:30'),
    content: `<p>${title}。</p><p>记者从主管部门获悉，相关工作已取得阶段性成果，下一步将继续推进。</p>`,
    imgUrl: index % 2 ? '' : PICTURE,
    source: index % 2 ? '2' : '岚川日报',
  }))

const HELP: [path: string, title: string, name: string, text: string][] = [
  ['helpArticle', '帮助文档', 'helpArticleName', 'helpArticleContent'],
  ['operationVideo', '操作视频', 'operationVideoName', 'operationVideoContent'],
  ['commonProblem', '常见问题FAQ', 'commonProblemName', 'commonProblemAnswer'],
  ['toolSoftwareManagement', '工具软件', 'toolSoftwareName', 'toolSoftwareContent'],
  ['commonTemplate', '常用模板', 'commonTemplateName', ''],
]
const SUBJECTS = ['注册与认证', '投标', '开标', '缴费与开票']

const helpItems = ([path, title, name, text]: (typeof HELP)[number], { time }: World) =>
  SUBJECTS.map((subject, index) => ({
    id: `${path}${index}`,
    [name]: `${subject}：${title}`,
    ...(text && { [text]: `<p>${subject}的步骤：登录后进入“我的”，按提示办理即可。</p>` }),
    publishTime: time.workday(-index * 15 - 15, '10:00'),
    fileInfos: [{ fileName: `${subject}.pdf`, downLoadUrl: PDF }],
    videoCoverFileName: '封面.jpg',
    videoCoverFileUrl: PICTURE,
    videoFileName: `${subject}.mp4`,
    videoFileUrl: PDF,
    ...(path === 'commonTemplate' && { commonTemplateCode: `MB-0${index + 1}`, projectType: '工程类' }),
  }))

const ofKind = (one: (typeof HELP)[number]): Record<Address, Answer> => ({
  [`POST /saas-system-manager/noauth/trans/${one[0]}/topListByConditionForPortal` as const]: (_, { world }) =>
    helpItems(one, world),
  [`POST /saas-system-manager/noauth/trans/${one[0]}/pageByCondition` as const]: (_, { world }) =>
    paged(helpItems(one, world)),
  [`GET /saas-system-manager/noauth/trans/${one[0]}/getById` as const]: ({ id }, { world }) =>
    helpItems(one, world).find((item) => item.id === id),
})

const TREE = [
  {
    nodeName: '全部',
    nodeCode: 'root',
    children: [
      {
        nodeName: '法律',
        nodeCode: 'law',
        children: [{ nodeName: '招标投标', nodeCode: 'tender', children: [] }],
      },
      { nodeName: '部门规章', nodeCode: 'rule' },
    ],
  },
]
const LAWS = [
  '中华人民共和国招标投标法',
  '中华人民共和国政府采购法',
  '电子招标投标办法',
  '评标委员会和评标方法暂行规定',
].map((lawName, index) => ({ id: `l${index}`, lawName, lawCode: `岚法〔2026〕${index + 11}号` }))

/** The second law is long enough to try a phone's patience. */
function textOf(id: string): string {
  const chapters = id === 'l1' ? 100 : 4
  const paragraph =
    '依法必须进行招标的项目，其招标投标活动不受地区或者部门的限制。任何单位和个人不得违法限制或者排斥本地区、本系统以外的法人或者其他组织参加投标，不得以任何方式非法干涉招标投标活动。'
  return Array.from(
    { length: chapters },
    (_, chapter) =>
      `<h3>第${chapter + 1}章</h3><p>供应商应当具备承担项目的能力。</p>${`<p>${paragraph}</p>`.repeat(id === 'l1' ? 36 : 3)}`,
  ).join('')
}
const marked = (text: string, word: string) =>
  word ? text.replaceAll(word, `<span style='background-color:red'>${word}</span>`) : text

const categories: Answer = ({ code, classificationManageParent: parent }) => {
  if (Number(code) === 5) {
    if (parent === '顶级') return NEWS
    const { children = [] } = NEWS.find(({ classificationManageName }) => classificationManageName === parent) ?? {}
    return children.map((classificationManageName) => ({ id: classificationManageName, classificationManageName }))
  }
  return SUBJECTS.slice(0, 2).map((classificationManageName, index) => ({ id: `h${index}`, classificationManageName }))
}

/** Notices, news, help and laws. */
export default service('/api', {
  ...Object.assign({}, ...HELP.map(ofKind)),
  'POST /saas-portal/noauth/trans/announcement/page': (_, { world }) => paged(notices(world)),
  'GET /saas-portal/noauth/trans/announcement/getById': ({ id }, { world }) =>
    notices(world).find((notice) => notice.id === id),
  'GET /saas-portal/noauth/trans/navigationConfig/getByPlatformIdByType': () =>
    HELP.map(([, menuName], sort) => ({ menuName, sort })),

  'GET /saas-system-manager/noauth/trans/classificationManagement/getParentByOwningModule4Portal': categories,
  'POST /saas-system-manager/noauth/trans/news/page': (_, { world }) => paged(news(world)),
  'GET /saas-system-manager/noauth/trans/news/getById': ({ id }, { world }) => news(world).find((one) => one.id === id),

  'GET /saas-system-manager/noauth/trans/fileLibCategory/getFileLibCategoryBySubjectId4Portal': () => [
    { id: 'f1', fileLibCategoryName: '招标采购法规' },
    { id: 'f2', fileLibCategoryName: '集团制度' },
  ],
  'GET /saas-system-manager/noauth/trans/lawTree/getTreeByFileLibCategoryId': () => TREE,
  'POST /saas-system-manager/noauth/trans/law/getLawByFileTreeCode': ({ fileTreeCode }) =>
    paged(fileTreeCode === 'root' ? LAWS.slice(0, 3) : LAWS),
  'POST /saas-system-manager/noauth/trans/law/portalSearchForEs': ({ searchText = '' }) =>
    paged(
      LAWS.filter(({ id, lawName }) => (lawName + textOf(id)).includes(searchText)).map((law) => ({
        ...law,
        lawName: marked(law.lawName, searchText),
      })),
    ),
  'GET /saas-system-manager/noauth/trans/law/getLawByIdForEs': ({ lawId, searchText = '' }) => {
    const law = LAWS.find(({ id }) => id === lawId)
    const text = law && textOf(law.id)
    if (!text || !text.includes(searchText)) return null
    const matchCount = searchText ? text.split(searchText).length - 1 : 0
    return { ...law, lawContent: marked(text, searchText), matchCount }
  },
})
