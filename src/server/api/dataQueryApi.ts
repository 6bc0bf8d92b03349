import { endpoints } from '../endpoints'

const { get, post } = endpoints({ adds: { dataPrivilegeCode: 'dataSearchForDataAnalyse' } })

/** Detail searches with their filters, exports and export templates. */
export const dataQueryApi = {
  getDataColnumListByDetailCode: get('/bigdata/dataColumn/getDataColnumListByDetailCode'),
  getDetailCodeByTemplateId: get('/bigdata/dataColumn/getDetailCodeByTemplateId'),
  getTradingOptions: post('/bigdata/common/list/1530031823474655238'),
  getpurchasingPatternOptions: post('/bigdata/common/list/1530031823474655246'),
  getpurchasingAgentOptions: post('/bigdata/common/list/1531103506520342603'),
  getitemExceptionTypeOptions: post('/bigdata/common/list/1531103506520342582'),
  getprojectTypeOptions: post('/bigdata/common/list/1531467182704165225'),
  bidDetailSearch: post('/bigdata/common/page/1531103506520342557'),
  userDetailSearch: post('/bigdata/common/page/1531103506520342542'),
  tenderDetailSearch: post('/bigdata/common/page/1531103506516148420'),
  abnormalDetailSearch: post('/bigdata/common/page/1531103506516148393'),
  getExportTemplateByTemplateCategory: post('/bigdata/exportTemplate/getExportTemplateByTemplateCategory'),
  exportTemplateAdd: post('/bigdata/exportTemplate/add'),
  getorganizationalFormOptions: post('/bigdata/common/list/1530031823474655242'),
  getpurchasingMethodsOptions: post('/bigdata/common/list/1530127690336567631'),
  bidDetailExport: post('/bigdata/common/getDownload/1531103506520342557', { responseType: 'arraybuffer' }),
  userDetailExport: post('/bigdata/common/getDownload/1531103506520342542', { responseType: 'arraybuffer' }),
  tenderDetailExport: post('/bigdata/common/getDownload/1531103506516148420', { responseType: 'arraybuffer' }),
  abnormalDetailExport: post('/bigdata/common/getDownload/1531103506516148393', { responseType: 'arraybuffer' }),
  exportTemplateDel: post('/bigdata/exportTemplate/del'),
}
