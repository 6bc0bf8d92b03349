import { describe, expect, it } from 'vitest'
import { NoReply, openScreens } from '@/kit'
import { openRecord } from '@/records/openRecord.testing'
import { session } from '@/session'
import directEntrust from '../project-direct-entrust-detail/direct-entrust-edit-detail'
import bidDetails from './bid-details'
import afterQualification from './pre-post-bid'
import project, { withFee } from './project-approval-component'

it.each([
  [10, 'CG-0011', null, true],
  [21, 'CG-0013', null, true],
  [22, 'CG-0012', true, null],
  [1, 'CG-001', null, true],
])('a project of way %s is read by form %s', async (purchaseMode, form, collectProcess, purchaseSource) => {
  const getById = { id: '9', purchaseMode, qualificationExaminationType: 1 }
  const { sent } = await openRecord(
    project,
    { businessId: '9' },
    { getById, getList: [], getInviteScopeByBusinessId: [] },
  )
  const asked = (end: string) => sent.filter(({ path }) => path.endsWith(end)).map(({ data }) => data)
  expect(asked('getListByStageId').map(({ formCode, stage }) => [formCode, stage])).toContainEqual([form, 1])
  expect(asked('getInviteScopeByBusinessId')[0]).toMatchObject({ collectProcess, purchaseSource })
})

it('tells who may take part, also where the platform has arranged the form', async () => {
  const config = { propsValue: 'scope', propsLabel: 'label', propsChlidren: 'childInfo' }
  const channel = { allowsChannel: '2', supplierManageSettingVos: [{ stageId: '21', stageName: '合格供应商' }] }
  const { shown } = await openRecord(
    project,
    { businessId: '9' },
    {
      getById: { id: '9', publicScope: [['2', '21']] },
      getList: [],
      getInviteScopeByBusinessId: [channel],
      getListByStageId: [{ extensions: JSON.stringify({ key: 'publicScope', config }) }],
    },
  )
  expect(shown()['公开/邀请范围']).toBe('采购单位认证供应商/合格供应商')
})

it('hands a section over with what its screen reads', async () => {
  const getById = {
    id: '9',
    purchaseMode: 1,
    purchaseType: 2,
    tradeModeId: '11',
    purchaseProjectTypeName: 'A&B',
    tenderDocChargeType: 1,
  }
  const { tap } = await openRecord(
    project,
    { businessId: '9', prefix: 'superviseSystem' },
    { getById, getList: [{ id: '91', bidSectionName: '一标段', projectStage: 3 }] },
  )
  await tap('标段/包信息')
  await tap('查看详情')
  expect(openScreens().at(-1)!.query).toMatchObject({
    bidSectionId: '91',
    purchaseMethod: '2',
    chargeType: '1',
    tradeDomainId: '11',
    purchaseProjectTypeName: 'A&B',
    prefix: 'superviseSystem',
  })
})

it.each([
  [{ tenderDocChargeType: 1, sellDoc: true, docPrice: 5 }, undefined, { sellDoc: '', docPrice: 0, preDocPrice: 0 }],
  [{ tenderDocChargeType: 3, sellDoc: true }, { hasDocFee: 2 }, { sellDoc: true }],
  [{ tenderDocChargeType: 3, sellDoc: true }, { hasDocFee: 0, fixedAmount: 9 }, { sellDoc: false }],
  [
    { tenderDocChargeType: 3, feeRuleConfig: 2 },
    { hasDocFee: 1, fixedAmount: 9 },
    { sellDoc: true, docPrice: 9 },
  ],
])('documents of %j with %j cost %j', (record, fee, cost) => {
  expect(withFee(record, fee && { docFeeOption: [], ...fee })).toMatchObject(cost)
})

it.each([
  ['10', '', '', '标段/包详情-竞价', ['标段/包信息-竞价']],
  ['1', '1', '1', '项目立项标段/包详情-预审', ['标段/包信息-资格预审阶段']],
  ['1', '1', '2', '标段/包详情-预审', ['标段/包信息-资格预审阶段', '标段/包信息-资格后审阶段']],
  ['1', '2', '3', '标段/包详情-后审', ['标段/包信息']],
  ['21', '', '3', '标段/包详情-后审', ['标段/包信息']],
  ['10', '1', '2', '标段/包详情-预审', ['标段/包信息-竞价', '标段/包信息-资格后审阶段']],
])(
  'way %s, examination %s, stage %s opens %s',
  async (purchaseMode, qualificationExaminationType, projectStage, title, cards) => {
    const { page } = await openRecord(bidDetails, { purchaseMode, qualificationExaminationType, projectStage })
    expect(page.text()).toContain(title)
    for (const card of cards) expect(page.findAll('h2').map((heading) => heading.text())).toContain(card)
  },
)

describe('purchasing failed sections again', () => {
  const query = { projectMethodType: 'rePurchase', bidSectionIds: '91,92' }
  const made = (sent: { path: string; data: unknown }[]) =>
    sent.filter(({ path }) => path.endsWith('rePurchase')).map(({ data }) => data)

  it('makes their project when asked to, and shows it', async () => {
    const answers = { rePurchase: '9', getById: { id: '9' }, getList: [] }
    const { sent, tap } = await openRecord(directEntrust, query, answers)
    expect(sent).toEqual([])
    await tap('确定')
    expect(made(sent)).toEqual([{ bidSectionIds: ['91', '92'] }])
    const { query: shown } = openScreens().at(-1)!
    expect(shown).toEqual({ businessId: '9', purchaseProjectId: '9' })
  })

  it.each([
    ['is lost, also with the page', new NoReply()],
    ['does not name it', null],
  ])('makes no second one when the answer %s', async (how, rePurchase) => {
    session.user.set({ userId: how, accId: '1', accType: 2 })
    const { page, sent, tap } = await openRecord(directEntrust, query, { rePurchase })
    await tap('确定')
    const again = await openRecord(directEntrust, query)
    for (const shown of [page, again.page]) {
      expect(shown.text()).toContain('新项目可能已经创建')
      expect(shown.text()).not.toContain('确定')
    }
    expect(made(sent)).toHaveLength(1)
  })
})

it('reads the materials of a section in the units of their columns', async () => {
  const price = { columnNameCn: '预估单价', columnNameEn: 'price', unit: '元', fieldType: 1 }
  const amount = { columnNameCn: '预估金额(万元)', columnNameEn: 'amount', unit: '万元', fieldType: 1 }
  const section = { materialDetailList: [{ price: 150500, extMap: { amount: 1_000_000 } }] }
  const { shown } = await openRecord(
    afterQualification,
    { bidSectionId: '91' },
    { getPre2PostById: section, getMaterialDetailFormInfo: { columnInfos: [price, amount] } },
  )
  expect(shown()).toMatchObject({ '预估单价（元）': '1505', '预估金额(万元)': '1' })
})

it.each([
  ['md7', { id: 'md7' }],
  ['0', { id: '0', purchaseProjectType: '21' }],
])('asks for the columns of a section by their id, else for those of its kind of project (%s)', async (id, query) => {
  const { sent } = await openRecord(
    afterQualification,
    { bidSectionId: '91', projectMethod: '21' },
    { getPre2PostById: { materialDetailDefinitionId: id } },
  )
  expect(sent.find(({ path }) => path.endsWith('getMaterialDetailFormInfo'))!.data).toEqual(query)
})

it('names the ways to pay a bond also where the platform lists none to choose from', async () => {
  const bidBondPayType = [{ id: 1, name: '现金', childInfo: [{ id: 11, name: '转账' }] }]
  const { shown } = await openRecord(
    afterQualification,
    { bidSectionId: '91' },
    { getPre2PostById: { needBidbond: true, bidBondPayType, bidBondPayMethod: [] } },
  )
  expect(shown()['保证金缴纳方式']).toBe('现金/转账')
})
