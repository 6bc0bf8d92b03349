import { h, type VNodeChild } from 'vue'
import type { HtmlFileRecord } from '@/components/richtext/htmlFile'
import { card, minute, remoteFile, rows, tabs, yesNo, type ProjectFacts, type Row } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { isOne, isPresent, isSameId, numberToChinese, translateData } from '@/values'
import ArticleHead from './ArticleHead.vue'

/** The cards of published notices that several kinds share. */

export interface NoticeRecord extends ProjectFacts, HtmlFileRecord {
  businessName?: string
  purchaseName?: string
  purchaseMode?: string | number
  purchasePatternId?: string
  purchaseProjectType?: string
  /** Codes with commas. */
  industrySort?: string
  address?: string
  projectOverview?: string
  supplierBasicRequirement?: string
  winBidPrinciple?: string
  tendererName?: string
  tendererAddress?: string
  contactPerson?: string
  contactNumber?: string
  contactEmail?: string
  signatureFileDto?: RemoteFile | null
  remarksFileDtoList?: RemoteFile[] | null
  /** 2: the notice shows a written text in place of the cards. */
  showType?: number
  platformExplainVo?: { explainJsonVo?: Record<string, string> | null } | null
  bidSectionList?: PublishedSection[] | null
  startTime?: number
  endTime?: number
}

interface RemoteFile {
  fileId?: string
  fileName?: string
  downLoadUrl: string
}

export interface PublishedSection extends ProjectFacts {
  tenderDocGetStartTime?: number
  tenderDocGetEndTime?: number
  /** In yuan, or a text. */
  docPrice?: number | string
  tenderGetAddress?: string
  bidEndTime?: number
  bidOpenType?: number
  bidOpenAddress?: string
  biddingScope?: string
  qualificationRequirement?: string
  allowUnionEnterprise?: boolean
  changeContent?: Record<string, any> | null
}

/** The names of the codes in a notice. Those that have not loaded are missing. */
export interface Names {
  modes?: { id: string; purchasingMethodName: string; value?: unknown; dictNodeCode?: string }[]
  patterns?: { id: string; name: string }[]
  categories?: { id: string; dictName: string }[]
  projectType?: string
  industries?: string
}

/** The name of a code, or nothing until the names have come. */
const nameOf = (id: string | number | undefined, names: object[] | undefined, name: string): string =>
  names ? String(translateData(id ?? '', names, 'id', name) ?? '') : ''

export const modeOf = ({ purchaseMode }: NoticeRecord, { modes }: Names) =>
  nameOf(purchaseMode, modes, 'purchasingMethodName')
export const patternOf = ({ purchasePatternId }: NoticeRecord, { patterns }: Names) =>
  nameOf(purchasePatternId, patterns, 'name')
export const categoryOf = ({ purchaseProjectType }: NoticeRecord, { categories }: Names) =>
  nameOf(purchaseProjectType, categories, 'dictName')

export const methodOf = (notice: NoticeRecord, names: Names): string =>
  notice.purchaseName || notice.purchaseModeName || modeOf(notice, names)

export const heading = (notice: NoticeRecord, names: Names, title = notice.businessName): VNodeChild =>
  h(ArticleHead, {
    title: title || '--',
    lines: [`采购方式：${methodOf(notice, names)}`, `项目类型：${names.projectType || '--'}`],
  })

export const project = (notice: NoticeRecord, { projectType }: Names): VNodeChild =>
  rows('项目信息', notice, [
    ['项目名称', 'purchaseProjectName'],
    ['项目编号', 'purchaseProjectCode'],
    ['项目类型', () => projectType],
    ['项目实施地点', 'address'],
    ['项目概况', 'projectOverview'],
    ['供应商基本要求', 'supplierBasicRequirement'],
    ['其他', 'winBidPrinciple'],
  ])

const ONLINE_BIDDING = '10'

/** The bid sections behind tabs, each with what the kind of notice adds to its rows and below them. */
export function sections(
  notice: NoticeRecord,
  { modes }: Names,
  lastRows: Row<PublishedSection>[] = [],
  more?: (section: PublishedSection) => VNodeChild,
) {
  const mode = modes?.find(({ value }) => isSameId(value, notice.purchaseMode))
  const sellsDocuments = !isSameId(mode?.dictNodeCode, ONLINE_BIDDING)
  const sold: Row<PublishedSection>[] = [
    ['文件获取开始时间', 'tenderDocGetStartTime', minute],
    ['文件获取截止时间', 'tenderDocGetEndTime', minute],
    ['文件发售金额(元)', 'docPrice'],
    ['文件获取地点', 'tenderGetAddress'],
  ]
  const about = (section: PublishedSection) => [
    rows('标段/包信息', section, [
      ...sectionNames,
      ...(sellsDocuments ? sold : []),
      ['截标/开标时间', 'bidEndTime', minute],
      ['开标形式', 'bidOpenType', (type) => isPresent(type) && (isOne(type) ? '线上' : '线下')],
      ['开标地点', 'bidOpenAddress'],
      ['标段/包内容', 'biddingScope'],
      ['供应商资质要求', 'qualificationRequirement'],
      ['是否接受联合体投标', 'allowUnionEnterprise', yesNo],
      ...lastRows,
    ]),
    more?.(section),
  ]
  const list = notice.bidSectionList ?? []
  return (
    list.length > 0 && tabs(list.map((section, index) => [`标段${numberToChinese(index + 1)}`, () => about(section)]))
  )
}

export const periodRows = ({ startTime, endTime }: NoticeRecord): Row<object>[] => [
  ['公示开始时间', () => minute(startTime)],
  ['公示结束时间', () => minute(endTime)],
]
export const period = (notice: NoticeRecord) => rows('公示期', notice, periodRows(notice))

export const purchaser = (notice: NoticeRecord): VNodeChild =>
  rows('采购单位信息', notice, [
    ['采购单位名称', 'tendererName'],
    ['联系人', 'contactPerson'],
    ['联系电话', 'contactNumber'],
  ])

export const contact = (notice: NoticeRecord): VNodeChild =>
  rows('招标人联系方式', notice, [
    ['招标人', 'tendererName'],
    ['联系人', 'contactPerson'],
    ['联系电话', 'contactNumber'],
    ['联系地址', 'tendererAddress'],
    ['电子邮箱', 'contactEmail'],
  ])

const EXPLANATIONS: Row<Record<string, string>>[] = [
  ['发布媒介', 'publishingMedia'],
  ['注册说明', 'registrants'],
  ['标书款支付', 'tenderPayment'],
  ['CA办理', 'caDeal'],
  ['文件下载', 'fileDownload'],
  ['帮助信息', 'helpsInfo'],
  ['其他信息', 'otherInfo'],
]

export function explanations({ platformExplainVo }: NoticeRecord): VNodeChild {
  const texts = platformExplainVo?.explainJsonVo ?? {}
  const filled = EXPLANATIONS.filter((row) => row && texts[row[1] as string])
  return filled.length > 0 && rows('相关说明', texts, filled)
}

export const attachments = ({ signatureFileDto: signed, remarksFileDtoList }: NoticeRecord): VNodeChild => {
  const others = remarksFileDtoList ?? []
  return card('相关附件', [
    rows('', {}, [
      ['公告PDF', () => (signed?.fileId ? remoteFile(signed.fileName || '公告PDF', signed.downLoadUrl) : '无')],
      [
        '其它附件',
        () => (others.length ? others.map((file) => remoteFile(file.fileName || '附件', file.downLoadUrl)) : '无'),
      ],
    ]),
  ])
}
