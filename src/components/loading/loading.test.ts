import { mount } from '@vue/test-utils'
import { defineComponent, h, ref } from 'vue'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { NoReply, openScreen, Refused, toast, topScreen } from '@/kit'
import { notices, question } from '@/kit/notices'
import { byHand, drawTopScreen, startApp } from '@/kit/app.testing'
import { forgetTap, isSecondTap } from '@/kit/taps'
import type { ResponseEnvelope } from '@/server/request'
import { session } from '@/session'
import { late } from './late'
import { submit } from './submit'
import { tellWait } from './tellWait'
import { useLoad } from './useLoad'
import { useChoices } from '../lists/choices'
import { usePagedList, type PageResult, type PagedList } from '../lists/usePagedList'

/** Runs a composable in a component of its own. */
function inside<T>(use: () => T): T {
  let result!: T
  mount(defineComponent({ setup: () => ((result = use()), () => undefined) }))
  return result
}

const page = (list: string[], totalCount = 25): ResponseEnvelope<PageResult<string>> => ({
  success: true,
  data: { list, totalCount },
})

it.each([
  ['short wait', 900, true, ['', '']],
  ['long wait', 1100, true, ['加载中', '加载完成']],
  ['long wait for nothing', 1100, false, ['加载中', '加载中']],
])('what those who can not see the screen hear of a %s', async (_, ms, hasCome, heard) => {
  vi.useFakeTimers()
  notices.said = ''
  const isLoading = ref(true)
  inside(() =>
    tellWait(
      () => isLoading.value,
      () => hasCome,
    ),
  )
  await vi.advanceTimersByTimeAsync(ms)
  const before = notices.said
  isLoading.value = false
  await vi.advanceTimersByTimeAsync(1)
  expect([before, notices.said]).toEqual(heard)
  vi.useRealTimers()
})

describe('a paged list', () => {
  const setup = (options?: Parameters<typeof usePagedList<string>>[1]) => {
    const { call, answer } = byHand<ResponseEnvelope<PageResult<string>>>()
    const list = inside(() => usePagedList<string>(call, options))
    const asked = () => call.mock.calls.map(([query]) => query.pageNum)
    return { list, call, answer, asked }
  }

  it('asks for one page at a time, and once more for one that did not come', async () => {
    const { list, answer, asked } = setup()
    void list.more()
    await answer(0, page(['甲'], 3))
    void list.more()
    void list.more()
    await answer(1, new Error('请求异常'))
    expect([list.rows.value, list.fault.value?.message]).toEqual([['甲'], '请求异常'])

    void list.more()
    await answer(2, page(['乙'], 3))
    void list.more()
    await answer(3, page(['丙'], 3))
    void list.more()
    expect([list.rows.value, asked()]).toEqual([
      ['甲', '乙', '丙'],
      [1, 2, 2, 3],
    ])
  })

  it('drops answers to an older query', async () => {
    const { list, answer } = setup()
    void list.startOver()
    await answer(1, page(['新']))
    await answer(0, page(['旧']))
    expect([list.rows.value, list.isLoading.value]).toEqual([['新'], false])
  })

  describe('of which a part is asked for again', () => {
    const setupLong = async () => {
      const long = setup({ pageSize: 2, keyOf: (row) => row })
      await long.answer(0, page(['1', '2'], 6))
      void long.list.more()
      await long.answer(1, page(['3', '4'], 6))
      return long
    }

    it.each([
      ['something new has come', 0, ['0', '1'], ['0', '1', '2', '3', '4']],
      ['the first row is gone', 0, ['2', '3'], ['2', '3', '4']],
      ['a row further down is gone', 2, ['4', '5'], ['1', '2', '4', '5']],
      ['the last row is gone', 2, ['3'], ['1', '2', '3']],
      ['all is new', 0, ['8', '9'], ['8', '9']],
    ])('shows each row once when %s', async (_, at, found, shown) => {
      const { list, answer, asked } = await setupLong()
      void list.renew(at)
      await answer(2, page(found, 6))
      expect([list.rows.value, asked()]).toEqual([shown, [1, 2, at / 2 + 1]])
    })

    const tap = { detail: 1, clientX: 100, clientY: 300, target: document.body } as unknown as MouseEvent

    it('takes no tap for a row that has only just moved under the finger', async () => {
      const { list, answer } = await setupLong()
      forgetTap()
      void list.renew()
      expect(isSecondTap(tap)).toBe(false)
      await answer(2, page(['0', '1'], 6))
      expect(isSecondTap(tap)).toBe(true)
    })

    it('takes no tap from the record that covers it', async () => {
      const { call, answer } = byHand<ResponseEnvelope<PageResult<string>>>()
      let list!: PagedList<string>
      startApp('/list', { setup: () => ((list = usePagedList(call, { keyOf: (row) => row })), () => null) })
      await drawTopScreen()
      await answer(0, page(['1', '2'], 2))
      openScreen('/record')
      forgetTap()
      void list.renew()
      await answer(1, page(['2']))
      expect(isSecondTap(tap)).toBe(false)
    })

    it('misses no row after one was taken out', async () => {
      const { list, answer, asked } = await setupLong()
      list.remove(1)
      expect(list.rows.value).toEqual(['1', '3', '4'])
      void list.more()
      await answer(2, page(['4', '5'], 5))
      void list.more()
      await answer(3, page(['6'], 5))
      expect([list.rows.value, list.hasMore.value, asked()]).toEqual([['1', '3', '4', '5', '6'], false, [1, 2, 2, 3]])
    })

    it('misses none either after one was settled elsewhere, which moved all others up', async () => {
      const { list, answer, call } = await setupLong()
      void list.more()
      await answer(2, page(['6'], 5))
      expect(call).toHaveBeenLastCalledWith({ pageNum: 1, pageSize: 6 })
      await answer(3, page(['2', '3', '4', '5', '6'], 5))
      expect([list.rows.value, list.hasMore.value]).toEqual([['2', '3', '4', '5', '6'], false])
    })

    it('misses none either where the next page had not come before', async () => {
      const { list, answer, asked } = await setupLong()
      void list.more()
      await answer(2, new Error('请求异常'))
      list.remove(1)
      void list.more()
      await answer(3, page(['4', '5'], 5))
      expect([list.rows.value, asked()]).toEqual([
        ['1', '3', '4', '5'],
        [1, 2, 3, 2],
      ])
    })
  })

  it('ends where the platform hides rows, and leaves out behind the last page how many there are', async () => {
    const { list, answer, asked } = setup({ pageSize: 3, keyOf: (row) => row })
    await answer(0, page(['1', '2'], 3))
    void list.more()
    await answer(1, { success: true })
    await answer(2, page(['1', '2'], 3))
    void list.more()
    expect([list.rows.value, list.hasMore.value, asked()]).toEqual([['1', '2'], false, [1, 2, 1]])
  })

  it.each([[[]], [['3']]])('goes on where pages come short, until one brings nothing new but %j', async (last) => {
    const { list, answer } = setup({ pageSize: 3, keyOf: (row) => row })
    await answer(0, page(['1', '2'], 4))
    void list.more()
    await answer(1, page(['3'], 4))
    expect([list.rows.value, list.hasMore.value]).toEqual([['1', '2', '3'], true])
    void list.more()
    await answer(2, page(last, 4))
    expect([list.rows.value, list.hasMore.value]).toEqual([['1', '2', '3'], false])
  })

  it.each([
    [['3'], ['1', '2', '3']],
    [
      ['1', '2'],
      ['1', '2'],
    ],
  ])('goes on while pages come full and new where the platform sends no total, until %j', async (last, all) => {
    const { list, answer } = setup({ pageSize: 2 })
    await answer(0, { success: true, data: { list: ['1', '2'], totalCount: null } })
    expect(list.hasMore.value).toBe(true)
    void list.more()
    await answer(1, { success: true, data: { list: last } })
    expect([list.rows.value, list.hasMore.value]).toEqual([all, false])
  })

  it('goes on without a total behind a first page that is longer than the others', async () => {
    const { list, answer } = setup({ pageSize: 2 })
    await answer(0, { success: true, data: { list: ['1', '2', '3'] } })
    void list.more()
    await answer(1, { success: true, data: { list: ['4', '5'] } })
    expect([list.rows.value, list.hasMore.value]).toEqual([['1', '2', '3', '4', '5'], true])
  })

  it.each([
    [['5'], 5, ['1', '2', '3', '4', '5'], [1, 2]],
    [[], 4, ['1', '2', '3', '4'], [1]],
  ])('loses none where pages bring more than was asked for, with %j on the next one', async (last, sum, all, pages) => {
    const { list, answer, asked } = setup({ pageSize: 2 })
    await answer(0, page(['1', '2', '3', '4'], sum))
    void list.more()
    if (last.length) await answer(1, page(last, sum))
    expect([list.rows.value, list.hasMore.value, asked()]).toEqual([all, false, pages])
  })

  it('asks again by itself once there is a network, if something did not come', async () => {
    const { list, answer, asked } = setup()
    await answer(0, page(['甲']))
    void list.renew()
    await answer(1, new Error('请求异常'))
    dispatchEvent(new Event('online'))
    await answer(2, page(['乙']))
    dispatchEvent(new Event('online'))
    expect([list.rows.value, asked()]).toEqual([['乙'], [1, 1, 1]])
  })

  it('shows a row once that others have moved to the next page', async () => {
    const { list, answer } = setup({ pageSize: 2 })
    await answer(0, page(['1', '2'], 4))
    void list.more()
    await answer(1, page(['2', '3'], 5))
    expect([list.rows.value, list.hasMore.value]).toEqual([['1', '2', '3'], true])
  })

  it('mixes no rows of before with new ones after a refresh that failed', async () => {
    const { list, answer, asked } = setup({ pageSize: 2, keyOf: (row) => row })
    await answer(0, page(['1', '2'], 4))
    void list.more()
    await answer(1, page(['3', '4'], 4))
    void list.reload()
    await answer(2, new Error('请求异常'))
    expect(list.rows.value).toEqual(['1', '2', '3', '4'])
    void list.renew(2)
    await answer(3, page(['0', '1'], 5))
    expect([list.rows.value, asked()]).toEqual([
      ['0', '1'],
      [1, 2, 1, 1],
    ])
  })

  it('waits until it is shown, and has forgotten an older query by then', async () => {
    const isShown = ref(true)
    const { list, answer, asked } = setup({ isActive: () => isShown.value })
    isShown.value = false
    void list.startOver()
    await answer(0, page(['旧']))
    expect([list.rows.value, asked()]).toEqual([[], [1]])
    isShown.value = true
    await vi.waitFor(() => expect(asked()).toEqual([1, 1]))
  })
})

describe('a load', () => {
  it('keeps what it has when a later one fails, and never shows an overtaken answer', async () => {
    const { call, answer } = byHand<string>()
    const load = inside(() => useLoad<string>(call))
    void load.reload()
    await answer(1, '新')
    await answer(0, '旧')
    expect([load.data.value, load.isLoading.value]).toEqual(['新', false])

    void load.reload()
    await answer(2, new Error('请求接口无权限'))
    expect([load.data.value, load.fault.value?.message, load.isLoading.value]).toEqual(['新', '请求接口无权限', false])
  })
})

it('choices that did not come say why until they are there, and are asked for once at a time', async () => {
  const { call, answer } = byHand<{ id: string; name: string }[]>()
  const { choices, fault, load } = useChoices(call, 'name')
  void load()
  void load()
  await answer(0, new Error('请求异常'))
  expect([choices.value.length, fault.value?.message, call.mock.calls.length]).toEqual([1, '请求异常', 1])
  void load()
  await answer(1, [{ id: '1', name: '工程' }])
  void load()
  expect([choices.value[1], fault.value, call.mock.calls.length]).toEqual([{ code: '1', name: '工程' }, undefined, 2])
})

describe('code that did not come', () => {
  afterEach(() => {
    vi.useRealTimers()
    vi.unstubAllGlobals()
  })
  const setup = async (failures: number) => {
    vi.useFakeTimers()
    const load = vi.fn(async () => ({ default: () => '图表' }))
    for (let count = 0; count < failures; count++) load.mockRejectedValueOnce(new TypeError('Failed to fetch'))
    const chart = late(load)
    const place = mount(() => h('main', h(chart)))
    await vi.advanceTimersByTimeAsync(1000)
    return { place, load }
  }

  it('is fetched once more at once, and again when there is a network', async () => {
    vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')))
    const { place, load } = await setup(2)
    await vi.waitFor(() => expect(place.text()).toBe('无法连接服务器，请稍后重试重新加载'))
    dispatchEvent(new Event('online'))
    await vi.waitFor(() => expect([place.text(), load.mock.calls.length]).toEqual(['图表', 3]))
  })

  it('is gone where the server answers, and the app offers to reload itself', async () => {
    vi.stubGlobal('fetch', async () => new Response('<!doctype html>'))
    const reload = vi.spyOn(location, 'reload').mockReturnValue()
    const { place } = await setup(2)
    await vi.waitFor(() => expect(place.text()).toBe('应用已更新重新加载'))
    question.value!.answer(true)
    await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce())
  })
})

describe('a submission', () => {
  beforeEach(() => {
    startApp('/form')
    session.token.set('t')
    toast('')
  })

  it('takes no second tap while it runs, and shows why it was refused', async () => {
    const { call, answer } = byHand<void>()
    const first = submit(call)
    expect([await submit(call), notices.busy.length]).toEqual([false, 1])
    await answer(0, new Error('该标段已截止报名'))
    expect([await first, notices.toast?.text, notices.busy.length]).toEqual([false, '该标段已截止报名', 0])
    forgetTap()
    const tap = { detail: 1, clientX: 100, clientY: 300, target: document.body } as unknown as MouseEvent
    expect(isSecondTap(tap)).toBe(false)
    expect([await submit(async () => {}), call.mock.calls.length]).toEqual([true, 1])
    expect(isSecondTap(tap), 'the rest of a double tap, after a quick answer').toBe(true)
  })

  it('that succeeds takes away why the try before has failed, and nothing else that is said', async () => {
    const fail = () => submit(() => Promise.reject(new Refused('未能通知CA服务器，请重试')))
    await fail()
    await submit(async () => {})
    expect(notices.toast).toBeUndefined()
    await fail()
    toast('请先选择平台！')
    await submit(async () => {})
    expect(notices.toast?.text).toBe('请先选择平台！')
  })

  it.each([
    ['has arrived', async () => true, true, undefined],
    ['has not arrived', async () => false, false, '请求异常'],
    ['may have arrived', async () => undefined, false, '未能确认是否已修改'],
    ['may have arrived, as nothing tells at all', () => Promise.reject(new NoReply()), false, '未能确认是否已修改'],
    ['may have arrived, which nobody can ask', undefined, false, '未能确认是否已修改'],
  ])('whose answer is lost asks whether it has arrived: it %s', async (_, arrived, isDone, text) => {
    const work = () => Promise.reject(new NoReply())
    expect(await submit(work, { arrived, unsure: '未能确认是否已修改' })).toBe(isDone)
    expect(notices.toast?.text).toBe(text)
  })

  it('that was refused has not arrived, whatever is there', async () => {
    const work = () => Promise.reject(new Refused('原密码不正确'))
    expect(await submit(work, { arrived: async () => true })).toBe(false)
    expect(notices.toast?.text).toBe('原密码不正确')
  })

  it('that was refused because an earlier try has arrived is done, and says that what was changed since is not sent', async () => {
    const work = () => Promise.reject(new Refused('已提交，请勿重复提交'))
    expect(await submit(work, { arrived: async () => true, isOnly: true })).toBe(true)
    expect(notices.toast?.text).toBe('此前已提交成功，以当时提交的内容为准')
  })

  it('without a login leads to one, and sends nothing', async () => {
    session.token.remove()
    const work = vi.fn()
    expect([await submit(work), work.mock.calls.length]).toEqual([false, 0])
    expect([notices.toast?.text, topScreen()?.route]).toEqual([
      '登录失效，请重新登录',
      'packages_info/pages/user-login/login',
    ])
  })
})
