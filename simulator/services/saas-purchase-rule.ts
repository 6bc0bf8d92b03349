import { arrangedForms } from '../facts/forms'
import { organizeForms, purchasePatterns, purchasingMethods, tradeDomains } from '../facts/rules'
import { service, type Answer } from '../service'

const methodsByDomain: Answer = () =>
  tradeDomains
    .filter(({ status }) => status)
    .map((domain) => ({
      ...domain,
      transPurchasingMethodVOList: purchasingMethods.map((method) => ({ ...method, value: method.id })),
      purchasePatternList: purchasePatterns,
      children: purchasingMethods,
    }))

const patterns: Answer = () => purchasePatterns

const competition = {
  biddingRound: '0,1,2',
  haveRange: '0,1',
  biddingForm: '1,2',
  delayBidding: '0,1',
  endEliminate: '0,1',
  haveStartPrice: '0,1',
}

/** Entries of a form travel as JSON texts. Most forms are as the client knows them, and have none. */
const entries = (rows: object[] = []) =>
  rows.map((row, index) => ({ id: String(index + 1), extensions: JSON.stringify(row) }))
const formList: Answer = ({ formCode, purchaseMethodId }) =>
  entries((arrangedForms[`${formCode} ${purchaseMethodId}`] ?? arrangedForms[formCode])?.list)
const customFields: Answer = ({ formCode }) =>
  entries(arrangedForms[formCode]?.custom?.map((field) => ({ ...field, createType: 'custom' })))

export default service('/api/saas-purchase-rule', {
  'GET /{p}/tradeDomain/getValidAllList': () => tradeDomains.filter(({ status }) => status),
  'GET /{p}/tradeDomain/getCrospondingPurchasing': () => purchasingMethods,
  'GET /noauth/trans/organizeForm/getTradeAndCrospondingPurchasing': methodsByDomain,
  'GET /{p}/organizeForm/getByTradeDomainId': () => organizeForms,
  'POST /{p}/organizeForm/getPurchaseMethodListByOrganizeId': ({ tradeDomainId, organizeFormId }) =>
    purchasePatterns.map(({ id, name, code }) => ({
      id,
      name,
      settingVos: purchasingMethods.map(({ id: purchaseMethodId, ...method }) => ({
        ...method,
        purchaseMethodId,
        tradeDomainId,
        organizeFormId,
        lawTender: false,
        status: 1,
        examinationTypeList: method.dictNodeCode === 1 ? ['1', '2'] : ['2'],
        purchasePatternCode: code,
        purchasePatternId: id,
        purchasePatternName: name,
      })),
    })),
  'GET /center/purchasePattern/getList': patterns,
  'GET /trans/purchasePattern/getList': patterns,
  'POST /{p}/transPurchasingMethod/getPurchasingMethodByPlatform': () => purchasingMethods,

  'GET /{p}/tradeDomain/getTradeAndCrospondingPurchasing': () => purchasingMethods,
  'GET /{p}/purchasePattern/getList': patterns,

  'GET /{p}/processMaintain/getCanTransPurchaseMode': () =>
    purchasingMethods.map(({ dictNodeCode: code, purchasingMethodName: name }) => ({ code, name })),
  'GET /{p}/processMaintain/getBiddingBusinessConfig': () =>
    [1, 2, 3].map((biddingMode) => ({
      biddingMode,
      biddingTypes: [1, 2].map((biddingType) => ({ biddingType, configList: [competition] })),
    })),
  'POST /{p}/bidEvaluationMethod/getBidEvaluationMethodName': () => [
    { methodName: '综合评估法', methodId: '71', dictCode: '1' },
    { methodName: '经评审的最低投标价法', methodId: '72', dictCode: '2' },
    { methodName: '合格制', methodId: '73', dictCode: '3' },
  ],

  'POST /{p}/domainFormField/getListByStageId': formList,
  'POST /{p}/domainFormField/getCustomFieldList': customFields,
  'POST /common/domainFormField/getDomainFormField': formList,
  'POST /common/domainFormField/getCustomFieldByCode': customFields,

  /** Whatever is published or sent is signed. */
  'POST /{p}/purchaseSignatureConfig/getByMatterCode': () => ({ signatureStatus: 1 }),
})
