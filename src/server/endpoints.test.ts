import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { clock, openScreen } from '@/kit'
import { startApp } from '@/kit/app.testing'
import { session } from '@/session'
import { orderManagerApi } from '@/server/api/orderManagerApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { purchasePlanApi } from '@/server/api/purchasePlanApi'
import { saasTenantApi } from '@/server/api/saasTenantApi'
import { workflow2Api } from '@/server/api/workflow2Api'
import { appreciationServiceGetList } from '@/server/api/valueAddedServices'
import { getServerTime } from '@/server/api/serverTime'
import { dataQueryApi } from './api/dataQueryApi'
import { fileServiceApi } from './api/fileServiceApi'

const server = vi.fn<(url: string, init: RequestInit) => Promise<Response>>()
const body = () => JSON.parse(server.mock.lastCall![1].body as string)

/** Where a call went, without the platform's own address. */
async function address(call: Promise<unknown>): Promise<string> {
  await call
  return server.mock.lastCall![0].replace('https://chosen.example/api', '')
}

beforeEach(() => {
  localStorage.clear()
  vi.stubGlobal(
    'fetch',
    server.mockReset().mockImplementation(async () => Response.json({ success: true })),
  )
  startApp('/home')
  session.token.set('mine')
  session.baseUrl.set('https://chosen.example')
  session.identity.set('purchaseSystem')
})
afterEach(clock.reset)

describe('a call goes', () => {
  it('to its usual service under the present identity, or to those that the caller names', async () => {
    const { getAnnouncementDetail: call } = purchaseExecuteApi
    expect(await address(call({ id: 1 }))).toBe('/purchase-execute/cg/tendernotice/project/view?id=1')
    expect(await address(call({}, { service: 'RULE_PATH', identity: 'supplierSystem' }))).toBe(
      '/saas-purchase-rule/tb/tendernotice/project/view',
    )
    openScreen('/supervision', { prefix: 'superviseSystem' })
    expect(await address(call())).toBe('/purchase-execute/jd/tendernotice/project/view')
  })

  it('to the server that keeps the files, where the caller knows it', async () => {
    const group = { pathId: '1' }
    expect(await address(fileServiceApi.generatorDownloadInfo(group))).toBe('/file/generatorDownloadInfo')
    expect(await address(fileServiceApi.tenantDownloadInfo(group, { server: 'https://other.example' }))).toBe(
      'https://other.example/api/file/pt/tenantDownloadInfo',
    )
    session.token.remove()
    server.mockClear()
    await fileServiceApi.generatorDownloadInfo(group)
    expect(server).not.toHaveBeenCalled()
    await fileServiceApi.generatorDownloadInfo(group, { notToken: true })
    expect(server).toHaveBeenCalledOnce()
  })

  it('with ids that can not lead it elsewhere', async () => {
    expect(await address(purchasePlanApi.getStrategyById('../a&b=c'))).toBe(
      '/purchase-plan/plan/strategy/getStrategyById?id=..%2Fa%26b%3Dc',
    )
    expect(body()).toBe('../a&b=c')
    expect(await address(orderManagerApi.cancelOrder({ id: '../a' }))).toBe(
      '/order-manager/cg/order/cancelOrder/..%2Fa',
    )
    expect(body()).toEqual({ id: '../a' })
  })

  it('with the data privilege of its module, and leaves the caller its own object', async () => {
    const filters = { pageNo: 1, dataPrivilegeCode: 'mine' }
    await dataQueryApi.bidDetailSearch(filters)
    expect(body()).toEqual({ pageNo: 1, dataPrivilegeCode: 'dataSearchForDataAnalyse' })
    expect(filters.dataPrivilegeCode).toBe('mine')
  })
})

describe('the path depends', () => {
  it.each([
    ['purchaseSystem', 'cg/task/finishTask', 'cg/task/transfer'],
    ['contractSystem', 'ht/task/finishTask', 'ht/management/transfer'],
    ['superviseSystem', 'jd/management/adminFinishTask', 'jd/management/transfer'],
  ])('for tasks on the identity: %s', async (identity, finish, transfer) => {
    session.identity.set(identity)
    expect(await address(workflow2Api.finishTask({}))).toBe(`/workflow2/${finish}`)
    expect(await address(workflow2Api.transfer({}))).toBe(`/workflow2/${transfer}`)
  })

  it('for approvals on the service that keeps the record', async () => {
    expect(await address(workflow2Api.getApproveNode({}, { service: 'PURCHASE_COST' }))).toBe(
      '/purchase-cost/cost/cg/approve/getApproveNode',
    )
    expect(await address(workflow2Api.getApproveNode({}, { service: 'SAAS_ZHUANJIA' }))).toBe(
      '/saas-zhuanjia/saas-zhuanjia/approve/getApproveNode',
    )
    expect(await address(purchaseExecuteApi.getProjectInfo4Approve({}, { kind: 'tb' }))).toBe(
      '/purchase-execute/execute/tb/approve/getProjectInfo',
    )
  })

  it('for some calls on what the caller names', async () => {
    expect(await address(saasTenantApi.getApplyPlatformtList({}, { kind: 'personal' }))).toContain('/center/personal/')
  })
})

it('the time is the platform’s, or the phone’s where the platform tells none', async () => {
  clock.set(() => 5)
  server.mockImplementationOnce(async () => Response.json({ success: true, data: 1700000000000 }))
  expect(await getServerTime()).toBe(1700000000000)
  session.token.remove()
  expect(await getServerTime()).toBe(5)
})

it('subscribed services are open unless the platform says otherwise', async () => {
  await expect(appreciationServiceGetList()).rejects.toThrow()
  session.user.set({ userId: '1', accId: '1', accType: 2, subjectInfo: { id: '1', code: 'C' } })
  const closed = [{ code: 'priceRiskQueryZhongZi', openState: 'closed' }]
  server.mockImplementationOnce(async () => Response.json({ success: true, data: closed }))
  const states = Object.values(await appreciationServiceGetList())
  expect(states).toEqual(['open', 'open', 'open', 'closed'])
  expect(body()).toEqual({ vendorCode: 'zhongziData', companyCode: 'C' })
})
