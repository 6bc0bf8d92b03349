import { expect, it } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import dissent from '../dissent-manage/dissent-manage-details'
import expertFee from '../financial-management/expert-fee-pay-deatail'
import exception from '../purchase-fail/tender-exception'
import participation from './premeet-accept-detail'
import record from './premeet-record-detail'

const query = { businessId: '7' }

it.each([
  ['the notice of its section', { id: '70' }, '70'],
  ['the notice itself where the section has none', null, '7'],
  ['the notice itself where the look-up is refused', { success: false, errMessage: '无权查看' }, '7'],
])('a meeting opened by its section shows %s', async (_, findByBidSectionId, id) => {
  const getById = { bidSectionDTOList: [{ tradeDomainId: '11', projectStage: 3 }] }
  const { sent } = await openRecord(record, { ...query, projectId: '91' }, { findByBidSectionId, getById })
  expect(sent.find(({ path }) => path.endsWith('getById'))!.data).toEqual({ id })
  expect(sent.find(({ path }) => path.endsWith('getListByStageId'))!.data).toMatchObject({ tradeDomainId: '11' })
})

it('shows the companies of the section that was tapped', async () => {
  const meetAccedingPage = {
    list: [
      { id: '91', bidSectionName: '一标段', accedingNumber: 0 },
      { id: '92', bidSectionName: '二标段' },
    ],
  }
  const { tap, sent, shown } = await openRecord(participation, query, {
    meetAccedingPage,
    viewAccedingPage: { list: [] },
  })
  expect(shown()['参与家数']).toBe('0')
  await tap('查看详情', 1)
  expect(sent.at(-1)!.data).toMatchObject({ bidSectionId: '92' })
})

it('reads what an expert gets down to the cent, from the account that pays', async () => {
  const getDetailById = {
    payAccountNo: '旧',
    purchaseOrderDTOList: [{ orderNum: '1', amount: 150, payStatus: 9 }, { orderNum: '2' }],
  }
  const { shown, page } = await openRecord(expertFee, query, {
    getDetailById,
    getApproveList: null,
    queryAccountGgExpert: { bankAccount: '新' },
  })
  expect(shown()).toMatchObject({ '专家服务费金额(元)': '1.50', 交易状态: '确认通过-支付中', 付款账号: '新' })
  expect(page.text()).not.toMatch(/NaN|null|undefined/)
})

it.each([
  [false, '否'],
  [0, '否'],
  [null, '--'],
])('tells of a failed tender only what is so, where its publication is %s', async (publicity, isPublic) => {
  const answers = {
    getTenderExceptionDetail: { exceptionType: 2, publicity, isExchange: false },
    getBidBaseInfo: null,
  }
  const { shown } = await openRecord(exception, query, answers)
  expect(shown()).toMatchObject({ 是否对外公示: isPublic, 交易特殊情况类型: '终止', 转换采购方式: '否' })
  expect(shown()).not.toHaveProperty('发布媒介')
  expect(shown()).not.toHaveProperty('公告发布方式')
})

it.each([2, '2'])('shows the announcement of a failed tender that was written for it: %j', async (publishType) => {
  const getTenderExceptionDetail = { publicity: true, publishType, htmlFileUrl: '/notice.html' }
  const { page, shown } = await openRecord(exception, query, { getTenderExceptionDetail, getBidBaseInfo: null })
  expect([shown().公告发布方式, page.find('article').exists()]).toEqual(['自定义', true])
})

it.each([
  ['[{"modifyName":"高敏言","replyStatus":6}]', '签收', { replyStatus: 3 }, '流标'],
  // The state of the reply must not be taken for that of the project.
  ['[]', undefined, { replyStatus: 0 }, '其他'],
  ['broken', undefined, { success: false }, '其他'],
])('reads the steps of an objection, %s, and the reply to it', async (operationRecords, step, reply, state) => {
  const answers = {
    getDissentReplyBaseInfo: { replyStatus: 3, operationRecords },
    getDissentReplyDetail2: reply,
  }
  const { shown } = await openRecord(dissent, query, answers)
  expect([shown()['操作状态'], shown()['项目状态']]).toEqual([step, state])
})
