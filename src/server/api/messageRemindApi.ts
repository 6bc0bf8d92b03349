import { endpoints } from '../endpoints'

const { get, post } = endpoints({ lapsed: 'logout' })

/** Purchasers and suppliers have reminders of their own. */
const side = (identity?: string | null) => (identity === 'purchaseSystem' ? 'cg' : 'tb')

/** Message centre and message reminders. */
export const messageRemindApi = {
  // Messages and reminders
  internalMessageList: post('/internalMessage/list', 'SAAS_INTERNAL_MESSAGE'),
  viewMessageCenter: post('/internalMessage/changeStatusToRead', 'SAAS_INTERNAL_MESSAGE'),
  getCardMessageRemindviewAllCenter: post('/internalMessage/changeAllMessageToRead', 'SAAS_INTERNAL_MESSAGE'),
  getCardMessageRemindviewAllSystem: post(({ identity }) => `/${side(identity)}/messageRemind/viewAll`, 'PURCHASE_PATH'),
  viewMessageSystem: post(({ identity }) => `/${side(identity)}/messageRemind/viewMessage`, { service: 'PURCHASE_PATH', contentType: 'formType' }),
  getMessageIdByMatterId: post(({ kind }) => `/${encodeURIComponent(kind)}/messageRemind/getDetailByMatterId`, 'PURCHASE_PATH'),

  // Acceptance of todo items
  accept: post('/center/corp/meetRoomVerify/accept', 'MEET_PATH'),
  remoteAccept: post('/center/corp/meetRoomVerify/remoteAccept', 'MEET_PATH'),
  applyAnnouncementUpdateStatus: post('/center/corp/applyAnnouncement/updateStatus', 'SAAS_PORTAL'),
  acceptPlatformCorpInfo: get('/trans/corp/subject/acceptPlatformCorpInfo', { service: 'SUBJECT_PATH', contentType: 'formType' }),
  subjectAcceptPlatformCorpInfo: get('/subjectLib/supplier/subject/acceptPlatformCorpInfo', 'SUBJECT_PATH'),
  ztAcceptAuth: get(({ kind }) => `${kind === 'trans' ? '/trans/corp/subject' : '/platform/copySubject'}/acceptAuth`, {
    service: 'SUBJECT_PATH',
    contentType: 'formType',
  }),

  // Supplier-side reads and others
  getBidBondPaymentDetailByBidSectionId: get('/tb/bidbond/getBidBondPaymentDetailByBidSectionId'),
  getBidBondPaymentWay: get('/tb/bidbond/getBidBondPaymentWay'),
  getBidBondAccSetInfoByConfimBondPayment: post('/tb/bidbond/getBidBondAccSetInfo'),
  selectBidBondPaymentWay: post('/tb/bidbond/selectBidBondPaymentWay', { contentType: 'formType' }),
  getOrderPayStatus: post('/tb/order/getOrderPayStatus'),
  getBidDocDetailByBidSectionId: get('/tb/biddoc/getBidDocDetailByBidSectionId'),
  qryRedirectUrl: get('/common/qryRedirectUrl'),
}
