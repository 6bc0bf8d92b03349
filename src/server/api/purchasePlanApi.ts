import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'PURCHASE_PLAN_PATH' })

/** The steps before a project: demands, applications, plans, programmes and strategies. */
export const purchasePlanApi = {
  applyFormgetApplyDetail: post('/{as}/applyForm/getDetail'),
  getFrameAgreementList: post('/{as}/applyForm/getFrameAgreementPage'),
  applyFormgetApplyItemModels: post('/{as}/applyForm/getItemModels'),
  planDemandReportAdd: post('/plan/demandReport/add'),
  demandReportCancel: post('/plan/demandReport/cancel'),
  demandCancelChange: post('/plan/demandReport/cancelChange'),
  demandReportChange: post('/plan/demandReport/change'),
  demandCancelDelete: post('/plan/demandReport/del'),
  demandReportEdit: post('/plan/demandReport/edit'),
  planDemandReportGetById: get('/{as}/demandReport/getById'),
  planDemandReportGetCodeRule: get('/{as}/demandReport/getCodeRule'),
  getFrameAgreementById: get('/plan/applyForm/getFrameAgreementById'),
  getDepartmentOfDemandReport: get('/plan/demandReport/getDepartment'),
  GetHistoryById: get('/plan/demandReport/getHistoryById'),
  demandReportPageList: post('/plan/demandReport/page'),
  getPageProgressByPageQry: post('/plan/demandReport/pageProgressByPageQry'),
  queryDemandProgressByDemandId: get('/plan/demandReport/queryDemandProgressByDemandId'),
  saveCancelReson: post('/plan/demandReport/saveCancelReson'),
  demandReportSubmit: post('/plan/demandReport/submit'),
  inventoryExportTemplate: post('/plan/inventory/exportTemplate', { responseType: 'arraybuffer' }),
  inventoryImportProjectDetail: post('/plan/inventory/importProjectDetail'),
  planPartgetItemModels: post('/plan/planPart/getItemModels'),
  getStrategyById: post(({ params: id }) => `/plan/strategy/getStrategyById?id=${encodeURIComponent(id)}`),
  templateGetSqTemplate: post('/plan/template/getSqTemplate'),
  queryExchangeRate: post('/plan/transmit/listAllRates'),
  planPartgetDetail: post('/{as}/planPart/getDetail'),
  projectPageProcurementProjectGetCodeRuleGetUserInfo: get('/{as}/project/getUserInfo'),
  purchaseProgrammeByDetail: get('/{as}/purchaseScheme/getById'),
  getPurchaseStrategyById: post('/{as}/strategy/getByTradeModeAndOrganizeForm'),
  transTemplateGetList: post('/{as}/template/getList'),
}
