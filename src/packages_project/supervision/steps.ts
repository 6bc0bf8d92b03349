import type { BusinessKey } from '@/domain/businessRoutes'
import { ONLINE_QUOTATION } from '@/domain/evaluation'
import type { ProcessSettings } from '@/domain/services/processControl'
import { isCompete, isPreQualification, isSupplierSolicitation, type PurchaseFacts } from '@/domain/purchaseMode'
import type { ScreenPath } from '@/kit'
import { isOne, lookUp } from '@/values'
import type { StepName } from '../workbench/facts'

/** The data of an item. The fields depend on the item. */
export type Detail = Record<string, any>

type Name = string | ((section: PurchaseFacts, settings: ProcessSettings, detail: Detail) => string)

/** A record behind a step: its business key or the address of its screen, and the button that opens it. */
export interface StepRecord {
  key: BusinessKey | ScreenPath
  /** The text of the button. Without it: "查看" and the name of the step. */
  text?: string
}

/** The name of an item, the records behind it, and the one that the navigator shows, if that is not the first. */
type Item = [name: Name, records: [key: StepRecord['key'], text?: string][], view?: StepRecord['key']]

const isSingleSource = ({ purchaseMode }: PurchaseFacts) => Number(purchaseMode) === 6
/** Unlike for `isTender`, mode 3 counts too. */
const isTendering = ({ purchaseMode }: PurchaseFacts) => [1, 2, 3].includes(Number(purchaseMode))
/** Compared strictly, unlike in `isFramework`: a code that comes as text does not count here. */
const isShortlist = ({ purchasePatternCode }: PurchaseFacts) => purchasePatternCode === 3
/** `bidOpenMode`: only the quotes are opened. */
const QUOTES_ALONE = 2

/** The name of a step of the award: for a shortlist, for a tender, and for all other purchases. */
const awarded =
  (shortlist: string, won: string, dealt: string): Name =>
  (section) =>
    isShortlist(section) ? shortlist : isTendering(section) ? won : dealt

const HERE = '/packages_project/pages-supervise/supervise-components'
const MEETINGS = `${HERE}/meetingAppointment` as const
const QUOTATIONS: StepRecord = { key: `${HERE}/online-price-list`, text: '查看报价' }

/** What supervisors are told of each step: its items, by their code. */
// prettier-ignore
const ITEMS = {
  notice: {
    11: [(section) => (isPreQualification(section) ? '预审公告' : isCompete(section) ? '竞价公告' : '采购公告'), [['tenderNotice']]],
    12: ['报名情况', [['registrationReview', '查看报名情况']]],
    13: ['澄清答疑', [['clarifyQuestionList', '查看澄清问题']]],
    14: ['交易证明书', [['issuedCertificate', '查看交易证明书']]],
    15: ['会议预约', [[MEETINGS, '查看会议预约情况']]],
    16: ['招标控制价', [['tenderControlPriceDetail', '查看招标控制价']]],
  },
  invitation: {
    21: ['邀请函', [['bidInviteLetter', '查看邀请函']]],
    22: ['澄清答疑', [['clarifyQuestionList', '查看澄清问题']]],
    23: ['交易证明书', [['issuedCertificate', '查看交易证明书']]],
    24: ['招标控制价', [['tenderControlPriceDetail', '查看招标控制价']]],
    25: ['会议预约', [[MEETINGS, '查看会议预约情况']]],
  },
  document: {
    31: [(section) => (isPreQualification(section) ? '预审文件' : '招标/采购文件'), [['tenderDoc'], ['fileSaleDetailDoc', '查看文件下载情况']]],
    32: ['澄清答疑', [['clarifyQuestionList', '查看澄清问题']]],
    33: ['异议管理', [['dissentManageList', '查看异议']]],
    34: ['工程/控制价清单', [['inventoryTenderPriceControl', '查看工程/控制价文件'], ['inventoryChanges', '查看工程/控制价清单变更补遗']]],
    35: [(section) => (isPreQualification(section) ? '预审文件变更补遗' : '招标文件变更补遗'), [['tenderDocChanges', '查看变更补遗']]],
    36: [(_section, _settings, { sellDoc }) => (isOne(sellDoc) ? '文件发售情况' : '文件下载情况'), [['fileSaleDetailDoc']]],
    37: ['工程/控制价清单变更补遗', [['inventoryChanges']]],
  },
  tender: {
    41: ['保证金递交情况', [['bondPayment', '查看保证金缴纳情况']]],
    42: [(section) => `${isPreQualification(section) ? '预审' : isSingleSource(section) ? '报价' : '投标'}文件递交情况`, [['bidFileSubmit', '查看递交情况']]],
    43: ['场地预约', [[MEETINGS, '查看场地预约情况']]],
    44: [(section) => (isPreQualification(section) || isTendering(section) ? '评审委员会' : '组建委员会'), [[`${HERE}/formationOfJury`, '查看组建情况']]],
    45: ['踏勘通知', [['surveyNoticeApply', '查看踏勘通知']]],
    46: ['交易证明书', [['issuedCertificate', '查看交易证明书']]],
    47: ['', [['premeetNoticeApply', '查看会议通知']]],
    48: ['', [['bidRejectionLetter', '查看弃标情况']]],
  },
  opening: {
    51: [(section, { bidOpenMode }) => (isTendering(section) || bidOpenMode === QUOTES_ALONE ? '查看开标' : '查看开启'), [], '/packages_project/pages/staps-bid/open-tender'],
  },
  evaluation: {
    61: [evaluationName, [['reconsiderList', '查看复议'], ['evaluationQuestions', '查看评标问题']], '/packages_project/pages/staps-bid/eval-tender'],
  },
  qualification: {
    71: ['资格审查结果', [['prequalificationReport', '查看资审结果']]],
    72: ['资格审查结果通知书', [['prequalificationNotice', '查看资格审查结果通知书']]],
  },
  award: {
    81: ['中标候选人公示', [['winBidCandidate', '查看候选人公示']]],
    82: [awarded('确定入围供应商', '确认中标人', '确认成交供应商'), [['confirmedSuppliers', '查看成交供应商']]],
    83: [awarded('入围结果公示', '中标结果公示', '成交结果公示'), [['winBidResultAnnounce']]],
    84: [awarded('入围通知书', '中标通知书', '成交通知书'), [['winBidResultNotice']]],
    85: ['服务费缴纳情况', [['serviceCharge', '查看服务费']]],
    86: ['交易证明书', [['issuedCertificate', '查看交易证明书']]],
  },
  afterAward: {
    91: ['保证金退还情况', [[`${HERE}/bound-return-detail`, '查看保证金退还情况']]],
    92: [(section) => (isTendering(section) ? '中标合同备案' : '成交合同备案'), [['contract']]],
    93: ['项目资料归档', [['dataArchive', '查看资料归档']]],
    94: ['框架协议登记', [['frameAgreement', '查看框架协议登记']]],
    95: ['交易证明书', [['certificateOnDemand', '查看交易证明书']]],
  },
  collection: {
    101: ['征集结果录入', [['supplierSolicitationResultEnter', '查看征集结果录入']]],
    102: ['试用情况', [['supplierSolicitationResultTrail', '查看试用情况']]],
    103: ['征集结果公示', [['supplierSolicitationResultAnnounce', '查看征集结果公示']]],
    104: ['试用结果', [['supplierSolicitationResultTrailResult', '查看试用结果']]],
  },
  partOfAward: {},
  plan: {},
} satisfies Record<StepName, Record<number, Item>>

function evaluationName(section: PurchaseFacts, settings: ProcessSettings) {
  if (isCompete(section)) return '查看竞价'
  if (settings.evaluationMode === ONLINE_QUOTATION) return '报价大厅'
  return isTendering(section) || isSupplierSolicitation(section) ? '查看评标' : '查看评审'
}

/** The code of an item. `statements.ts` needs its sentences. */
export type ItemCode = { [Step in StepName]: keyof (typeof ITEMS)[Step] }[StepName]

const ALL: Record<string, Item> = Object.assign({}, ...Object.values(ITEMS))

/** The name of an item, empty where the platform has none. */
export function stepName(code: string, section: PurchaseFacts, settings: ProcessSettings, detail: Detail): string {
  const [name = ''] = lookUp(ALL, code) ?? []
  return typeof name === 'function' ? name(section, settings, detail) : name
}

/** The record that the navigator shows for an item. */
export function stepView(code: string): StepRecord['key'] | undefined {
  const [, records = [], view = records[0]?.[0]] = lookUp(ALL, code) ?? []
  return view
}

interface Section extends PurchaseFacts {
  /** Only for solicitations: 2 once the suppliers are chosen. */
  solicitationStage?: number
}
const CHOSEN = 2

/** The records behind an item, for a section whose other items are known by their code. */
export function stepRecords(
  code: string,
  section: Section,
  settings: ProcessSettings,
  details: ReadonlyMap<string, Detail>,
): StepRecord[] {
  const records = (lookUp(ALL, code)?.[1] ?? []).map(([key, text]): StepRecord => ({ key, text }))
  const isOver = isSupplierSolicitation(section) && section.solicitationStage === CHOSEN
  const isQuoted = settings.bidOpenMode === QUOTES_ALONE && settings.evaluationMode === ONLINE_QUOTATION && !isOver
  if (code === '51') return isQuoted ? [QUOTATIONS] : []
  if (code === '61') return isCompete(section) || isQuoted || isOver ? [] : records
  if (code !== '31') return records
  // The list of buyers belongs to item 36, and shows here as the second record of the document.
  if (!details.has('36')) return records.slice(0, 1)
  return isOne(details.get('31')?.sellDoc) ? [records[0]!, { ...records[1]!, text: '查看文件发售情况' }] : records
}
