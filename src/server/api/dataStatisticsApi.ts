import { endpoints } from '../endpoints'

const { get, post } = endpoints()

/** The figures of the trade, and warnings about it. A report is known by an id too long for a number. */
export const dataStatisticsApi = {
  getAppBlock: post('/saas-system-manager/bigdata/appmoudel/getByPersonId'),
  setAppBlock: post('/saas-system-manager/bigdata/appmoudel/saveOrUpdate'),
  getAllData: post('/saas-system-manager/dataAnalysisPull/getData'),
  secondGzwProjectCatalogAmount: post('/bigdata/common/list/1530161823474655255'),
  secondGzwProjectCatalogMoney: post('/bigdata/common/list/1530161823474655256'),
  secondTradingCenterCatalogAmount: post('/bigdata/common/list/1530161823474655259'),
  secondTradingCenterCatalogMoney: post('/bigdata/common/list/1530161823474655260'),
  getRegulateCompany: get('/saas-system-manager/dataAnalysisPull/trvApp/getRegulateCompany'),
  getWarningStatus: get('/saas-system-manager/dataAnalysisPull/trvApp/getWarningStatus'),
  getWarningProportion: get('/saas-system-manager/dataAnalysisPull/trvApp/getWarningProportion'),
  getEntGroupWarningProportion: get('/saas-system-manager/dataAnalysisPull/trvApp/getEntGroupWarningProportion'),
  getEntWarningStatus: get('/saas-system-manager/dataAnalysisPull/trvApp/getEntWarningStatus'),
  getEntWarningProportion: get('/saas-system-manager/dataAnalysisPull/trvApp/getEntWarningProportion'),
  getEntWarningDetail: get('/saas-system-manager/dataAnalysisPull/trvApp/getEntWarningDetail'),
  generateGzwReport: post('/saas-system-manager/dataAnalysisPull/trvApp/generateReport'),
}
