import { mount } from '@vue/test-utils'
import { beforeEach, describe, expect, it } from 'vitest'
import { notices } from '@/kit/notices'
import { answerCalls, type SentCall } from '@/server/answerCalls.testing'
import { session } from '@/session'
import { loadApproval } from './approval'
import SubmissionList from './SubmissionList.vue'

const group = (name: string) => ({
  approvalProcessVO: { procDefInfoVO: { definitionWay: 1, nodeConfigs: [{ name }] }, currentTaskDTOList: [] },
  approvalRecordVOList: [{ executionRecordVO: { starterName: name } }],
})
const asked = (sent: SentCall[]) => sent.map(({ path }) => path.replace('/api/', ''))
const query = { businessId: '9', busTypeOld: 'tenderNotice', busType: 'tenderNotice-1' }

beforeEach(() => {
  session.token.set('mine')
  notices.toast = undefined
})

describe('the approval of a record', () => {
  it.each([
    ['purchaseSystem', {}, true],
    ['superviseSystem', { taskId: '7', operateType: '3' }, true],
    ['superviseSystem', { taskId: '7', operateType: '1' }, false],
    ['purchaseSystem-zbdl', {}, false],
  ])('is looked up by its stages or by its task: %s with %o', async (identity, more, byStages) => {
    session.identity.set(identity)
    const sent = answerCalls({ getApproveNode: [], approvalRecord: [], approvalProcess: [] })
    await loadApproval({ ...query, ...more })
    expect(asked(sent).some((path) => path.endsWith('getApproveNode'))).toBe(byStages)
  })

  it('shows the first stage that the workflow knows', async () => {
    session.identity.set('purchaseSystem')
    const sent = answerCalls({
      getApproveNode: [{ code: 'a' }, { code: 'b' }],
      getPersonVariablesByCode: [{ code: 'leader', name: '主管领导', remark: '' }],
      showStageDetail: [
        { busTypeCode: 'other', singleDetailVOList: [group('别的')] },
        { busTypeCode: 'b', singleDetailVOList: [group('乙'), group('丙')] },
      ],
    })
    const { definition, approverTypes, submissions } = await loadApproval(query)
    expect([definition.nodeConfigs, submissions[0]!.executionRecordVO.starterName]).toEqual([[{ name: '乙' }], '乙'])
    expect(approverTypes.at(-1)).toEqual({ value: 'leader', label: '主管领导' })
    expect(sent.at(-1)!.data).toEqual({ busTypeCodeList: ['a', 'b'], businessId: '9' })
  })

  it('says so when the record has no stage', async () => {
    session.identity.set('purchaseSystem')
    answerCalls({ getApproveNode: [] })
    expect((await loadApproval(query)).submissions).toEqual([])
    expect(notices.toast?.text).toBe('没有对应的事项类型')
  })

  it.each([
    ['purchaseSystem', { getApproveNode: [{ code: 'a' }] }, 'showStageDetail'],
    ['purchaseSystem', {}, 'getApproveNode'],
  ])(
    'does not say that nobody has decided where the service refuses to tell: %s %o',
    async (identity, answers, call) => {
      session.identity.set(identity)
      answerCalls({ getPersonVariablesByCode: [], ...answers, [call]: { success: false, errMessage: '系统繁忙' } })
      await expect(loadApproval(query)).rejects.toThrow('系统繁忙')
    },
  )

  it('shows the chart where the service refuses to tell the decisions, and why it does', async () => {
    session.identity.set('supplierSystem')
    answerCalls({
      approvalRecord: { success: false, errMessage: '暂无审批记录' },
      approvalProcess: [group('甲')],
      getPersonVariablesByCode: [],
    })
    const { definition, fault } = await loadApproval(query)
    expect([definition.nodeConfigs, fault?.message]).toEqual([[{ name: '甲' }], '暂无审批记录'])
  })

  it('shows the decisions without the chart, and without the names of approvers', async () => {
    session.identity.set('supplierSystem')
    answerCalls({
      approvalRecord: [group('甲')],
      approvalProcess: { success: false, errMessage: '无权查看' },
      getPersonVariablesByCode: new Error('offline'),
    })
    const { definition, submissions } = await loadApproval(query)
    expect([definition, submissions[0]!.executionRecordVO.starterName]).toEqual([{}, '甲'])
  })

  it.each([
    ['tenderNotice-1', 'purchase-execute/execute/cg/approve/getApproveNode'],
    ['expertServiceCharge-1', 'purchase-cost/cost/cg/approve/getApproveNode'],
    ['ensureWorkOrder-1', 'purchase-flow-support/flowsupport/cg/approve/getApproveNode'],
    ['setBidEvaluationCommittee', 'saas-zhuanjia/saas-zhuanjia/approve/getApproveNode'],
    ['purchaseProjectInquiryPrice-2', 'purchase-plan/plan/cg/approve/getApproveNode'],
    ['secondStageBidOpening', 'saas-pingbiao/cg/approve/getApproveNode'],
    ['stopDecrypt-1', 'saas-kaibiao/cg/approve/getApproveNode'],
    ['finalRoundQuotation-1', 'saas-on/cg/approve/getApproveNode'],
  ])('takes the stages of %s from %s', async (busType, address) => {
    session.identity.set('purchaseSystem')
    const sent = answerCalls({ getApproveNode: [] })
    await loadApproval({ ...query, busType })
    expect(asked(sent)).toEqual([address])
  })

  it('tells what was decided, also where the workflow sends its codes as texts', () => {
    const tasks = [
      { sourceType: '0', taskStatus: '4' },
      { sourceType: 0, taskStatus: 2 },
      { sourceType: 1, taskStatus: 2, operate: '转审' },
    ]
    const submissions: any[] = [{ executionRecordVO: {}, taskRecordVOList: tasks }]
    const page = mount(SubmissionList, { props: { submissions } })
    expect(page.findAll('ol > li').map((step) => step.text())).toEqual([
      expect.stringContaining('审批不通过'),
      expect.stringContaining('审批通过'),
      expect.stringContaining('转审'),
    ])
  })
})
