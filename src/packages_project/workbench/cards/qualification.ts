import { approvals, codes } from '@/domain/codes'
import { exactCode, time, unit, type Row } from '@/records'
import { sectionNames, type NamedSection } from '@/records/business/sectionNames'
import { listAnyway, recordAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { listBlock, recordBlock } from '../blocks'
import type { BiddingStep, ProjectStep } from '../facts'
import { details } from '../links'

interface Report extends NamedSection {
  prequalificationReportId?: string
  status?: number
  bidderTotal?: number
  qualifiedTotal?: number
}

interface Notice extends NamedSection {
  prequalificationNoticeId?: string
  status?: number
  /** The suppliers who have passed. */
  bidderNames?: string
  issueTime?: number
}

const state = exactCode(
  codes(
    [0, '已保存'],
    [1, '审核中'],
    [2, '已撤回'],
    [3, '审核通过/已发布'],
    [4, '审核不通过'],
    ...approvals('采购人审批结束'),
  ),
)

const REPORT = '资格审查结果'
const NOTICE = '资格审查结果通知书'
const reported: Row<Report> = ['资审结果状态', 'status', state]

const openReport = (report: Report) => details('prequalificationReport', report)
const openNotice = (notice: Notice) => details('prequalificationNotice', notice)

/** Which suppliers have passed the pre-qualification, and how they were told. */
export const qualificationOfProject = ({ base: { purchaseProjectId } }: ProjectStep) => [
  listBlock(REPORT, {
    ask: () => listAnyway(purchaseExecuteApi.queryPrequalificationReportList<Report[]>({ purchaseProjectId })),
    rows: [...sectionNames, reported, ['申请家数', 'bidderTotal'], ['合格家数', 'qualifiedTotal']],
    links: openReport,
  }),
  listBlock(NOTICE, {
    ask: () => listAnyway(purchaseExecuteApi.queryPrequalificationNoticeList<Notice[]>({ purchaseProjectId })),
    rows: [
      ...sectionNames,
      ['合格单位', 'bidderNames'],
      ['发布状态', 'status', state],
      ['发布时间', 'issueTime', time],
    ],
    links: openNotice,
  }),
]

export const qualificationOfSection = ({ base: { bidSectionId } }: BiddingStep) => [
  recordBlock(REPORT, {
    ask: () => recordAnyway(purchaseExecuteApi.queryReportByBidSectionId<Report>({ bidSectionId })),
    rows: [reported, ['申请家数', 'bidderTotal', unit('家')], ['合格家数', 'qualifiedTotal', unit('家')]],
    links: openReport,
  }),
  recordBlock(NOTICE, {
    ask: () => recordAnyway(purchaseExecuteApi.queryNoticeByBidSectionId<Notice>({ bidSectionId })),
    rows: [['通知书状态', 'status', state]],
    links: openNotice,
  }),
]
