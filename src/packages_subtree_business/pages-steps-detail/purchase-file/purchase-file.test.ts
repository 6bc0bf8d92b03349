import { expect, it, vi } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import { session } from '@/session'
import notice from '../announcement-file-together/announcement-file-together-approve'
import inventoryChangeList from '../inventory/clarify-question-list'
import resultAnnounce from '../bid-result/win-bid-result-announce'
import inventoryClarify from '../inventory/inventory-clarify'
import inventory from '../inventory/inventory-detail'
import changeClarifyList from './change-clarify-list'
import questionList from './clarify-question-list'
import fileClarify from './file-clarify'
import purchaseFile from './purchase-file'

const project = { getTenderProgress: { purchaseProjectName: '综合管廊' } }
const SECTION = { bidSectionId: '31', bidSectionName: '一标段' }
const FILE = '招标/采购文件'

it.each([
  [
    'sold',
    { sellDoc: true, docPrice: 0, isEvaluation: '1' },
    { 文件是否出售: '出售', 出售金额: '0元', 评审项目: '有' },
  ],
  ['not sold', { docPrice: 5000, isEvaluation: '0' }, { 文件是否出售: '不出售', 评审项目: '无' }, '出售金额'],
  [
    'authored',
    { useBraidTool: true, braidFileName: '管廊文件', signatureFileId: ['7'] },
    { [FILE]: '管廊文件', [`${FILE}(签章)`]: '管廊文件' },
    '评审项目',
  ],
  ['authored without a name', { useBraidTool: true, braidFileId: '5' }, { [FILE]: 'pdf文件' }],
  ['not authored, which some platforms say as a text', { useBraidTool: '0', isEvaluation: '1' }, { 评审项目: '有' }],
])('shows a file that is %s', async (_, queryTenderDocInfo, rows, hidden = '') => {
  const getFeeConfigureInfo = { tenderDocChargeType: 2, hasFee: 1 }
  const { shown } = await openRecord(purchaseFile, {}, { ...project, queryTenderDocInfo, getFeeConfigureInfo })
  expect(shown()).toMatchObject(rows)
  expect(hidden in shown()).toBe(false)
})

it.each([
  ['beside the introduction of the purchaser', '<p>简介</p>', ['pdf文件', '招标人信息']],
  ['alone where that is missing', new Error(), ['pdf文件']],
])('opens an authored file %s', async (_, introduction, tabs) => {
  const { tap } = await openRecord(
    purchaseFile,
    {},
    {
      ...project,
      queryTenderDocInfo: { useBraidTool: true, braidFileName: '管廊文件' },
      generatePresignedUrl: ['/introduction.html', '/file.pdf?a=1&b=2'],
      'introduction.html': introduction,
    },
  )
  await tap('管廊文件')
  const opened = Object.values(session.viewers.get()!).at(-1) as { name: string; content: string }[]
  expect(opened.map(({ name }) => name)).toEqual(tabs)
  expect(opened[0]?.content).toMatch(/viewer\.html\?file=%2Ffile\.pdf%3Fa%3D1%26b%3D2$/)
})

it.each([
  [{}, '1'],
  [{ taskId: '5' }, '2'],
])('asks for the file of the stage in which a step was, unless a task names it: %j', async (task, docType) => {
  const query = { businessId: '9', busType: 'tenderDoc', projectStage: 1, ...task }
  const { sent } = await openRecord(purchaseFile, query, project)
  expect(sent.find(({ path }) => path.endsWith('queryTenderDocInfo'))!.data).toMatchObject({ docType })
})

it.each([
  ['preTenderDoc-approve', '1', { tenderDocChargeType: 1, hasFee: 1 }, []],
  ['tenderDoc-approve', '2', { tenderDocChargeType: 2, hasFee: 0 }, undefined],
  ['tenderDoc-approve', '2', { success: false }, undefined],
])('asks for the file of %s', async (busType, docType, getFeeConfigureInfo, tenderDocBidVOS) => {
  const answers = { ...project, queryTenderDocInfo: { tenderDocBidVOS, sellDoc: true }, getFeeConfigureInfo }
  const { page, sent, shown } = await openRecord(purchaseFile, { businessId: '9', busType }, answers)
  const asked = sent.find(({ path }) => path.endsWith('queryTenderDocInfo'))
  expect(asked!.data).toEqual({ tenderDocId: '9', docType })
  expect('文件是否出售' in shown()).toBe(false)
  expect(page.text()).toContain('没有数据哦~')
})

it.each([
  [1, false, /变更文件/, /澄清问题收起/],
  [2, false, /澄清问题收起.*是否公开回复否/, /变更文件/],
  [3, true, /变更文件收起管廊文件.*澄清问题收起/, /^$/],
  [4, false, /项目信息/, /变更文件|澄清问题收起/],
])('shows what a change of type %i does', async (type, useBraidTool, shown, hidden) => {
  const answers = {
    ...project,
    tenderDocAddendumInfo: { type, tenderDocId: '8', haveDiscloses: 0, problemLists: [] },
    queryBaseInfoByTenderDocId: { useBraidTool, [useBraidTool ? 'braidFileName' : 'fileName']: '管廊文件' },
  }
  const { page, shown: rows } = await openRecord(fileClarify, { businessId: '9' }, answers)
  expect(rows().招标文件).toBe('管廊文件')
  expect(page.text()).toMatch(shown)
  expect(page.text()).not.toMatch(hidden)
})

it.each([
  ['preTenderDocChangeAddendum-approve', '3', '1'],
  ['tenderDocChangeAddendum-approve', '3', '2'],
  ['tenderDocChangeAddendum', '1', '1'],
])('looks for the file that %s changed in stage %s among those of kind %s', async (busType, projectStage, docType) => {
  const answers = { ...project, tenderDocAddendumInfo: { tenderDocId: '8' }, queryBaseInfoByTenderDocId: {} }
  const { sent } = await openRecord(fileClarify, { businessId: '9', busType, projectStage }, answers)
  expect(sent.find(({ path }) => path.endsWith('queryBaseInfoByTenderDocId'))!.data).toMatchObject({ docType })
})

it('shows a change whose file can not be had', async () => {
  const tenderDocAddendumInfo = { type: 2, tenderDocId: '8', replyExplain: '以本次澄清为准。' }
  const answers = { ...project, tenderDocAddendumInfo, queryBaseInfoByTenderDocId: { success: false } }
  const { page, shown } = await openRecord(fileClarify, { businessId: '9' }, answers)
  expect(shown().补遗澄清说明).toBe('以本次澄清为准。')
  expect(page.text()).toContain('部分内容未能加载')
})

it.each([
  ['the changed file', fileClarify, { tenderDocAddendumInfo: { type: 1, tenderDocId: '8' } }],
  [
    'the bill of quantities',
    inventory,
    { getBaseInfoById: SECTION, getProcessControlInfo: { haveBillOfQuantities: 1 } },
  ],
  [
    'the published result, without which there is nothing to decide on',
    resultAnnounce,
    { getWinBidResultAnnounceBidInfo: SECTION, getWinBidResultAnnounceDetail: {} },
    /没有数据.*重新加载$/,
  ],
  [
    'the deadlines of a section',
    notice,
    { view: { noticeDetails: [SECTION] }, getProcessControlInfo: new Error('offline'), listPublishingMedia: [] },
  ],
])('tells whoever decides that they can’t see %s', async (_, screen, answers, told = /部分内容未能加载.*通过$/) => {
  const task = { qryTaskForCurrentPerson: { status: 1, operable: true }, qryTaskSetting: {}, getProjectInfo: SECTION }
  const none = { queryBaseInfoByTenderDocId: null, getInventoryDocById: null, getBasicInfo: SECTION }
  const todo = { taskId: '7', businessId: '9', busType: 'inventoryDoc-approve' }
  const { page } = await openRecord(screen, todo, { ...project, ...task, ...none, ...answers })
  await vi.waitFor(() => expect(page.text()).toMatch(told))
})

it('lists the changes of a file, with the reason of a refused signature', async () => {
  const queryProjectTenderDocChangeList = [{ id: '1', versionNumber: 2, type: 9, tenderSignatureStatus: 4 }]
  const { shown } = await openRecord(changeClarifyList, { tenderDocId: '8' }, { queryProjectTenderDocChangeList })
  expect(shown()).toMatchObject({ 版本号: 'V2.0', 变更澄清类型: '--', 采购人签章状态: '采购单位拒绝签章（）' })
})

it.each([
  ['1', { tenderDocType: 1, auditStatus: 2 }, { 澄清阶段: '预审文件', 答复状态: '答复中' }],
  ['2', { tenderDocType: 2, auditStatus: 9 }, { 澄清阶段: '采购公告', 答复状态: '9' }],
  ['3', {}, { 澄清阶段: '邀请函' }],
])('names the stage of a question about matter %s', async (matterType, question, rows) => {
  const answers = { getEnquireList: { list: [question] } }
  const { sent, shown } = await openRecord(questionList, { bidSectionId: '31', matterType }, answers)
  expect(sent[0]!.data).toEqual({ bidSectionIds: '31', matterType })
  expect(shown()).toMatchObject(rows)
})

it('leaves out the stage of a question about anything else', async () => {
  const { shown } = await openRecord(questionList, {}, { getEnquireList: { list: [{}] } })
  expect('澄清阶段' in shown()).toBe(false)
})

it('lists all questions, also where they come ten at a time', async () => {
  const questions = Array.from({ length: 12 }, () => ({}))
  const getEnquireList = ({ pageSize = 10 }) => ({ list: questions.slice(0, pageSize), totalCount: 12 })
  const { page } = await openRecord(questionList, {}, { getEnquireList })
  expect(page.findAll('.record-block')).toHaveLength(12)
})

it.each([
  ['1,3', ['项目信息', '工程量清单', '标底文件']],
  [['2'], ['项目信息', '控制价文件']],
  [undefined, ['项目信息']],
])('shows the files that a change of inventory %j touches', async (type, cards) => {
  const answers = { getInventoryControlChangeById: { type, title: '调整' }, getBaseInfoById: {} }
  const { page, shown } = await openRecord(inventoryClarify, { businessId: '9' }, answers)
  expect(page.findAll('h2').map((title) => title.text())).toEqual(cards)
  expect(shown()).toMatchObject({ 变更澄清名称: '调整' })
})

it('opens the chosen change of the inventory', async () => {
  const answers = {
    getInventoryControlChangeByBidSectionId: { list: [{ id: '5', type: '1,3', status: 23 }] },
    getInventoryControlChangeById: { title: '调整' },
    getBaseInfoById: {},
  }
  const { page, tap, shown } = await openRecord(inventoryChangeList, { bidSectionId: '31' }, answers)
  expect(shown()).toMatchObject({ 变更澄清类型: '工程量清单、标底文件', 状态: '采购人审结束' })
  await tap('查看')
  expect(page.get('.drawer-body').text()).toContain('调整')
})
