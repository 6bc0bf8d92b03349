import { expect, it } from 'vitest'
import { openRecord } from '@/records/openRecord.testing'
import bondReturn from '../pages/bond-return/bid-bond-return'
import enquiry from '../pages-order/enquiry-manage/check'
import order from '../pages-order/order-management/order-detail'
import joint from '../pages-steps-detail/announcement-file-together/announcement-file-together-approve'
import award from '../pages-steps-detail/bid-result/win-bid-result-announce'
import committee from '../pages-steps-detail/prepare-before-bid/set-bid-evaluation-committee'
import candidates from '../pages-steps-detail/calibration-deal/win-bid-candidate'
import change from '../pages-steps-detail/purchase-file/file-clarify'
import plan from '../pages-steps-detail/steps-plan-detail/steps-plan-detail'
import expertFee from '../pages/financial-management/expert-fee-pay-deatail'
import application from '../pages/purchase/purchase-apply-detail'
import { tenderNotice } from './noticeScreen'

const REFUSED = { success: false, errMessage: '无权查看' }
const PROJECT = { bidSectionIds: ['31'], purchaseProjectId: '2', purchaseMode: 1 }
const todo = { taskId: '7', businessId: '9', busType: 'tenderNotice-approve' }
const answers = {
  qryTaskForCurrentPerson: { status: 1, operable: true },
  qryTaskSetting: {},
  // A plan asks at an address of the same name.
  getProjectInfo: ({ projectId }: { projectId?: string }) => (projectId ? REFUSED : PROJECT),
  getByMatterCode: null,
  getByTenantIdBill: {},
  getBidTenderProgress: {},
}

it.each([
  ['the earlier versions of candidates', candidates, { view: { noticeName: '公示' }, listHistory: REFUSED }],
  ['the units that purchase', tenderNotice, { view: { title: '公告' }, listTendererByPurchaseProjectId: REFUSED }],
  ['framework agreements', application, { getDetail: { id: '9' }, getFrameAgreementPage: REFUSED }],
  ['the confirmations of a fee', expertFee, { getDetailById: { remark: '专家费' }, getApproveList: REFUSED }],
  ['the facts of a planned project', plan, { getById: { projectPlanName: '计划' } }],
])('can be refused without keeping anybody from deciding: %s', async (_, screen, record) => {
  const { page } = await openRecord(screen, todo, { ...answers, ...record })
  expect(page.get('.qk-box-foot').text()).toMatch(/通过$/)
})

it('is all that has failed then: a list that the record leaves out is empty', async () => {
  const record = { xiangMu: { xiangMuName: '综合管廊工程' } }
  const { page } = await openRecord(committee, {}, { queryXiangMuByBusiniessId: record, getChouQuKu: REFUSED })
  expect(page.text()).toMatch(/^部分内容未能加载：无权查看/)
  expect(page.text()).not.toContain('加载失败')
})

it.each([
  ['付款账号', expertFee, { getDetailById: { remark: '专家费' }, queryAccountGgExpert: REFUSED, getApproveList: [] }],
  [
    '变更文件收起',
    change,
    { tenderDocAddendumInfo: { title: '变更', type: 1, tenderDocId: '3' }, queryBaseInfoByTenderDocId: REFUSED },
  ],
  [
    '物料信息收起',
    award,
    {
      getWinBidResultAnnounceBidInfo: { winBidForm: 3 },
      getWinBidResultAnnounceDetail: { title: '公示' },
      getWinBidCandidateList: REFUSED,
    },
  ],
  ['含税总价(元)收起', order, { getOrder: { orderName: '钢筋' }, pageDdInventory: REFUSED }],
  ['保证金金额（元）', bondReturn, { getBidBondReturnDetail: { title: '退还' }, getNeedReturnBidBond: REFUSED }],
  ['招标/采购文件收起', joint, { view: { title: '公告' }, queryTenderDocInfoByNoticeId: REFUSED }, '文件信息'],
  [
    '报价(元)',
    enquiry,
    {
      getFirstStep: { openPrice: true, quoteSize: 3, endTime: 1 },
      getSecondStep: REFUSED,
      listByInquireId: [{ quotePrice: 88 }],
    },
  ],
])('is not said to be empty: %s', async (label, screen, record, tab?: string) => {
  const { page, tap } = await openRecord(screen, todo, { ...answers, ...record })
  if (tab) await tap(tab)
  expect(page.text()).toContain(`${label}未获取到`)
})
