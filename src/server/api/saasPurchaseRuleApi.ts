import { prefix } from '@/session'
import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'RULE_PATH' })

/** A field of trade, such as construction. */
interface TradeDomain {
  id: string
  tradeDomainName: string
  remark?: string
  status: number
}

/** The rules of a platform for purchases, and the fields of its forms. */
export const saasPurchaseRuleApi = {
  /** The operator of the platform has its own patterns. */
  getModeData: get(() => `/${prefix() === 'trans' ? 'trans' : 'center'}/purchasePattern/getList`),
  getBidEvaluationMethodName: post('/{as}/bidEvaluationMethod/getBidEvaluationMethodName'),
  commonGetCustomFieldByCode: post('/common/domainFormField/getCustomFieldByCode'),
  domainFormFieldGetCustomFieldList: post('/{as}/domainFormField/getCustomFieldList'),
  commonGetDomainFormField: post('/common/domainFormField/getDomainFormField'),
  getDynamicFormConfig: post('/{as}/domainFormField/getListByStageId'),
  getBiddingProcessMaintainInfo: get('/{as}/processMaintain/getBiddingProcessMaintainInfo'),
  getPreProcessMaintainInfo: get('/{as}/processMaintain/getPreProcessMaintainInfo'),
  getProcessMaintainInfo: get('/{as}/processMaintain/getProcessMaintainInfo'),
  getSupplierSolicitationProcessByPurchase: get('/{as}/processMaintain/getSupplierSolicitationProcess'),
  getSignatureConfigList: post('/{as}/purchaseSignatureConfig/getList'),
  tradeDomainGetAllList: get('/{as}/tradeDomain/getAllList'),
  noauthGetTradeAndCrospondingPurchasing: get('/noauth/trans/organizeForm/getTradeAndCrospondingPurchasing', { notToken: true }),
  organizeFormGetByTradeDomainId: get('/{as}/organizeForm/getByTradeDomainId'),
  getPurchaseMethodListByOrganizeId: post('/{as}/organizeForm/getPurchaseMethodListByOrganizeId'),
  getBiddingBusinessConfig: get('/cg/processMaintain/getBiddingBusinessConfig'),
  getCanTransPurchaseModeByTenderException: get('/{as}/processMaintain/getCanTransPurchaseMode'),
  getListByPurchaseMode: get('/jd/purchasePattern/getList'),
  getByMatterCode: post('/{as}/purchaseSignatureConfig/getByMatterCode'),
  getAllCrospondingPurchasing: get('/{as}/tradeDomain/getCrospondingPurchasing'),
  getTradeAndCrospondingPurchasing: get('/{as}/tradeDomain/getTradeAndCrospondingPurchasing'),
  purchaseGetValidAllList: get<TradeDomain[]>('/{as}/tradeDomain/getValidAllList'),
  transTradeDomainGetAllList: get('/noauth/trans/tradeDomain/getAllList', { notToken: true }),
  getPurchasingMethodByPlatform: post('/{as}/transPurchasingMethod/getPurchasingMethodByPlatform'),
}
