import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'RULE_PATH', lapsed: 'byScreen' })

/** Dynamic form configuration. */
export const dynamicFormConfigApi = {
  getDynamicFormConfig: post('/{me}/domainFormField/getListByStageId'),
  commonGetDomainFormField: post('/common/domainFormField/getDomainFormField'),
  commonGetCustomFieldByCode: post('/common/domainFormField/getCustomFieldByCode'),
  domainFormFieldGetCustomFieldList: post('/{me}/domainFormField/getCustomFieldList'),
  indexGetTradeAndCrospondingPurchasing: get('/noauth/trans/organizeForm/getTradeAndCrospondingPurchasing', { notToken: true }),
}
