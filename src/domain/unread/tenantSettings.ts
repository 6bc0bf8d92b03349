import { pick } from 'es-toolkit'
import { accepted, listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasBusinessSettingApi } from '@/server/api/saasBusinessSettingApi'
import { saasDictApi } from '@/server/api/saasDictApi'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'
import type { Call } from '@/server/endpoints'
import { optionName } from '@/values'
import { BOND_METHOD } from '../bonds'
import { convertConfigsByMap, type ProcessMaintainSettings } from '../convertConfigs'
import { processConfigTextMap, type SettingTexts } from '../processSettings'
import { noOrYes } from '../services/fees'
import { portFailure } from '../services/purchaseRules'

// What else a platform tells of its settings. No screen asks for it.

type Edition = Record<keyof typeof processConfigTextMap, Readonly<Record<string, SettingTexts>>>
const PURCHASE = ['examinationType', 'organizeFormId', 'purchaseMethodId', 'tradeDomainId'] as const
type Purchase = Record<(typeof PURCHASE)[number], unknown>

/** Asks for the choices that a tenant leaves to its bid sections, and names them by a part of the texts. */
async function choices(call: Call, query: object, texts: Readonly<Record<string, SettingTexts>>) {
  const { success, data } = await call<ProcessMaintainSettings | undefined>(query)
  return success ? convertConfigsByMap(texts, data) : undefined
}
/* @__NO_SIDE_EFFECTS__ */
const ofPurchase =
  (call: Call, part: keyof Edition) =>
  (purchase: Purchase, texts: Edition = processConfigTextMap) =>
    choices(call, pick(purchase, PURCHASE), texts[part])
const rules = saasPurchaseRuleApi
export const getPreProcessMaintainInfo = ofPurchase(rules.getPreProcessMaintainInfo, 'preliminaryExamination')
export const getProcessMaintainInfo = ofPurchase(rules.getProcessMaintainInfo, 'postExamination')
export const getPreAndPostProcessMaintainInfo = ofPurchase(rules.getPreProcessMaintainInfo, 'preAndPost')
export const getSupplierSolicitationProcess = ofPurchase(
  rules.getSupplierSolicitationProcessByPurchase,
  'postExamination',
)
export const getBiddingProcessMaintainInfo = (query: object, texts: Edition = processConfigTextMap) =>
  choices(rules.getBiddingProcessMaintainInfo, query, texts.competeBaseConfig)

/** How a tenant's purchases run, if nothing else is chosen. */
const bidProcessTexts = {
  purchasingProcess: { 1: '全流程电子化', 2: '电子化与线下流程先结合' },
  obtainPurchasingFile: { 1: '线上获取', 2: '线下获取' },
  bidQuotationForm: { 1: '线上递交', 2: '线下递交' },
  bidOpeningForm: { 1: '线上开启', 2: '线下开启' },
  reviewForm: { 1: '线上评审', 2: '线下评审' },
  announcementForm: { 1: '固定模板', 2: '自定义模板' },
}
export async function bidProcessByTenant() {
  const call = saasBusinessSettingApi.bidProcessGetByTenantId<ProcessMaintainSettings | undefined>()
  const settings = await accepted(call, portFailure('bidProcessGetByTenantId'))
  return settings && convertConfigsByMap(bidProcessTexts, settings)
}

/** The tenant's settings for bills of quantities. */
export const getByTenantId = () =>
  accepted(saasBusinessSettingApi.getByTenantIdBill<object | undefined>({}), portFailure('getByTenantIdBill'))

interface BondFee {
  bidBondChargeUnitId?: string
  bidBondChargeUnitName?: string
  bidBondChargeUnitType?: number
  /** 0: no bond; 1: a bond; 2: the purchaser chooses. */
  haveCost?: number
  bidBondPayType?: unknown
  /** One code, or a text of several with commas. */
  bidBondChargeType?: string | number | null
}

/** What a tenant allows for bid bonds, as options of a form. */
export function getBindBondFeeInfoByData({ bidBondChargeType: types, ...fee }: BondFee) {
  const prices = typeof types === 'string' && types ? types.split(',') : []
  return {
    ...pick(fee, ['bidBondChargeUnitId', 'bidBondChargeUnitType']),
    bidBondChargeUnit: fee.bidBondChargeUnitName,
    hasBondCost: fee.haveCost,
    bondHaveCost: noOrYes(fee.haveCost, '不需要缴纳', '需要缴纳'),
    bidBondPayMethod: fee.bidBondPayType,
    bondPriceType: prices.map((code) => ({ code: Number(code), name: optionName(code, BOND_METHOD) })),
    ...(prices.length < 2 && { bidBondChargeType: Number(types) }),
  }
}
export async function getBidBondFeeInfo() {
  const { data } = await purchaseExecuteApi.getBidBondFeeInfo<BondFee | undefined>()
  return data && getBindBondFeeInfoByData(data)
}

/** All trade domains, numbered from 1. */
export const getTradeList = async () =>
  (await listIfAccepted(rules.tradeDomainGetAllList<object[]>())).map((domain, index) => ({
    ...domain,
    code: index + 1,
  }))

type OrganizeForm = Record<'id' | 'organizeFormName' | 'status' | 'templateType', unknown>

export async function getOrganizeList(tradeDomainId: string) {
  const forms = await listIfAccepted(rules.organizeFormGetByTradeDomainId<OrganizeForm[]>({ tradeDomainId }))
  return forms.map(({ id, organizeFormName: name, status, templateType: code }) => ({ id, name, status, code }))
}

export const findAllByDictTypeCodeParentId = async (dictTypeCode: string, parentId: string) =>
  (await saasDictApi.findAllByDictTypeCodeParentId<object[]>({ dictTypeCode, parentId })).data

export const findAllDistrictConfig = async () => (await saasDictApi.findAllDistrictConfig<object[]>()).data
