import type { ProcessSettings } from '@/domain/services/processControl'
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { startLoad } from '@/components/loading/useLoad'
import { emitEvent, topScreen } from '@/kit'
import { byHand, startApp } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import bidding from '../pages/bidding-worker'
import project from '../pages/project-worker'
import supplier from '../pages/supplier-bidding-worker'
import bidFile from './cards/bidFile.supplier'
import { OPEN_STEP } from './links'
import { openBench } from './openBench.testing'
import { openDetail } from './openDetail'
import { openSupplierDetail } from './openSupplierDetail'
import StepCard from './StepCard.vue'

const [PRE, POST] = ['资格预审', '资格后审']

it.each([
  [bidding, { qualificationExaminationType: 2, projectStage: 3 }, [POST]],
  [supplier, { qualificationExaminationType: 1, projectStage: 1 }, [PRE]],
  [supplier, { qualificationExaminationType: 1, projectStage: 1, changePostStage: true }, [PRE, POST]],
  [bidding, { qualificationExaminationType: 1, projectStage: 1, sendQualificationNotice: true }, [PRE, POST]],
  [project, { qualificationExaminationType: 1, projectStage: 1, arrivePostStage: true }, [PRE, POST]],
  [project, { qualificationExaminationType: 1, projectStage: 3 }, [PRE, POST]],
  [project, { qualificationExaminationType: 1, projectStage: 2 }, [PRE]],
  [supplier, { projectStage: null }, [POST]],
])('shows the parts that a project has, case %#', async (bench, base, parts) => {
  let present: number | null | undefined
  const tell = ({ projectStage }: any) => {
    const stage = present ? Number(projectStage) : base.projectStage
    present ??= stage
    return { ...base, projectStage: stage, stepList: [{ code: 3, name: '文件', status: 2 }] }
  }
  const { page } = await openBench(bench, {}, { getTenderProgress: tell, bidConsole: tell })
  expect(page.findAll('nav > h2').map((title) => title.text())).toEqual(parts)
})

it.each([
  [bidding, [2, 2, 1, 0], 3, '步骤2'],
  [bidding, ['2', '2', '1'], '3', '步骤2'],
  [bidding, [1, 1, 1, 0], '3', '步骤3'],
  [bidding, [1, 1], 9, '步骤1'],
  [supplier, [2, 2, 1, 0], '3', '步骤3'],
  [supplier, [2, 1], '9', '步骤1'],
  [project, [0, 0], 2, '步骤1'],
])('begins at the step that matters, case %#', async (bench, statuses, currentStepCode, name) => {
  const stepList = statuses.map((status, at) => ({ code: at + 1, name: `步骤${at + 1}`, status }))
  const { page } = await openBench(bench, { base: { stepList, currentStepCode } })
  expect(page.findAll('[aria-current]').map((step) => step.text().slice(-3))).toEqual([name])
  // All steps of a whole project can be opened, but only the reached ones of a section.
  const ahead = statuses.filter((status) => !status).length
  expect(page.findAll('nav > button[disabled]')).toHaveLength(bench === project ? 0 : ahead)
})

it('reads a step anew when it is chosen again and after a decision, and marks all that share its card', async () => {
  const stepList = [1, 2, 3].map((code) => ({ code, name: `步骤${code}`, status: 2 }))
  const { page, sent } = await openBench(supplier, { base: { stepList, currentStepCode: 1, purchaseType: 1 } })
  const marked = () => page.findAll('[aria-current]').length
  const reads = () => sent.filter(({ path }) => path.endsWith('getEnquireBaseInfoForWorkBench')).length
  expect([marked(), reads()]).toEqual([1, 1])
  await page.find('nav > button').trigger('click')
  await flushPromises()
  expect([marked(), reads()]).toEqual([2, 2])
  emitEvent('dealtChange')
  await flushPromises()
  // The workbenches of earlier tests hear it too.
  expect([marked(), reads() > 2]).toEqual([2, true])
})

it.each([
  ['fail', new TypeError('offline'), ''],
  ['are refused', { success: false, errMessage: '无权查看' }, '：无权查看'],
])('costs only what depends on them when the settings %s, and asks for them again', async (_, answer, reason) => {
  let isDown = true
  const getProcessControlInfo = () => (isDown ? answer : { haveBillOfQuantities: 1 })
  const { titles, tap, shown } = await openBench(
    supplier,
    {},
    {
      getProcessControlInfo,
      queryTenderDocInfoByBidSectionId: { purchaseProjectTypeName: '市政公用工程' },
      getInventoryDocByBidSectionId: { inventoryDocVO: { id: '7', issueTime: 1_800_000_000_000 } },
    },
  )
  expect([titles(), shown().项目类型]).toEqual([['招标文件', '澄清答疑'], '市政公用工程'])
  isDown = false
  await tap(`部分内容未能加载${reason}，点击重试`)
  expect([titles(), shown().文件发布时间]).toEqual([
    ['招标文件', '工程量清单', '澄清答疑'],
    expect.stringMatching(/^2027/),
  ])
})

it.each([
  [1, { busType: 'preTenderDoc', detailTitle: '资格预审文件' }],
  [3, { busType: 'tenderDoc', detailTitle: '招标文件' }],
])('opens the document of stage %i by its own name', async (projectStage, params) => {
  const document = { queryTenderDocInfoByBidSectionId: { id: '7' } }
  const { tap } = await openBench(bidding, { base: { projectStage, qualificationExaminationType: 1 } }, document)
  await tap('查看招标/采购文件')
  expect(topScreen()!.query).toMatchObject({ businessId: '7', ...params })
})

it.each([
  [1, { busType: 'preTenderDocChangeAddendum', detailTitle: '资格预审变更澄清' }],
  [3, { busType: 'tenderDocChangeAddendum', detailTitle: '招标文件变更澄清' }],
])('opens a change to the document of stage %i by the code that its approval has', async (projectStage, params) => {
  const answers = { queryProjectTenderDocList: [{ id: '7' }], queryProjectTenderDocChangeList: [{ id: '8' }] }
  const { tap } = await openBench(project, { base: { projectStage, qualificationExaminationType: 1 } }, answers)
  await tap('这一步')
  await tap('查看详情')
  expect(topScreen()!.query).toMatchObject({ businessId: '8', ...params })
})

it('shows a card before its settings have come, and then adds what they bring', async () => {
  const sent = answerCalls({ getInventoryDocByBidSectionId: { inventoryDocVO: { id: '7' } } })
  const { call, answer } = byHand<ProcessSettings>()
  const given = { card: bidFile, base: { bidSectionId: '91' }, steps: [], settings: startLoad(call), noSettings: {} }
  const page = mount(StepCard, { props: given, global: { provide: { [OPEN_STEP as symbol]: undefined } } })
  const titles = () => page.findAll('h2').map((title) => title.text())
  await flushPromises()
  expect(titles()).toEqual(['招标文件', '澄清答疑'])
  await answer(0, { haveBillOfQuantities: 1 })
  await flushPromises()
  expect([titles(), sent.length]).toEqual([['招标文件', '工程量清单', '澄清答疑'], 3])
})

it('says that the other part of a project did not come, and offers it again', async () => {
  const stepList = [{ code: 3, name: '这一步', status: 2 }]
  const base = { purchaseProjectId: '9', qualificationExaminationType: 1, projectStage: 3, stepList }
  let isBroken = true
  const tell = ({ projectStage }: any) => {
    const isOther = Number(projectStage) === 1
    return isOther && isBroken ? new Error('offline') : { ...base, projectStage: isOther ? 1 : 3 }
  }
  const { page, tap } = await openBench(project, {}, { getTenderProgress: tell, bidConsole: tell })
  expect(page.text()).not.toContain(PRE)
  isBroken = false
  await tap('部分内容未能加载，点击重试')
  expect(page.text()).toContain(PRE)
})

it.each([project, bidding, supplier])('offers a second try when it cannot load, case %#', async (bench) => {
  const refusal = { success: false, errMessage: '无权查看' }
  const { page } = await openBench(bench, {}, { getTenderProgress: refusal, bidConsole: refusal })
  expect([page.findAll('nav').length, page.text()]).toEqual([0, expect.stringContaining('重新加载')])
})

const base = { tradeModeId: 11, projectStage: 1, qualificationExaminationType: 1, purchaseProjectId: '9' }
const ofProject = { tradeDomainId: '11', stage: '1', purchaseProjectId: '9' }

it.each([
  ['tenderDoc', { id: '1', tenderDocId: '2' }, 'purchase-file', { businessId: '2', detailTitle: '招标文件' }],
  ['tenderDoc', { id: '1' }, 'purchase-file', { businessId: '1' }],
  [
    'fileSaleDetailDoc',
    { id: '1', tenderDocId: null, sellDoc: 0 },
    'file-sale-detail-doc',
    { tenderDocId: '1', sellDoc: '0' },
  ],
  ['bondPayment', { id: '1', bidSectionId: '92' }, 'bond-payment', { bidSectionId: '92' }],
  ['bidFileSubmit', { id: '1', bidSectionIds: '94,95' }, 'bid-file-submit', { bidSectionId: '94' }],
  ['setBidEvaluationCommittee', { id: '1', xiangMuGuid: 'x' }, 'set-bid-evaluation-committee', { businessId: 'x' }],
  ['tenderNoticeDocChangeAddendum', { id: '1' }, 'announcement-clarify-detail', { matterType: '2' }],
  ['contract', { id: '1' }, 'contract-manage-detail', { businessId: '1', detailTitle: '成交合同备案' }],
])('opens %s of %j with what its screen reads', (code, record, screen, params) => {
  startApp('/bench')
  openDetail(base, code, { ...record, noticeName: '管廊 & 电缆', remark: null })
  const { route, query } = topScreen()!
  expect([route.split('/').at(-1), query]).toEqual([screen, expect.objectContaining({ ...ofProject, ...params })])
  expect(Object.keys(query)).not.toContain('noticeName')
  expect(Object.values(query)).not.toContain('undefined')
})

it('stays with the section whose workbench it is, also for a file that belongs to several', () => {
  startApp('/bench')
  openDetail({ ...base, bidSectionId: '95' }, 'tenderDoc', { id: '1', bidSectionIds: '94,95' })
  expect(topScreen()!.query.bidSectionId).toBe('95')
  openSupplierDetail({ ...base, bidSectionId: '95' }, 'tenderFile', { id: '1', bidSectionId: '94' })
  expect(topScreen()!.query.bidSectionId).toBe('95')
})

it.each([
  ['tenderFile', { id: '1' }, 'go-bid-detail', { id: '1', busType: 'TenderFile' }],
  ['fileClarifyQuestionList', { enquireType: 2 }, 'go-bid-detail', { enquireType: '2' }],
  [
    'inventoryAndPriceControlDown',
    { id: '5', fileType: 'inventory' },
    'go-bid-detail',
    { id: '5', fileType: 'inventory' },
  ],
  ['premeetRecordApply', { id: '7' }, 'premeet-record-detail', { businessId: '7', detailTitle: '投标预备会记录' }],
  ['supplierSolicitationResultTrail', { id: '1' }, 'trial-situation', { id: '1' }],
  ['frameAgreement', { id: '1' }, 'framework-agreement-detail', { businessId: '1', detailTitle: '框架协议' }],
])('opens %s of %j for a supplier', (code, record, screen, params) => {
  startApp('/bench')
  openSupplierDetail(base, code, record)
  const { route, query } = topScreen()!
  expect([route.split('/').at(-1), query]).toEqual([screen, expect.objectContaining({ ...ofProject, ...params })])
})
