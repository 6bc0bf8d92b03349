import { timeText } from '../facts/calendar'
import { keyOfRecord, paper, recordId } from '../facts/ids'
import type { World } from '../world'
import { fileNameOf, forBids, togetherWith, type Project, type Section } from '../world/projects'
import { datesOf, firstTold, hasCome } from '../world/timeline'
import { inOtherCodes } from './drafts'
import { documentQuestions, wasBillWrong } from './questions'

const isAuthored = (id: string) => keyOfRecord(id).endsWith('TeamworkEdit')

/** What suppliers pay for the file of a project, in cents; few are sold. */
export const docPriceOf = ({ purchaseProjectId }: Omit<Project, 'sections'>) =>
  ['901', '915'].includes(purchaseProjectId) ? 50_000 : null

const keyOfDocument = ({ projectStage }: Section) => (projectStage < 3 ? 'preTenderDoc' : 'tenderDoc')

/** The procurement file of a section, or one of an id of its own. Those that a team edits were made with the authoring tool. */
export function documentOf(
  section: Section,
  world: World,
  id = recordId(section.bidSectionId, keyOfDocument(section)),
) {
  const project = world.project(id)!
  const docPrice = docPriceOf(project)
  const isCorrected = keyOfRecord(id) === 'ensureWorkOrder'
  const fileName = `${fileNameOf(section)}${isCorrected ? '（变更后）' : ''}`
  return {
    id,
    tenderDocBidVOS: togetherWith(project, section).map((each) => ({ ...each, ...documentDates(each) })),
    sellDoc: docPrice !== null,
    docPrice,
    fileId: paper(section, fileName),
    isEvaluation: '1',
    attachmentId: paper(section, `${fileName}附件`),
    signatureFileId: [paper(section, `${fileName}（签章）`)],
    fileName,
    useBraidTool: isAuthored(id),
    ...(isAuthored(id) && {
      braidFileId: paper(section, fileName),
      braidFileName: `${project.purchaseProjectName}${fileName}`,
    }),
  }
}

/** How the file is charged for: by section, by file or by project. */
export const feeOf = (project: Omit<Project, 'sections'>) => ({
  tenderDocChargeType: { 902: 1, 915: 3 }[project.purchaseProjectId] ?? 2,
  hasFee: docPriceOf(project) === null ? 0 : 1,
  fixedAmount: 50_000,
  feeUpperLimit: 100_000,
  feeLowerLimit: 0,
})

/** Until when suppliers can fetch the file, ask about it and hand in their own. */
export const documentDates = (section: Section) => ({
  docGetStartTime: section.noticeStartTime,
  docGetEndTime: section.noticeEndTime,
  clarifyEndTime: datesOf(section).asked,
  submitEndTime: section.bidEndTime,
})

const [CLARIFICATION, BOTH] = [2, 3]

/** The addenda of each kind of document: title, and what they do. */
const ADDENDA: Record<string, [title: string, type: number, document: string]> = {
  tenderDocChangeAddendum: ['招标文件第一次变更及澄清', BOTH, 'tenderDoc'],
  preTenderDocChangeAddendum: ['资格预审业绩要求澄清', CLARIFICATION, 'preTenderDoc'],
  tenderNoticeDocChangeAddendum: ['采购公告补遗', CLARIFICATION, 'tenderNotice'],
  preTenderNoticeChangeAddendum: ['资格预审公告勘误', CLARIFICATION, 'tenderNotice'],
  bidInviteLetterChangeAddendum: ['邀请函补充说明', CLARIFICATION, 'bidInviteLetter'],
}

/** What a changed notice or letter says, in its record as in its file. */
export function changeOf(section: Section): string {
  const [before, now] = [firstTold(section), section].map(({ bidOpenTime }) => timeText(bidOpenTime))
  return `${before === now ? '文件只在平台递交，不收纸质件' : `开标时间由 ${before} 顺延至 ${now}`}。其他内容不变。`
}

export function addendumOf(id: string, section: Section, world: World) {
  const [title, type, document] = ADDENDA[keyOfRecord(id)] ?? ADDENDA.tenderDocChangeAddendum!
  const authored = isAuthored(id)
  const fileName = fileNameOf(section)
  const questions = /Notice|Letter/.test(document) ? [] : documentQuestions(section, world)
  return {
    id,
    title,
    type,
    tenderDocId: recordId(section.bidSectionId, authored ? 'tenderDocTeamworkEdit' : document),
    fileName: authored ? '' : fileName,
    braidFileName: authored ? `${section.purchaseProjectName}${fileName}（变更后）` : '',
    braidFileId: paper(section, `${fileName}（变更后）`),
    changeFileId: paper(section, `${fileName}（变更后）`),
    hasChangeEvaluation: 0,
    addendumBids: [{ ...section, ...documentDates(section) }],
    /** It goes to all who bid. None may learn who the others are. */
    problemLists: questions.map((each) => ({ ...each, inquirerName: '不公开' })),
    replyExplain: questions.map(({ answer }, index) => `${index + 1}. ${answer}`).join('\n') || changeOf(section),
    addendumFileId: questions.length ? paper(section, '澄清说明') : '',
    haveDiscloses: 1,
  }
}

const [PASSED, PUBLISHED] = [3, 7]

/**
 * The changes of a document, also those that aren't out yet where somebody asks for them. Files of tenders are changed
 * once, to answer what was asked; notices and letters where that was decided on.
 */
export function changesOf(section: Section, world: World, document = keyOfDocument(section), withDrafts = false) {
  const isOfFile = !/Notice|Letter/.test(document)
  const isEarly = section.projectStage < 3
  const all = Object.entries(ADDENDA)
  const [key, [title, type]] =
    all.find(([each, [, , changed]]) => changed === document && each.startsWith('pre') === isEarly) ?? all[0]!
  const id = recordId(section.bidSectionId, key)
  const status = world.workflow.statusOf(id)
  const isChanged = isOfFile ? section.purchaseMode <= 2 : section.twist === 'changed' || status === PASSED
  const moment = isOfFile || isEarly ? 'changed' : 'visitsAnnounced'
  const isOut = isChanged && hasCome(section, moment, world)
  if (!isOut && !(withDrafts && status)) return []
  return [
    {
      id,
      title,
      type,
      status: isOut ? PUBLISHED : inOtherCodes(status),
      signatureStatus: 2,
      tenderSignatureStatus: isOut ? 5 : 3,
      versionNumber: 1,
      auditTime: isOut ? datesOf(section)[moment] : null,
    },
  ]
}

/** Changes of the bill of quantities and the control price, which belong to the bids. */
export function inventoryChangesOf(asked: Section, world: World) {
  const section = forBids(asked, world)
  const issueTime = datesOf(section).changed
  if (!wasBillWrong(section) || issueTime > world.time.now()) return []
  return [
    {
      title: '工程量清单单位更正',
      type: '1',
      issueTime,
      status: 3,
      id: recordId(section.bidSectionId, 'inventoryTenderPriceControlChange'),
      inventoryFileId: paper(section, '工程量清单（更正后）'),
      controlPriceFileId: paper(section, '最高投标限价'),
    },
  ]
}
