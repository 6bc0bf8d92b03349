import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_PORTAL' })

/** What the portal publishes. */
export const saasPortalApi = {
  getAgreementByTenantId: get('/center/corp/agreement/getByTenantId', { at: 'center' }),
  applyAnnouncementUpdateStatus: post('/center/corp/applyAnnouncement/updateStatus'),
  getSubjectIcon: get('/noauth/platform/trade/getSubjectIcon', { at: 'center' }),
  /** New users read the agreements before they can log in. */
  agreementGetAllAgreement: post('/noauth/trans/agreement/getAllAgreement', { at: 'center', notToken: true }),
  getAnnouncement: post('/noauth/trans/announcement/page'),
  getByPlatformIdByType: get('/noauth/trans/navigationConfig/getByPlatformIdByType'),
  transGetByPlatformId: get('/noauth/trans/pageManage/getByPlatformId'),
  noauthGetByTradeId: get('/noauth/trans/trade/getByTradeId', { notToken: true, at: 'center' }),
  getMorvanePurchaseModeName: get('/noauth/trans/trade/getMorvanePurchaseModeName', { notToken: true }),
  getMorvanePurchaseTypeName: get('/noauth/trans/trade/getMorvanePurchaseTypeName', { notToken: true }),
  getProgressByTradeId: get('/noauth/trans/trade/getProgressByTradeId', { notToken: true }),
  getProgressChangeNotices: get('/noauth/trans/trade/getProgressChangeNotices', { notToken: true, at: 'center' }),
  noauthPlatformTradePageEs: post('/noauth/trans/trade/pageEs', { at: 'center', notToken: true }),
}
