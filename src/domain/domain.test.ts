import { expect, it, test } from 'vitest'
import { optionReflect, translateData } from '@/values'
import {
  BOND_PAY_METHOD,
  businessOptionSets as business,
  COMPETE_MODE,
  COMPETE_MODE_OPTIONS,
  dataToUrlString,
  getDefaultDealtData,
  isAccordingLaw,
  isCompete,
  isDirectEntrust,
  isHouShenStage,
  isYuShenStage,
  isZhaoCai,
  PROJECT_TYPE,
  supervisionOptionSets as supervision,
  SURVEY_STATUS,
  VERIFY_STATUS,
} from '.'

test.each([
  [translateData('104', BOND_PAY_METHOD), '电子保函'],
  [translateData(-1, SURVEY_STATUS), '初始化未保存'],
  [translateData(4, COMPETE_MODE), '限时竞价'],
  [translateData(4, COMPETE_MODE_OPTIONS), 4],
  [translateData(0, PROJECT_TYPE), 0],
  [translateData(0, VERIFY_STATUS, 'code', 'content'), '已撤回'],
])('a code table names %s', (name, expected) => expect(name).toBe(expected))

it('words the same code differently for supervisors and for business screens', () => {
  const both = (code: unknown, set: keyof typeof business & keyof typeof supervision) =>
    [supervision[set], business[set]].map((rows) => optionReflect(code, rows as typeof BOND_PAY_METHOD))

  expect(both(3, 'announcementStatus')).toEqual(['审批通过', '已发布'])
  expect(both(23, 'candidateStatus')).toEqual(['采购人审批结束', '采购人审结束'])
  expect(both(5, 'bidBookStatus')).toEqual(['', '变更中'])
  expect(both(70, 'setUpType')).toEqual(['抽取失败', '等待换专业'])
  expect(both(1001, 'matterType')).toEqual(['文件发售时间', '文件发售持续时间'])
  expect(both(2, 'inquireDisclosureScope')).toEqual(['仅限邀请供应商', '所有本企业认证供应商'])
})

it('lets no screen change what the others read', () => {
  expect(() => (business.organizationTypes as unknown[]).unshift({ code: '', name: '全部' })).toThrow()
  expect(() => Object.assign(business.organizationTypes[0], { name: '' })).toThrow()
  expect(() => Object.assign(supervision, { organizationTypes: [] })).toThrow()
})

test.each([
  // purchaseMode, isCompete, isZhaoCai, isDirectEntrust
  [10, true, false, false],
  ['10', true, false, false],
  [7, false, false, false],
  [21, false, true, true],
  [0, false, true, false],
  ['', false, false, false],
  [null, false, false, false],
])('purchase mode %j', (purchaseMode, ...answers) => {
  const project = { purchaseMode }
  expect([isCompete(project), isZhaoCai(project), isDirectEntrust(project)]).toEqual(answers)
})

it('answers for a missing record and for texts with blanks', () => {
  expect([isCompete(null), isZhaoCai(undefined), isYuShenStage({})]).toEqual([false, false, false])
  expect(isHouShenStage({ projectStage: ' 3 ' })).toBe(true)
  expect(['1', true, 0, 'true'].map((accordingLawTender) => isAccordingLaw({ accordingLawTender }))).toEqual([
    ...[true, true, false, new Error('value of accordingLawTender is invalid')],
  ])
})

it('opens a step with the stage of its forms and one bid section', () => {
  const stage = (qualificationExaminationType: number, projectStage: unknown) =>
    getDefaultDealtData({ qualificationExaminationType, projectStage }).stage
  expect([stage(1, '2'), stage(1, 3), stage(2, 1)]).toEqual(['1', '2', '3'])

  const params = getDefaultDealtData({ tradeModeId: 8, purchaseMode: '10', bidSectionId: '11,12' })
  expect(params).toMatchObject({ tradeDomainId: 8, purchaseMode: '10', bidSectionId: '11' })
  expect(dataToUrlString({ b: '甲 & 乙', a: undefined, list: [1, 2] })).toBe('b=甲 & 乙&a=undefined&list=1,2')
})
