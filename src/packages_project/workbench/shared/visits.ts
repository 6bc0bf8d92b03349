import { approvals, codes } from '@/domain/codes'
import { SURVEY_STATUS } from '@/domain/notices'
import { code, exactCode, time, type Row } from '@/records'
import type { Premeet } from '@/server/api/purchaseExecuteReplies'
import { details, stepLink } from '../links'

/** The site survey and the meeting to which suppliers are invited before they bid. */

export interface Survey {
  id?: string
  surveyNoticeTitle?: string
  issueTime?: number
  status?: number
}

export const surveyRows: Row<Survey>[] = [
  ['通知名称', 'surveyNoticeTitle'],
  ['发布时间', 'issueTime', time],
  ['通知状态', 'status', code(SURVEY_STATUS)],
]

export const surveyLink = (survey: Survey) => details('surveyNoticeApply', survey)

const PREMEET_STATUS = codes(
  [0, '未提交'],
  [1, '内部审批中'],
  [2, '审核不通过'],
  [3, '审核通过'],
  [4, '撤回'],
  ...approvals('采购人审批结束'),
)

export const premeetRows: Row<Premeet>[] = [
  ['会议通知名称', 'meetNoticeName'],
  ['发布时间', 'publishTime', time],
  ['通知状态', 'noticeStatus', exactCode(PREMEET_STATUS)],
]

export const premeetLinks = (premeet: Premeet) => [
  stepLink('查看通知', 'premeetNoticeApply', premeet),
  premeet.meetRecordFileId && stepLink('查看会议记录', 'premeetRecordApply', premeet),
  [1, 3].includes(premeet.noticeStatus as number) && stepLink('查看参与情况', 'premeetAcceptApply', premeet),
]
