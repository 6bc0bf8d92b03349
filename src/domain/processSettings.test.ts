import { expect, it } from 'vitest'
import { convertConfigsByMap } from './convertConfigs'
import {
  postBidConfigMap,
  postBidConfigMapByCompete,
  preBidConfigMap,
  processConfigTextMap as current,
} from './processSettings'

const post = current.postExamination

it('names the settings of both stages of a project with pre-qualification', () => {
  const { preOpenMethod, bidOpenType, evaluationType } = current.preAndPost
  expect([preOpenMethod[1], bidOpenType[1]]).toEqual(['线上开启', '线上开标'])
  expect(evaluationType[1]).toBe('线上评审')
})

it('offers the settings as choices, "不限" last', () => {
  expect(preBidConfigMap.leastBidderNum.map(({ code, name }) => [code, name])).toEqual([
    [1, '一'],
    [3, '三'],
    [-1, '不限'],
  ])
  expect(postBidConfigMap.tradeCertificateGenerateStep).toHaveLength(3)
  expect(postBidConfigMapByCompete.biddingRound[0]).toEqual({ code: 0, name: '1轮' })
})

it('names the codes that a tenant allows, sorted as texts', () => {
  const { leastBidderNum, haveDoc, docGetMethod, isUseTool } = convertConfigsByMap(post, {
    leastBidderNum: '1,3,-1',
    haveDoc: '',
    docGetMethod: 1,
  })
  expect(leastBidderNum).toEqual([
    { code: -1, name: '不限' },
    { code: 1, name: '一' },
    { code: 3, name: '三' },
  ])
  expect([haveDoc, docGetMethod, isUseTool]).toEqual([[], undefined, []])
  expect(convertConfigsByMap(post, null).haveDoc).toEqual([])
})

it("puts the tenant's own number in place of code 4, for this conversion only", () => {
  const names = (settings: object) => convertConfigsByMap(post, { maxInviteNum: '1,3,4', ...settings })
  expect(names({ inviteNum: 10 }).maxInviteNum).toEqual([
    { code: 1, name: '1' },
    { code: 10, name: '10' },
    { code: 3, name: '3' },
  ])
  expect(names({ inviteNum: '10' }).inviteNum).toEqual([{ code: 10, name: '10' }])
  expect(names({ inviteNum: 0 }).maxInviteNum?.at(-1)).toEqual({ code: 4, name: undefined })
  expect(names({ maxInviteNum: '10' }).maxInviteNum).toEqual([{ code: 10, name: undefined }])
  expect(names({ maxInviteNum: '14', inviteNum: 5 }).maxInviteNum).toEqual([{ code: 14, name: undefined }])
})
