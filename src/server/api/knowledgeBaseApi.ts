import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SYSTEM_MANAGER' })

/** Laws and knowledge base. */
export const knowledgeBaseApi = {
  transLawGetById: get('/noauth/trans/law/getById'),
  transKeyGetLawByIdForEs: get('/noauth/trans/law/getLawByIdForEs'),
  getLawByFileTreeCode: post('/noauth/trans/law/getLawByFileTreeCode'),
  getTreeByFileLibCategoryId: get('/noauth/trans/lawTree/getTreeByFileLibCategoryId'),
  portalSearchForEs: post('/noauth/trans/law/portalSearchForEs'),
  indexGetTradeAndCrospondingPurchasing: get('/noauth/trans/organizeForm/getTradeAndCrospondingPurchasing', { service: 'RULE_PATH', notToken: true }),
  getMorvanePurchaseModeName: get('/noauth/trans/trade/getMorvanePurchaseModeName', { service: 'SAAS_PORTAL', notToken: true }),
}
