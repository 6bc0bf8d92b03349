import { expect, it } from 'vitest'
import { session } from '@/session'
import bidding from '../../pages/bidding-worker'
import project from '../../pages/project-worker'
import evaluation from '../../pages/staps-bid/eval-tender'
import openTender from '../../pages/staps-bid/open-tender'
import supplier from '../../pages/supplier-bidding-worker'
import { openBench } from '../openBench.testing'

const HOUR = 3_600_000
const [EARLIER, LATER] = [Date.now() - HOUR, Date.now() + HOUR]
/** Its suppliers are examined before they bid online. */
const EXAMINED = { purchaseMode: 10, qualificationExaminationType: 1, projectStage: 1, purchaseType: 1 }

it.each([
  [bidding, 4, {}, { needBidbond: true }, ['保证金递交情况', '组建评委会']],
  [bidding, 4, { viewSupplierInfo: '0' }, {}, ['组建评委会']],
  [bidding, 4, { projectStage: 1 }, { needBidbond: true }, ['组建评委会']],
  [bidding, 4, { bidEndTime: EARLIER }, { showPotentialBidder: null }, ['组建评委会']],
  [bidding, 4, { bidEndTime: EARLIER }, { showPotentialBidder: 0 }, ['投标文件递交情况', '组建评委会']],
  [bidding, 4, { bidEndTime: LATER }, { showPotentialBidder: 0 }, ['组建评委会']],
  [bidding, 4, { bidEndTime: null }, { showPotentialBidder: 0 }, ['组建评委会']],
  [
    bidding,
    4,
    { purchaseMode: 10, bidEndTime: EARLIER },
    { haveMeetingReservation: '1', meetingReservationStep: '2' },
    ['会议预约'],
  ],
  [bidding, 4, { ...EXAMINED, bidEndTime: EARLIER }, {}, []],
  [bidding, 6, EXAMINED, { evaluationMode: 2 }, ['竞价', '报价大厅']],
  [project, 4, {}, [{}, { needBidbond: true }], ['保证金递交情况', '供应商投标信息', '组建评委会']],
  [project, 9, { purchaseMode: 22 }, [{ haveDataArchive: 1 }], ['试用情况', '试用结果', '项目资料归档']],
  [project, 9, { purchaseMode: 21 }, [{ needBidbond: true, haveContractRecord: 1 }], ['成交合同备案']],
  [project, 8, { purchaseMode: 1 }, [{}], ['确认成交供应商', '中标通知书']],
  [project, 8, { purchasePatternCode: 3 }, [{ haveWinBidCandidateAnnounce: 1 }], ['确认入围供应商', '入围通知书']],
  [bidding, 6, {}, {}, ['评标', '报价大厅']],
  [evaluation, 6, {}, {}, ['评标', '报价大厅']],
  [supplier, 9, { purchaseMode: 21 }, { needBidbond: true }, ['保证金退还情况']],
  [supplier, 1, { purchaseType: 1, purchaseMode: 7, qualificationExaminationType: 2 }, {}, openedBy('询价公告')],
  [supplier, 1, { purchaseType: 1, qualificationExaminationType: 1 }, {}, openedBy('邀请函')],
  [supplier, 1, { purchaseType: 1, qualificationExaminationType: 1, projectStage: 1 }, {}, openedBy('预审公告')],
])('shows the blocks that belong to the purchase, case %#', async (bench, step, base, settings, blocks) => {
  const { titles } = await openBench(bench, { step, base, settings })
  expect(titles()).toEqual(blocks)
})
function openedBy(opening: string) {
  return [opening, '澄清答疑', '项目组成员']
}

it('keeps the bidders of a section secret although another one of its project shows them', async () => {
  const settings = [1, 0, 0, null].map((showPotentialBidder, at) => ({ bidSectionId: `${at}`, showPotentialBidder }))
  const bids = [LATER, LATER, EARLIER, EARLIER].map((bidEndTime, id) => ({
    id,
    bidSectionId: null,
    bidSectionName: `标段${id}`,
    bidEndTime,
  }))
  const { page } = await openBench(project, { step: 4, settings }, { getBidDocBaseInfoForProjectWorkBench: bids })
  expect(page.text().match(/标段\d/g)).toEqual(['标段0', '标段2'])
})

it('names the announcement to which links and changes belong, where several stand side by side', async () => {
  const announcements = ['甲', '乙'].map((noticeName, at) => ({ id: `${at}`, tenderNoticeId: `${at}`, noticeName }))
  const answers = { list: announcements }
  const { page } = await openBench(project, { step: 1 }, answers)
  const names = page.findAll('[role=group]').map((group) => group.attributes('aria-label'))
  expect(names.filter((name) => name === '甲' || name === '乙')).toEqual(['甲', '乙', '甲'])
})

it('shows under each material what its own suppliers have quoted', async () => {
  const materials = ['甲', '乙'].map((bidderName, at) => ({
    materialCode: `M${at}`,
    quotedPrice: 0,
    bidderList: [{ bidderName, quotedPrice: 100 * (at + 1) }],
  }))
  const settings = { evaluationMode: '2' }
  const { page } = await openBench(bidding, { step: 5, settings }, { getOpenBidMaterialInfo: materials })
  const blocks = page.findAll('.record-block').map((block) => block.text())
  expect(blocks).toEqual([expect.stringMatching(/M0.*0元.*甲.*1元/s), expect.stringMatching(/M1.*乙.*2元/s)])
  expect(blocks[1]).not.toContain('甲')
})

it.each([
  [bidding, { status: 1, startTime: EARLIER, endTime: LATER }, '竞价中'],
  [bidding, { status: 2, endTime: EARLIER }, '竞价结束'],
  [bidding, { status: 1, startTime: LATER }, '未竞价'],
  [bidding, { status: 4, startTime: EARLIER, endTime: EARLIER }, '竞价失败'],
  [supplier, { status: 1, startTime: EARLIER, endTime: LATER }, '竞价中'],
  [supplier, { status: '1', startTime: EARLIER, endTime: LATER }, '竞价中'],
  [supplier, { status: 1, startTime: LATER }, '未开始'],
])('tells the state of a bidding by the clock of the platform, case %#', async (bench, info, state) => {
  const answers = { getCompeteInfo: info, systemTime: Date.now() }
  const { shown } = await openBench(bench, { step: 6, base: { purchaseMode: 10 } }, answers)
  expect(Object.entries(shown()).find(([label]) => label.startsWith('竞价状态'))?.[1]).toBe(state)
})

it.each([
  [bidding, 1, 'view', '公告状态'],
  [bidding, 2, 'view', '邀请函状态'],
  [bidding, 7, 'queryReportByBidSectionId', '资审结果状态'],
  [bidding, 8, 'view', '公示状态:'],
  [project, 8, 'list', '公示状态'],
  [bidding, 9, 'queryListByBidSectionId', '状态'],
  [project, 10, 'getSupplierSolicitationResultAnnounceForProject', '公示状态'],
  [bidding, 4, 'getByBidSectionId', '通知状态'],
])('says that the purchaser is to approve, case %#', async (bench, step, call, label) => {
  const record = { id: '1', status: 22 }
  const settings = {
    ...{ haveWinBidCandidateAnnounce: 1, haveDataArchive: 1 },
    ...{ haveSolicitationResultAnnounce: 1, onlinePublishSurveyNotice: 1 },
  }
  const { shown } = await openBench(bench, { step, settings }, { [call]: bench === project ? [record] : record })
  expect(shown()[label]).toBe('采购人审批中')
})

it.each([
  [project, 9, 'getReturnListForProjectWorkBench', 6, '退还成功'],
  [project, 9, 'view', 7, '采购人与中标人签章完成'],
  [supplier, 4, 'getBidBondInfoForWorkBench', 6, '已不予退还'],
])('names also the last states of bonds and contracts, case %#', async (bench, step, call, status, state) => {
  const record = { id: '1', status, needBidbond: true }
  const settings = { needBidbond: true, haveContractRecord: 1 }
  const { page } = await openBench(bench, { step, settings }, { [call]: bench === project ? [record] : record })
  expect(page.text()).toContain(state)
})

it('takes the text "0" for no: a free document can be had, and a fee is not waived', async () => {
  const { page } = await openBench(supplier, {}, { queryTenderDocInfoByBidSectionId: { id: '1', sellDoc: '0' } })
  expect(page.text()).toContain('查看下载文件')
  const fee = await openBench(
    supplier,
    { step: 4, base: { freePlatformFee: '0' } },
    { getOrderByBidSectionId: { calType: 1, amount: 100 } },
  )
  expect(fee.titles()).toContain('平台使用费')
})

it.each([
  [1, 'getBidRegistrationBaseInfo', { qualified: '1' }, '合格'],
  [3, 'queryTenderDocInfoByBidSectionId', { sellDoc: '1', payStatus: '3' }, '查看下载文件'],
  [4, 'getBidBondInfoForWorkBench', { needBidbond: '1', bidBondType: '1', bidBondAmount: '80000' }, '800元'],
  [4, 'getBidBondInfoForWorkBench', { needBidbond: '1', bidBondType: '2', bidBondAmount: '150' }, '1.5%'],
  [8, 'getOrderListByBidSectionId', [{ type: '6', amount: '12345' }], '123.45 元'],
])(
  'tells suppliers what to pay, and gives what they paid for, by codes that come as texts, %i %s %j',
  async (...row) => {
    const [step, call, reply, told] = row
    const { page } = await openBench(supplier, { step }, { view: { isNeedRegistration: '1' }, [call]: reply })
    expect(page.text()).toContain(told)
  },
)

it.each([
  ['0', false],
  [null, true],
])('a registration that says %j about whether it is needed shows: %s', async (isNeedRegistration, shows) => {
  const answers = { view: { isNeedRegistration: '1' }, getBidRegistrationBaseInfo: { isNeedRegistration } }
  const { titles } = await openBench(supplier, { step: 1 }, answers)
  expect(titles().includes('报名资料递交情况')).toBe(shows)
})

it('keeps secret what a section tells of its bidders, also where the platform says so with a text', async () => {
  const list = ['0', '1'].map((viewSupplierInfo) => ({ bidSectionName: `标段${viewSupplierInfo}`, viewSupplierInfo }))
  const { page } = await openBench(project, { step: 4 }, { getPageByProject: { list } })
  expect(page.text().match(/标段\d/g)).toEqual(['标段1'])
})

it.each([
  ['清单有误', '采购单位拒绝签章 （清单有误）'],
  [null, '采购单位拒绝签章'],
])('tells why a purchaser refused to sign, where that is known: %s', async (remark, state) => {
  const document = { id: '1', tenderSignatureStatus: 4, remark }
  const { shown } = await openBench(bidding, {}, { queryTenderDocInfoByBidSectionId: document })
  expect(shown().采购人签章状态).toBe(state)
})

it.each([
  [3, 2, true],
  [2, 2, false],
  [3, undefined, false],
])('certifies a trade once its result (%s) is out, where the platform does so (%s)', async (status, createType, is) => {
  const { titles, sent } = await openBench(
    bidding,
    { step: 8, settings: { haveTradeCertificate: '1', tradeCertificateGenerateStep: 2 } },
    { getWinBidResultAnnounceBaseInfo: { status }, getByTenantId: { createType } },
  )
  expect(titles().includes('交易证明书')).toBe(is)
  expect(sent.filter(({ path }) => path.endsWith('getWinBidResultAnnounceBaseInfo'))).toHaveLength(1)
})

it("begins a supplier's answer to a survey once, however often its notice is seen", async () => {
  session.user.set({ accId: '1', accType: 1, userId: '1', subjectInfo: { id: '7' } })
  const { page, sent } = await openBench(
    supplier,
    { settings: { onlinePublishSurveyNotice: 1 } },
    { getByBidSectionId: { id: '5', surveyNoticeTitle: '踏勘', status: 3, issueTime: EARLIER } },
  )
  for (let times = 0; times < 3; times++) await page.find('nav > button').trigger('click')
  const begun = sent.filter(({ path }) => path.endsWith('initSurveyBidderResponse'))
  expect(begun.map(({ data }) => data)).toEqual([{ bidSectionId: '91', surveyNoticeId: '5' }])
})

it('tells a supplier that a survey still waits for the answer, also where the platform sends 0 as a text', async () => {
  const { shown } = await openBench(
    supplier,
    { step: 3, settings: { onlinePublishSurveyNotice: 1, needOnlineResponse: 1 } },
    {
      getByBidSectionId: { id: '5', surveyNoticeTitle: '踏勘', status: 3, issueTime: EARLIER },
      getResponseByBidSectionId: { status: '0' },
    },
  )
  expect(shown().是否参加).toBe('未响应')
})

it.each([
  ['0', false],
  [2, true],
])('knows from any setting but 0 that bids are handed in a second time, %j', async (backBidStatus, are) => {
  for (const [bench, title] of [
    [bidding, '二次回标'],
    [supplier, '竞价'],
  ] as const) {
    const { titles } = await openBench(bench, { step: 6, settings: { backBidStatus } })
    expect(titles().includes(title)).toBe(are)
  }
})

it('shows a supplier the framework agreement, of which only state and times are told', async () => {
  const base = { purchasePatternCode: 3 }
  const { shown } = await openBench(supplier, { step: 9, base }, { getTimeAndStatus: { agreementState: 7 } })
  expect(shown().状态).toBe('生效中')
})

it('shows the opening as a screen of its own, given only the section', async () => {
  const { shown, sent } = await openBench(openTender, { base: { purchaseMode: 4 } }, { getOpenBidInfo: { status: 2 } })
  expect([shown().开启状态, sent.some(({ path }) => path.endsWith('getProcessControlInfo'))]).toEqual(['开启中', true])
})

it('shows when a bidding began as its opening, of which the platform tells nothing else', async () => {
  const base = { purchaseMode: 10, purchaseType: 1 }
  const { shown } = await openBench(bidding, { step: 5, base }, { getCompeteInfo: { startTime: 1, participateNum: 3 } })
  expect(shown()).toMatchObject({ 开标时间: expect.stringMatching(/^1970/), 参与开标家数: '3家' })
})

it.each([
  [{ haveDoc: 0, bidQuoteForm: 1 }, undefined],
  [{ haveDoc: 1 }, '未递交'],
])('calls a file missing only where one has to be handed in: %j', async (settings, state) => {
  const file = { online: 1, status: 1 }
  const { shown } = await openBench(supplier, { step: 4, settings }, { getBaseInfoForWorkBench: file })
  expect(shown().文件递交状态).toBe(state)
})

it('says at the block itself that nothing has come, never counts what it does not know, and asks again', async () => {
  let isDown = true
  const { shown, page, tap } = await openBench(
    bidding,
    { step: 4, base: { viewSupplierInfo: true } },
    { bidderBidSimpleStatisticInfo: () => (isDown ? new TypeError('offline') : { giveUpNumber: 2 }) },
  )
  expect([shown().弃标家数, page.text()]).toEqual([undefined, expect.stringMatching(/供应商投标信息.*点击重试/)])
  isDown = false
  await tap('请求异常，点击重试')
  expect(shown().弃标家数).toBe('2 家')
})

it.each([
  ['purchaser', bidding],
  ['supplier', supplier],
])('makes no figure and no "no" of what the platform has not told a %s', async (_, bench) => {
  const base = {
    viewSupplierInfo: true,
    bidEndTime: EARLIER,
    purchaseMode: 22,
    solicitationStage: 1,
    showTrialInfo: true,
  }
  const settings = {
    ...{ needBidbond: true, showPotentialBidder: 1, onlinePublishSurveyNotice: 1, publishBidPremeetNotice: 1 },
    ...{ haveContractRecord: 1, haveDataArchive: 1, haveWinBidCandidateAnnounce: 1, haveWinBidResultAnnounce: 1 },
    ...{ publicControlPrice: 1, needOnlineResponse: 1, doubleEnvelope: 1 },
  }
  for (const step of [1, 2, 3, 4, 5, 6, 8, 9, 10]) {
    const { shown, page } = await openBench(bench, { step, base, settings })
    expect(Object.values(shown()).filter(Boolean)).toEqual([])
    expect(page.text()).toContain('暂无数据')
  }
})

it('shows a bond although the names of the payment ways did not come', async () => {
  const { shown } = await openBench(
    supplier,
    { step: 4 },
    {
      getBidBondInfoForWorkBench: { needBidbond: true, payType: 104, mustBasicAcc: true },
      getBidBondPaymentWay: new TypeError('offline'),
    },
  )
  expect(shown()).toMatchObject({ 保证金缴纳方式: '104', 保证金是否要求使用基本户缴纳: '必须基本户缴纳' })
})

it('never tells that a letter has no industry where only the names of industries did not come', async () => {
  const letter = { id: '7', industrySort: 'E48' }
  const answers = { view: letter, findAllMenus: { success: false } }
  const { shown } = await openBench(bidding, { step: 2 }, answers)
  expect(shown()).toMatchObject({ 国民经济分类: '…' })
})

it('asks for no committee and no meeting while it does not know the sections of the project', async () => {
  const settings = [{ haveMeetingReservation: 1, meetingReservationStep: 2 }]
  const refusal = { success: false, errMessage: '无权查看' }
  const { page, sent } = await openBench(project, { step: 4, settings }, { getWorkbenchBid: refusal })
  const asked = sent.map(({ path }) => path.split('/').at(-1))
  expect(asked).toContain('getWorkbenchBid')
  expect(asked).not.toContain('preViewPingBiaoHui')
  expect(asked).not.toContain('getProjectAppointments')
  expect(page.text()).toContain('无权查看，点击重试')
})

it.each([
  [bidding, 4, { needBidbond: true }, 'bidBondInfoForBidWorkBench', '系统繁忙，点击重试'],
  [project, 4, [{ needBidbond: true }], 'bidBondListForProjectWorkBench', '系统繁忙，点击重试'],
  [supplier, 4, {}, 'getBidBondInfoForWorkBench', '部分内容未能加载：系统繁忙，点击重试'],
  [supplier, 5, {}, 'getOpenBidInfo', '系统繁忙，点击重试'],
])(
  'never says that nothing is there where the platform refuses to tell, case %#',
  async (bench, step, settings, call, told) => {
    const { page } = await openBench(bench, { step, settings }, { [call]: { success: false, errMessage: '系统繁忙' } })
    expect(page.text()).toContain(told)
  },
)
