import { expect, it, test } from 'vitest'
import { isAccordingLaw, isCompete, isDirectEntrust, isHouShenStage, isYuShenStage, isZhaoCai } from './purchaseMode'
import { getDefaultDealtData } from './stepParams'
import { dataToUrlString } from './unread/dataToUrlString'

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
