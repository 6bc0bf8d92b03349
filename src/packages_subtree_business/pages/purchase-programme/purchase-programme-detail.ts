import { factOf } from '@/components/rows/facts'
import { codes } from '@/domain/codes'
import { HOME_CURRENCY, HOME_POWERS, isHomeCurrency } from '@/domain/currencies'
import { allowsMode, budgetInCents, type StrategyRange } from '@/domain/purchaseStrategy'
import { fetchProjectTypeOptions, findAllMenus, findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import {
  fetchProjectBidEvaluationOptions,
  getOrganizeForms,
  getPurchaseMethodListByOrganizeId,
  getTradeDomains,
} from '@/domain/services/purchaseRules'
import { fetchFormJsonCommon, getFormVersion } from '@/forms/definition'
import type { FormModel } from '@/forms/rules'
import { blocks, code, exactCode, figure, form, recordScreen, unit, type DetailPageParams } from '@/records'
import { accepted, acceptedList, ifAccepted, listIfAccepted } from '@/server/accepted'
import { purchasePlanApi } from '@/server/api/purchasePlanApi'
import { fixNumber, isSameId, transformYuan } from '@/values'

interface PurchaseProgramme extends FormModel {
  templateId?: string
  /** 2: under a framework agreement. */
  schemeType?: number
  currency?: string
  unit?: string
  purchaseModeName?: string
  /** Cents of its currency. */
  bidSectionBudget?: number
  manifestDetailCurrency?: string
  tradeModeId?: string
  tenderOrganizeFormId?: string
  purchasePatternId?: string
  purchaseModeId?: string
  projectType?: string
  judgingMethod?: number
  publishingForm?: number
  inviteBidderList?: Supplier[] | null
  manifestDetailList?: Item[] | null
  purchaseProjectMemberList?: { projectMemberName: string }[] | null
}

/** Its prices are in `unit`. */
interface Item {
  detailName?: string
  briefIntroduction?: string
  quoteNumber?: number
  unitPrice?: number
  unitPriceTax?: number
  unit?: string | number
  taxRate?: number
  subtotal?: number
  cycle?: string
  remark?: string
}

interface Supplier {
  bidderName?: string
  creditCode?: string
  foreignCompanies?: number
  bidderType?: number
  contactPerson?: string
  contactPhone?: string
  contactEmail?: string
  /** In `unit`. */
  contractAmount?: number
  unit?: string | number
  currency?: string | number
}

const REGIONS = codes([1, '境内企业'], [2, '中国港澳台企业/境外企业及特殊企业'])
const SUPPLIERS = codes([1, '内部'], [2, '外部'], [3, '关联'])

const isFrameworkProgramme = ({ schemeType }: PurchaseProgramme) => Number(schemeType) === 2

const formOf =
  (choose: (programme: PurchaseProgramme) => string | undefined) =>
  async (_: unknown, recordPromise: Promise<PurchaseProgramme>) => {
    const programme = await recordPromise
    const formCode = choose(programme)
    if (!formCode) return null
    const formVersion = getFormVersion(programme, formCode)
    return fetchFormJsonCommon({ formCode, businessId: programme.templateId, formVersion })
  }

/** A part that loads a list, for which it needs the programme. */
const list =
  <Row>(load: (programme: PurchaseProgramme) => Promise<Row[]>) =>
  async (_: unknown, recordPromise: Promise<PurchaseProgramme>) =>
    load(await recordPromise)

const evaluationMethods = (examinationType: number) =>
  list(async ({ judgingMethod, tradeModeId, projectType, purchaseModeId }) =>
    judgingMethod === examinationType || (judgingMethod && examinationType === 2)
      ? fetchProjectBidEvaluationOptions({
          tradeDomainId: tradeModeId,
          projectTypeId: projectType,
          purchaseTypeId: purchaseModeId,
          examinationType,
        })
      : [],
  )

const getCurrencies = async () =>
  (await findMultiCurrencyListByUnit('currency_type')).map(({ dictCode, dictName, children }) => ({
    code: String(dictCode),
    name: dictName,
    children: (children ?? []).map((unit) => ({ code: String(unit.dictCode), name: unit.dictName })),
  }))
type Currency = Awaited<ReturnType<typeof getCurrencies>>[number]

/** The reader's own departments. */
async function getDepartments() {
  const { projectPageProcurementProjectGetCodeRuleGetUserInfo: ask } = purchasePlanApi
  const reader = await ifAccepted(ask<{ deptList?: { id: string; deptName: string }[] | null }>({}))
  return (reader?.deptList ?? []).map(({ id, deptName }) => ({ code: id, name: deptName }))
}

/** The exchange rate from the programme's currency to the home currency. */
async function getRate(_: unknown, recordPromise: Promise<PurchaseProgramme>): Promise<number | undefined> {
  const { currency } = await recordPromise
  if (!currency || isHomeCurrency(currency)) return 1
  const pair = { unConvertCurrencyCode: currency, baseCurrencyCode: HOME_CURRENCY }
  const [first] = await acceptedList(purchasePlanApi.queryExchangeRate<{ convertRate?: number }[]>(pair))
  return first?.convertRate || 1
}

/** The units of a currency; undefined while the currencies are missing. */
const unitsOf = (currencies: Currency[] | undefined, currency: unknown) =>
  currencies && (currencies.find((each) => each.code === String(currency))?.children ?? [])

/** The budget in yuan, or in the main unit of its currency. It shows until the name of its own unit has loaded. */
const inMainUnit = ({ currency, bidSectionBudget }: PurchaseProgramme) =>
  unit(isHomeCurrency(currency) ? '元' : '', transformYuan)(bidSectionBudget)

interface Known {
  rate?: number
  strategies?: StrategyRange[]
  patterns?: Awaited<ReturnType<typeof getPurchaseMethodListByOrganizeId>>
}

/** The programme's values for its forms: the budget in its unit, and whether the purchase mode fits the strategies. */
function modelOf(programme: PurchaseProgramme, { rate, strategies, patterns }: Known) {
  const { currency, unit, purchaseModeId, projectType, purchaseProjectMemberList } = programme
  // Not every unit has a power. The figures of the others stand as they are stored.
  const power = isHomeCurrency(currency) ? (HOME_POWERS[String(unit)] ?? 0) : 2
  const modes = patterns?.find(({ id }) => isSameId(id, programme.purchasePatternId))?.settingVos ?? []
  const mode = modes.find(({ id }) => isSameId(id, purchaseModeId))
  const model = {
    ...programme,
    bidSectionBudget: fixNumber(programme.bidSectionBudget, power) ?? undefined,
    purchaseProjectMembersByName: purchaseProjectMemberList?.map((member) => member.projectMemberName).join(','),
  }
  const cents = unit && currency ? budgetInCents(model, rate) : undefined
  return {
    modes,
    mode,
    model: {
      ...model,
      // The form only has names for what can still be chosen.
      purchaseModeId: mode?.name ?? programme.purchaseModeName ?? purchaseModeId,
      judgingPrinciples: programme.judgingPrinciplesName || programme.judgingPrinciples,
      ...(mode && { purchaseMode: mode.code }),
      // Until mode, strategies and rate have loaded, the stored value of `changedPurchaseMode` stays.
      ...(mode &&
        strategies &&
        rate && { changedPurchaseMode: !allowsMode(strategies, purchaseModeId, { cents, projectType }) }),
    },
  }
}

const forms = {
  fields: formOf((programme) => (isFrameworkProgramme(programme) ? 'CGGL-515' : 'CGGL-512')),
  fileFields: formOf((programme) => (isFrameworkProgramme(programme) ? undefined : 'CGGL-513')),
  contactFields: formOf(() => 'CGGL-514'),
}

/** The lists with the names of their codes. */
const choices = {
  templates: list(() =>
    listIfAccepted(purchasePlanApi.transTemplateGetList<{ id: string; templateTitle: string }[]>({ manageId: 5 })),
  ),
  currencyList: list(getCurrencies),
  projectTypeList: list(async () => (await fetchProjectTypeOptions()).map(({ name, id }) => ({ name, code: id }))),
  deptList: list(getDepartments),
  tradeAreaList: list(getTradeDomains),
  notOnPlatformReasonList: list(() => findAllMenus('no_platform_remark')),
  purchaseModeChangeReasonList: list(() => findAllMenus('change_purchase_type_reason')),
  convertRate: getRate,
  organizeFormList: list(({ tradeModeId }) => getOrganizeForms(tradeModeId)),
  purchaseStrategyList: list(async ({ tradeModeId, tenderOrganizeFormId }) =>
    tenderOrganizeFormId
      ? acceptedList(
          purchasePlanApi.getPurchaseStrategyById<StrategyRange[]>({
            appScope: 4,
            tenderOrganizeForm: tenderOrganizeFormId,
            tradeMode: tradeModeId,
          }),
        )
      : [],
  ),
  patterns: list(async ({ tradeModeId, tenderOrganizeFormId }) =>
    tradeModeId && tenderOrganizeFormId ? getPurchaseMethodListByOrganizeId(tradeModeId, tenderOrganizeFormId, '') : [],
  ),
  preJudgingPrinciplesList: evaluationMethods(1),
  judgingPrinciplesList: evaluationMethods(2),
}

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId }: DetailPageParams) =>
    accepted(purchasePlanApi.purchaseProgrammeByDetail<PurchaseProgramme>({ id: businessId })),
  more: { ...forms, ...choices },
  view(programme, { fields, fileFields, contactFields, templates, patterns, ...lists }) {
    const { currencyList, purchaseStrategyList: strategies, convertRate: rate } = lists
    const { model, mode, modes } = modelOf(programme, { rate, strategies, patterns })
    const isFramework = isFrameworkProgramme(programme)
    const units = unitsOf(currencyList, programme.currency)
    const options = {
      ...lists,
      unitList: units,
      purchasePatternIdList: patterns?.map(({ id, name }) => ({ code: id, name })),
      allPurchaseMethds: modes,
      examinationTypeList: mode?.examinationTypeList ?? [],
    }
    const unitName = units?.find((each) => each.code === String(programme.unit))?.name
    const manifestUnits = unitsOf(currencyList, programme.manifestDetailCurrency)
    // An applicant from another department than the reader's has no name here, only an id.
    const isUnnamed = lists.deptList?.every(({ code }) => !isSameId(code, programme.applyDepartmentId))
    const names = [
      ['供应商名称', 'bidderName'],
      ['统一社会信用代码/身份证号', 'creditCode'],
    ] satisfies [string, keyof Supplier][]

    return [
      // The unit is a separate field without a label.
      form(
        '方案信息',
        fields?.filter(({ key }) => key !== 'unit'),
        model,
        {
          options,
          tip: templates?.find(({ id }) => isSameId(id, programme.templateId))?.templateTitle,
          slots: {
            bidSectionBudget: () =>
              factOf('', (unitName ? unit(unitName)(model.bidSectionBudget) : inMainUnit(programme)) || '--'),
            default: () =>
              isFramework &&
              blocks('', programme.inviteBidderList, [
                ...names,
                ['实施合同金额', 'contractAmount', figure],
                ['单位', ({ unit, currency }) => code(unitsOf(currencyList, currency))(unit)],
                ['金额币种', 'currency', code(currencyList)],
              ]),
          },
        },
      ),
      !isFramework &&
        Number(programme.publishingForm) === 2 &&
        blocks('邀请供应商信息', programme.inviteBidderList ?? [], [
          ...names,
          ['所属区域', 'foreignCompanies', exactCode(REGIONS)],
          ['供应商类型', 'bidderType', exactCode(SUPPLIERS)],
          ['供应商联系人', 'contactPerson'],
          ['联系人电话', 'contactPhone'],
          ['联系人邮箱', 'contactEmail'],
        ]),
      !isFramework &&
        form('采购文件信息', fileFields, model, {
          options,
          slots: {
            purchaseFileBySlot: () =>
              blocks('', programme.manifestDetailList, [
                ['分项名称', 'detailName'],
                ['内容简介', 'briefIntroduction'],
                ['数量', 'quoteNumber', figure],
                ['单价', 'unitPrice', figure],
                ['含增值税单价', 'unitPriceTax', figure],
                ['单位', 'unit', code(manifestUnits)],
                ['增值税税率（%）', 'taxRate', figure],
                ['含税增值小计', 'subtotal', figure],
                ['周期', 'cycle'],
                ['备注', 'remark'],
              ]),
          },
        }),
      form('申请人信息', contactFields, isUnnamed ? { ...model, applyDepartmentId: undefined } : model, { options }),
    ]
  },
})
