import { paged, service } from '../service'

export default service('/api/saas-business-setting', {
  'GET /cg/numberSetting/getByTenantId': () => ({ projectNumberWay: 1, purchaseApplyNumberWay: 1 }),
  'POST /{p}/biddingPreparation/getByTenantIdBill': () => ({ generatePdf: true }),
  'GET /proveSignatureConfig/getByTenantId': () => ({ createType: 2 }),

  'GET /{p}/bankAccountRuleSetting/getByTenantId': () => [
    { code: 1, name: '按标段开设虚拟子账号' },
    { code: 2, name: '按供应商开设虚拟子账号' },
  ],
  'POST /{p}/billQuantitiesVersion/page': ({ id }) =>
    paged([{ id, versionName: '建设工程工程量清单计价标准 2024 版' }]),
  /** Suppliers of the platform, and those whom the purchaser has certified, down to their stages. */
  'POST /cg/businessApplyConfig/getInviteScopeByBusinessId': () => [
    { allowsChannel: '1', supplierManageSettingVos: [] },
    {
      allowsChannel: '2',
      supplierManageSettingVos: [
        { stageId: '21', stageName: '合格供应商' },
        { stageId: '22', stageName: '战略供应商' },
      ],
    },
  ],
})
