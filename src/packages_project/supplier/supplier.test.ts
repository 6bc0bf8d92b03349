import { describe, expect, it } from 'vitest'
import { textOf } from '@/kit/app.testing'
import { openRecord } from '@/records/openRecord.testing'
import host from '../pages/staps-supplier-bid-detials/go-bid-detail'
import question from '../pages/staps-supplier-bid-detials/clarify-question-detail'

const open = (busType: string, query: object, answers: object) =>
  openRecord(host, { busType, bidSectionId: '31', id: '7', ...query }, { findAllMenus: [], ...answers })

it.each([
  ['BondBack', '保证金退还'],
  ['tenderFile', '标段详情'],
  ['', '标段详情'],
])('says that there is nothing for "%s"', async (busType, title) => {
  const { page, sent } = await open(busType, {}, {})
  expect(page.get('h1').text()).toBe(title)
  expect(page.text()).toContain('没有数据')
  expect(sent.filter(({ path }) => path.includes('/tb/'))).toEqual([])
})

describe('what was handed in', () => {
  const bid = { id: '7', status: 1, technicalBidId: 't', doubleEnvelopeFileId: 'd', quotedPrice: 150 }
  const answers = {
    getBaseInfoById: { contactNumber: '0749' },
    getBidDocDetailByBidSectionId: {},
    queryTenderDocInfoByBidSectionId: {},
    getBidDocDetail: bid,
    getQualificationBidDocDetail: bid,
    getMaterialDetailForm: { columnInfos: [{ columnNameEn: 'grade', columnNameCn: '等级' }] },
    getBidDocMatterInfo: [{ grade: 'B', quotedUnitPrice: 3, extMap: { grade: 'A' } }],
  }

  it.each([
    [{ haveDoc: 1, haveProjectDetail: 1 }, { purchaseMode: 7 }, ['上传投标文件', '总价（元）'], ['投标/响应']],
    [{ haveDoc: 1, haveProjectDetail: 1 }, { purchaseMode: 1 }, ['报价明细', '报价总价（元）'], ['总价（元）']],
    [{ haveDoc: 1, haveBillOfQuantities: 1 }, {}, ['上传报价文件'], ['第二信封', '报价明细']],
    [
      { haveDoc: 1, haveProjectDetail: 1, haveBillOfQuantities: 1 },
      { projectStage: 2 },
      ['上传预审申请文件'],
      ['报价明细', '上传报价文件'],
    ],
    [{ haveDoc: 0, bidQuoteForm: 1, haveProjectDetail: 1 }, {}, ['投标/响应', '含税单价(元)', '1等级A'], ['上传时间']],
  ])('is told as the section asks for it: %j %j', async (getProcessControlInfo, query, shown, hidden) => {
    const { page } = await open('TenderFile', query, { ...answers, getProcessControlInfo })
    const labels = page.findAll('h2, .qk-row, .record-block header').map((each) => textOf(each).replace(/\s/g, ''))
    for (const text of shown) expect(labels.some((label) => label.startsWith(text))).toBe(true)
    for (const text of hidden) expect(labels.some((label) => label.startsWith(text))).toBe(false)
  })

  it('can be read although its materials were refused', async () => {
    const getProcessControlInfo = { haveDoc: 0, bidQuoteForm: 1, haveProjectDetail: 1 }
    const { shown } = await open(
      'TenderFile',
      {},
      { ...answers, getProcessControlInfo, getBidDocMatterInfo: { success: false } },
    )
    expect(shown()).toMatchObject({ '报价（元）': '1.5' })
  })

  it.each(['getBidDocDetailByBidSectionId', 'queryTenderDocInfoByBidSectionId'])(
    'can be read although nothing came from %s',
    async (call) => {
      const getProcessControlInfo = { haveDoc: 1 }
      const { page, shown } = await open(
        'TenderFile',
        {},
        { ...answers, getProcessControlInfo, [call]: new Error('offline') },
      )
      expect(shown()).toMatchObject({ '报价（元）': '1.5', 下载回执: '打印回执' })
      expect(page.text()).toContain('点击重试')
    },
  )

  it('has a receipt, made for the date exactly as the file service gave it', async () => {
    const { page, sent, tap } = await open(
      'TenderFile',
      {},
      {
        ...answers,
        getProcessControlInfo: { haveDoc: 1 },
        getBidDocDetailByBidSectionId: { doubleEnvelope: 1 },
        generatorDownloadInfo: [
          { fileName: '回执.pdf', downLoadUrl: 'https://files/1.pdf', createTime: '1709280305000' },
        ],
        printReceipt: 'receipt',
      },
    )
    await tap('打印回执')
    const asked = sent.find(({ path }) => path.endsWith('printReceipt'))!
    expect(asked.data).toEqual({ uploadTime: '1709280305000', doubleEvenlopeUploadTime: '1709280305000', id: '7' })
    expect(sent.at(-1)!.data).toMatchObject({ pathId: 'receipt' })
    expect(page.get('.qk-files').text()).toContain('回执.pdf')
  })
})

it.each([
  [
    { payType: 104, bidBondType: 1, bidBondAmount: 150 },
    { 保证金金额: '1.5元', 保证金缴纳形式: '保函' },
    ['缴纳详情', '递交记录'],
  ],
  [{ payType: 105, bidBondType: 2, bidBondAmount: 200 }, { 不低于投标报价: '2%', 保证金缴纳形式: '105' }, ['基本信息']],
  [{ payType: 103 }, { 交易金额: '--' }, ['递交记录', '保证金金额']],
  [{ payType: '106', payAmount: 50 }, { 交易金额: '0.5元', 来款金额: '1.23' }, ['基本信息']],
])('a bond reads by the way in which it was paid: %j', async (getBidBondPaymentDetail, rows, hidden) => {
  const { page, shown } = await open(
    'BidBondPayment',
    {},
    {
      getBidBondPaymentDetail,
      getBidInfo: {},
      getBidBondPaymentWay: [{ code: '104', name: '保函' }],
      getBindPayments: [{ amount: 123 }],
      getConfirmRecord: [{ confirmResult: 2 }],
    },
  )
  expect(shown()).toMatchObject({ ...rows, 审核结果: '确认不通过' })
  const titles = page.findAll('h2').map((title) => title.text())
  for (const text of hidden) expect(titles.concat(Object.keys(shown()))).not.toContain(text)
})

it('a bond can be read before it is paid, though there is no record of it yet', async () => {
  const getBidInfo = { purchaseProjectName: '管廊', bidBondEndTime: 1709280300000 }
  const answers = { getBidInfo, getBidBondPaymentWay: [], getBindPayments: [], getConfirmRecord: [] }
  const { page, shown } = await open('BidBondPayment', {}, { ...answers, getBidBondPaymentDetail: { success: false } })
  expect(shown()).toMatchObject({ 项目名称: '管廊', 截标时间: expect.stringContaining('2024-03-01') })
  expect(page.text()).not.toContain('保证金状态')
})

it.each([
  ['TenderFile', { getBaseInfoById: { purchaseProjectName: '管廊' }, getBidDocDetailByBidSectionId: {} }, '管廊'],
  ['BidBondPayment', { getBidInfo: {}, getBidBondInfoForWorkBench: { bidBondType: 1, bidBondAmount: 150 } }, '1.5元'],
  ['RegistrationInformation', {}, '递交报名资料'],
])('%s can be read before anything was handed in', async (busType, answers, told) => {
  const refusal = { success: false }
  const calls = ['getBidDocDetail', 'getBidBondPaymentDetail', 'getBindPayments', 'getBidRegistrationDetail']
  const refused = Object.fromEntries([...calls, 'getConfirmRecord'].map((call) => [call, refusal]))
  const query = { id: undefined }
  const { page } = await open(busType, query, { getProcessControlInfo: {}, ...refused, ...answers })
  expect(page.text()).toContain(told)
  expect(page.text()).not.toContain('重试')
})

it.each([
  ['TenderNotice', 'view', { showType: 1, purchaseProjectName: '管廊' }],
  ['FileClarifyQuestionList', 'getEnquireProblemList', { list: [{ enquireTitle: '管廊' }] }],
])('%s can be read also where the platform does not say that it accepts', async (busType, call, data) => {
  const { page } = await open(busType, {}, { [call]: Response.json({ data }) })
  expect(page.text()).toContain('管廊')
})

it.each([
  ['0', false],
  ['2', true],
])('a registration with the setting %s shows its review: %s', async (isNeedRegistration, isReviewed) => {
  const answers = { getBidRegistrationDetail: {}, getConfirmRecord: [{ submitter: '陈', confirmResult: 3 }] }
  const { shown } = await open('RegistrationInformation', { isNeedRegistration }, answers)
  expect(shown()).toMatchObject({ 提交人: '陈', ...(isReviewed && { 操作结果: '撤回' }) })
  expect('操作结果' in shown()).toBe(isReviewed)
})

describe('questions', () => {
  it('are filtered by what is confirmed, and lead to their answers', async () => {
    const answers = {
      getEnquireProblemList: { list: [{ id: '5', enquireTitle: '单位', enquireType: 1, auditStatus: 1 }] },
    }
    const { sent, shown, tap } = await open('FileClarifyQuestionList', { enquireType: 1 }, answers)
    expect(shown()).toMatchObject({ 答疑标题: '单位', 提交状态: '已提交', 答疑澄清结果: '未答复' })
    await tap('筛选')
    await tap('预审文件')
    expect(sent).toHaveLength(1)
    await tap('确定')
    expect(sent.at(-1)!.data).toMatchObject({ bidSectionId: '31', enquireType: '1', tenderDocType: 1, pageNum: 1 })
  })

  it.each([
    [{ auditStatus: 0 }, '未提交', '未答复'],
    [{ auditStatus: 2 }, '已提交', '未答复'],
    [{ auditStatus: 2, replyTime: 1709280300000 }, '已提交', '已答复'],
    [{ auditStatus: 3 }, '已提交', '已答复'],
  ])('in the state %j read %s, %s', async (question, 提交状态, 答疑澄清结果) => {
    const answers = { getEnquireProblemList: { list: [question] } }
    const { shown } = await open('FileClarifyQuestionList', { enquireType: 1 }, answers)
    expect(shown()).toMatchObject({ 提交状态, 答疑澄清结果 })
  })

  it.each([
    [1, 1, '预审文件'],
    [1, 3, '招标文件'],
    [2, 1, '采购公告'],
    [3, 3, '邀请函'],
  ])('of the type %i at stage %i are about %s', async (enquireType, projectStage, subject) => {
    const answers = { getEnquireDetailById: { replyContent: '以图纸为准' }, getBidSectionBaseInfo: {} }
    const { page, shown } = await openRecord(
      question,
      { id: '5', bidSectionId: '31', enquireType, projectStage },
      answers,
    )
    expect(shown()).toMatchObject({ 澄清类型: subject })
    expect(page.text()).toContain('以图纸为准')
  })
})

describe('documents', () => {
  it.each([
    [1, 1, '预审文件附件'],
    [3, 2, '招标文件附件'],
  ])('of stage %i are asked for as type %i', async (projectStage, docType, label) => {
    const queryTenderDocInfoAndChangeList = {
      tenderDocInfoVO: { fileId: 'plain', signatureFileId: ['signed'] },
      changeAddendumFileVOList: [{ fileType: 2, versionNumber: 2, signatureFileId: null, fileId: 'changed' }],
    }
    const { sent, shown } = await open(
      'FileDown',
      { projectStage },
      { queryTenderDocInfoAndChangeList, getBaseInfoById: {} },
    )
    expect(sent.find(({ path }) => path.endsWith('ChangeList'))!.data).toMatchObject({
      docType: String(docType),
      matterType: '1',
    })
    expect(shown()).toMatchObject({ [label]: '--', '变更/补遗类型': '澄清补遗', 版本号: '第2次' })
    const groups = sent.filter(({ path }) => path.endsWith('generatorDownloadInfo')).map(({ data }) => data.pathId)
    expect(groups).toEqual(['signed', 'changed'])
  })

  it('that only a PC reads say so', async () => {
    const answers = {
      queryTenderDocInfoAndChangeList: { tenderDocInfoVO: { useBraidTool: true, fileName: '招标.zbs' } },
    }
    const { page, tap } = await open('FileDown', {}, { ...answers, getBaseInfoById: {} })
    await tap('招标.zbs')
    expect(page.get('.sheet-head').text()).toContain('请到PC端下载')
  })

  it.each([
    ['inventory', '工程量清单文件', '工程量清单', '1'],
    ['tenderPriceControl', '控制价文件', '控制价文件', '2'],
    [undefined, '控制价文件', undefined, undefined],
  ])('to calculate by: %s', async (fileType, title, changed, type) => {
    const { page, sent, shown } = await open(
      'InventoryAndPriceControlDown',
      { fileType },
      {
        getBaseInfoById: {},
        getInventoryDocById: {},
        getTenderPriceControlById: {},
        getInventoryControlChangeByBidSectionId: { list: [{ type: 1 }] },
      },
    )
    expect(page.get('h1').text()).toBe(title)
    expect(shown().变更类型).toBe(changed)
    expect(sent.find(({ path }) => path.endsWith('ChangeByBidSectionId'))?.data.type).toBe(type)
  })

  it.each([
    ['inventory', 1, 'bill'],
    ['inventory', 2, 'price'],
    ['inventory', '1,2', 'bill'],
    ['tenderPriceControl', '1,2', 'price'],
  ])('in its corrected form: %s, after a change of %s', async (fileType, type, file) => {
    const changes = { list: [{ type, inventoryFileId: 'bill', controlPriceFileId: 'price' }] }
    const answers = { getBaseInfoById: {}, getInventoryDocById: {}, getTenderPriceControlById: {} }
    const { sent } = await open(
      'InventoryAndPriceControlDown',
      { fileType },
      { ...answers, getInventoryControlChangeByBidSectionId: changes, generatorDownloadInfo: [] },
    )
    expect(sent.flatMap(({ data }) => data?.pathId ?? [])).toEqual([file])
  })
})

describe('what was published', () => {
  const section = { bidSectionId: '31', competeMode: 3, roundNumber: 1, competeRoundList: [{ round: 1, duration: 30 }] }

  it.each([
    [
      { compete: true, bidSectionList: [section] },
      {},
      { 轮次: '1', '第1轮竞价时长（分钟）': '30' },
      ['每轮竞价间隔时间', '协议期限'],
    ],
    [
      { compete: true, purchasePatternCode: 3, bidSectionList: [{ competeMode: 1, protocolTerm: 400 }] },
      {},
      { 协议期限: '1.09', '竞价时长（分钟）': '--' },
      ['轮次'],
    ],
    [
      { bidSectionList: [{ haveDoc: '1', sellDoc: false }] },
      {},
      { '文件发售金额(元)': '免费获取' },
      ['澄清截止时间', '报名开始时间'],
    ],
    [{ bidSectionList: [{ sellDoc: '1', docPrice: 50000 }] }, {}, { '文件发售金额(元)': '500' }, []],
    [
      { bidSectionList: [{ sellDoc: true }] },
      { purchaseMode: '22' },
      {},
      ['文件发售金额(元)', '标段/文件获取地点', '文件获取开始时间'],
    ],
    [
      { tenderOrganizeForm: 1, bidSectionList: [{ isNeedRegistration: '0', allowUnionEnterprise: '0' }] },
      { projectStage: 1 },
      { 是否接收联合体投标: '否' },
      ['代理机构', '代理机构名称', '报名开始时间'],
    ],
  ])('an announcement tells the terms of its sections: %j %j', async (view, query, rows, hidden) => {
    const { shown } = await open('TenderNotice', query, { view: { showType: 1, ...view }, getMaterialDetailForm: {} })
    expect(shown()).toMatchObject(rows)
    for (const label of hidden) expect(Object.keys(shown())).not.toContain(label)
  })

  it.each([
    [
      { compete: true, competeMode: 3, competeType: 1, setRange: true, setStartPrice: '0', setDelay: '0' },
      {},
      { '价格梯度(元)': '0', '竞价时长（分钟）': '--' },
      ['轮次', '起始价(元)', '延时时长（分钟）'],
    ],
    [
      { compete: true, competeMode: 3, competeRoundList: [{ round: 1, duration: 45 }] },
      {},
      { '竞价时长（分钟）': '45' },
      ['轮次', '第1轮竞价时长（分钟）'],
    ],
    [
      { zbwjIsSell: 0, tenderDocGetMethod: 2, protocolTerm: 730, allowUnionEnterprise: '0' },
      {},
      { 协议期限: '2年', 联合体投标: '不允许', '文件发售金额(元)': '免费获取' },
      ['开标地点', '文件发售开始时间', '联合体要求'],
    ],
    [{ allowUnionEnterprise: 1, unionEcterpriseReson: '不超过两家' }, {}, { 联合体要求: '不超过两家' }, []],
    [{ tenderOrganizeForm: 1 }, { purchaseMode: '21' }, {}, ['采购范围', '开标时间', '招标代理机构']],
  ])('a letter tells the terms of its section: %j %j', async (view, query, rows, hidden) => {
    const { shown } = await open('BidInviteLetter', query, {
      view: { showType: 1, ...view },
      getMaterialDetailForm: {},
    })
    expect(shown()).toMatchObject(rows)
    for (const label of hidden) expect(Object.keys(shown())).not.toContain(label)
  })

  it('a section whose columns are refused hides the materials of no other', async () => {
    const section = (bidSectionId: string) => ({ bidSectionId, materialDetailList: [{ grade: `${bidSectionId}级` }] })
    const { page } = await open(
      'TenderNotice',
      {},
      {
        view: { showType: 1, compete: true, bidSectionList: [section('A'), section('B')] },
        getMaterialDetailForm: ({ bidSectionId }: { bidSectionId: string }) =>
          bidSectionId === 'A'
            ? { success: false, errMessage: '无权限' }
            : { columnInfos: [{ columnNameEn: 'grade', columnNameCn: '等级' }] },
      },
    )
    expect(page.text()).toContain('B级')
    expect(page.text()).toContain('无权限')
  })

  it.each([
    ['TenderNotice', 'view', 'showType'],
    ['BidInviteLetter', 'view', 'showType'],
    ['CandidateAnnounce', 'view', 'showType'],
    ['WinBidResultAnnounce', 'getAnnounceInfo', 'announceType'],
  ])('%s shows a text of its own alone', async (busType, address, kind) => {
    const { page } = await open(busType, {}, { [address]: { [kind]: 2, content: '<p>正文</p>' } })
    expect(page.get('.record').text()).toBe('正文')
  })

  it('a letter that names no way to show it, and has no text, shows its facts', async () => {
    const { shown } = await open('BidInviteLetter', {}, { view: { purchaseProjectName: '综合管廊工程' } })
    expect(Object.values(shown())).toContain('综合管廊工程')
  })

  it('candidates each have their own quotes', async () => {
    const candidates = [
      { bidderName: '甲', multipleQuoteInfo: [{ var: '年费', value: '5' }] },
      { bidderName: '乙', multipleQuoteInfo: [{ var: '单次', value: '6' }] },
    ]
    const { shown } = await open('CandidateAnnounce', {}, { view: { showType: 1, multipleQuote: true, candidates } })
    expect(shown()).toMatchObject({ 年费: '5', 单次: '6' })
    expect('投标报价(元)' in shown()).toBe(false)
  })

  it.each([
    [{ quotedPrice: 123400 }, '1234'],
    [{ quotedPrice: 123400, unit: 3 }, '1234万元', true],
    [{ quotedPrice: 123400, currency: 2 }, '1234 美元', true],
    [{ quotedPrice: 0 }, '--', true],
  ])('a candidate who has quoted %j reads %s', async (offer, price, multipleCurrency = false) => {
    const view = { showType: 1, multipleCurrency, candidates: [offer] }
    const answers = { view, circleFindAllByDictTypeCode: [{ dictCode: '2', dictName: '美元' }] }
    const { shown } = await open('CandidateAnnounce', {}, answers)
    expect(shown()['投标报价(元)']).toBe(price)
  })

  const offer = { winBidPrice: 123400, currency: 2 }
  it.each([
    [1, { bidInfoListVOList: [offer] }],
    [3, { winInfoVOList: [{ matterVOList: [offer] }] }],
  ])('a result of form %i says in which currency it is', async (winBidForm, offers) => {
    const getAnnounceInfo = { announceType: 1, winBidForm, ...offers }
    const answers = { getAnnounceInfo, circleFindAllByDictTypeCode: [{ dictCode: '2', dictName: '美元' }] }
    const { shown } = await open('WinBidResultAnnounce', {}, answers)
    expect(shown()['成交金额（元）']).toBe('1234 美元')
  })

  it('a result without a form of award names neither winners nor prices', async () => {
    const getAnnounceInfo = { announceType: 1, bidInfoListVOList: [{ bidderName: '磐石建筑', winBidPrice: 100 }] }
    const { page } = await open('WinBidResultAnnounce', {}, { getAnnounceInfo })
    expect(page.text()).toContain('项目概况')
    expect(page.text()).not.toMatch(/磐石建筑|结果信息/)
  })

  it.each([2, 4])('a result of form %i has no price, but its winners and files', async (winBidForm) => {
    const getAnnounceInfo = { announceType: 1, winBidForm, bidInfoListVOList: [{ bidderName: '磐石建筑' }] }
    const { shown } = await open('WinBidResultAnnounce', {}, { getAnnounceInfo })
    expect(shown()).toMatchObject({ 候选人: '磐石建筑', 公示PDF: '--' })
    expect(shown()).not.toHaveProperty('成交金额（元）')
  })

  it('results stand under the labels of the first, whatever their keys are called', async () => {
    const bidInfoListVOList = [
      {
        bidderName: '甲',
        multipleQuoteInfo: [
          { key: 'bidderName', var: '年费', value: '5' },
          { key: 'b', var: '单次', value: '6' },
        ],
      },
      { bidderName: '乙', multipleQuoteInfo: [{ key: 'b', value: '7' }] },
    ]
    const record = { announceType: 1, winBidForm: 1, multipleQuote: true, purchasePatternCode: 3, bidInfoListVOList }
    const { page } = await open('WinBidResultAnnounce', { purchaseMode: 10 }, { getAnnounceInfo: record })
    expect(page.text()).toContain('入围结果信息')
    expect(page.text()).not.toContain('评标时间')
    const blocks = page.findAll('.record-block').map((block) => block.text().replace(/\s/g, ''))
    expect(blocks).toEqual(['1入围供应商甲年费5单次6', '2入围供应商乙年费--单次7'])
  })

  it.each([
    [2, ['物料编码', '成交金额合价（元）', '报价说明'], ['工程量']],
    [1, ['项目编码', '工程量', '估算金额(万元)'], ['成交金额合价（元）']],
  ])('results by material name what a project of type %i buys', async (purchaseProjectType, there, hidden) => {
    const record = { announceType: 1, winBidForm: 3, purchaseProjectType, winInfoVOList: [{ matterVOList: [{}] }] }
    const { shown } = await open('WinBidResultAnnounce', {}, { getAnnounceInfo: record })
    expect(Object.keys(shown())).toEqual(expect.arrayContaining(there))
    for (const label of hidden) expect(Object.keys(shown())).not.toContain(label)
  })
})

it('a notice counts as fetched only when the platform says exactly so', async () => {
  const answers = { getWinBidResultNoticeBidInfo: {}, getNoticeBaseInfo: { isDownLoadFile: 'true' } }
  expect((await open('WinBidResultBook', {}, answers)).shown().下载状态).toBe('未下载')
})

it.each([
  [{ signStatus: 2, agreementFileId: 'own' }, true],
  [{ signStatus: 1, agreementFileId: 'own' }, false],
])('an agreement %j shows its signed file: %s', async (view, isSigned) => {
  const query = { qualificationExaminationType: 1, projectStage: 3, stage: '3' }
  const { page, sent } = await open('FrameworkAgreementDetail', query, {
    view,
    getProcessControlInfo: { onlineSignProtocol: 1 },
  })
  const forms = sent
    .filter(({ path }) => path.endsWith('getListByStageId'))
    .map(({ data }) => [data.formCode, data.stage])
  expect(forms).toEqual(['TB-1104', 'TB-1106', 'TB-1107'].map((code) => [code, 2]))
  expect(page.findAll('.qk-card').at(-1)!.text().includes('框架协议')).toBe(isSigned)
})
