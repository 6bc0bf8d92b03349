import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'PURCHASE_PLAN_PATH' })

/** Purchase demand reports. */
export const demandReportApi = {
  planDemandReportGetById: get('/{me}/demandReport/getById'),
  getDemandReportById: get('/{me}/demandReport/getById'),
  planDemandReportAdd: post('/plan/demandReport/add'),
  demandReportPageList: post('/plan/demandReport/page'),
  demandReportEdit: post('/plan/demandReport/edit'),
  demandReportSubmit: post('/plan/demandReport/submit'),
  demandReportChange: post('/plan/demandReport/change'),
  demandCancelChange: post('/plan/demandReport/cancelChange'),
  demandReportCancel: post('/plan/demandReport/cancel'),
  saveCancelReson: post('/plan/demandReport/saveCancelReson'),
  demandCancelDelete: post('/plan/demandReport/del'),
  GetHistoryById: get('/plan/demandReport/getHistoryById'),
  getPageProgressByPageQry: post('/plan/demandReport/pageProgressByPageQry'),
  queryDemandProgressByDemandId: get('/plan/demandReport/queryDemandProgressByDemandId'),
  getDepartmentOfDemandReport: get('/plan/demandReport/getDepartment'),
  planDemandReportGetCodeRule: get('/{me}/demandReport/getCodeRule'),
  centerCorpCorpDeptTreeList: get('/center/corp/corpDept/treeList', 'SUBJECT_PATH'),
  transTemplateGetList: post('/{me}/template/getList'),
  inventoryExportTemplate: post('/plan/inventory/exportTemplate', { responseType: 'arraybuffer' }),
  inventoryImportProjectDetail: post('/plan/inventory/importProjectDetail'),
  purchaseProgrammeByDetail: get('/{me}/purchaseScheme/getById'),
  queryExchangeRate: post('/plan/transmit/listAllRates'),
  getPurchaseStrategyById: post('/{me}/strategy/getByTradeModeAndOrganizeForm'),
  projectPageProcurementProjectGetCodeRuleGetUserInfo: get('/{me}/project/getUserInfo'),
}
