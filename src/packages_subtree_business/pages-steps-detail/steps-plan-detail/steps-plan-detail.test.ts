import { expect, it } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import stepsPlan from './steps-plan-detail'

it.each([
  [
    { procurementApprovalTime: 0.1, receivedApprovalTime: 0.2, docSellTime: null, bidEvaluationTime: '' },
    { 预计总流程天数: '0.3天', 招标文件发售时间: '--', 截标时间: '0天' },
  ],
  [{ totalDays: 58, remark: '内部' }, { 预计总流程天数: '0天' }],
])('adds up the steps of a plan: %j', async (getById, rows) => {
  const answers = { getById, getProjectInfo: { agencyContactName: '' } }
  const query = { purchaseProjectId: '9', qualificationExaminationType: '1', projectStage: '3', stage: '2' }
  const { sent, shown } = await openRecord(stepsPlan, query, answers)
  expect(shown()).toMatchObject(rows)
  expect('代理机构' in shown()).toBe(false)
  expect(sent.find(({ path }) => path.endsWith('getListByStageId'))!.data).toMatchObject({ stage: '3' })
})
