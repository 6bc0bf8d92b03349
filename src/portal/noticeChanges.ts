import { h, type VNodeChild } from 'vue'
import { figure, minute, rows, type Row } from '@/records'
import type { PublishedSection } from './noticeCards'

/** How the old and the new value of a field are shown. */
interface Reading {
  before: (value: any) => VNodeChild
  now: (value: any) => VNodeChild
}
const AS_TEXTS: Reading = { before: figure, now: figure }
/** The new date is bold. */
const AS_DATES: Reading = {
  before: (date) => date && h('span', minute(date)),
  now: (date) => date && h('b', minute(date)),
}

/**
 * A field that can change. It shows if it has a new value; with "old", if it had an old one; with "always", in any
 * case.
 */
type Change = [label: string, term: string, shownWith?: 'old' | 'always']

const changes = (content: Record<string, any>, terms: Change[], { before, now }: Reading): Row<any>[] =>
  terms.flatMap(([label, term, shownWith]): Row<any>[] => {
    const oldTerm = `pre${term[0]!.toUpperCase()}${term.slice(1)}`
    if (shownWith !== 'always' && !content[shownWith === 'old' ? oldTerm : term]) return []
    return [
      [label, oldTerm, before],
      ['变更为', term, now],
    ]
  })

const NOTICE_DATES: Change[] = [
  ['文件获取开始时间', 'tenderDocGetStartTime', 'always'],
  ['澄清截止时间', 'clarifyEndTime', 'always'],
  ['截标/开标时间', 'bidEndTime', 'always'],
]
/** The dates of a changed announcement, old and new. */
export const changedDates = ({ changeContent }: PublishedSection) => {
  const content = changeContent ?? {}
  return rows('变更信息', content, changes(content, NOTICE_DATES, AS_DATES))
}

const LETTER_DATES: Change[] = [
  ['截标/开标时间', 'bidEndTime'],
  ['澄清截止时间', 'clarifyEndTime'],
  ['招标文件获取结束时间', 'tenderDocGetEndTime'],
  ['报名开始时间', 'registrationStartTime'],
  ['报名结束时间', 'registrationEndTime'],
  ['招标文件获取开始时间', 'tenderDocGetStartTime'],
  ['文件递交截止时间', 'tenderDocSubmitEndTime'],
]
const LETTER_TEXTS: Change[] = [
  ['监督人名称', 'supervisorName'],
  ['监督人电话', 'supervisorContactNumber'],
  ['项目概况', 'projectOverview', 'old'],
  ['供应商基本要求', 'supplierBasicRequirement', 'old'],
  ['标段/包内容', 'biddingScope', 'old'],
  ['资格条件', 'qualificationRequirement'],
  ['公告信息', 'remarks'],
  ['定标原则', 'winBidPrinciple'],
]
/** The changed dates and texts of an invitation letter, old and new. */
export const changedTerms = ({ changeContent }: PublishedSection) => {
  const content = changeContent ?? {}
  return rows('变更信息', content, [
    ...changes(content, LETTER_DATES, AS_DATES),
    ...changes(content, LETTER_TEXTS, AS_TEXTS),
  ])
}
