import { codes } from './codes'

export const PROJECT_TYPE = codes(['', '全部'], [1, '工程'], [2, '货物'], [3, '服务'])
export const PLAN_TYPE = codes([1, '自采计划'], [2, '集采计划'], [3, '年度采购计划'])
/** When suppliers are examined (资审). */
export const ZS_TYPE = codes([1, '资格预审'], [2, '资格后审'])
export const tradeMode = codes([1, '企业采购'])
