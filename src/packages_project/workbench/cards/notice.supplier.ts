import { codes } from '@/domain/codes'
import {
  isCompete,
  isDirectEntrust,
  isHouShenProject,
  isHouShenStage,
  isPreQualification,
  isPublic,
  isSupplierSolicitation,
  isXunJia,
  isYuShenProject,
  type PurchaseFacts,
} from '@/domain/purchaseMode'
import { noticeWord } from '@/domain/words'
import { time, type Row } from '@/records'
import type { Member } from '@/records/business/sectionRows'
import { accepted, acceptedRecord, wholeList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, isPresent, once, optionName, optionReflect } from '@/values'
import { listBlock, recordBlock } from '../blocks'
import type { SupplierStep } from '../facts'
import { details } from '../links'
import { LETTER, NOTICE } from '../shared/documents'
import { ownQuestions } from '../shared/questions'

/** An announcement, or the letter that invited this supplier. */
interface Opening {
  id?: string
  noticeName?: string
  noticeStartTime?: number
  tenderDocGetEndTime?: number
  inviteLetterName?: string
  inviteIssueTime?: number
  docGetEndTime?: number
  replyStatus?: number | string
  submitEndTime?: number
  sellDoc?: unknown
  haveDoc?: string
  isNeedRegistration?: number
}

interface Registration {
  id?: string
  isNeedRegistration?: number
  qualified?: number
  contactPerson?: string
  contactNumber?: string
  reviewTime?: number
  status?: number
  confirmSignatureTime?: number
  registrationEndTime?: number
}

const REPLIES = codes([0, '未回复'], [1, '同意'], [2, '放弃'])
const QUALIFIED = codes([1, '合格'], [0, '不合格'])

const isAnnounced = (base: PurchaseFacts) => isPublic(base) && (isPreQualification(base) || isHouShenProject(base))

/** The title. Suppliers who passed the pre-qualification of a public tender get a letter for the second part. */
const titleOf = (base: PurchaseFacts) => {
  const isInvitedOn = isYuShenProject(base) && isHouShenStage(base) && !isXunJia(base) && !isCompete(base)
  return isPublic(base) && !isInvitedOn ? noticeWord(base) : '邀请函'
}

function deadlines(base: PurchaseFacts, { sellDoc, haveDoc }: Opening, isNotice: boolean): Row<Opening>[] {
  const isForAll = isNotice && !isYuShenProject(base)
  if (isCompete(base) || !(isForAll || String(haveDoc) === '1')) return []
  const getsUntil = isOne(sellDoc) ? '文件售卖截止时间' : '文件获取截止时间'
  return [
    !(isForAll && isSupplierSolicitation(base)) && [
      getsUntil,
      ({ tenderDocGetEndTime, docGetEndTime }) => time(isNotice ? tenderDocGetEndTime : docGetEndTime),
    ],
    ['文件递交截止时间', 'submitEndTime', time],
  ]
}

/** The announcement or letter by which a supplier came to a bid section. */
export default function notice({ base }: SupplierStep) {
  const { bidSectionId } = base
  const isNotice = isAnnounced(base)
  const opening = once(() => {
    const { bidGetBidInfo, invitationInfo } = purchaseExecuteApi
    return acceptedRecord((isNotice ? bidGetBidInfo : invitationInfo)<Opening>({ bidSectionId }))
  })
  const registration = once(() =>
    acceptedRecord(purchaseExecuteApi.getBidRegistrationBaseInfo<Registration>({ bidSectionId })),
  )
  return [
    recordBlock(titleOf(base), {
      ask: opening,
      rows: (record) => [
        isNotice ? ['公告名称', 'noticeName'] : ['邀请函名称', 'inviteLetterName'],
        ['项目类型', () => base.purchaseProjectTypeName],
        isNotice ? ['公告开始时间', 'noticeStartTime', time] : ['邀请函发送时间', 'inviteIssueTime', time],
        ...deadlines(base, record, isNotice),
        !isNotice && ['回复状态', ({ replyStatus }) => optionReflect(Number(replyStatus ?? NaN), REPLIES)],
      ],
      links: (record) => details(isNotice ? 'tenderNotice' : 'bidInviteLetter', record),
    }),
    !isDirectEntrust(base) && ownQuestions(base, isNotice ? NOTICE : LETTER, '我提交的澄清问题'),
    recordBlock('报名资料递交情况', {
      when: async () =>
        [1, 2].includes(Number((await opening()).isNeedRegistration)) &&
        String((await registration()).isNeedRegistration) !== '0',
      ask: registration,
      rows: [
        ['报名结果', 'qualified', (result) => isPresent(result) && optionName(result, QUALIFIED)],
        ['联系人', 'contactPerson'],
        ['联系方式', 'contactNumber'],
        ['报名审核时间', 'reviewTime', time],
        ['报名文件递交时间', ({ status, confirmSignatureTime }) => (status ? time(confirmSignatureTime) : '')],
        ['报名截止时间', 'registrationEndTime', time],
      ],
      links: (record) => details('registrationInformation', record),
    }),
    listBlock('项目组成员', {
      ask: async () => {
        const query = { bidSectionId, pageNum: 1, pageSize: 10 }
        const page = await accepted(wholeList(purchaseExecuteApi.memberListByBidSectionId<{ list?: Member[] }>, query))
        return page?.list ?? []
      },
      rows: [
        ['', 'username'],
        ['身份证号', 'idCard'],
        ['联系电话', 'contactNumber'],
      ],
    }),
  ]
}
