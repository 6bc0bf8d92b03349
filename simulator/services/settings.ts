import { PLATFORM_FEE } from '../records/fees'
import { paged, service } from '../service'

/** What the platform's operator and its purchasers have settled once for all. */
export default service('/api', {
  'GET /saas-business-setting/cg/numberSetting/getByTenantId': () => ({
    projectNumberWay: 1,
    purchaseApplyNumberWay: 1,
  }),
  'POST /saas-business-setting/{p}/biddingPreparation/getByTenantIdBill': () => ({ generatePdf: true }),
  'GET /saas-business-setting/proveSignatureConfig/getByTenantId': () => ({ createType: 2 }),

  'GET /saas-business-setting/{p}/bankAccountRuleSetting/getByTenantId': () => [
    { code: 1, name: '按标段开设虚拟子账号' },
    { code: 2, name: '按供应商开设虚拟子账号' },
  ],
  'POST /saas-business-setting/{p}/billQuantitiesVersion/page': ({ id }) =>
    paged([{ id, versionName: '建设工程工程量清单计价标准 2024 版' }]),
  /** Suppliers of the platform, and those whom the purchaser has certified, down to their stages. */
  'POST /saas-business-setting/cg/businessApplyConfig/getInviteScopeByBusinessId': () => [
    { allowsChannel: '1', supplierManageSettingVos: [] },
    {
      allowsChannel: '2',
      supplierManageSettingVos: [
        { stageId: '21', stageName: '合格供应商' },
        { stageId: '22', stageName: '战略供应商' },
      ],
    },
  ],

  'POST /{p}/bidSection/getPlatformFee': ({ fee }) => (Number(fee) > 10_000_000_000 ? 120_000 : PLATFORM_FEE),

  'POST /{p}/appreciationService/getList': () => [
    { code: 'enterpriseRickInfomationZhongZi', openState: 'open' },
    { code: 'priceRiskQueryZhongZi', openState: 'close' },
  ],
})
