import { codes } from '@/domain/codes'
import { getCatagoryOptionData } from '@/domain/services/planning'
import { getOrganizeForms, getPurchaseMethodListByOrganizeId, getTradeDomains } from '@/domain/services/purchaseRules'
import { fitsMode, type StrategyRange } from '@/domain/purchaseStrategy'
import { blocks, card, code, inWan, recordScreen, rows, whether, yesNo } from '@/records'
import { accepted, recordIfAccepted } from '@/server/accepted'
import { purchasePlanApi } from '@/server/api/purchasePlanApi'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { isSameId, translateDatas, translateTreeData } from '@/values'

interface PurchaseStrategy {
  strategyTitle?: string
  appScope?: string | string[]
  isAllowProjectConf?: boolean
  tendererUnits?: string
  tradeMode?: string
  tenderOrganizeForm?: string
  remark?: string
  status?: boolean
  strategyItemList?: StrategyRuleItem[] | null
}

interface StrategyRuleItem extends StrategyRange {
  projectTypeName?: string
  cataId?: string
  purchasePatternId?: string
  purchaseType?: string | string[]
}

/** The group, with the companies below it in `subNodeList`. */
interface Unit {
  nodeId: string
  nodeName: string
}

const scopeOfApplication = codes(['3', '项目立项'])
const PUBLICATIONS = codes(['1', '公开'], ['2', '邀请'])

/** Several codes come as a list, or as text with commas; a single one also as a number. */
const split = (value: unknown): string[] => String(value).split(',')

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId }) => accepted(purchasePlanApi.getStrategyById<PurchaseStrategy>(businessId)),
  more: {
    domains: getTradeDomains,
    organizeForms: async (_, strategy) => getOrganizeForms((await strategy).tradeMode),
    categories: getCatagoryOptionData,
    units: async () => [await recordIfAccepted(saasSubjectApi.getOrganizationList<Unit>({}))],
    async patterns(_, strategy) {
      const { tradeMode, tenderOrganizeForm } = await strategy
      return getPurchaseMethodListByOrganizeId(tradeMode ?? '', tenderOrganizeForm ?? '')
    },
  },
  view: (strategy, { domains, organizeForms, categories, units, patterns }) => [
    rows('策略信息', strategy, [
      ['采购策略名称', 'strategyTitle'],
      ['应用范围', 'appScope', (scopes) => translateDatas(split(scopes), scopeOfApplication)],
      ['是否允许项目自定义', 'isAllowProjectConf', yesNo],
      [
        '采购单位',
        ({ tendererUnits: ids }) =>
          ids
            ? translateTreeData(ids, units, 'nodeId', { children: 'subNodeList', label: 'nodeName' }, true) || ids
            : units
              ? units[0]?.nodeName
              : '…',
      ],
      ['交易领域', 'tradeMode', code(domains)],
      ['组织形式', 'tenderOrganizeForm', code(organizeForms)],
      ['规则说明', 'remark'],
      ['启用状态', 'status', whether('开启', '关闭')],
    ]),
    card(
      '规则明细',
      blocks('', strategy.strategyItemList ?? [], [
        ['项目类型', 'projectTypeName'],
        ['品类', 'cataId', (ids) => translateTreeData(ids, categories, 'value', { label: 'label' })],
        ['金额下限(万元)', 'budgetMin', inWan],
        ['金额上限(万元)', 'budgetMax', inWan],
        ['采购模式', 'purchasePatternId', code(patterns?.map(({ id, name }) => ({ code: id, name })))],
        [
          '适用采购方式',
          (rule) =>
            patterns
              ? patterns
                  .find(({ id }) => isSameId(id, rule.purchasePatternId))
                  ?.settingVos?.filter(({ id }) => fitsMode(rule, id))
                  .map(({ name }) => name)
                  .join()
              : '…',
        ],
        ['发布形式', 'purchaseType', (types) => translateDatas(split(types), PUBLICATIONS)],
      ]),
      '提示：金额上限不小于金额下限，多条明细间金额区间不能重叠',
    ),
  ],
})
