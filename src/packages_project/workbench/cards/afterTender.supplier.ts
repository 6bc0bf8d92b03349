import { afterTenderOptions } from '@/domain/award'
import { BOND_RETURN_STATUS } from '@/domain/bonds'
import { SOLICITATION_STATUS } from '@/domain/notices'
import { isFramework, isSupplierSolicitation } from '@/domain/purchaseMode'
import { code, time } from '@/records'
import { acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, isPresent, once, optionReflect } from '@/values'
import { recordBlock } from '../blocks'
import type { SupplierStep } from '../facts'
import { details, stepLink } from '../links'

interface Agreement {
  id?: string
  agreementState?: number
  startTime?: number
  sendTime?: number
}

interface TrialResult {
  id?: string
  status?: number
  trialStatus?: number
  actualTrialEndTime?: number
}

interface BondReturn {
  returnStatus?: number | string
  returnTime?: number
}

/** What follows the award for a supplier. */
export default function afterTender({ base, settings }: SupplierStep) {
  const { bidSectionId } = base
  const isOnTrial = isSupplierSolicitation(base) && isOne(base.solicitationStage) && isOne(base.showTrialInfo)
  const agreement = once(async () => {
    const { success, data } = await purchaseExecuteApi.getFrameworkAgreementByBidStepTB<Agreement>({ bidSectionId })
    // Without an agreement there is no block. If the platform refuses to tell, the block shows without values.
    return success ? data : {}
  })
  return [
    recordBlock('框架协议登记', {
      when: isFramework(base) && (async () => !!(await agreement())),
      ask: async () => (await agreement())!,
      rows: [
        ['状态', 'agreementState', code(afterTenderOptions.agreementState)],
        ['协议有效期', 'startTime', time],
        ['框架协议发出时间', 'sendTime', time],
      ],
      links: (record) => stepLink('下载文件', 'frameAgreement', record),
    }),
    recordBlock('试用情况', {
      when: isOnTrial,
      ask: () => acceptedRecord(purchaseExecuteApi.fetchSectionSupplierSolicitationInfoForTB({ bidSectionId })),
      rows: [['试用情况数量', 'trailBidderNum']],
      links: (trial) => details('supplierSolicitationResultTrail', trial),
    }),
    recordBlock('试用结果', {
      when: isOnTrial,
      ask: () => acceptedRecord(purchaseExecuteApi.fetchGetSupplierTrailResultForTB<TrialResult>({ bidSectionId })),
      rows: [
        ['状态', 'status', code(SOLICITATION_STATUS)],
        ['试用结果', 'trialStatus', (result) => isPresent(result) && (isOne(result) ? '入围' : '未入围')],
        ['实际试用截止时间', 'actualTrialEndTime', time],
      ],
      links: (result) => details('supplierSolicitationResultTrailResult', result),
    }),
    recordBlock('保证金退还情况', {
      when: isOne(settings.needBidbond),
      ask: () => acceptedRecord(purchaseExecuteApi.getBidBondReturnForWorkBench<BondReturn>({ bidSectionId })),
      rows: [
        ['保证金退还状态', 'returnStatus', (status) => optionReflect(Number(status ?? NaN), BOND_RETURN_STATUS)],
        ['保证金退还时间', 'returnTime', time],
      ],
    }),
  ]
}
