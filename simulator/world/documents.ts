import type { World } from '.'
import { keyOfRecord, recordId } from './ids'
import { inPart, type Project, type Section } from './projects'
import { questionsOf } from './questions'

const isAuthored = (id: string) => keyOfRecord(id).endsWith('TeamworkEdit')

/** A procurement file. Those that a team edits were made with the authoring tool; the first project sells its file. */
export function documentOf(id: string, { sections, purchaseProjectId }: Project) {
  const isEarly = keyOfRecord(id) === 'preTenderDoc'
  const isSold = purchaseProjectId === '901'
  const fileName = isEarly ? '资格预审文件' : '招标文件'
  return {
    id,
    tenderDocBidVOS: sections.map((section) => ({ ...section, ...datesOf(section) })),
    sellDoc: isSold,
    docPrice: isSold ? 50_000 : null,
    fileId: 'document',
    isEvaluation: '1',
    attachmentId: 'attachments',
    signatureFileId: ['document'],
    fileName,
    useBraidTool: isAuthored(id),
    ...(isAuthored(id) && { braidFileId: 'document', braidFileName: `${sections[0]!.purchaseProjectName}${fileName}` }),
  }
}

/** How the file is charged for: by section, by file or by project. */
export const feeOf = ({ purchaseProjectId }: Project) => ({
  tenderDocChargeType: { 902: 1, 915: 3 }[purchaseProjectId] ?? 2,
  hasFee: purchaseProjectId === '903' ? 0 : 1,
  fixedAmount: 50_000,
  feeUpperLimit: 100_000,
  feeLowerLimit: 0,
})

const datesOf = (section: Section) => ({
  docGetStartTime: section.noticeStartTime,
  docGetEndTime: section.noticeEndTime,
  clarifyEndTime: section.bidEndTime - 10 * 86_400_000,
  submitEndTime: section.bidEndTime,
})

const [CHANGE, CLARIFICATION, BOTH] = [1, 2, 3]

/** What an addendum of each kind of document says: title, what it does, and what it explains. */
const ADDENDA: Record<string, [title: string, type: number, document: string, replyExplain?: string]> = {
  tenderDocChangeAddendum: [
    '招标文件第一次变更及澄清',
    BOTH,
    'tenderDoc',
    '管廊防水等级统一按二级执行；工程量清单第 4.2.7 项以本次发布的文件为准，投标文件格式不变，截标时间不变。',
  ],
  tenderDocChangeAddendumTeamworkEdit: ['招标文件评审办法勘误', CHANGE, 'tenderDocTeamworkEdit'],
  preTenderDocChangeAddendum: ['资格预审业绩要求澄清', CLARIFICATION, 'preTenderDoc', '联合体各方业绩可以累计。'],
  tenderNoticeDocChangeAddendum: [
    '采购公告补遗（延长报名时间）',
    CLARIFICATION,
    'tenderNotice',
    '报名截止时间顺延三日，其他内容不变。',
  ],
  preTenderNoticeChangeAddendum: ['资格预审公告勘误', CLARIFICATION, 'tenderNotice'],
  bidInviteLetterChangeAddendum: [
    '邀请函补充说明',
    CLARIFICATION,
    'bidInviteLetter',
    '现场踏勘改为分两批进行，集合地点为城投大厦一层大堂。',
  ],
}

export function addendumOf(id: string, section: Section, world: World) {
  const key = keyOfRecord(id)
  const [title, type, document, replyExplain = ''] = ADDENDA[key] ?? ADDENDA.tenderDocChangeAddendum!
  const authored = isAuthored(id)
  return {
    id,
    title,
    type,
    tenderDocId: recordId(section.bidSectionId, document),
    fileName: authored ? '' : '招标文件',
    braidFileName: authored ? `${section.purchaseProjectName}招标文件（变更后）` : '',
    braidFileId: 'document',
    changeFileId: 'document',
    hasChangeEvaluation: authored ? 0 : 1,
    addendumBids: [{ ...section, ...datesOf(section) }],
    problemLists: replyExplain ? questionsOf(section, world) : [],
    replyExplain,
    addendumFileId: replyExplain ? 'attachments' : '',
    haveDiscloses: replyExplain ? 1 : 0,
  }
}

/** All changes of a section's file, the newest first; the purchaser refused to sign one of them. */
export const changesOf = ({ bidSectionId }: Section, { time }: World) =>
  [
    { key: 'tenderDocChangeAddendumTeamworkEdit', status: 1, signatureStatus: 1, tenderSignatureStatus: 0 },
    {
      key: 'tenderDocChangeAddendum',
      status: 4,
      signatureStatus: 2,
      tenderSignatureStatus: 4,
      remark: '清单单价与附件不一致',
    },
  ].map(({ key, ...change }, index, { length }) => ({
    ...change,
    id: recordId(bidSectionId, key),
    title: ADDENDA[key]![0],
    type: ADDENDA[key]![1],
    versionNumber: length - index,
    auditTime: time.day(-2 - 4 * index, '16:20'),
  }))

const CHANGE_OF = {
  preTenderDoc: 'preTenderDocChangeAddendum',
  tenderNotice: 'tenderNoticeDocChangeAddendum',
  bidInviteLetter: 'bidInviteLetterChangeAddendum',
}
type Earlier = keyof typeof CHANGE_OF
export const isEarlier = (document: string): document is Earlier => document in CHANGE_OF

/** The same of what is published before that file. Few notices and letters are ever changed. */
export function earlierChangesOf(document: Earlier, section: Section) {
  if (document !== 'preTenderDoc' && !['901', '905'].includes(section.purchaseProjectId)) return []
  const key = CHANGE_OF[document]
  const [title, type] = ADDENDA[key]!
  return [
    {
      id: recordId(section.bidSectionId, key),
      title,
      type,
      versionNumber: 1,
      status: 7,
      signatureStatus: 2,
      tenderSignatureStatus: 5,
      auditTime: inPart(section, 1).noticeStartTime + 2 * 86_400_000,
    },
  ]
}

/** Changes of the bill of quantities and the control price, the newest first. */
export const inventoryChangesOf = ({ bidSectionId }: Section, { time }: World) =>
  [
    { title: '基坑支护工程量清单与标底调整', type: '1,3', status: 3, days: -3 },
    { title: '最高投标限价公布', type: '2', status: 22, days: -9 },
  ].map(({ days, ...change }, index) => ({
    ...change,
    id: recordId(bidSectionId, 'inventoryTenderPriceControlChange', index || undefined),
    issueTime: time.day(days, '10:30'),
    inventoryFileId: 'attachments',
    controlPriceFileId: 'document',
    bidFloorFileId: 'document',
  }))
