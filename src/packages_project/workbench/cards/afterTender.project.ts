import { codes } from '@/domain/codes'
import { isDirectEntrust, isFramework, isSupplierSolicitation } from '@/domain/purchaseMode'
import { dealWord } from '@/domain/words'
import { exactCode, time, type Row } from '@/records'
import { listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { optionReflect } from '@/values'
import { ofProject } from '../asking'
import { each, type OfSection } from '../blocks'
import { any, type ProjectStep, type Settings } from '../facts'
import { details } from '../links'
import { givenList } from '../replies'
import { ARCHIVE_STATUS } from '../shared/afterwards'
import { projectCard } from '../stepCard'

interface Agreements extends OfSection {
  number?: number
  signedNum?: number
  terminateNum?: number
}

interface Trial extends OfSection {
  tentativeNum?: number
  trailSituationNum?: number
  sendNum?: number
}

interface BondReturn extends OfSection {
  id: string
  title?: string
  status?: number
  finalConfirmStatus?: number
  returnSubmitTime?: number
  returnedCount?: number
  returnAllCount?: number
}

interface Contract extends OfSection {
  id: string
  status?: number
  recordsTime?: number
  winNumber?: number
}

interface Archive extends OfSection {
  status?: number
  issueTime?: number
}

const section: Row<OfSection>[] = [
  ['标段/包编号', 'bidSectionCode'],
  ['标段/包名称', 'bidSectionName'],
]

const CONTRACT_STATUS = codes([0, '已保存'], [1, '审核中'], [2, '审核不通过'], [3, '审核通过'])
const RETURN_STATUS = codes([0, '未提交'], [1, '已提交'], [2, '已撤回'], [3, '审核不通过'])
/** Once the purchaser has passed an application, the platform confirms it. */
const CONFIRMED = codes([0, '审核中'], [1, '审核通过'], [2, '驳回'])
const PASSED = 4

const returnsBonds = (base: ProjectStep['base'], settings: Settings[]) =>
  !isDirectEntrust(base) && any(settings, ({ needBidbond }) => !!needBidbond)
const filesContracts = (settings: Settings[]) => any(settings, ({ haveContractRecord }) => haveContractRecord === 1)
const archives = (settings: Settings[]) => any(settings, ({ haveDataArchive }) => haveDataArchive === 1)

/** What follows the award in all sections of a project. */
export default projectCard(
  {
    agreements: ofProject(givenList<Agreements>, purchaseExecuteApi.getFrameworkAgreementByProjectStep, ({ base }) =>
      isFramework(base),
    ),
    trials: ofProject(listIfAccepted<Trial>, purchaseExecuteApi.fetchProjectSupplierSolicitationTrialList, ({ base }) =>
      isSupplierSolicitation(base),
    ),
    trialResults: async ({ base }) =>
      isSupplierSolicitation(base)
        ? listIfAccepted(
            purchaseExecuteApi.fetchTrailResultGetByProject<Trial[]>({ projectId: base.purchaseProjectId }),
          )
        : undefined,
    returns: ofProject(
      givenList<BondReturn>,
      purchaseExecuteApi.returnGetReturnListForProjectWorkBench,
      async ({ base, settings }) => returnsBonds(base, await settings),
    ),
    contracts: ofProject(givenList<Contract>, purchaseExecuteApi.contractProjectView, async ({ settings }) =>
      filesContracts(await settings),
    ),
    archived: ofProject(givenList<Archive>, purchaseExecuteApi.queryListByPurchaseProjectId, async ({ settings }) =>
      archives(await settings),
    ),
  },
  ({ agreements, trials, trialResults, returns, contracts, archived }, { base, settings }) => [
    isFramework(base) &&
      each(
        '框架协议登记',
        agreements,
        [...section, ['协议数量', 'number'], ['签订数量', 'signedNum'], ['终止数量', 'terminateNum']],
        (entry) => details('frameAgreement', entry),
      ),
    isSupplierSolicitation(base) && [
      each(
        '试用情况',
        trials,
        [...section, ['暂定入围家数', 'tentativeNum'], ['试用情况数量', 'trailSituationNum']],
        (entry) => details('supplierSolicitationResultTrail', entry),
      ),
      each(
        '试用结果',
        trialResults,
        [...section, ['暂定入围家数', 'tentativeNum'], ['试用结果发送数量', 'sendNum']],
        (entry) => details('supplierSolicitationResultTrailResult', entry),
      ),
    ],
    returnsBonds(base, settings) &&
      each(
        '保证金退还',
        returns,
        [
          ['申请名称', 'title'],
          ...section,
          [
            '状态',
            ({ status, finalConfirmStatus }) =>
              status === PASSED ? optionReflect(finalConfirmStatus, CONFIRMED) : optionReflect(status, RETURN_STATUS),
          ],
          ['提交时间', 'returnSubmitTime', time],
          [
            '退还家数/供应商家数',
            ({ returnedCount, returnAllCount }) => `${returnedCount || 0}/${returnAllCount || 0}`,
          ],
        ],
        (entry) => details('bidBondReturn', entry),
      ),
    filesContracts(settings) &&
      each(
        `${dealWord(base)}合同备案`,
        contracts,
        [
          ...section,
          ['状态', 'status', exactCode(CONTRACT_STATUS)],
          ['备案时间', 'recordsTime', time],
          ['中标家数', 'winNumber'],
        ],
        (entry) => details('contract', entry),
      ),
    archives(settings) &&
      each(
        '项目资料归档',
        archived,
        [...section, ['状态', 'status', exactCode(ARCHIVE_STATUS)], ['归档时间', 'issueTime', time]],
        (entry) => details('dataArchive', entry),
      ),
  ],
)
