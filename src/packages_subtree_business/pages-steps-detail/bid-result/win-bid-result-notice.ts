import type { Component, VNodeChild } from 'vue'
import { codes } from '@/domain/codes'
import { isFramework, type PurchaseFacts } from '@/domain/purchaseMode'
import { fetchProjectTypeOptions } from '@/domain/services/dictionaries'
import { awardWord, dealWordByLaw } from '@/domain/words'
import {
  blocks,
  card,
  code,
  exactCode,
  figure,
  files,
  howSigned,
  nothing,
  recordScreen,
  rows,
  viewGroup,
  type DetailPageParams,
  type ProjectFacts,
} from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted, acceptedList, acceptedPage, wholeList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'
import { earlierVersions, type EarlierVersion } from '../../shared/publications'

interface Section extends ProjectFacts, PurchaseFacts {
  purchaseProjectType?: string
  bidderCount?: number
  winBidderCount?: number
  /** The letters to the winners and to the others. */
  signatureFileId?: string[] | null
  signatureNoWinFileId?: string[] | null
}

interface Letter {
  bidderName?: string
  isWinBid?: number
  status?: number
  fileId?: string
}

type NoticeParams = DetailPageParams<'noticeId'>

/** The matters for signing the two letters. */
const TO_WINNERS = 1105
const TO_OTHERS = 1107
const STATES = codes([0, '未编辑'], [1, '已编辑'], [2, '已发送'], [3, '已确认'])

/** The labels for a shortlist, for a tender that the law demands, and for all other purchases. */
const WORDS = {
  入围: { won: '入围', lost: '未入围', name: ['入围供应商', '未入围供应商'], state: ['入围情况', '未入围情况'] },
  中标: { won: '中标', lost: '未中标结果', name: ['中标供应商', '中标供应商'], state: ['中标情况', '中标情况'] },
  成交: { won: '成交结果', lost: '未成交结果', name: ['成交供应商', '成交供应商'], state: ['成交情况', '成交情况'] },
}

const signedLetters = (groups?: string[] | null): VNodeChild => [
  !groups?.length && nothing(),
  rows('', { groups }, [['公告附件', 'groups', files]]),
]

/** The letters with the result of an award. */
const screen: Component = recordScreen({
  record: ({ bidSectionId }) => accepted(purchaseExecuteApi.getWinBidResultNoticeBidInfo<Section>({ bidSectionId })),
  more: {
    letters: ({ noticeId, businessId }: NoticeParams) =>
      acceptedList(purchaseExecuteApi.getWinBidResultNoticeList<Letter[]>({ noticeId: noticeId || businessId })),
    toWinners: howSigned(TO_WINNERS),
    toOthers: howSigned(TO_OTHERS),
    history: async ({ noticeId, businessId }: NoticeParams) => {
      if (noticeId) return null
      const ask = purchaseExecuteApi.winBidResultNoticeListHistory<{ list?: EarlierVersion[] }>
      return acceptedPage(wholeList(ask, { id: businessId }))
    },
    projectTypes: () => fetchProjectTypeOptions(),
  },
  view(section, { projectTypes, letters, toWinners, toOthers, history }, { noticeId }: NoticeParams) {
    const word = awardWord(section)
    const { won, lost, name, state } = WORDS[word]
    const outcomes = isFramework(section) ? codes([1, '入围'], [0, '未入围']) : codes([1, '中标'], [0, '落标'])
    const lettersTo = (title: string, hasWon: boolean) =>
      blocks(
        `${title}通知书`,
        letters?.filter(({ isWinBid }) => !!Number(isWinBid) === hasWon),
        [
          [name[hasWon ? 0 : 1]!, 'bidderName'],
          [state[hasWon ? 0 : 1]!, 'isWinBid', exactCode(outcomes)],
          ['状态', 'status', exactCode(STATES)],
        ],
        { details: ({ fileId }) => viewGroup('查看', fileId) },
      )
    const signed = [toWinners, toOthers].map((config) => isOne(config?.signatureStatus))
    return [
      rows('基本信息', section, [
        ...sectionNames,
        ['项目类型', 'purchaseProjectType', code(projectTypes?.map(({ id, name }) => ({ code: id, name })))],
        ['采购方式', 'purchaseModeName'],
        ['供应商总数', 'bidderCount', figure],
        [`${dealWordByLaw(section)}供应商`, 'winBidderCount', figure],
      ]),
      lettersTo(won, true),
      lettersTo(lost, false),
      // While nobody knows whether they are signed, it doesn't say that none is.
      (toWinners || toOthers) &&
        card('签章', [
          !signed.includes(true) && nothing(),
          signed[0] && signedLetters(section.signatureFileId),
          signed[1] && signedLetters(section.signatureNoWinFileId),
        ]),
      !noticeId &&
        earlierVersions(history, `历史${word}结果通知书`, screen, [['标段名称', 'bidSectionName'], '通知书性质']),
    ]
  },
})
export default screen
