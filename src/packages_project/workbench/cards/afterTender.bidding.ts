import { BONDS_RETURNED } from '@/domain/bonds'
import { isDirectEntrust, isFramework, isSupplierSolicitation } from '@/domain/purchaseMode'
import { dealWord } from '@/domain/words'
import { exactCode, time, unit } from '@/records'
import { acceptedRecord, recordAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, once } from '@/values'
import { recordBlock } from '../blocks'
import type { BiddingStep } from '../facts'
import { details, stepLink } from '../links'
import { ARCHIVE_STATUS, contractStates } from '../shared/awards'
import { AT_CONTRACT, certificate } from '../shared/certificates'

interface Agreements {
  totalNum?: number
  signedNum?: number
  terminateNum?: number
}

interface TrialResult {
  sendNum?: number
  tentativeNum?: number
}

interface BondReturn {
  returnStatus?: number
  returnAllCount?: number
  returnedCount?: number
}

interface Contract {
  id?: string
  status?: number
  recordsTime?: number
  winNumber?: number
  recordsNumber?: number
}

interface Archive {
  status?: number
  issueTime?: number
}

const APPROVED = 3

/** What follows the award in one section. */
export default function afterTender(step: BiddingStep) {
  const { base, settings } = step
  const { bidSectionId } = base
  const word = dealWord(base)
  const contract = once(() => recordAnyway(purchaseExecuteApi.contractBidView<Contract>({ bidSectionId })))
  const trial = once(() =>
    acceptedRecord(purchaseExecuteApi.getSupplierSolicitationInfoForBidSection({ bidSectionId })),
  )
  async function hasTrial() {
    if (!isSupplierSolicitation(base)) return false
    const { enterStatus, hasTrail } = await trial()
    return enterStatus === APPROVED && isOne(hasTrail)
  }
  return [
    recordBlock('框架协议登记', {
      when: isFramework(base),
      ask: () => recordAnyway(purchaseExecuteApi.getFrameworkAgreementByBidStep<Agreements>({ bidSectionId })),
      rows: [
        ['协议总数', 'totalNum'],
        ['签订数量', 'signedNum'],
        ['终止数量', 'terminateNum'],
      ],
      links: (agreements) => details('frameAgreement', { ...agreements, bidSectionId }),
    }),
    recordBlock('试用情况', {
      when: hasTrial,
      ask: trial,
      rows: [['试用情况数量', 'trailBidderNum']],
      links: (record) => stepLink('查看', 'supplierSolicitationResultTrail', record),
    }),
    recordBlock('试用结果', {
      when: hasTrial,
      ask: () => acceptedRecord(purchaseExecuteApi.fetchGetSupplierTrailResult<TrialResult>({ bidSectionId })),
      rows: [
        ['试用结果发送数量', 'sendNum', unit('个')],
        ['暂定入围家数', 'tentativeNum', unit('家')],
      ],
      links: (result) => stepLink('查看', 'supplierSolicitationResultTrailResult', { ...result, bidSectionId }),
    }),
    recordBlock('保证金退还', {
      when: isOne(settings.needBidbond) && !isDirectEntrust(base),
      ask: () => recordAnyway(purchaseExecuteApi.returnGetBidBondReturnForBidBench<BondReturn>({ bidSectionId })),
      rows: [
        ['状态', 'returnStatus', exactCode(BONDS_RETURNED)],
        ['供应商家数', 'returnAllCount'],
        ['退还家数', 'returnedCount'],
      ],
      links: (returned) => stepLink('查看', 'bidBondReturnList', { ...returned, bidSectionId }),
    }),
    recordBlock(`${word}合同备案`, {
      when: isOne(settings.haveContractRecord),
      ask: contract,
      rows: [
        ['状态', 'status', exactCode(contractStates('审核通过/已备案'))],
        ['备案时间', 'recordsTime', time],
        [`${word}家数`, 'winNumber', unit('家')],
        ['合同备案', 'recordsNumber', unit('个')],
      ],
      links: (record) => stepLink('查看', 'contract', record),
    }),
    certificate(AT_CONTRACT, step, contract),
    recordBlock('项目资料归档', {
      when: isOne(settings.haveDataArchive),
      ask: () => recordAnyway(purchaseExecuteApi.queryListByBidSectionId<Archive>({ bidSectionId })),
      rows: [
        ['状态', 'status', exactCode(ARCHIVE_STATUS)],
        ['归档时间', 'issueTime', time],
      ],
      links: (archive) => details('dataArchive', archive),
    }),
  ]
}
