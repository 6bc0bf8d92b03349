import { codes } from '@/domain/codes'
import { isDirectEntrust, isFramework, isSupplierSolicitation } from '@/domain/purchaseMode'
import { dealWord } from '@/domain/words'
import { exactCode, time } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { ofSection } from '../asking'
import { askedOnce } from '../askedOnce'
import { followedBy, one } from '../blocks'
import type { BiddingStep } from '../facts'
import { details, link } from '../links'
import { given, recordOf } from '../replies'
import { ARCHIVE_STATUS, RETURN_STATUS } from '../shared/afterwards'
import { AT_CONTRACT, certificate, certificateAt } from '../shared/certificates'
import { biddingCard } from '../stepCard'

interface Agreements {
  totalNum?: number
  signedNum?: number
  terminateNum?: number
}

interface Trial {
  enterStatus?: number
  hasTrail?: boolean
  trailBidderNum?: number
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
const CONTRACT_STATUS = codes(
  [0, '已保存'],
  [1, '审核中'],
  [2, '审核不通过'],
  [3, '审核通过/已备案'],
  [4, '中标供应商签章中'],
  [5, '中标供应商签章中'],
  [6, '中标供应商签章中'],
  [7, '采购人与中标人签章完成'],
  [8, '采购人拒绝签章'],
)

const contractOf = askedOnce(({ base: { bidSectionId } }: BiddingStep) =>
  given(purchaseExecuteApi.contractBidView<Contract>({ bidSectionId })),
)

/** What follows the award in one section. */
export default biddingCard(
  {
    agreements: ofSection(given<Agreements>, purchaseExecuteApi.getFrameworkAgreementByBidStep, ({ base }) =>
      isFramework(base),
    ),
    trial: ofSection(recordOf<Trial>, purchaseExecuteApi.getSupplierSolicitationInfoForBidSection, ({ base }) =>
      isSupplierSolicitation(base),
    ),
    trialResult: ofSection(recordOf<TrialResult>, purchaseExecuteApi.fetchGetSupplierTrailResult, ({ base }) =>
      isSupplierSolicitation(base),
    ),
    returned: ofSection(
      given<BondReturn>,
      purchaseExecuteApi.returnGetBidBondReturnForBidBench,
      async ({ base, settings }) => (await settings).needBidbond && !isDirectEntrust(base),
    ),
    contract: async (step) => ((await step.settings).haveContractRecord === 1 ? contractOf(step) : undefined),
    certified: certificateAt(AT_CONTRACT, contractOf),
    archive: ofSection(
      given<Archive>,
      purchaseExecuteApi.queryListByBidSectionId,
      async ({ settings }) => (await settings).haveDataArchive === 1,
    ),
  },
  ({ agreements, trial, trialResult, returned, contract, certified, archive }, { base, settings }) => {
    const word = dealWord(base)
    return [
      isFramework(base) &&
        one(
          '框架协议登记',
          agreements,
          [
            ['协议总数', 'totalNum'],
            ['签订数量', 'signedNum'],
            ['终止数量', 'terminateNum'],
          ],
          details('frameAgreement', agreements),
        ),
      trial?.enterStatus === APPROVED &&
        trial.hasTrail === true && [
          one(
            '试用情况',
            trial,
            [['试用情况数量', 'trailBidderNum']],
            link('查看', 'supplierSolicitationResultTrail', trial),
          ),
          one(
            '试用结果',
            trialResult,
            [
              ['试用结果发送数量', 'sendNum', followedBy('个')],
              ['暂定入围家数', 'tentativeNum', followedBy('家')],
            ],
            link('查看', 'supplierSolicitationResultTrailResult', trialResult),
          ),
        ],
      !!settings.needBidbond &&
        !isDirectEntrust(base) &&
        one(
          '保证金退还',
          returned,
          [
            ['状态', 'returnStatus', exactCode(RETURN_STATUS)],
            ['供应商家数', 'returnAllCount'],
            ['退还家数', 'returnedCount'],
          ],
          link('查看', 'bidBondReturnList', returned),
        ),
      settings.haveContractRecord === 1 &&
        one(
          `${word}合同备案`,
          contract,
          [
            ['状态', 'status', exactCode(CONTRACT_STATUS)],
            ['备案时间', 'recordsTime', time],
            [`${word}家数`, 'winNumber', followedBy('家')],
            ['合同备案', 'recordsNumber', followedBy('个')],
          ],
          link('查看', 'contract', contract),
        ),
      certificate(certified),
      settings.haveDataArchive === 1 &&
        one(
          '项目资料归档',
          archive,
          [
            ['状态', 'status', exactCode(ARCHIVE_STATUS)],
            ['归档时间', 'issueTime', time],
          ],
          details('dataArchive', archive),
        ),
    ]
  },
)
