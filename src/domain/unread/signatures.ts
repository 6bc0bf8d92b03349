import { accepted, acceptedAnyway } from '@/server/accepted'
import { driverManagerApi } from '@/server/api/driverManagerApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'

// What signing on a computer needs. Records only ask `getByMatterCode`, in `../services/signature`.

export const getSignatureConfigList = (query: object) =>
  acceptedAnyway(saasPurchaseRuleApi.getSignatureConfigList(query))
export const getSysInfoByCode = (query: object) => acceptedAnyway(driverManagerApi.getSysInfoByCode(query))
export const sysAndSceneList = () => acceptedAnyway(driverManagerApi.sysAndSceneList({}))
export const tenantInfo = () => acceptedAnyway(driverManagerApi.tenantInfo({}))
export const signtureCreatPDF = (query: object) => accepted(purchaseExecuteApi.signtureCreatPDF(query))
export const signtureSaveSign = (query: object) => accepted(purchaseExecuteApi.signtureSaveSign(query))
