import { expect, it } from 'vitest'
import { installScreens } from '@/kit/screens'
import { openRecord } from '@/records/openRecord.testing'
import clarifyDetail from './announcement-clarify-detail'
import reviewedRegistrations from './audit-supplier-regist-detail'
import registrations from './registration-detail'
import registration from './supplier-regist-detail'
import tenderNotice from './tender-notice'

const answers = {
  findAllMenus: [],
  circleFindAllByDictTypeCode: [],
  listPublishingMedia: [],
  listTendererByPurchaseProjectId: [],
  listHistory: [{ id: '3', noticeName: '原公告', noticeNature: 9, releaseTime: 0 }],
  getByMatterCode: { signatureStatus: 0 },
  getByTenantIdBill: { generatePdf: true },
  getProcessControlInfo: { reckonPricePublicity: 1, isNeedRegistration: 2 },
  getMaterialDetailFormByBidSectionId: { columnInfos: [{ columnNameCn: '规格', columnNameEn: 'model' }] },
  qryTaskForCurrentPerson: null,
  getProjectInfo: null,
}

it.each([
  ['', 2, ['历史信息', '公告内容']],
  ['', 1, ['历史信息']],
  ['7', 2, ['公告内容']],
])('has tabs for a notice with task "%s" and template %i', async (taskId, showType, more) => {
  const { page } = await openRecord(tenderNotice, { taskId, businessId: '9' }, { ...answers, view: { showType } })
  const names = page.findAll('[role=tab]').map((tab) => tab.text())
  expect(names).toEqual(['项目信息', '采购单位信息', '公告信息', ...more])
})

it('opens an earlier notice, which lists none itself', async () => {
  const { page, tap, sent, shown } = await openRecord(
    tenderNotice,
    { businessId: '9' },
    { ...answers, view: { id: '9' } },
  )
  await tap('历史信息')
  expect(shown()).toMatchObject({ 公告名称: '原公告', 公告性质: '--', 发布时间: '--' })
  await tap('查看详情')
  expect(sent.filter(({ path }) => path.endsWith('/view')).map(({ data }) => data.id)).toEqual(['9', '3'])
  expect(page.get('.drawer-body').text()).not.toContain('历史信息')
})

it.each([
  [
    'a tender',
    { purchaseMode: 1, qualificationExaminationType: 2 },
    { needBidbond: '1', bidBondChargeType: 2, bidBondAmount: 250, reckonPrice: 1_000_000 },
    { 保证金比例: '2.5%', 概算价: '1万元', 报名开始时间: '--' },
  ],
  [
    'a price competition',
    { purchaseMode: 10 },
    {
      competeMode: 3,
      competeType: 2,
      competeRoundList: [{ round: 1, duration: 30 }],
      materialDetailList: [{ model: '4K' }],
    },
    { 竞价方式: '多轮竞价', 第1轮竞价时长: '30分钟', 规格: '4K' },
  ],
])('shows a section of %s by its own form', async (_, purchase, section, rows) => {
  const view = { noticeDetails: [{ bidSectionId: '31', bidSectionName: '一标段', ...section }] }
  const { page, tap, shown } = await openRecord(tenderNotice, purchase, { ...answers, view })
  await tap('公告信息')
  expect(shown()).toMatchObject(rows)
  expect(page.findAll('h2').map((title) => title.text())).toContain('PDF')
})

it('shows all that a section has where the platform refuses to tell its settings', async () => {
  const view = { noticeDetails: [{ bidSectionId: '31', bidSectionName: '一标段', reckonPrice: 1_000_000 }] }
  const refused = { ...answers, view, getProcessControlInfo: { success: false } }
  const { tap, shown } = await openRecord(tenderNotice, { purchaseMode: 1 }, refused)
  await tap('公告信息')
  expect(shown()).toMatchObject({ 概算价: '1万元', 报名开始时间: '--' })
})

it.each([
  ['tenderNoticeDocChangeAddendum-approve', '公告名称', 'getNoticeBaseInfo'],
  ['bidInviteLetterChangeAddendum-approve', '邀请函名称', 'getInviteLetterBaseInfo'],
  ['other-approve', undefined, 'getNoticeBaseInfo'],
])('tells what an addendum of %s belongs to', async (busType, label, call) => {
  const document = { noticeName: '管廊公告', inviteLetterName: '管廊邀请函' }
  const { sent, shown } = await openRecord(
    clarifyDetail,
    { busType, matterType: '2' },
    {
      tenderDocAddendumInfo: { tenderDocId: '8', haveDiscloses: 0 },
      [call]: document,
    },
  )
  expect(sent.at(-1)!.path).toContain(call)
  expect(Object.keys(shown()).filter((name) => /公告名称|邀请函名称/.test(name))).toEqual(label ? [label] : [])
  expect(shown()).toMatchObject({ 是否公开回复: '否' })
})

it('opens a question of an addendum with what it was about', async () => {
  const { tap, shown } = await openRecord(
    clarifyDetail,
    { busType: 'bidInviteLetterChangeAddendum-approve' },
    {
      tenderDocAddendumInfo: { problemLists: [{ id: '5', enquireTitle: '工期' }] },
      getInviteLetterBaseInfo: {},
      getEnquireDetail: { inquirerName: '远岫机电' },
    },
  )
  await tap('查看')
  expect(shown()).toMatchObject({ 发起单位: '远岫机电', 澄清阶段: '邀请函' })
})

it.each([
  ['a purchaser', registrations, '已提交', '2024-06-18 09:30:00'],
  ['a supervisor', reviewedRegistrations, '审核中', '2024-06-18 09:30'],
])('shows %s who has registered, and each registration', async (_, screen, state, deadline) => {
  const { sent, tap, shown } = await openRecord(
    screen,
    { bidSectionId: '31' },
    {
      viewRegistrationReviewDetailByBidSectionId: {
        registrationEndTime: new Date(2024, 5, 18, 9, 30).getTime(),
        registeredNumber: 0,
        registrationBidders: [{ id: '72', bidderName: '远岫机电', status: 1 }],
      },
      viewRegistrationReviewById: { contactPerson: '陈牧野' },
      listBidConfirmRecord: null,
    },
  )
  expect(shown()).toMatchObject({ 报名截止时间: deadline, 确认结果: state, 报名家数: '0' })
  installScreens({ find: () => ({ load: async () => registration }) })
  await tap('查看详情')
  expect(shown().联系人).toBe('陈牧野')
  expect(sent.at(-1)!.data).toEqual({ id: '72' })
})
