import { SOLICITATION_STATUS } from '@/domain/notices'
import { dealWord, dealWordByLaw } from '@/domain/words'
import { code, time } from '@/records'
import { sectionNames, type NamedSection } from '@/records/business/sectionNames'
import { acceptedList, acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { Solicitation } from '@/server/api/purchaseExecuteReplies'
import { isOne, once } from '@/values'
import { listBlock, recordBlock, unanswered } from '../blocks'
import type { BiddingStep, ProjectStep, SupplierStep } from '../facts'
import { details } from '../links'
import { RESULT_STATUS } from '../shared/awards'
import { ownNotice } from '../shared/ownNotice'

interface Entry extends NamedSection {
  id: string
  dissentNum?: number
  dissentReplyNum?: number
}

interface Announcement extends NamedSection {
  id: string
  status?: number
  announceStartTime?: number
}

interface Notice {
  status?: number
  issueTime?: number
  solicitationStage?: number
}

const APPROVED = 3
/** `solicitationStage` once the suppliers are chosen. */
const CHOSEN = 2

const ENTERED = '征集结果录入'
const ANNOUNCED = '征集结果公示'
const openEntry = (record: object) => details('supplierSolicitationResultEnter', record)
const openAnnouncement = (record: object) => details('supplierSolicitationResultAnnounce', record)

/** Which suppliers have been found, in all sections of a project. */
export const collectedForProject = ({ base: { purchaseProjectId }, settings }: ProjectStep) => [
  listBlock(ENTERED, {
    ask: () =>
      acceptedList(purchaseExecuteApi.fetchProjectSupplierSolicitationEnterList<Entry[]>({ purchaseProjectId })),
    rows: [
      ...sectionNames,
      ['未答复/异议数', ({ dissentNum, dissentReplyNum }) => unanswered(dissentReplyNum, dissentNum)],
    ],
    links: openEntry,
  }),
  listBlock(ANNOUNCED, {
    when: settings.some(({ haveSolicitationResultAnnounce }) => isOne(haveSolicitationResultAnnounce)),
    ask: () =>
      acceptedList(
        purchaseExecuteApi.fetchProjectSupplierSolicitationNoticeList<Announcement[]>({ purchaseProjectId }),
      ),
    rows: [...sectionNames, ['公示状态', 'status', code(RESULT_STATUS)], ['公示开始时间', 'announceStartTime', time]],
    links: openAnnouncement,
  }),
]

/** The result of a section. It shows after the record that `step` names was approved. */
const announced = (solicitation: () => Promise<Solicitation>, step: 'enterStatus' | 'announceStatus') =>
  recordBlock(ANNOUNCED, {
    when: async () => (await solicitation())[step] === APPROVED,
    ask: solicitation,
    rows: [
      ['状态', 'announceStatus', code(SOLICITATION_STATUS)],
      ['公示开始时间', 'announceStartTime', time],
      ['公示截止时间', 'announceEndTime', time],
    ],
    links: openAnnouncement,
  })

export function collectedForSection({ base }: BiddingStep) {
  const { bidSectionId, solicitationStage } = base
  const solicitation = once(() =>
    acceptedRecord(purchaseExecuteApi.getSupplierSolicitationInfoForBidSection({ bidSectionId })),
  )
  const notice = once(() => acceptedRecord(purchaseExecuteApi.getWinBidResultNoticeBaseInfo<Notice>({ bidSectionId })))
  return [
    recordBlock(ENTERED, {
      ask: solicitation,
      rows: [['供应商录入数量', 'enterCount']],
      links: (record) => openEntry({ ...record, bidSectionId }),
    }),
    announced(solicitation, 'enterStatus'),
    recordBlock(`${dealWord(base)}通知书`, {
      when: async () =>
        solicitationStage === CHOSEN &&
        (await solicitation()).announceStatus === APPROVED &&
        (await notice()).solicitationStage === CHOSEN,
      ask: notice,
      rows: [
        ['状态', 'status', code(RESULT_STATUS)],
        ['发送时间', 'issueTime', time],
      ],
    }),
  ]
}

/** The result for a supplier. */
export function collectedForSupplier(step: SupplierStep) {
  const { bidSectionId, solicitationStage } = step.base
  const solicitation = once(() =>
    acceptedRecord(purchaseExecuteApi.fetchSectionSupplierSolicitationInfoForTB({ bidSectionId })),
  )
  return [
    announced(solicitation, 'announceStatus'),
    solicitationStage === CHOSEN && ownNotice(`${dealWordByLaw(step.base)}通知书`, step),
  ]
}
