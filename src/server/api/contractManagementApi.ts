import { endpoints } from '../endpoints'

const { get, post } = endpoints({ only: '' })

/** Contract management service. */
export const contractManagementApi = {
  // Templates
  createTempleteOrDraft: post('/saas-contract-management-system/contractManagerment/queryFormByCreateType'),
  queryContractTempleteList: post('/saas-contract-management-system/contractTemplate/queryList'),
  queryContractTempleteDetial: post('/saas-contract-management-system/contractTemplate/detail'),
  handleDeleteContract: post('/saas-contract-management-system/contractTemplate/delete'),
  handleSaveContract: post('/saas-contract-management-system/contractTemplate/update'),
  handleCancelTempleteApproval: post('/saas-contract-management-system/contractTemplate/withdrawApproval'),
  handleChangeTempleteStatus: get('/saas-contract-management-system/contractTemplate/changeValidedStatus'),
  handleQueryPdfUrl: get('/saas-contract-management-system/ContractSigning/getPdfUrl'),
  handleQueryWpsUrl: post('/saas-contract-management-system/contract/getFileUrl'),

  // Drafts
  queryContractConfig: get('/saas-contract-management-system/contractConfig/getConfig'),
  queryContractDarftList: post('/saas-contract-management-system/contract/list'),
  queryContractDraftDetail: post('/saas-contract-management-system/contract/detail'),
  deleteContractDraft: post('/saas-contract-management-system/contract/delete'),
  handleSaveContractDraft: post('/saas-contract-management-system/contract/save'),
  handelAceptContract: post('/saas-contract-management-system/contract/acceptance'),
  handelCopyContract: post('/saas-contract-management-system/contract/copy'),
  queryWpsFileUrl: post('/saas-contract-management-system/contract/getFileUrl'),
  replaceVariable: post('/saas-contract-management-system/variable/replaceVariable'),

  // Clauses
  queryContractClauseList: post('/saas-contract-management-system/contractTerms/queryList'),
  queryContractClauseListByTenanytd: post('/saas-contract-management-system/contractTerms/queryListByTenantId'),
  queryContractClauseDetail: post('/saas-contract-management-system/contractTerms/detail'),
  deleteContractClause: post('/saas-contract-management-system/contractTerms/delete'),
  handleSaveContractClause: post('/saas-contract-management-system/contractTerms/save'),
  handleUpdateContractClause: post('/saas-contract-management-system/contractTerms/update'),
  handelChangeClauseStatus: post('/saas-contract-management-system/contractTerms/changeUseStatus'),

  // Signing
  querySignSendList: post('/saas-contract-management-system/ContractSigning/querySignSendList'),
  querySignReceiveList: post('/saas-contract-management-system/ContractSigning/querySignReceiveList'),
  signEdit: post('/saas-contract-management-system/ContractSigning/signEdit'),
  viewContractSign: post('/saas-contract-management-system/ContractSigning/viewContractSign'),
  getConfig: get('/saas-contract-management-system/contractConfig/getConfig'),
  handleSendContract: post('/saas-contract-management-system/ContractSigning/contractSend'),
  handleSignContract: post('/saas-contract-management-system/ContractSigning/contractSigning'),
  handleContractTermination: post('/saas-contract-management-system/ContractSigning/contractTermination'),
  saveSign: post('/saas-contract-management-system/contract/sign'),
  updateContractFileIdBySign: post('/saas-contract-management-system/ContractSigning/updateContractFileIdBySign'),

  // Files and form fields
  generatorUploadInfoApi: post('/file/pt/generatorUploadInfo'),
  generatorDownloadInfoApi: post('/file/pt/generatorDownloadInfo'),
  domainFormFieldgetDomainFormField: post('/common/domainFormField/getDomainFormField'),

  // Workflow
  getContractBusType: get('/saas-contract-management-system/workFlow/getBusType'),
  contractDetail: post('/saas-contract-management-system/contract/detail'),
  queryApprovaList: post('/saas-contract-management-system/contractTemplate/queryApprovaList'),
  htPageMyTaskTodo: post('/workflow2/ht/task/pageMyTaskTodo'),
  htPageMyInstDone: post('/workflow2/ht/task/pageMyInstDone'),
  htPageMyCc: post('/workflow2/ht/task/pageMyCc'),
  htPetBusinessTypeList: post('/workflow2/ht/businessType/getBusinessTypeList'),
  htInstStatus: get('/workflow2/common/instStatus'),
  setReviewedStatusByType: post('/saas-contract-management-system/workFlow/setReviewedStatusByType'),

  // Parties and bids
  queryAllMenus: post('/saas-dict/center/platformDictConfig/purchaseCatalogue/findAllMenus'),
  queryPageEmployeeByCorpId: post('/saas-contract-management-system/contract/pageEmployeeByCorpId'),
  queryEmployeeByCondition: get('/saas-contract-management-system/contract/queryEmployeeByCondition'),
  queryXiangduifangList: post('/saas-contract-management-system/contract/queryXiangduifangList'),
  queryContractSelectBidList: post('/saas-contract-management-system/contract/getBidPageBySubject'),
  queryContractBidInfo: get('/saas-contract-management-system/contract/getSubjectByBidSectionId'),
  contractSignature: post('/saas-contract-management-system/ContractSigning/contractSignature'),
  contractQueryWpsID: get('/saas-contract-management-system/contract/getWpsId'),

  // Negotiation messages
  saveNewMessageInChatRoom: post('/saas-message/saveNegotitationMessage'),
  getMessagesInChatRoom: post('/saas-message/getNegotitationMessage'),

  // Online editing and signature
  createWPSBusiness: post('/saas-wps-components-server/wpsBusiness/createBusiness'),
  wpsCallBack: get('/saas-contract-management-system/contractTemplate/wpsCallBack'),
  queryWpsInfo: post('/saas-contract-management-system/contractTemplate/clickToWps'),
  signBusinessType: get('/driver-manager/out/signBusinessType'),
  signtureCreatContractPDF: post('/saas-contract-management-system/contract/signature/creatPdf'),
}
