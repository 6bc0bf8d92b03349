import { omit } from 'es-toolkit'
import { expect, test } from 'vitest'
import { setOptions } from './choices'
import { complete } from './definition'
import { createField } from './fields'
import type { FieldConfig } from './kinds'
import { applyRule, type FormModel, type FormOptions } from './rules'
import { getDefaultFormByCode, loadForms } from './table'
import { getExtra } from './unread'

const forms = Object.values(await loadForms())
const codes = forms.flatMap(({ codeList, preset }) => (preset ? codeList : []))
const known = new Map(
  await Promise.all(codes.map(async (code) => [code, complete(code, await getDefaultFormByCode(code))] as const)),
)
const fieldsOf = (code: string) => known.get(code)!

test('no two forms share a code, and one without a form is refused', async () => {
  expect(new Set(codes).size).toBe(codes.length)
  await expect(getDefaultFormByCode('cg-001')).rejects.toThrow('code 不存在，请仔细检查')
  await expect(getDefaultFormByCode('L001')).rejects.toThrow('表单配置获取失败')
})

test('each rule is for a field that some form has', () => {
  const keys = forms.flatMap(({ preset }) => preset?.preset.map(({ key }) => key))
  const ruled = forms.flatMap(({ rule }) => Object.keys(rule ?? {}))
  expect(ruled.filter((key) => !keys.includes(key))).toEqual([])
})

test.each(codes)(
  '%s has fields, and none of its rules fails before anything has arrived or where all lists are empty',
  (code) => {
    const fields = fieldsOf(code)
    expect(fields.length).toBeGreaterThan(1)
    const options = Object.fromEntries(
      fields.flatMap((field) => Object.keys(field.rule.load ?? {}).map((option) => [option, []])),
    )
    for (const field of fields) {
      applyRule(field.config, field.rule, {}, {})
      applyRule(field.config, field.rule, {}, options)
    }
  },
)

test('each field can be made again of its declaration and what it has beyond that', async () => {
  for (const code of codes) {
    const { preset } = await getDefaultFormByCode(code)
    for (const field of fieldsOf(code)) {
      const declaration = preset.find(({ key }) => key === field.key)!
      expect(createField(code, declaration, getExtra(field, declaration))).toEqual(omit(field, ['rule']))
    }
  }
})

const BY_BANK = {
  bidBondCascaderProps: { value: 'id', children: 'childInfo' },
  bidBondBase: {
    bidBondPayMethod: [
      { id: '1', type: '1' },
      { id: '2', type: '2' },
    ],
  },
}
const HALF_A_MILLION = { transPurchase: false, bidSectionBudget: 50, currency: '1', unit: '3' }
const WITH_QUANTITIES = { haveDoc: 1, tenderDocGetMethod: 1, haveBillOfQuantities: 1 }

test.each<[string, string, FormModel, FormOptions, FieldConfig]>([
  [
    'CG-001',
    'purchaseProjectCode',
    {},
    { projectNumberWay: false },
    { disabled: true, placeholder: '自动生成无需填写' },
  ],
  [
    'CG-001',
    'purchaseProjectCode',
    {},
    { projectNumberWay: true },
    { disabled: false, required: true, placeholder: '请填写项目编号' },
  ],
  ['CG-005', 'bidSectionCode', {}, {}, { disabled: false, required: false }],
  ['CG-001', 'tenderDocChargeType', {}, {}, { hide: false }],
  ['CG-001', 'tenderDocChargeType', { hasDocFee: null }, {}, { hide: true }],
  ['CG-001', 'docPrice', { tenderDocChargeType: 3, sellDoc: 'true' }, {}, { hide: true }],
  ['CG-001', 'docPrice', { tenderDocChargeType: 3, sellDoc: true }, {}, { hide: false }],
  [
    'CG-001',
    'accordingLawTender',
    {},
    {},
    {
      options: [
        { code: true, name: '依法' },
        { code: false, name: '非依法' },
      ],
    },
  ],
  [
    'PL-0001',
    'accordingLawTender',
    { lawNameList: [] },
    {},
    {
      options: [
        { code: true, name: '依法' },
        { code: false, name: '非依法' },
      ],
    },
  ],
  ['CG-002', 'tenderAgencyName', { tenderOrganizeForm: 2 }, {}, { hide: false }],
  ['CG-002', 'tenderAgencyName', { tenderOrganizeForm: 1 }, {}, { hide: true }],
  ['CG-006', 'publicControlPrice', { ...WITH_QUANTITIES, needControlPrice: 1 }, {}, { hide: true }],
  ['CG-006', 'publicControlPrice', { ...WITH_QUANTITIES, needControlPrice: true }, {}, { hide: false }],
  ['CG-006', 'isAllowRepeatedlyWinBid', {}, {}, { label: '是否允许多次中标' }],
  ['CG-006', 'isAllowRepeatedlyWinBid', {}, { purchasePatternCode: '3' }, { label: '是否允许多次入围' }],
  [
    'CG-005',
    'bidBond',
    { needBidbond: true, bidBondChargeType: 2 },
    {},
    { hide: false, label: '保证金比例', unit: -4 },
  ],
  ['CG-005', 'bidBond', { needBidbond: true }, { bidBondBase: { hasBondCost: 0 } }, { hide: true, format: 'money' }],
  ['CG-005', 'platformFee', { havePlatformFee: 1 }, { plateFormBase: { havePlatformFee: 2 } }, { hide: false }],
  ['CG-005', 'platformFee', { havePlatformFee: 0 }, { plateFormBase: { havePlatformFee: 2 } }, { hide: true }],
  ['CG-005', 'virtualAccountCreateNode', { needBidbond: true, bidBondPayType: [['1']] }, BY_BANK, { hide: false }],
  ['CG-005', 'virtualAccountCreateNode', { needBidbond: true, bidBondPayType: [['2']] }, BY_BANK, { hide: true }],
  ['CG-003', 'preDocPrice', {}, { isChargeTypeByBid: true }, { hide: false }],
  ['CG-004', 'preDocUploadStep', {}, { purchaseSubmitTypeByPost: 2 }, { hide: true }],
  ['CG-0063', 'competeInterval', { competeMode: 3, roundNum: 1 }, {}, { hide: true }],
  [
    'CG-0063',
    'priceRange',
    { competeMode: 1, competeType: 1, setStartPrice: true, setRange: true },
    {},
    { hide: false },
  ],
  [
    'CGGL-211',
    'applyFormCode',
    {},
    { purchasePlanNumberWay: true },
    { disabled: false, placeholder: '请输入计划编号' },
  ],
  ['CGGL-111', 'planCode', {}, {}, { disabled: false, required: false, placeholder: '自动生成无需填写' }],
  ['CGGL-311', 'demandCode', {}, { purchasePlanNumberWay: true }, { disabled: true }],
  ['CGGL-513', 'purchaseFile', HALF_A_MILLION, {}, { required: true }],
  ['CGGL-513', 'purchaseFile', { ...HALF_A_MILLION, bidSectionBudget: 49.9999 }, {}, { required: false }],
  ['CGGL-111', 'materialType', { isMaterial: true }, { pageType: 4 }, { hide: false, disabled: false }],
  ['CGGL-131', 'materialType', { isMaterial: 'true' }, { pageType: 4 }, { hide: true, disabled: true }],
  ['CG-0073', 'refreshBtn', {}, { bidListLength: 1 }, { hide: true }],
  ['CG-0073', 'refreshBtn', {}, {}, { hide: false }],
  ['CG-0074', 'protocolTerm', {}, { purchasePatternCode: '3' }, { hide: false }],
  ['CG-0074', 'needBidbond', {}, { bidBondStatus: '0' }, { hide: false }],
  ['CG-0074', 'bidBondAmount', {}, { bidBondStatus: '0' }, { hide: true }],
  ['CG-0074', 'bidBondAmount', { bidBondChargeType: 2 }, { bidBondStatus: '1' }, { hide: false, label: '保证金比例' }],
  ['CG-0075', 'competeInterval', { competeMode: 4, roundNumber: 1 }, {}, { hide: true }],
  ['CG-0075', 'competeInterval', { competeMode: 4, roundNumber: 2 }, {}, { hide: false }],
  ['CG-0075', 'startPrice', { setStartPrice: 1 }, {}, { hide: true }],
  ['CG-1003', 'docPrice', { tenderDocChargeType: '2' }, { isHasDocPrice: true }, { hide: false }],
  ['CG-1003', 'docPrice', { tenderDocChargeType: '2' }, {}, { hide: true }],
  ['CG-1101', 'hasChangeEvaluation', {}, { baseInfo: { isEvaluation: '1' } }, { hide: false }],
  ['CG-1101', 'hasChangeEvaluation', { typeSelected: ['2'] }, { baseInfo: { isEvaluation: '1' } }, { hide: true }],
  ['CG-1103', 'type', {}, {}, { options: 'loading' }],
])('%s: %s with %o and %o', (code, key, model, options, expected) => {
  const field = fieldsOf(code).find((each) => each.key === key)!
  expect(applyRule(field.config, field.rule, model, options)).toMatchObject(expected)
})

test('a letter about a bidding begins with when it was sent and until when it can be answered', () => {
  const keys = fieldsOf('CG-0083').map(({ key }) => key)
  expect(keys.slice(0, 3)).toEqual(['inviteIssueTime', 'replyEndTime', 'bidEndTime'])
  expect(keys).not.toContain('registrationStartTime')
})

test('a repeated tender offers the fee rules that the project leaves open', () => {
  const field = fieldsOf('CG-001').find(({ key }) => key === 'repurchaseDocFeeRule')!
  const offered = (setting: unknown) =>
    setOptions(applyRule(field.config, field.rule, {}, { repurchaseDocFeeRule: setting })).map(({ code }) => code)
  expect([1, 2, '3', undefined].map(offered)).toEqual([[1], [2], [1, 2], []])
})

test.each([
  ['processControl', 1, { useBraidTool: 1 }, { haveDoc: 1, bidOpenMode: 1, doubleEnvelope: false }],
  ['processControl', 2, { haveDoc: 0 }, { haveDoc: 0 }],
  ['haveDoc', 0, {}, { bidOpenMode: 2, evaluationMode: 2, doubleEnvelope: '' }],
  ['haveMeetingReservation', 0, { tradeCertificateGenerateStep: 4 }, { tradeCertificateGenerateStep: 4 }],
  ['haveMeetingReservation', 1, { tradeCertificateGenerateStep: 4 }, { tradeCertificateGenerateStep: '' }],
  ['haveMeetingReservation', 2, { tradeCertificateGenerateStep: 3 }, { tradeCertificateGenerateStep: 3 }],
])('%s set to %s over %o settles %o', (key, answer, model: FormModel, settled) => {
  const field = fieldsOf('CG-006').find((each) => each.key === key)!
  field.rule.change!(answer, model, {})
  expect(model).toMatchObject(settled)
})
