import { beforeEach, describe, expect, it } from 'vitest'
import { answerCalls } from '@/server/answerCalls.testing'
import { session } from '@/session'
import { findDescendantMenuByID, getIndustryList } from './dictionaries'
import { getFeeData, getPlatformFeeInfo } from './fees'
import { getCompeteConfigInfo } from './processControl'
import {
  bidDataByBusiness,
  getBidBaseInfo,
  getProjectBaseInfo,
  getProjectType,
  getTenderBidBaseInfo,
  qryTaskForCurrentPerson,
} from './project'
import { getTradeDomains } from './purchaseRules'
import { olderProcessConfigTextMap } from '../unread/processSettings'
import { getBindBondFeeInfoByData, getProcessMaintainInfo } from '../unread/tenantSettings'

const REFUSED = { success: false }
const OFFLINE = new TypeError('offline')

beforeEach(() => {
  localStorage.clear()
  session.token.set('mine')
  session.identity.set('purchaseSystem')
})

describe('project and section', () => {
  it('asks for a stage only where it tells something, and of several sections for the first', async () => {
    const sent = answerCalls({ getTenderProgress: { purchaseMode: 5, purchaseType: 2, purchaseProjectId: 123 } })
    expect(await getProjectBaseInfo({ purchaseProjectId: '123', projectStage: 0 })).toMatchObject({
      purchaseProjectId: '123',
      zType: 6,
    })
    await getBidBaseInfo({ bidSectionId: 'a,b', projectStage: 0 })
    expect(sent.map(({ data }) => data)).toEqual([
      { purchaseProjectId: '123' },
      { bidSectionId: 'a', projectStage: '0' },
    ])
  })

  it('does without the evaluation system, but not without the section', async () => {
    answerCalls({ getTenderProgress: { bidSectionId: 'a' }, findBdByPtBdId: OFFLINE })
    expect(await getBidBaseInfo({ bidSectionId: 'a' }, true)).toEqual({ bidSectionId: 'a', purchaseProjectId: '' })
    answerCalls({ getTenderProgress: REFUSED })
    await expect(getBidBaseInfo({ bidSectionId: 'a' })).rejects.toThrow('标段数据不存在')
  })

  it.each([
    [{ purchaseMode: 1, qualificationExaminationType: 1 }, 0],
    [{ purchaseMode: 1, qualificationExaminationType: 3 }, -1],
    [{ purchaseMode: 10, purchaseType: 1 }, 9],
    [{ purchaseMode: '4' }, -1],
  ])('%j is of type %i', (purchase, type) => expect(getProjectType(purchase)).toBe(type))

  it.each([
    [{ projectStage: 2 }, 1],
    [{ projectStage: 3 }, 2],
    [{ projectStage: 3, purchaseMode: 6 }, 8],
    [{}, -1],
  ])('%j of a public tender with pre-qualification is of type %i to suppliers', async (more, zType) => {
    answerCalls({ bidConsole: { purchaseMode: 1, qualificationExaminationType: 1, ...more } })
    expect(await getTenderBidBaseInfo({ bidSectionId: 'a' })).toMatchObject({ zType })
  })

  it('is found behind a record with the service that keeps it', async () => {
    const project = { bidSectionIds: ['a', 'b'], purchaseProjectId: '9', purchaseMode: 1 }
    const sent = answerCalls({ getProjectInfo: project })
    expect(await bidDataByBusiness('serviceCharge', '7')).toMatchObject({ bidSectionId: 'a' })
    const path = '/api/purchase-cost/cost/cg/approve/getProjectInfo'
    expect(sent).toEqual([{ method: 'GET', path, data: { busKey: 'serviceCharge', businessId: '7' } }])
  })

  it('is found behind a record of the whole project, which names no bid section', async () => {
    const project = { bidSectionIds: null, purchaseProjectId: '9' }
    answerCalls({ getProjectInfo: project })
    expect(await bidDataByBusiness('projectPlan', '7')).toEqual({ purchaseProjectId: '9' })
  })

  it.each([
    [
      'by its bid section',
      { purchaseProjectId: 9, purchaseMode: 1, projectStage: 3 },
      { purchaseProjectId: '9', purchaseMode: 1 },
    ],
    ['not at all', OFFLINE, {}],
  ])('that only names its forms is told whole %s', async (_, getTenderProgress, more) => {
    const project = { bidSectionIds: ['a'], tradeModeId: '11', projectStage: 1 }
    answerCalls({ getProjectInfo: { ...project, purchaseMode: null }, getTenderProgress })
    expect(await bidDataByBusiness('tenderDoc', '7')).toEqual({ ...project, ...more, bidSectionId: 'a' })
  })
})

it('a task may be decided on while it runs and is open to this person', async () => {
  const sent = answerCalls({})
  expect(await qryTaskForCurrentPerson({ taskId: '1', infoStatus: '3' })).toEqual({ audit: false, infoStatus: 3 })
  expect(sent).toEqual([])
  // Some platforms send 1 for true.
  for (const operable of [true, 1]) {
    answerCalls({ qryTaskForCurrentPerson: { status: 1, operable } })
    expect(await qryTaskForCurrentPerson({ taskId: '1' })).toMatchObject({ audit: true, infoStatus: 1 })
  }
  answerCalls({ qryTaskForCurrentPerson: { status: 1, operable: false } })
  expect(await qryTaskForCurrentPerson({ taskId: '1' })).toMatchObject({ audit: false, infoStatus: 2 })
})

describe('dictionaries', () => {
  it('are kept once they hold something', async () => {
    answerCalls({ circleFindAllByDictTypeCode: REFUSED })
    await expect(getIndustryList()).rejects.toThrow()
    const sent = answerCalls({ circleFindAllByDictTypeCode: [{ dictCode: 'A' }] })
    expect(await getIndustryList()).toEqual([{ dictCode: 'A' }])
    expect(await getIndustryList()).toEqual([{ dictCode: 'A' }])
    expect(sent).toHaveLength(1)
  })

  it('are empty without a login, whatever stands in their place', async () => {
    session.token.remove()
    expect(await getTradeDomains()).toEqual([])
  })

  it('tell a refusal from a failure', async () => {
    answerCalls({ getByProjectTree: REFUSED })
    await expect(findDescendantMenuByID('specialty_category')).rejects.toThrow('not success:findDescendantMenuByID')
    answerCalls({ getByProjectTree: OFFLINE })
    await expect(findDescendantMenuByID('specialty_category')).rejects.toThrow('error:findDescendantMenuByID')
  })
})

it('bidding modes and objects carry the choices of their first configuration', async () => {
  const biddingTypes = [{ biddingType: 1, configList: [{ biddingRound: '1,0' }] }]
  answerCalls({ getBiddingBusinessConfig: [{ biddingMode: '4', biddingTypes }] })
  expect(await getCompeteConfigInfo({})).toMatchObject({
    bidMethod: [
      {
        code: 4,
        name: '限时竞价',
        bidList: [{ code: 1, options: { biddingRound: [{ name: '1轮' }, { name: '2轮' }], haveRange: [] } }],
      },
    ],
  })
})

it('a tenant’s choices for its sections are named in either edition of the texts', async () => {
  answerCalls({ getProcessMaintainInfo: { isUseTool: '1,2', haveWinBidNotice: '1' } })
  const purchase = { examinationType: 2, organizeFormId: '1', purchaseMethodId: '2', tradeDomainId: '3' }
  expect(await getProcessMaintainInfo(purchase)).toMatchObject({ isUseTool: [{ name: '是' }, {}] })
  const older = await getProcessMaintainInfo(purchase, olderProcessConfigTextMap)
  expect(older).toMatchObject({ isUseTool: [{ name: '使用' }, { name: '文件上传时定义' }] })
  expect(older).not.toHaveProperty('haveWinBidNotice')
})

describe('fees', () => {
  it('offer a kind of bond to choose, or name the only one', () => {
    const kinds = ['1,2', '2'].map((bidBondChargeType) => getBindBondFeeInfoByData({ haveCost: 1, bidBondChargeType }))
    expect(kinds.map(({ bondPriceType, bidBondChargeType }) => [bondPriceType.length, bidBondChargeType])).toEqual([
      [2, undefined],
      [1, 2],
    ])
  })

  it.each([
    [2, ['不出售', '出售']],
    [0, ['不出售']],
  ])('offer a yes, a no or both: %i', async (hasDocFee, offered) => {
    answerCalls({ getDocFeeInfo: { hasDocFee } })
    expect((await getFeeData('1', 3))?.docFeeOption.map(({ label }) => label)).toEqual(offered)
  })

  it('that are refused name the operation', async () => {
    answerCalls({ getDocFeeInfo: REFUSED })
    await expect(getFeeData('1', 3)).rejects.toThrow('portService "getDocFeeInfo" fail')
  })

  it('name what a platform charges by', async () => {
    const fee = { havePlatformFee: true, platformFeeCalcType: 1 }
    answerCalls({ getPlatformFeeInfo: fee })
    expect(await getPlatformFeeInfo('1')).toEqual({ havePlatformFee: true })
    expect(await getPlatformFeeInfo('1', '', 'edit')).toMatchObject({
      platChargeMethod: [{ name: '标准累进制(概算价)' }, { name: '梯度收费(概算价)' }, { name: '固定金额' }],
    })
    answerCalls({ getPlatformFeeInfo: { ...fee, platformFeePayType: 3 } })
    expect(await getPlatformFeeInfo('1', '', 'edit')).toMatchObject({ platChargeMethod: [{ code: 3 }] })
  })
})
