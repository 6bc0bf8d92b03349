import { afterTenderOptions } from '@/domain/award'
import { codes } from '@/domain/codes'
import { isFramework, isSupplierSolicitation } from '@/domain/purchaseMode'
import { code, time } from '@/records'
import { ifAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { optionReflect } from '@/values'
import { ofSection } from '../asking'
import { one } from '../blocks'
import type { SupplierFacts } from '../facts'
import { details, link } from '../links'
import { recordOf } from '../replies'
import { supplierCard } from '../stepCard'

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

const ON_TRIAL = 1
const TRIAL_STATUS = codes([0, '未提交'], [1, '已提交'], [2, '审核不通过'], [3, '审核通过'], [4, '撤回'])
const RETURN_STATUS = codes([0, '未退还'], [1, '不退还'], [2, '已退还'])

const isOnTrial = (base: SupplierFacts) =>
  isSupplierSolicitation(base) && base.solicitationStage === ON_TRIAL && base.showTrialInfo === true

/** What follows the award for a supplier. */
export default supplierCard(
  {
    /** A section may have none to show. */
    agreement: ofSection(ifAccepted<Agreement>, purchaseExecuteApi.getFrameworkAgreementByBidStepTB, ({ base }) =>
      isFramework(base),
    ),
    trial: ofSection(
      recordOf<{ trailBidderNum?: number }>,
      purchaseExecuteApi.fetchSectionSupplierSolicitationInfoForTB,
      ({ base }) => isOnTrial(base),
    ),
    trialResult: ofSection(recordOf<TrialResult>, purchaseExecuteApi.fetchGetSupplierTrailResultForTB, ({ base }) =>
      isOnTrial(base),
    ),
    returned: ofSection(
      recordOf<BondReturn>,
      purchaseExecuteApi.getBidBondReturnForWorkBench,
      async ({ settings }) => (await settings).needBidbond === true,
    ),
  },
  ({ agreement, trial, trialResult, returned }, { base, settings }) => [
    agreement &&
      one(
        '框架协议登记',
        agreement,
        [
          ['状态', 'agreementState', code(afterTenderOptions.agreementState)],
          ['协议有效期', 'startTime', time],
          ['框架协议发出时间', 'sendTime', time],
        ],
        link('下载文件', 'FrameworkAgreementDetail', agreement),
      ),
    isOnTrial(base) && [
      one('试用情况', trial, [['试用情况数量', 'trailBidderNum']], details('supplierSolicitationResultTrail', trial)),
      one(
        '试用结果',
        trialResult,
        [
          ['状态', 'status', code(TRIAL_STATUS)],
          ['试用结果', 'trialStatus', (result) => (result === 1 ? '入围' : '未入围')],
          ['实际试用截止时间', 'actualTrialEndTime', time],
        ],
        details('supplierSolicitationResultTrailResult', trialResult),
      ),
    ],
    settings.needBidbond === true &&
      one('保证金退还情况', returned, [
        ['保证金退还状态', 'returnStatus', (status) => optionReflect(Number(status ?? NaN), RETURN_STATUS)],
        ['保证金退还时间', 'returnTime', time],
      ]),
  ],
)
