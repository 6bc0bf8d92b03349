import { projectCommonApi } from '@/server/api/projectCommonApi'
import { tenantRuleApi } from '@/server/api/tenantRuleApi'
import { convertConfigsByMap } from '../convertConfigs'
import type { DictionaryEntry } from './dictionaries'
import { ask, askList, portFailure } from './ask'
import { getBindBondFeeInfoByData } from './options'

/** Further settings of the tenant, which the present screens do without. */

export const getByTenantId = () => ask(tenantRuleApi.getByTenantIdBill<object>(), portFailure('getByTenantIdBill'))

const BID_PROCESS = {
  purchasingProcess: { 1: '全流程电子化', 2: '电子化与线下流程先结合' },
  obtainPurchasingFile: { 1: '线上获取', 2: '线下获取' },
  bidQuotationForm: { 1: '线上递交', 2: '线下递交' },
  bidOpeningForm: { 1: '线上开启', 2: '线下开启' },
  reviewForm: { 1: '线上评审', 2: '线下评审' },
  announcementForm: { 1: '固定模板', 2: '自定义模板' },
}

export async function bidProcessByTenant() {
  const call = tenantRuleApi.bidProcessGetByTenantId<Record<string, string>>()
  const settings = await ask(call, portFailure('bidProcessGetByTenantId'))
  return settings && convertConfigsByMap(BID_PROCESS, settings)
}

export async function getBidBondFeeInfo() {
  const { data } = await tenantRuleApi.getBidBondFeeInfo<Parameters<typeof getBindBondFeeInfoByData>[0]>()
  return data && getBindBondFeeInfoByData(data)
}

export async function getTradeList() {
  const domains = await askList(tenantRuleApi.tradeDomainGetAllList<object[]>())
  return domains.map((domain, index) => ({ ...domain, code: index + 1 }))
}

export async function getOrganizeList(tradeDomainId: string) {
  const call = projectCommonApi.organizeFormGetByTradeDomainId<Record<string, string>[]>({ tradeDomainId })
  return (await askList(call)).map((form) => ({
    id: form.id,
    name: form.organizeFormName,
    status: form.status,
    code: form.templateType,
  }))
}

export const findAllByDictTypeCodeParentId = (dictTypeCode: string, parentId: string) =>
  askList(tenantRuleApi.findAllByDictTypeCodeParentId<DictionaryEntry[]>({ dictTypeCode, parentId }))

export const findAllDistrictConfig = () => askList(tenantRuleApi.findAllDistrictConfig<object[]>())
