import { endpoints } from '../endpoints'

const { get, post } = endpoints()

/** Contracts, from the template to the signature. */
export const saasContractManagementSystemApi = {
  queryContractDraftDetail: post('/saas-contract-management-system/contract/detail'),
  queryEmployeeByCondition: get('/saas-contract-management-system/contract/queryEmployeeByCondition'),
  handleQueryPdfUrl: get('/saas-contract-management-system/ContractSigning/getPdfUrl'),
  viewContractSign: post('/saas-contract-management-system/ContractSigning/viewContractSign'),
  queryContractTempleteDetial: post('/saas-contract-management-system/contractTemplate/detail'),
}
