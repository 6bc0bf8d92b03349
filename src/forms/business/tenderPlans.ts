import Big from 'big.js'
import { pick } from 'es-toolkit'
import { preset, type FieldRow } from '../preset'
import type { FormModel } from '../rules'
import type { BusinessForm } from '../table'
import { BY_LAW } from './common'

/** The steps up to the award, each with the days that it usually takes. */
const STEPS: [key: string, label: string, days: number][] = [
  ['procurementApprovalTime', '采办复批时间', 7],
  ['receivedApprovalTime', '收到复批时间', 1],
  ['receivedDocTime', '收到送审招标文件时间', 3],
  ['sendExpertApprovalTime', '送专家审核时间', 1],
  ['expertApprovalCompleteTime', '专家审核完成时间', 3],
  ['receivedDocFinalTime', '收到招标文件终稿时间', 3],
  ['docSellTime', '招标文件发售时间', 20],
  ['bidEndTime', '截标时间', 1],
  ['bidEvaluationTime', '评标时间', 5],
  ['bidEvaluationReportCompleteTime', '评标报告完成时间', 5],
  ['bidEvaluationReportApprovalTime', '评标报告复批时间', 5],
  ['bidEvaluationResult', '中标结果公示', 3],
  ['bidWinningNoticeSendTime', '中标通知书发出时间', 1],
]

/** The plan of a tender: for which project, and how many days each step takes. */
export const tenderPlanForms: Record<string, BusinessForm> = {
  projectPlanDetail: {
    codeList: ['PL-0001'],
    description: '项目信息',
    preset: preset([
      ['purchaseProjectName', '项目名称', 'input-string', 'd'],
      ['purchaseProjectCode', '项目编号', 'input-string', 'd'],
      ['tendererUnitName', '采购单位', 'input-string', 'd'],
      ['agencyContactName', '代理机构', 'input-string', 'd'],
      ['purchaseModeName', '采购方式', 'input-string', 'd'],
      ['accordingLawTender', '招标范围', 'radio', 'd', { options: BY_LAW }],
    ]),
    rule: {
      agencyContactName: { hide: (_, options) => options.isHideAgencyContactName },
      accordingLawTender: { options: (model) => model.lawNameList },
    },
  },
  planPlanDetail: {
    codeList: ['PL-0003'],
    description: '招标项目计划',
    preset: preset([
      ['projectPlanName', '招标项目计划名称', 'input-string', 'r'],
      ['projectDealTime', '项目受理时间', 'datePicker', 'r'],
      ...STEPS.map(([key, label, defaultValue]): FieldRow => {
        return [key, label, 'input-number', '', { numberMin: 0.1, numberMax: 99, unit: '天', defaultValue }]
      }),
      ['totalDays', '预计总流程天数', 'input-number', 'd', { unit: '天' }],
    ]),
  },
}

/** The values that the form shows. A missing step has 0 days; the total is calculated from the steps. */
export function planModel(plan: FormModel): FormModel {
  const keys = STEPS.map(([key]) => key)
  const days: FormModel = { ...Object.fromEntries(keys.map((key) => [key, 0])), ...pick(plan, keys) }
  const totalDays = keys.reduce((sum, key) => sum.plus(days[key] || 0), new Big(0)).toNumber()
  return { ...pick(plan, ['projectPlanName', 'projectDealTime']), ...days, totalDays }
}
