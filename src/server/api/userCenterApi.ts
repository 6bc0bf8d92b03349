import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SUBJECT_PATH', at: 'center', lapsed: 'logout' })
/** The few calls that the chosen platform answers itself. */
const platform = endpoints({ lapsed: 'logout' })

/** Some paths name the kind of subject: "corp", "personal" or "human". */
const whose = (kind: string) => encodeURIComponent(kind || 'corp')

/** The user centre: accounts, subjects, memberships of platforms. */
export const userCenterApi = {
  // Registration, passwords and verification codes
  checkPhoneHasRegistered: post('/noauth/user/checkPhoneHasRegistered', { service: 'CTRL_PATH_USER', notToken: true }),
  sendVerifyCode: post('/noauth/trans/user/sendVerifyCode', { service: 'CTRL_PATH_USER', notToken: true }),
  userRegister: post('/noauth/trans/user/register', { service: 'CTRL_PATH_USER', notToken: true }),
  sendFindPwdVerifyCode: post('/noauth/trans/user/sendFindPwdVerifyCode', { service: 'CTRL_PATH_USER', notToken: true }),
  transFindPassword: post('/noauth/trans/user/findPassword', { service: 'CTRL_PATH_USER', notToken: true }),
  resetPassword: post('/center/personal/user/resetPassword', 'CTRL_PATH_USER'),

  // User record and real-name authentication
  getUserById: get('/center/personal/user/getUserById', 'CTRL_PATH_USER'),
  getUserDetailUserId: get('/center/personal/user/getUserDetailUserId', 'CTRL_PATH_USER'),
  getRealNameAuthType: get('/noauth/realNameAuth/getRealNameAuthType', { service: 'CTRL_PATH_USER', notToken: true }),
  noauthRealAuthCommitAuth: post('/noauth/platform/user/commitAuth', 'CTRL_PATH_USER'),
  realAuthCommitAuth: post('/noauth/trans/user/commitAuth', 'CTRL_PATH_USER'),
  getSubjectAuthStatus: post('/center/personal/subject/getSubjectAuthStatus'),
  getAppSubjectInfo: get('/center/personal/subject/getAppSubjectInfo'),

  // Host type and agreements
  getHostType: get('/noauth/getHostType', 'SAAS_GATE_WAY'),
  /** A new user reads the agreements before there is a login. */
  agreementGetAllAgreement: post('/noauth/trans/agreement/getAllAgreement', { service: 'SAAS_PORTAL', notToken: true }),
  getAllAgreement: post('/noauth/trans/agreement/getAllAgreement', 'SAAS_PORTAL'),
  getAgreementByTenantId: get('/center/corp/agreement/getByTenantId', 'SAAS_PORTAL'),

  // Entrances: the user's accounts, identities and platforms
  entranceGetIdentityListModify: get('/center/personal/entrance/getIdentityListModify', 'SAAS_ASSEMBLE'),
  entranceGetIdentityList: get('/center/personal/entrance/getIdentityList', 'SAAS_ASSEMBLE'),
  entranceGetSystemList: post('/center/personal/entrance/getSystemList', 'SAAS_ASSEMBLE'),
  entranceGetPlatformList: post('/center/personal/entrance/getPlatformList', 'SAAS_ASSEMBLE'),
  getSystemInfoByAccountIdAndTenantId: post('/center/tenant/newEntrance/getSystemInfoByAccountIdAndTenantId', 'SAAS_ASSEMBLE'),
  centerGetCorpList: get('/center/personal/entrance/getCorpList', 'SAAS_ASSEMBLE'),
  personalQuickEntrance: get('/center/personal/quickEntrance/personalQuickEntrance', 'CTRL_PATH_USER'),
  getPlatformList: post('/center/personal/quickEntrance/getPlatformList', 'CTRL_PATH_USER'),

  // Authentications of the user
  getMyAuthList: post('/center/personal/subject/getMyAuthList'),
  personalCancalDoAuth: get('/center/personal/subject/cancalDoAuth'),
  cancalDoAuth: get('/center/corp/cancalDoAuth', 'TENANT_PATH'),
  getSubjectDoAuthNum: get('/center/personal/subject/getSubjectDoAuthNum'),
  getSubjectAuthById: get('/center/human/subject/finder/getSubjectAuthById'),
  getSubjectAuthByIdZH: get('/tenantUserCenter/subject/finder/getSubjectAuthById'),
  getBaseById: get('/center/human/subject/getBaseById'),

  // Company application
  ifSubjectNameExistMethods: get('/center/personal/userJoinSubject/ifSubjectNameExist'),
  ifCreditCodeExistMethods: get('/center/personal/userJoinSubject/ifCreditCodeExist'),
  firmNbList: post('/center/personal/subject/getCorpSubjectNameAndCreditCode'),
  saveCorpBaseInfo: post('/center/personal/subject/saveCorpBaseInfo'),
  tenantUserCenterSaveCorpBaseInfo: post('/tenantUserCenter/subject/saveCorpBaseInfo'),
  saveSubjectAdditionalInfo: post('/tenantUserCenter/subject/saveSubjectAdditionalInfo'),
  commitSubjectAuth: post('/tenantUserCenter/subject/commitSubjectAuth'),
  commitCorpAuth: post('/center/personal/subject/commitCorpAuth'),
  tenantUserCenterCommitCorpAuth: post('/tenantUserCenter/subject/commitCorpAuth'),

  // Natural-person application
  commitHumanAuth: post('/center/personal/subject/commitHumanAuth'),

  // Joining an existing company
  getSubjectInfoByUserId: post('/center/personal/subject/getSubjectInfoByUserId'),
  getUserJoinSubjectList: post('/center/personal/userJoinSubject/getUserJoinSubjectList'),
  userJoinSubjectAdd: post('/center/personal/userJoinSubject/add'),
  userJoinSubjectEdit: post('/center/personal/userJoinSubject/edit'),
  userJoinSubjectGetInfoById: get('/center/personal/userJoinSubject/getInfoById'),
  userJoinSubjectRevoke: get('/center/personal/userJoinSubject/revoke'),

  // Review history
  getRecordList: post('{aggregate}/api/verify/getRecordList'),

  // Company details for platform applications
  getQyTaxBySubjectId: get('/center/corp/detail/getTaxBySubjectId'),
  pageQyCorpQualification: post('/center/corp/detail/pageCorpQualification'),
  pageStaffQualificationforApply: post('/center/corp/detail/pageStaff'),
  pageStaffQualification: post('/center/corp/detail/pageStaffQualification'),
  getStaffQualificationById: get('/center/corp/detail/getStaffQualificationById'),

  // Platforms of a subject
  noauthTenantListForApp: post('/noauth/tenant/listForApp', { service: 'TENANT_PATH', notToken: true }),
  findSubjectTenantRelInfo: post('/tenantUserCenter/business/findSubjectTenantRelInfo'),
  getTransPlatform: platform.get('/tenantUserCenter/getTransPlatform', 'TENANT_PATH'),
  getBusinessTypeBySubjectIdAndTenantId: post('/tenantUserCenter/business/getBusinessTypeBySubjectIdAndTenantId'),
  fetchSubjectInfo: get('/center/human/subject/getPlatformCorpInfoById'),
  fetchOperateSubjectInfo: platform.get('/center/corp/getDetailById', 'TENANT_PATH'),

  // Role applications of the current subject
  getAppSubjectBusinessInfo: get('/center/personal/subject/getAppSubjectBusinessInfo'),
  getAppSubjectBusinessInfoType: get(({ kind }) => `/center/${whose(kind)}/subject/getAppSubjectBusinessInfoType`),
  changeAppSubjectBusinessInfoOrderBy: get('/center/corp/subject/changeAppSubjectBusinessInfoOrderBy'),
  changeAppSubjectBusinessInfoReplace: post('/center/corp/subject/changeAppSubjectBusinessInfoReplace'),
  getShowSubjectBidAndAgentBusiness: get('/tenantUserCenter/business/getShowSubjectBidAndAgentBusiness'),
  getShowBidAndAgentFormId: post('/tenantUserCenter/business/getShowBidAndAgentFormId', { contentType: 'formType' }),
  getZhBidAndAgentSubjectList: post('/tenantUserCenter/business/getBidAndAgentSubjectList'),
  getMyPlatformCorpInfoList: post('/center/human/subject/getMyPlatformCorpInfoList'),
  getMyPlatformCorpInfoListZH: platform.post('/tenantUserCenter/business/getMyPlatformCorpInfoList', 'SUBJECT_PATH'),

  // Applying, committing and withdrawing
  getApplyPlatformtList: post(({ kind }) => `/center/${whose(kind)}/getApplyPlatformtList`, 'TENANT_PATH'),
  getApplyZrrPlatformtList: post('/center/human/getApplyPlatformtList'),
  savePlatformInfo: post('/center/corp/savePlatformInfo', 'TENANT_PATH'),
  commitPlatformInfo: get('/center/corp/commitPlatformInfo', { service: 'TENANT_PATH', contentType: 'formType' }),
  savePlatformCorpInfo: post(({ kind }) => `/center/${whose(kind)}/subject/savePlatformCorpInfo`),
  tenantUserCenterCommitPlatformCorpInfoIds: post('/tenantUserCenter/business/commitPlatformCorpInfoIds'),
  savePlatformCorpInfoZH: post('/tenantUserCenter/business/savePlatformCorpInfo'),
  commitPlatformCorpInfoIdsZH: post('/tenantUserCenter/business/commitPlatformCorpInfoIds'),
  savePlatformCorpInfoCorp: post('/center/corp/subject/savePlatformCorpInfo'),
  commitPlatformCorpInfoIds: post('/center/corp/subject/commitPlatformCorpInfoIds'),
  commitZrrPlatformCorpInfoIds: post('/center/human/subject/commitPlatformCorpInfoIds'),
  cancalCommitPlatformCorp: get('/center/corp/subject/cancalCommitPlatformCorp'),
  cancalZrrCommitPlatformCorp: get('/center/human/subject/cancalCommitPlatformCorp'),
  cancalCommitPlatformCorpZH: get('/tenantUserCenter/business/cancalCommitPlatformCorp'),
  getPlatformCorpDetailByFormId: get('/center/supplier/supplierAgentForm/getPlatformCorpDetailBySupplierFormId'),
  getPlatformCorpDetailByFormIds: get('/tenantUserCenter/business/getPlatformCorpDetailByFormId'),

  // Dictionaries
  findAllDistrictConfigCenter: post('/center/districtConfig/findAllDistrictConfigCenter', 'DICT_PATH'),
  centerFindAllDicts: post('/center/platformDictConfig/purchaseCatalogue/findAllMenus', 'DICT_PATH'),
  circleFindAllByDictTypeCode: platform.get('/common/dictConfig/circleFindAllByDictTypeCode', 'DICT_PATH'),
  getsupplierCategoryDicts: post('/mervo-catagory/main/catagorystore_tree', { only: '' }),
  noauthGetTradeAndCrospondingPurchasing: get('/noauth/trans/organizeForm/getTradeAndCrospondingPurchasing', {
    service: 'RULE_PATH',
    notToken: true,
  }),
  transTradeDomainGetAllList: platform.get('/noauth/trans/tradeDomain/getAllList', { service: 'RULE_PATH', notToken: true }),
}
