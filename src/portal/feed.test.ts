import { enableAutoUnmount, flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it } from 'vitest'
import { clock, emitEvent, topScreen } from '@/kit'
import { drawTopScreen, startApp, tap } from '@/kit/app.testing'
import { answerCalls, type SentCall } from '@/server/answerCalls.testing'
import { session, stored } from '@/session'
import { runOf, timesOf } from './feed'
import NoticeCard from './NoticeCard.vue'
import NoticeFeed from './NoticeFeed.vue'

enableAutoUnmount(afterEach)

let sent: SentCall[]
let feed: VueWrapper
const asked = () => sent.filter(({ path }) => path.endsWith('/pageEs')).map(({ data }) => data)

beforeEach(async () => {
  localStorage.clear()
  session.token.set('mine')
  sent = answerCalls({
    pageEs: ({ noticeType }: { noticeType: number }) => ({
      list: [{ id: '7', noticeType, businessName: `第${noticeType}类` }],
      totalCount: 1,
    }),
    getRegulateCompany: [{ companyName: '城投', companyCode: ['c1'] }],
    getDictTypeCodeByParentId: new Error('offline'),
  })
  startApp('/home', NoticeFeed)
  feed = await drawTopScreen()
})

it('asks once, without waiting for names, and again for a type or a company, and after a decision', async () => {
  expect(asked()).toHaveLength(1)
  expect(feed.text()).toContain('第1类')
  await tap(feed, '异常公告')
  await tap(feed, '城投')
  await tap(feed, '城投')
  emitEvent('dealtChange')
  expect(asked().map(({ noticeType, companyCodes }) => [noticeType, companyCodes])).toEqual([
    [1, []],
    [5, []],
    [5, ['c1']],
    [5, []],
    [5, []],
  ])
})

it('means the present day by "今天", also on the day after it was chosen', async () => {
  for (const button of ['筛选', '今天', '确定']) await tap(feed, button)
  const tomorrow = new Date().setHours(34)
  clock.set(() => tomorrow)
  await tap(feed, '异常公告')
  clock.reset()
  const begins = new Date(tomorrow).setHours(0, 0, 0, 0)
  expect(asked().at(-1)).toMatchObject({ releaseStartTime: begins, releaseEndTime: tomorrow })
})

it('counts down to the deadline that a notice has now, after it was moved', async () => {
  const day = 86_400_000
  const row = { id: '7', noticeType: 1, businessName: '', bidEndTime: 3.5 * day }
  clock.set(() => 0)
  const card = mount(NoticeCard, { props: { row, listType: 1 } })
  await card.setProps({ row: { ...row, bidEndTime: 9.5 * day } })
  clock.reset()
  expect(card.text()).toContain('剩余时间:9天')
})

it('takes no logo for missing while there is no connection', async () => {
  const kept = stored('iconList')
  kept.remove()
  answerCalls({
    getRegulateCompany: [{ companyName: '城投', logoPathId: 'g' }],
    generatorDownloadInfo: new Error('offline'),
  })
  startApp('/home', NoticeFeed)
  feed = await drawTopScreen()
  expect(feed.text()).toContain('城投')
  expect(kept.get()).toBeUndefined()
})

it('leads to a notice, but not to a contract', async () => {
  await tap(feed, '合同公示')
  await feed.get('.notice-card').trigger('click')
  expect(topScreen()?.route).toBe('home')
  await tap(feed, '异常公告')
  await feed.get('.notice-card').trigger('click')
  await flushPromises()
  expect(topScreen()).toMatchObject({
    route: 'packages_nformation/pages/index/official-notice',
    query: { id: '7', noticeType: '5' },
  })
})

it.each([
  [1, 1, 2000, '截标/开标时间：', 'runs'],
  [1, 1, 1000, '截标/开标时间：', '已截标'],
  [1, 1, '2027-01-20T09:30', '截标/开标时间：', undefined],
  [1, 1, null, '截标/开标时间：', undefined],
  [1, null, 2000, '发布时间：', 'runs'],
  [3, 3, 2000, '开始时间：', undefined],
  [5, 5, 2000, '发布时间：', undefined],
  [10, 10, 1000, '发布时间：', '已公示'],
])('a notice of type %s, asked for as %s, until %s', (noticeType, type, bidEndTime, label, run) => {
  const row = { id: '1', noticeType, businessName: '', bidEndTime }
  expect(timesOf(row, type)[0]![0]).toBe(label)
  expect(runOf(row, 1000)).toBe(run)
})
