import { approvals, codes } from '@/domain/codes'
import { isDirectEntrust, isFramework, isSupplierSolicitation } from '@/domain/purchaseMode'
import { dealWord } from '@/domain/words'
import { exactCode, time, type Row } from '@/records'
import type { NamedSection } from '@/records/business/sectionNames'
import { acceptedList, listAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, optionReflect } from '@/values'
import { listBlock } from '../blocks'
import type { ProjectStep } from '../facts'
import { details, stepLink } from '../links'
import { ARCHIVE_STATUS, contractStates } from '../shared/awards'

interface Agreements extends NamedSection {
  number?: number
  signedNum?: number
  terminateNum?: number
}

interface Trial extends NamedSection {
  tentativeNum?: number
  trailSituationNum?: number
  sendNum?: number
}

interface BondReturn extends NamedSection {
  id: string
  title?: string
  status?: number
  finalConfirmStatus?: number
  returnSubmitTime?: number
  returnedCount?: number
  returnAllCount?: number
}

interface Contract extends NamedSection {
  id: string
  status?: number
  recordsTime?: number
  winNumber?: number
}

interface Archive extends NamedSection {
  status?: number
  issueTime?: number
}

/** Unlike in the other steps a section's code is its heading here. */
const codeAndName: Row<NamedSection>[] = [
  ['标段/包编号', 'bidSectionCode'],
  ['标段/包名称', 'bidSectionName'],
]

const RETURN_STATUS = codes(
  [0, '未提交'],
  [1, '已提交'],
  [2, '已撤回'],
  [3, '审核不通过'],
  [5, '退还失败'],
  [6, '退还成功'],
  ...approvals('采购人审批结束'),
)
/** The platform's confirmation, which follows the purchaser's approval. */
const CONFIRMED = codes([0, '审核中'], [1, '审核通过'], [2, '驳回'])
const PASSED = 4

/** What follows the award in all sections of a project. */
export default function afterTender({ base, settings }: ProjectStep) {
  const { purchaseProjectId } = base
  return [
    listBlock('框架协议登记', {
      when: isFramework(base),
      ask: () => listAnyway(purchaseExecuteApi.getFrameworkAgreementByProjectStep<Agreements[]>({ purchaseProjectId })),
      rows: [...codeAndName, ['协议数量', 'number'], ['签订数量', 'signedNum'], ['终止数量', 'terminateNum']],
      links: (agreements) => details('frameAgreement', agreements),
    }),
    listBlock('试用情况', {
      when: isSupplierSolicitation(base),
      ask: () =>
        acceptedList(purchaseExecuteApi.fetchProjectSupplierSolicitationTrialList<Trial[]>({ purchaseProjectId })),
      rows: [...codeAndName, ['暂定入围家数', 'tentativeNum'], ['试用情况数量', 'trailSituationNum']],
      links: (trial) => details('supplierSolicitationResultTrail', trial),
    }),
    listBlock('试用结果', {
      when: isSupplierSolicitation(base),
      ask: () =>
        acceptedList(purchaseExecuteApi.fetchTrailResultGetByProject<Trial[]>({ projectId: purchaseProjectId })),
      rows: [...codeAndName, ['暂定入围家数', 'tentativeNum'], ['试用结果发送数量', 'sendNum']],
      links: (trial) => details('supplierSolicitationResultTrailResult', trial),
    }),
    listBlock('保证金退还', {
      when: settings.some(({ needBidbond }) => isOne(needBidbond)) && !isDirectEntrust(base),
      ask: () =>
        listAnyway(purchaseExecuteApi.returnGetReturnListForProjectWorkBench<BondReturn[]>({ purchaseProjectId })),
      rows: [
        ['申请名称', 'title'],
        ...codeAndName,
        [
          '状态',
          ({ status, finalConfirmStatus }) =>
            status === PASSED ? optionReflect(finalConfirmStatus, CONFIRMED) : optionReflect(status, RETURN_STATUS),
        ],
        ['提交时间', 'returnSubmitTime', time],
        ['退还家数/供应商家数', ({ returnedCount, returnAllCount }) => `${returnedCount || 0}/${returnAllCount || 0}`],
      ],
      action: (returned) => stepLink('查看', 'bidBondReturn', returned),
      links: (returned) => details('bidBondReturn', returned),
    }),
    listBlock(`${dealWord(base)}合同备案`, {
      when: settings.some(({ haveContractRecord }) => isOne(haveContractRecord)),
      ask: () => listAnyway(purchaseExecuteApi.contractProjectView<Contract[]>({ purchaseProjectId })),
      rows: [
        ...codeAndName,
        ['状态', 'status', exactCode(contractStates('审核通过'))],
        ['备案时间', 'recordsTime', time],
        ['中标家数', 'winNumber'],
      ],
      links: (contract) => details('contract', contract),
    }),
    listBlock('项目资料归档', {
      when: settings.some(({ haveDataArchive }) => isOne(haveDataArchive)),
      ask: () => listAnyway(purchaseExecuteApi.queryListByPurchaseProjectId<Archive[]>({ purchaseProjectId })),
      rows: [...codeAndName, ['状态', 'status', exactCode(ARCHIVE_STATUS)], ['归档时间', 'issueTime', time]],
      links: (archive) => details('dataArchive', archive),
    }),
  ]
}
