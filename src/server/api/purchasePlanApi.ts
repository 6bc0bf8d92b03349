import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'PURCHASE_PLAN_PATH' })

/** The steps before a project: demands, applications, plans, programmes and strategies. */
export const purchasePlanApi = {
  applyFormgetApplyDetail: post('/{as}/applyForm/getDetail'),
  getFrameAgreementList: post('/{as}/applyForm/getFrameAgreementPage'),
  applyFormgetApplyItemModels: post('/{as}/applyForm/getItemModels'),
  planDemandReportGetById: get('/{as}/demandReport/getById'),
  planDemandReportGetCodeRule: get('/{as}/demandReport/getCodeRule'),
  getFrameAgreementById: get('/plan/applyForm/getFrameAgreementById'),
  planPartgetItemModels: post('/plan/planPart/getItemModels'),
  getStrategyById: post(({ params: id }) => `/plan/strategy/getStrategyById?id=${encodeURIComponent(id)}`),
  queryExchangeRate: post('/plan/transmit/listAllRates'),
  planPartgetDetail: post('/{as}/planPart/getDetail'),
  projectPageProcurementProjectGetCodeRuleGetUserInfo: get('/{as}/project/getUserInfo'),
  purchaseProgrammeByDetail: get('/{as}/purchaseScheme/getById'),
  getPurchaseStrategyById: post('/{as}/strategy/getByTradeModeAndOrganizeForm'),
  transTemplateGetList: post('/{as}/template/getList'),
}
