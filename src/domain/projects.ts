import { codes, editions } from './codes'

const PURCHASE_METHOD = codes(
  ['', '全部'],
  [1, '公开招标'],
  [2, '邀请招标'],
  [5, '询比采购'],
  [4, '竞争性谈判'],
  [6, '单一来源'],
  [10, '竞价'],
)
export const PROJECT_TYPE = codes(['', '全部'], [1, '工程'], [2, '货物'], [3, '服务'])
export const PLAN_TYPE = codes([1, '自采计划'], [2, '集采计划'], [3, '年度采购计划'])
export const ZS_TYPE = codes([1, '资格预审'], [2, '资格后审'])
export const tradeMode = codes([1, '企业采购'])

const sectionState = codes([0, '正常'], [1, '流标'], [2, '终止'])

export const projectSets = editions({
  both: {
    projectType: PROJECT_TYPE.slice(1),
    projectAllType: codes([0, '不限'], [1, '工程'], [2, '货物'], [3, '服务']),
    purchaseType: codes([1, '公开招标'], [2, '邀请招标']),
    purchaseNotType: codes([5, '询价采购'], [4, '竞争性谈判'], [6, '单一来源'], [10, '竞价']),
    purchaseAllType: PURCHASE_METHOD.slice(1),
    zsType: ZS_TYPE,
    organizationTypes: codes([1, '自行组织'], [2, '委托代理']),
    tradeMode,
  },
  supervision: {
    exceptionType: sectionState,
    tradeModeOptions: codes(
      [0, '项目建项'],
      [1, '采购公告'],
      [2, '邀请函'],
      [3, '招标文件'],
      [4, '标签准备'],
      [5, '开标'],
      [6, '评标'],
      [8, '定标'],
      [9, '标后'],
    ),
  },
  business: {
    exceptionType: codes(...sectionState, [6, '中止']),
    isNo: codes([0, '否'], [1, '是']),
  },
})
