import type { VNodeChild } from 'vue'
import { HOME_UNITS } from '@/domain/currencies'
import { EX_FLOW_STATUS } from '@/domain/notices'
import { isByAgency } from '@/domain/purchaseMode'
import { blocks, card, code, files, minute, remoteFile, rows, time, yesNo, type Row } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { fixNumber, isOne, optionName, transformYuan } from '@/values'
import {
  attachments,
  categoryOf,
  contact,
  explanations,
  heading,
  methodOf,
  modeOf,
  patternOf,
  period,
  periodRows,
  project,
  purchaser,
  sections,
  type Names,
  type NoticeRecord,
  type PublishedSection,
} from './noticeCards'
import { changedDates, changedTerms } from './noticeChanges'
import { portalFiles } from './server'

/** How a kind of notice is shown. */
interface Kind {
  title: string
  /** The key of its record in the platform's answer. */
  key: string
  /** The part above the notice's text. It also shows if that text is a document. */
  head?: (notice: any, names: Names, source: Source) => VNodeChild
  view: (notice: any, names: Names) => VNodeChild
  /** The part below the notice's text. It also shows if that text is a document. */
  foot?: (notice: NoticeRecord) => VNodeChild
  /** Hides the tabs for the project's notices if there is only this one. */
  hidesOnlyNotice?: boolean
  /** Whether its changes are listed. */
  hasChanges?: boolean
}

export type Source = Record<string, NoticeRecord | undefined> & { isThirdPush?: any }

/** Makes the kind that most notices have: the project, its sections, the kind's own part, and the contact. */
const tender = (
  title: string,
  key: string,
  {
    below,
    lastRows,
    ofSection,
    asks = purchaser,
  }: {
    below?: (notice: any) => VNodeChild
    lastRows?: (notice: NoticeRecord) => Row<PublishedSection>[]
    ofSection?: (section: PublishedSection) => VNodeChild
    asks?: (notice: NoticeRecord) => VNodeChild
  } = {},
): Kind => ({
  title,
  key,
  hasChanges: true,
  view: (notice: NoticeRecord, names) => [
    heading(notice, names),
    project(notice, names),
    sections(notice, names, lastRows?.(notice), ofSection),
    below?.(notice),
    asks(notice),
  ],
  foot: attachments,
})

interface Invited {
  inviteUnitName?: string
  inviteUnitCode?: string
}
const invited = ({ inviteLetterUnits }: { inviteLetterUnits?: Invited[] }) =>
  card(
    '邀请供应商',
    blocks('', inviteLetterUnits ?? [], [
      ['采购单位名称', 'inviteUnitName'],
      ['邀请供应商主体代码', 'inviteUnitCode'],
    ]),
  )

interface Candidate {
  bidderName?: string
  quotedPrice?: number
  currency?: number | string
  unit?: number
  currencyName?: string
  announceEvaluationScore?: number
  evaluationScore?: number
  multipleQuoteInfo?: { var: string; value?: string }[] | null
}
interface Candidates extends NoticeRecord {
  winBidCandidateList?: Candidate[]
  multipleCurrency?: boolean
  announcePrice?: boolean
}

/**
 * An offer, which comes in hundredths of its unit. With several currencies, its unit and currency are shown. Whoever has
 * quoted a rate has a price of 0.
 */
function offer({ quotedPrice, currency, unit, currencyName }: Candidate, isInCurrencies?: boolean): string {
  if (!quotedPrice) return ''
  if (!isInCurrencies) return `${transformYuan(quotedPrice)}（元）`
  const unitName = isOne(currency) ? optionName(unit, HOME_UNITS) : ''
  return `${transformYuan(quotedPrice)}${unitName}（${currencyName ?? ''}）`
}

const candidates = (notice: Candidates) => [
  // Otherwise each section tells it.
  !notice.bidSectionList?.length && period(notice),
  (notice.winBidCandidateList ?? []).map((candidate, index) =>
    rows(`第${index + 1}中标候选人`, candidate, [
      ['中标候选人名称', 'bidderName'],
      ['投标报价(元)', () => offer(candidate, notice.multipleCurrency)],
      isOne(candidate.announceEvaluationScore) && ['评审分数', 'evaluationScore', (score) => fixNumber(score, 2)],
      ...(Array.isArray(candidate.multipleQuoteInfo) ? candidate.multipleQuoteInfo : []).map(
        ({ var: label, value }): Row<Candidate> => [label, () => (notice.announcePrice ? value : '***')],
      ),
    ]),
  ),
]

interface Winners extends NoticeRecord {
  bidderForPlatFormDTOList?: { bidderName?: string; winBidPrice?: number }[]
}
const winners = (notice: Winners) => [
  period(notice),
  (notice.bidderForPlatFormDTOList ?? []).map((winner) =>
    rows('中标结果信息', winner, [
      ['中标候选人名称', 'bidderName'],
      ['投标报价(元)', 'winBidPrice', (price) => transformYuan(price || undefined)],
    ]),
  ),
]

interface Exception extends NoticeRecord {
  exceptionType?: number
  failReason?: string
  isExchange?: boolean
  content?: string
  fileId?: string
}
const exception = (notice: Exception) => [
  period(notice),
  rows('异常信息', notice, [
    ['采购失败类型', 'exceptionType', code(EX_FLOW_STATUS)],
    ['采购失败原因', 'failReason'],
    ['转换采购方式', 'isExchange', yesNo],
    ['交易特殊情况描述', 'content'],
    ['附件', 'fileId', (group) => files(group, portalFiles())],
  ]),
]

interface Enquiry extends NoticeRecord {
  tenderAgencyName?: string
  inquiryStartTime?: number
  inquiryEndTime?: number
  inquiryDeviceDTOList?: Device[]
  tenderOrganizeForm?: number
  agencyContactPerson?: string
  tenderAgencyLandline?: string
  agencyContactNumber?: string
  tenderAgencyEmail?: string
  tenderAgencyAddress?: string
}
interface Device {
  deviceName?: string
  deviceModel?: string
  deviceNum?: number
  deviceUnit?: string
  deviceDescribe?: string
}

const noticeXjggDetail: Kind = {
  title: '询价公告',
  key: 'inquiryNoticeDetailVo',
  view: (notice: Enquiry, names) => [
    heading(notice, names, notice.purchaseProjectName),
    rows('询价信息', notice, [
      ['询价项目编号', 'purchaseProjectCode'],
      ['代理机构', 'tenderAgencyName'],
      ['招标人', 'tendererName'],
      ['询价开始时间', 'inquiryStartTime', minute],
      ['询价结束时间', 'inquiryEndTime', minute],
    ]),
    blocks(
      '材料设备信息',
      notice.inquiryDeviceDTOList ?? [],
      [
        ['材料设备名称', 'deviceName'],
        ['型号规格', 'deviceModel'],
        ['数量', 'deviceNum'],
        ['单位', 'deviceUnit'],
        ['材料设备描述', 'deviceDescribe'],
      ],
      { empty: '暂无数据', plain: true },
    ),
    contact(notice),
    isByAgency(notice) &&
      rows('代理机构联系方式', notice, [
        ['代理机构', 'tenderAgencyName'],
        ['联系人', 'agencyContactPerson'],
        ['座机', 'tenderAgencyLandline'],
        ['手机号码', 'agencyContactNumber'],
        ['电子邮箱', 'tenderAgencyEmail'],
        ['联系地址', 'tenderAgencyAddress'],
      ]),
    explanations(notice),
  ],
  foot: attachments,
}

interface Opening extends NoticeRecord {
  openingBidCaseName?: string
  openingBidCaseUrl?: string
}
const noticeKbjgggDetail: Kind = {
  title: '开标结果公告',
  key: 'openingBidResultNoticeVo',
  hasChanges: true,
  hidesOnlyNotice: true,
  head: (notice: Opening, names) =>
    rows(notice.bidSectionName || '--', notice, [
      !!notice.purchasePatternId && ['采购模式', () => patternOf(notice, names)],
      ['采购方式', () => methodOf(notice, names)],
      ['项目类型', () => categoryOf(notice, names)],
    ]),
  view: (notice: Opening, names) => [
    rows('项目基本情况', notice, [
      ...sectionNames,
      ['项目类型', () => categoryOf(notice, names)],
      ['采购方式', () => modeOf(notice, names)],
      ['所属行业分类', () => names.industries ?? notice.industrySort],
    ]),
    card('开标一览表', remoteFile(notice.openingBidCaseName || '下载', notice.openingBidCaseUrl)),
  ],
}

interface Contracts extends NoticeRecord {
  releaseTime?: number
  purchaseProjectManagerNumber?: string
  winContractBidders?: Contract[]
}
interface Contract {
  bidderName?: string
  representName?: string
  representMobile?: string
  contractAmount?: number
  contractCode?: string
  signDate?: number
  content?: string
  remarksFileDtoList?: { fileId: string }[]
}
const noticeHtDetail: Kind = {
  title: '合同公示',
  key: 'winContractForPlatFormVo',
  hasChanges: true,
  hidesOnlyNotice: true,
  head: (notice: Contracts, names, { isThirdPush }) =>
    rows(notice.bidSectionName ? `${notice.bidSectionName}合同公示` : '--', notice, [
      !!(notice.purchasePatternName || notice.purchasePatternId) && [
        '采购模式',
        () => notice.purchasePatternName || patternOf(notice, names),
      ],
      ['采购方式', () => (isThirdPush ? notice.purchaseName : modeOf(notice, names))],
      ['项目类型', () => (isThirdPush ? notice.purchaseProjectTypeName : categoryOf(notice, names))],
      ['发布时间', 'releaseTime', time],
    ]),
  view: (notice: Contracts) => [
    rows('项目基本情况', notice, [
      ['项目名称', 'purchaseProjectName'],
      ['项目编号', 'purchaseProjectCode'],
      ['标段名称', 'bidSectionName'],
      ['标段编号', 'bidSectionCode'],
      ['采购人(甲方)', 'tendererName'],
      ['采购项目联系人', 'purchaseProjectManagerName'],
      ['采购项目联系电话', 'purchaseProjectManagerNumber'],
      ['代理机构', 'tenderAgencyName'],
    ]),
    blocks(
      '成交信息',
      notice.winContractBidders ?? [],
      [
        ['成交人(乙方)', 'bidderName'],
        ['成交供应商联系人姓名', 'representName'],
        ['成交供应商联系人电话', 'representMobile'],
        ['合同金额', 'contractAmount', (cents) => fixNumber(cents, 2)],
        ['合同编号', 'contractCode'],
        ['合同签订日期', 'signDate', time],
        ['合同内容', 'content'],
        [
          '合同附件',
          'remarksFileDtoList',
          (list?: { fileId: string }[]) =>
            files(
              (list ?? []).map(({ fileId }) => fileId),
              portalFiles(),
            ),
        ],
      ],
      { empty: '暂无数据', plain: true },
    ),
  ],
}

const letter = (title: string, key: string, ofSection?: (section: PublishedSection) => VNodeChild) =>
  tender(title, key, { ofSection, below: invited, asks: contact })

const noticeZbggDetail = tender('采购公告', 'biddingNotice')
const noticeBgggDetail = tender('变更公告', 'biddingChangeNotice', { ofSection: changedDates })
const noticeHxrggDetail = tender('候选人公示', 'bidCandidateAnnounce', { below: candidates, lastRows: periodRows })
const noticeZbjjggDetail = tender('中标结果公告', 'bidResultAnnounce', { below: winners })
const noticeYcggDetail = tender('异常公告', 'tenderExceptionNotice', { below: exception })
const noticeYqhggDetail = letter('邀请函公告', 'inviteLetterVO')
const noticeYqhbgggDetail = letter('邀请函变更公告', 'inviteLetterChangeVO', changedTerms)

/** By `noticeType`, with the names that the platform's own developers have for them. */
export const NOTICE_KINDS: Record<number, Kind> = {
  1: noticeZbggDetail,
  2: noticeBgggDetail,
  3: noticeHxrggDetail,
  4: noticeZbjjggDetail,
  5: noticeYcggDetail,
  6: noticeXjggDetail,
  7: noticeKbjgggDetail,
  8: noticeHxrggDetail,
  9: noticeZbjjggDetail,
  10: noticeHtDetail,
  15: noticeYqhggDetail,
  16: noticeYqhbgggDetail,
}
