import { codes } from '@/domain/codes'
import { dealWord, dealWordByLaw } from '@/domain/words'
import { code, time, type Row } from '@/records'
import { listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { ofProject, ofSection } from '../asking'
import { each, one, section, unanswered, type OfSection } from '../blocks'
import { any, type Settings } from '../facts'
import { details } from '../links'
import { recordOf } from '../replies'
import { ownNotice, ownNoticeOf } from '../shared/ownNotice'
import { biddingCard, projectCard, supplierCard } from '../stepCard'

interface Entry extends OfSection {
  id: string
  dissentNum?: number
  dissentReplyNum?: number
}

interface Announcement extends OfSection {
  id: string
  status?: number
  announceStartTime?: number
}

interface Solicitation {
  id?: string
  enterCount?: number
  enterStatus?: number
  announceStatus?: number
  announceStartTime?: number
  announceEndTime?: number
}

interface Notice {
  status?: number
  issueTime?: number
  solicitationStage?: number
}

const [APPROVED, CHOSEN] = [3, 2]
const RELEASED = codes([0, '已保存'], [1, '审核中'], [2, '审核不通过'], [3, '审核通过'], [4, '撤回'])
const SUBMITTED = codes([0, '未提交'], [1, '已提交'], [2, '审核不通过'], [3, '审核通过'], [4, '撤回'])

const [ENTERED, ANNOUNCED] = ['征集结果录入', '征集结果公示']
const openEntry = (record?: object) => details('supplierSolicitationResultEnter', record)
const openAnnouncement = (record?: object) => details('supplierSolicitationResultAnnounce', record)

const announced = (state: Solicitation) => {
  const rows: Row<Solicitation>[] = [
    ['状态', 'announceStatus', code(SUBMITTED)],
    ['公示开始时间', 'announceStartTime', time],
    ['公示截止时间', 'announceEndTime', time],
  ]
  return one(ANNOUNCED, state, rows, openAnnouncement(state))
}

const isAnnounced = (settings: Settings[]) =>
  any(settings, ({ haveSolicitationResultAnnounce }) => haveSolicitationResultAnnounce === 1)

/** Which suppliers have been found, in all sections of a project. */
export const collectedForProject = projectCard(
  {
    entries: ofProject(listIfAccepted<Entry>, purchaseExecuteApi.fetchProjectSupplierSolicitationEnterList),
    announcements: ofProject(
      listIfAccepted<Announcement>,
      purchaseExecuteApi.fetchProjectSupplierSolicitationNoticeList,
      async ({ settings }) => isAnnounced(await settings),
    ),
  },
  ({ entries, announcements }, { settings }) => [
    each(
      ENTERED,
      entries,
      [
        ...section,
        ['未答复/异议数', ({ dissentNum, dissentReplyNum }) => unanswered(dissentNum && dissentReplyNum, dissentNum)],
      ],
      openEntry,
    ),
    isAnnounced(settings) &&
      each(
        ANNOUNCED,
        announcements,
        [...section, ['公示状态', 'status', code(RELEASED)], ['公示开始时间', 'announceStartTime', time]],
        openAnnouncement,
      ),
  ],
)

export const collectedForSection = biddingCard(
  {
    state: ofSection(recordOf<Solicitation>, purchaseExecuteApi.getSupplierSolicitationInfoForBidSection),
    notice: async ({ base: { bidSectionId, solicitationStage } }) =>
      solicitationStage === CHOSEN
        ? recordOf(purchaseExecuteApi.getWinBidResultNoticeBaseInfo<Notice>({ bidSectionId }))
        : undefined,
  },
  ({ state, notice }, { base }) => [
    one(ENTERED, state, [['供应商录入数量', 'enterCount']], openEntry(state)),
    state?.enterStatus === APPROVED && announced(state),
    state?.announceStatus === APPROVED &&
      notice?.solicitationStage === CHOSEN &&
      one(`${dealWord(base)}通知书`, notice, [
        ['状态', 'status', code(RELEASED)],
        ['发送时间', 'issueTime', time],
      ]),
  ],
)

/** How it went for a supplier. */
export const collectedForSupplier = supplierCard(
  {
    state: ofSection(recordOf<Solicitation>, purchaseExecuteApi.fetchSectionSupplierSolicitationInfoForTB),
    notice: async (step) => (step.base.solicitationStage === CHOSEN ? ownNoticeOf(step) : undefined),
  },
  ({ state, notice }, { base }) => [
    state?.announceStatus === APPROVED && announced(state),
    ownNotice(`${dealWordByLaw(base)}通知书`, notice),
  ],
)
