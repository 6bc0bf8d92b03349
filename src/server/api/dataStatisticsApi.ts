import { endpoints } from '../endpoints'

const { get, post } = endpoints({ lapsed: 'byScreen' })
const privileged = endpoints({ lapsed: 'byScreen', adds: { dataPrivilegeCode: 'dataDashboardForDataAnalyse' } })

/** Figures and reports. A report is known by an id too long for a number. */
export const dataStatisticsApi = {
  // Dashboard blocks, data pull and corporations
  getAppBlock: post('/saas-system-manager/bigdata/appmoudel/getByPersonId'),
  setAppBlock: post('/saas-system-manager/bigdata/appmoudel/saveOrUpdate'),
  getAllData: post('/saas-system-manager/dataAnalysisPull/getData'),
  getAllBloc: get('/bigdata/common/queryAllCorporation'),

  // Reports
  tradingOverviewStart: post('/bigdata/common/unique/1530161823474655234'),
  tradingOverviewTransaction: post('/bigdata/common/unique/1530161823474655235'),
  comprehensiveAmountStart: post('/bigdata/common/list/1530161823474655236'),
  comprehensiveAmountTransaction: post('/bigdata/common/list/1530161823474655237'),
  comprehensiveMoneyStart: post('/bigdata/common/list/1530161823474655238'),
  comprehensiveMoneyTransaction: post('/bigdata/common/list/1530161823474655239'),
  supervisionAmountStart: post('/bigdata/common/list/1530161823474655240'),
  supervisionAmountTransaction: post('/bigdata/common/list/1530161823474655241'),
  supervisionMoneyStart: post('/bigdata/common/list/1530161823474655242'),
  supervisionMoneyTransaction: post('/bigdata/common/list/1530161823474655243'),
  comprehensivePlatformNumber: post('/bigdata/common/list/1530161823474655244'),
  comprehensivePlatformMoney: post('/bigdata/common/list/1530161823474655245'),
  supervisionProjectOrganizational: post('/bigdata/common/list/1530161823474655246'),
  dealProjectTypesAndAmount: post('/bigdata/common/list/1530161823474655247'),
  dealProjectTypesAndMoney: post('/bigdata/common/list/1530161823474655248'),
  supervisionProjectMoneyFlow: post('/bigdata/common/list/1530161823474655251'),
  supervisionProjectNumberDay: post('/bigdata/common/list/1530161823474655252'),
  gzwProjectCatalogAmount: post('/bigdata/common/list/1530161823474655253'),
  gzwProjectCatalogMoney: post('/bigdata/common/list/1530161823474655254'),
  secondGzwProjectCatalogAmount: post('/bigdata/common/list/1530161823474655255'),
  secondGzwProjectCatalogMoney: post('/bigdata/common/list/1530161823474655256'),
  tradingCenterCatalogAmount: post('/bigdata/common/list/1530161823474655257'),
  tradingCenterCatalogMoney: post('/bigdata/common/list/1530161823474655258'),
  secondTradingCenterCatalogAmount: post('/bigdata/common/list/1530161823474655259'),
  secondTradingCenterCatalogMoney: post('/bigdata/common/list/1530161823474655260'),
  transactionProjectStatusReport: post('/bigdata/common/list/1530161823474655261'),
  regulatoryEnterpriseSupplierConcentrationReport: post('/bigdata/common/list/1530161823474655262'),
  regulatoryEnterpriseRegistrationReport: post('/bigdata/common/list/1530161823474655263'),
  enterpriseBasicSituationReport: post('/bigdata/common/list/1530161823474655264'),

  // Reports within the user's data privilege
  tradingOverviewMonth: privileged.post('/bigdata/common/unique/1530465806456977713'),
  tradingOverviewYear: privileged.post('/bigdata/common/unique/1530465806456977714'),
  tradingOverviewHistory: privileged.post('/bigdata/common/unique/1530465806456977715'),
  mainEntriesHistory: privileged.post('/bigdata/common/unique/1530465806456977719'),
  mainEntriesYear: privileged.post('/bigdata/common/unique/1530465806456977720'),
  mainEntriesMonth: privileged.post('/bigdata/common/unique/1530465806456977721'),
  dataTrend: privileged.post('/bigdata/common/list/1530465806456976666'),

  // Downloads
  downloadTemplateById: (reportId: string, params?: unknown) =>
    post(`/bigdata/common/getDownload/${encodeURIComponent(reportId)}`, { responseType: 'arraybuffer' })(params),
  downloadTemplateByIdNew: post('/saas-system-manager/dataAnalysisPull/trvApp/jyxmpmqk/getDownload', { responseType: 'arraybuffer' }),

  // The app's own endpoints
  getRegulateCompany: get('/saas-system-manager/dataAnalysisPull/trvApp/getRegulateCompany'),
  getWarningStatus: get('/saas-system-manager/dataAnalysisPull/trvApp/getWarningStatus'),
  getWarningProportion: get('/saas-system-manager/dataAnalysisPull/trvApp/getWarningProportion'),
  getEntGroupWarningProportion: get('/saas-system-manager/dataAnalysisPull/trvApp/getEntGroupWarningProportion'),
  getEntWarningStatus: get('/saas-system-manager/dataAnalysisPull/trvApp/getEntWarningStatus'),
  getEntWarningProportion: get('/saas-system-manager/dataAnalysisPull/trvApp/getEntWarningProportion'),
  getEntWarningDetail: get('/saas-system-manager/dataAnalysisPull/trvApp/getEntWarningDetail'),
  reportDownload: get('/saas-system-manager/dataAnalysisPull/trvApp/reportDownload'),
  generateGzwReport: post('/saas-system-manager/dataAnalysisPull/trvApp/generateReport'),
}
