import type { ProcessSettings } from '@/domain/services/processControl'
import { h, type VNodeChild } from 'vue'
import { evaluationStates, openingStates } from '@/domain/evaluation'
import { isDirectEntrust, isYuShenProject } from '@/domain/purchaseMode'
import { supervisionOptionSets as options } from '@/domain/optionSets'
import { evaluationWord, openingWord } from '@/domain/words'
import {
  dateFormatter,
  hasFacts,
  isOne,
  isPresent,
  lookUp,
  optionReflect,
  transformYuan,
  translateData,
  type Time,
} from '@/values'
import { stateBy } from '../workbench/shared/evaluations'
import type { SupervisedSection } from './section'
import type { Detail, ItemCode } from './steps'

/** The data from which the sentences about an item are made. */
interface ItemFacts {
  detail: Detail
  section: SupervisedSection
  settings: ProcessSettings
  /** The name of the item itself. */
  name: string
  /** The names of the others, by their code. */
  nameOf: (code: string) => string
}

/** A line of text in which the values are underlined. */
const line = (words: TemplateStringsArray, ...values: VNodeChild[]): VNodeChild =>
  words.flatMap((text, index) => [
    text,
    index < values.length && (isMarked(values[index]) ? values[index] : h('u', [values[index]])),
  ])
const isMarked = (value: unknown) => typeof value === 'object'

/** A value that stands out because it needs attention. */
const marked = (value: VNodeChild) => h('u', { class: 'told-marked' }, [value])

/** A missing count or comparison is not told as 0. */
const UNKNOWN = '--'
const time = (value: Time) => dateFormatter(value, 'YYYY年MM月DD日 hh:mm') || '/'
const count = (value: unknown) => marked(isPresent(value) ? String(value) : UNKNOWN)
const open = (all: unknown, answered: unknown) =>
  count(isPresent(all) && isPresent(answered) && Number(all) - Number(answered))
const state = (value: unknown, set: keyof typeof options) => optionReflect(value, options[set] as never)
/** Whether there are as many as the settings demand. If the platform refuses all of them, nobody knows. */
function enough(settings: ProcessSettings, key: 'leastSignUpBidderNum' | 'openNumber', present: unknown) {
  const least = settings[key]
  if (!hasFacts(settings) || (isPresent(least) && !isPresent(present))) return marked(UNKNOWN)
  return marked(Number(least) > Number(present) ? '不满足' : '满足')
}

/** The lines about a notice or an invitation. */
const published = (name: string, title: string, start: Time, end: Time, { detail, section }: ItemFacts) => [
  line`${name}：${title}，${state(detail.status, 'announcementStatus')}，于${time(start)}发布，${time(end)}截止；`,
  line`项目类型：${marked(section.purchaseProjectTypeName)}`,
  line`招标方式：${marked(detail.purchaseModeName)}`,
  line`资格审核方式：${marked(isYuShenProject(section) ? '预审' : '后审')}`,
]
const changes = ({ name, detail }: ItemFacts) => line`变更说明：${name}共${count(detail.changeTimes)}次变更`

const questions = (about: string, start: Time, end: Time, { enquireNum, clarifyNum }: Detail) => [
  line`情况说明：${about}提出澄清于${time(start)}开始，${about}答疑于${time(end)}截止；总共${count(enquireNum)}个澄清，其中${open(enquireNum, clarifyNum)}个未答复；`,
]

const certificate = ({ detail: { status, issueTime } }: ItemFacts) => [
  line`情况说明：交易证明书${marked(state(status, 'tradeCertificateStatus'))}，于${time(issueTime)}发布；`,
]

const meeting = (kind: string, status: unknown, start: Time, end: Time) =>
  line`${kind}预约${state(status, 'verifyStatus')},会议时间为${time(start)}至${time(end)}；`
const meetings = ({ detail: { list } }: ItemFacts) =>
  ((list ?? []) as Detail[]).flatMap((one) => [
    '情况说明：',
    one.bidOpenMeetingRoomName &&
      meeting('开标会议', one.verifyStatus, one.bidOpenMeetingStartTime, one.bidOpenMeetingEndTime),
    one.evaluationMeetingRoomName &&
      meeting('评标会议', one.verifyStatus, one.evaluationMeetingStartTime, one.evaluationMeetingEndTime),
  ])

const priceControl = ({ detail: { noticeName, startTime, changeTimes } }: ItemFacts) => [
  line`情况说明：招标控制价${noticeName}，于${time(startTime)}发布，变更了${count(changeTimes)}次；`,
]

/** The sentences about each item of the process, or none. */
const STATEMENTS: Record<ItemCode, ((item: ItemFacts) => VNodeChild[]) | undefined> = {
  11: (item) => {
    const { noticeName, noticeStartTime, noticeEndTime } = item.detail
    return [...published(item.name, noticeName, noticeStartTime, noticeEndTime, item), changes(item)]
  },
  12: ({ detail: { signUpNum, auditedNum, qualifiedNum }, section, settings }) => [
    line`情况说明：于${time(section.registrationStartTime)}开始提交报名资料，${time(section.registrationEndTime)}提交报名资料截止；总共${count(signUpNum)}家提交，${count(auditedNum)}家已审核，其中${count(qualifiedNum)}家审核通过；${enough(settings, 'leastSignUpBidderNum', qualifiedNum)}数量要求；`,
  ],
  13: ({ detail, nameOf }) => questions(nameOf('11'), detail.clarifyStartTime, detail.clarifyEndTime, detail),
  14: certificate,
  15: meetings,
  16: priceControl,
  21: (item) => {
    const { inviteName, inviteIssueTime, inviteReplyEndTime } = item.detail
    return [
      ...published(item.name, inviteName, inviteIssueTime, inviteReplyEndTime, item),
      !isDirectEntrust(item.section) && changes(item),
    ]
  },
  22: ({ detail, nameOf }) => questions(nameOf('21'), detail.clarifyStartTime, detail.clarifyEndTime, detail),
  23: certificate,
  24: priceControl,
  25: meetings,
  31: ({ name, detail, section }) => {
    const { fileName, issueTime, docPrice, buyerNum, downloadNum } = detail
    const isSold = isOne(detail.sellDoc)
    const way = isSold ? '发售' : '下载'
    const price = isPresent(docPrice) ? transformYuan(docPrice) : ''
    return [
      [
        line`情况说明：${name}${fileName}；文件${isSold ? '出售' : '不出售'}；于${time(issueTime)}发布；`,
        line`${time(section.tenderDocGetStartTime)}开始${way}，${time(section.tenderDocGetEndTime)}${way}截止；`,
        isSold ? line`标书价格${price}，已有${count(buyerNum)}家购标；` : line`${count(downloadNum ?? 0)}家下载；`,
      ],
    ]
  },
  32: ({ detail, section, nameOf }) =>
    questions(nameOf('31'), section.tenderDocGetStartTime, section.clarifyEndTime, detail),
  33: ({ detail: { dissentNum, replyDissentNum }, section, nameOf }) => [
    line`情况说明：${nameOf('31')}异议于${time(section.tenderDocGetStartTime)}开始，招标/采购文件异议答复于${time(section.questionEndTime)}截止；总共${count(dissentNum)}个异议，其中${open(dissentNum, replyDissentNum)}个未答复；`,
  ],
  34: ({ detail }) => {
    const document = (kind: string, name: string, status: unknown, issued: Time) =>
      line`${kind}${name}，${marked(state(status, 'inventoryStatus'))}，于${time(issued)}发布；`
    const { inventoryDocName, inventoryDocStatus, inventoryDocIssueTime } = detail
    const { controlPriceName, controlPriceStatus, controlPriceIssueTime } = detail
    const [first, ...others] = [
      detail.inventoryDocId && document('工程量清单', inventoryDocName, inventoryDocStatus, inventoryDocIssueTime),
      detail.controlPriceId && document('控制价清单', controlPriceName, controlPriceStatus, controlPriceIssueTime),
    ].filter(Boolean)
    return [['情况说明：', first], ...others]
  },
  35: ({ detail, nameOf }) => [line`情况说明：已发布${count(detail.changeTimes)}次${nameOf('31')}变更补遗；`],
  36: undefined,
  37: undefined,
  41: ({ detail, section }) => [
    line`情况说明：投标保证金递交于${time(section.bidEndTime)}截止，已有${count(detail.bidBondPayNum)}家申请单位成功递交；`,
  ],
  42: ({ detail: { potentialBidderNum, submitNum }, section, settings }) => [
    line`情况说明：投标文件递交于${time(section.bidEndTime)}截止，已有${count(potentialBidderNum)}家单位参与此项目，已有${count(submitNum)}家申请单位成功递交；${enough(settings, 'openNumber', submitNum)}数量要求；`,
  ],
  43: meetings,
  44: ({ detail: { list } }) =>
    ((list ?? []) as Detail[]).flatMap((one, index) => [
      h('strong', { class: 'told-marked' }, `${one.componentApplyName ?? ''}_${index + 1}`),
      line`情况说明：组建状态：${marked(state(one.status, 'setUpType'))}，共有${count(one.judgesNum)}名评委，${count(one.expertNum)}名专家，使用${state(one.extractMethod, 'chouquType')}的抽取方式，${state(one.noticeMethod, 'noticeType')}的通知方式，补抽${count(one.supplementExtractNum)}次，废弃${count(one.abandonedNum)}次；`,
    ]),
  45: ({ detail: { surveyNoticeTitle, issueTime, surveyStartTime, surveyEndTime, surveyType } }) => [
    line`情况说明：踏勘通知${surveyNoticeTitle}，于${time(issueTime)}发布，于${time(surveyStartTime)}开始踏勘，${time(surveyEndTime)}结束踏勘，由${state(surveyType, 'surveyType')}；`,
  ],
  46: certificate,
  47: undefined,
  48: undefined,
  51: ({ detail, section, settings }) => {
    const { bidderNum, bidOpenTime, status, bidOpenBidderNum, dissentNum, dissentReplyNum } = detail
    const stands = translateData(status, openingStates(openingWord(section)))
    return [
      line`情况说明：投标文件总共${count(bidderNum)}家申请单位递交，于${time(bidOpenTime)}开标，开标状态：${marked(stands)}；已有${count(bidOpenBidderNum)}家投标单位参与开标；${enough(settings, 'openNumber', bidderNum)}数量要求；总共${count(dissentNum)}个异议，其中${open(dissentNum, dissentReplyNum)}个未答复；`,
    ]
  },
  61: ({ detail: { evaluationBidderNum, bidEvaluationStartTime, bidEvaluationEndTime, status }, section }) => {
    // `stateBy` knows a failed bidding, which the table lacks.
    const stands =
      stateBy(undefined, { status }, section) ?? translateData(status, evaluationStates(evaluationWord(section)))
    return [
      line`情况说明：共${count(evaluationBidderNum)}家单位的投标文件参与评标，于${time(bidEvaluationStartTime)}进行评标，${time(bidEvaluationEndTime)}评标结束，评标状态：${marked(stands)}；`,
    ]
  },
  71: ({ detail: { status, applyNum, qualifiedNum } }) => [
    line`情况说明：资审结果${marked(state(status, 'qualiResStatus'))}，有${count(applyNum)}家单位参与资格审查，其中合格${count(qualifiedNum)}家；`,
  ],
  72: ({ detail: { status, issueTime } }) => [
    line`情况说明：资格审查结果通知书${marked(state(status, 'qualiBookStatus'))}，发送时间：${time(issueTime)}；`,
  ],
  81: ({ name, detail }) => {
    const { noticeName, status, startTime, endTime, winBidCandidateNum, dissentNum, replyDissentNum } = detail
    return [
      line`情况说明：${name}${noticeName}，公告状态${state(status, 'candidateStatus')}，于${time(startTime)}至${time(endTime)}期间进行公示；有${count(winBidCandidateNum)}家中标候选人，总共${count(dissentNum)}个异议，其中${open(dissentNum, replyDissentNum)}个未答复；`,
    ]
  },
  82: ({ name, detail: { status, confirmTime, winBidderNum, changeTimes } }) => [
    line`情况说明：${name}${state(status, 'supplierStatus')}，于${time(confirmTime)}确定，成交了${count(winBidderNum)}家，变更了${count(changeTimes)}次；`,
  ],
  83: ({ name, detail: { status, issueTime, startTime, endTime } }) => [
    line`情况说明：${name}${state(status, 'bidResultStatus')}，于${time(issueTime)}发布${name}，于${time(startTime)}至${time(endTime)}期间进行公示；`,
  ],
  84: ({ name, detail: { status, issueTime } }) => [
    line`情况说明：${name}${marked(state(status, 'bidBookStatus'))}，发送时间：${time(issueTime)}；`,
  ],
  85: ({ detail: { status, publishTime } }) => [
    line`情况说明：服务费${marked(state(status, 'serviceStatus'))}，于${time(publishTime)}提交；`,
  ],
  86: certificate,
  91: ({ detail: { status, bidderNum, returnNum } }) => [
    line`情况说明：保证金${marked(state(status, 'returnStatus'))}，共${count(bidderNum)}家供应商递交保证金，已退还${count(returnNum)}家；`,
  ],
  92: ({ name, detail: { status, confirmTime } }) => [
    line`情况说明：${name}${state(status, 'contractStatus')}，于${time(confirmTime)}备案；`,
  ],
  93: ({ detail: { status, issueTime } }) => [
    line`情况说明：项目资料归档${marked(state(status, 'projectArchiveStatus'))}，于${time(issueTime)}归档；`,
  ],
  94: ({ detail: { agreementNum, signNum, terminationNum } }) => [
    line`情况说明：协议总数${count(agreementNum)}，签订${count(signNum)}个协议，终止${count(terminationNum)}个协议；`,
  ],
  95: certificate,
  101: ({ detail }) => [line`情况说明：供应商录入${count(detail.enterNum)}家；`],
  102: ({ detail }) => [line`情况说明：试用${count(detail.trailBidderNum)}家供应商;`],
  103: ({ detail: { status, announceStartTime, announceEndTime } }) => [
    line`情况说明：征集结果公示${state(status, 'solicitationResultAnnounceStatus')}，于${time(announceStartTime)}至${time(announceEndTime)}期间进行公示；`,
  ],
  104: ({ detail: { sendNum, tentativeNum } }) => [
    line`情况说明：试用结果发送${count(sendNum)}个，暂定入围${count(tentativeNum)}家供应商；`,
  ],
}

export const statement = (code: string, item: ItemFacts): VNodeChild[] =>
  lookUp(STATEMENTS, code)?.(item).filter(Boolean) ?? []
