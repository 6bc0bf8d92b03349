import { beforeEach, describe, expect, it, vi } from 'vitest'
import { relaunch } from '@/kit'
import { installScreens } from '@/kit/screens'
import { session } from '@/session'
import { findDescendantMenuByID, getIndustryList } from './dictionaries'
import { getBindBondFeeInfoByData, getFeeData, getPlatformFeeInfo } from './fees'
import { getCompeteConfigInfo } from './processControl'
import {
  bidDataByBusiness,
  getBidBaseInfo,
  getProjectBaseInfo,
  getProjectType,
  qryTaskForCurrentPerson,
} from './project'
import { getMorvanePurchaseTypeName } from './purchaseRules'

const server = vi.fn<(url: string, init: RequestInit) => Promise<Response>>()
const answers = (...replies: object[]) => {
  for (const reply of replies) server.mockImplementationOnce(async () => Response.json(reply))
}
const gives = (data: unknown) => ({ success: true, data })
const asked = () => server.mock.calls.map(([url]) => url.replace(/^.*\/api/, ''))

beforeEach(() => {
  localStorage.clear()
  vi.stubGlobal('fetch', server.mockReset())
  installScreens({ find: () => ({ load: async () => ({}) }) })
  relaunch('/home')
  session.token.set('mine')
  session.identity.set('purchaseSystem')
})

describe('project and section', () => {
  it('asks for a stage only where it tells something, and of several sections for the first', async () => {
    answers(gives({ purchaseMode: 5, purchaseType: 2, purchaseProjectId: 123 }), gives({ bidSectionId: 'a' }))
    expect(await getProjectBaseInfo({ purchaseProjectId: '123', projectStage: 0 })).toMatchObject({
      purchaseProjectId: '123',
      zType: 6,
    })
    await getBidBaseInfo({ bidSectionId: 'a,b', projectStage: 0 })
    expect(asked()).toEqual([
      '/purchase-execute/cg/tenderProgress/projectConsole/getTenderProgress?purchaseProjectId=123',
      '/purchase-execute/cg/tenderProgress/bidConsole/getTenderProgress?bidSectionId=a&projectStage=0',
    ])
  })

  it('does without the evaluation system, but not without the section', async () => {
    answers(gives({ bidSectionId: 'a' }))
    server.mockRejectedValueOnce(new TypeError('offline'))
    expect(await getBidBaseInfo({ bidSectionId: 'a' }, true)).toEqual({ bidSectionId: 'a', purchaseProjectId: '' })
    answers({ success: false })
    await expect(getBidBaseInfo({ bidSectionId: 'a' })).rejects.toThrow('标段数据不存在')
  })

  it.each([
    [{ purchaseMode: 1, qualificationExaminationType: 1 }, 0],
    [{ purchaseMode: 1, qualificationExaminationType: 3 }, -1],
    [{ purchaseMode: 10, purchaseType: 1 }, 9],
    [{ purchaseMode: '4' }, -1],
  ])('%j is of type %i', (purchase, type) => expect(getProjectType(purchase)).toBe(type))

  it('is found behind a record with the service that keeps it', async () => {
    answers(gives({ bidSectionIds: ['a', 'b'] }))
    expect(await bidDataByBusiness('serviceCharge', '7')).toMatchObject({ bidSectionId: 'a' })
    expect(asked()).toEqual(['/purchase-cost/cost/cg/approve/getProjectInfo?busKey=serviceCharge&businessId=7'])
  })
})

it('a task may be decided on while it runs and is open to this person', async () => {
  expect(await qryTaskForCurrentPerson({ taskId: '1', infoStatus: '3' })).toEqual({ audit: false, infoStatus: 3 })
  expect(server).not.toHaveBeenCalled()
  answers(gives({ status: 1, operable: true }), gives({ status: 1, operable: false }))
  expect(await qryTaskForCurrentPerson({ taskId: '1' })).toMatchObject({ audit: true, infoStatus: 1 })
  expect(await qryTaskForCurrentPerson({ taskId: '1' })).toMatchObject({ audit: false, infoStatus: 2 })
})

describe('dictionaries', () => {
  it('are kept once they hold something', async () => {
    answers({ success: false }, gives([{ dictCode: 'A' }]))
    expect(await getIndustryList()).toEqual([])
    expect(await getIndustryList()).toEqual([{ dictCode: 'A' }])
    expect(await getIndustryList()).toEqual([{ dictCode: 'A' }])
    expect(server).toHaveBeenCalledTimes(2)
  })

  it('are empty without a login, whatever stands in their place', async () => {
    session.token.remove()
    expect(await getMorvanePurchaseTypeName('')).toEqual([])
  })

  it('tell a refusal from a failure', async () => {
    answers({ success: false })
    await expect(findDescendantMenuByID('specialty_category')).rejects.toThrow('not success:findDescendantMenuByID')
    server.mockRejectedValueOnce(new TypeError('offline'))
    await expect(findDescendantMenuByID('specialty_category')).rejects.toThrow('error:findDescendantMenuByID')
  })
})

it('bidding modes and objects carry the choices of their first configuration', async () => {
  answers(gives([{ biddingMode: '3', biddingTypes: [{ biddingType: 1, configList: [{ biddingRound: '2,1' }] }] }]))
  expect(await getCompeteConfigInfo({})).toMatchObject({
    bidMethod: [
      {
        code: 3,
        name: '多轮竞价',
        bidList: [{ code: 1, options: { biddingRound: [{ name: '2轮' }, { name: '3轮' }], haveRange: [] } }],
      },
    ],
  })
})

describe('fees', () => {
  it('offer a yes, a no or both', async () => {
    answers(gives({ hasDocFee: 2 }), gives({ hasDocFee: 0 }), { success: false })
    expect((await getFeeData('1', 3))?.docFeeOption.map(({ label }) => label)).toEqual(['不出售', '出售'])
    expect((await getFeeData('1', 3))?.docFeeOption.map(({ label }) => label)).toEqual(['不出售'])
    await expect(getFeeData('1', 3)).rejects.toThrow('portService "getDocFeeInfo" fail')
  })

  it('name what a platform charges by', async () => {
    const fee = { havePlatformFee: true, platformFeeCalcType: 1 }
    answers(gives(fee), gives(fee), gives({ ...fee, platformFeePayType: 3 }))
    expect(await getPlatformFeeInfo('1')).toEqual({ havePlatformFee: true })
    expect(await getPlatformFeeInfo('1', '', 'edit')).toMatchObject({
      platChargeMethod: [{ name: '标准累进制(概算价)' }, { name: '梯度收费(概算价)' }, { name: '固定金额' }],
    })
    expect(await getPlatformFeeInfo('1', '', 'edit')).toMatchObject({ platChargeMethod: [{ code: 3 }] })
  })

  it('leave the kind of a bond open where there are two', () => {
    expect(getBindBondFeeInfoByData({ bidBondChargeType: '1,2', haveCost: 1 })).not.toHaveProperty('bidBondChargeType')
    expect(getBindBondFeeInfoByData({ bidBondChargeType: '2' })).toMatchObject({
      bidBondChargeType: 2,
      bondPriceType: [{ code: 2, name: '固定比例' }],
    })
  })
})
