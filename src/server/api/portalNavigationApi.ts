import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_PORTAL', lapsed: 'logout' })

/** Portal announcements, navigation, classification. */
export const portalNavigationApi = {
  getAnnouncement: post('/noauth/trans/announcement/page'),
  getByPlatformIdByType: get('/noauth/trans/navigationConfig/getByPlatformIdByType'),
  getParentByOwningModule: get('/noauth/trans/classificationManagement/getParentByOwningModule4Portal', { service: 'SYSTEM_MANAGER', notToken: true }),
  helpNoauthGetTradeAndCrospondingPurchasing: get('/noauth/trans/organizeForm/getTradeAndCrospondingPurchasing', 'RULE_PATH'),
  noauthGetTradeAndCrospondingPurchasing: get('/noauth/trans/organizeForm/getTradeAndCrospondingPurchasing', { service: 'RULE_PATH', notToken: true }),
}
