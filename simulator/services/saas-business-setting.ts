import { service } from '../service'

export default service('/api/saas-business-setting', {
  'GET /cg/numberSetting/getByTenantId': () => ({ projectNumberWay: 1, purchaseApplyNumberWay: 1 }),
  'POST /{p}/biddingPreparation/getByTenantIdBill': () => ({ generatePdf: true }),
  'GET /{p}/biddingProcess/getByTenantId': () => ({
    purchasingProcess: '1,2',
    obtainPurchasingFile: '1',
    bidQuotationForm: '1',
    bidOpeningForm: '1,2',
    reviewForm: '1,2',
    announcementForm: '1,2',
  }),
  'GET /proveSignatureConfig/getByTenantId': () => ({ createType: 2 }),
})
