import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { useCountdown } from './countdown'
import FlipDown from './rows/FlipDown.vue'
import QkPages from './screen/QkPages.vue'
import QkSliderVerify from './overlays/QkSliderVerify.vue'

const MINUTE = 60_000
const DAY = 1440 * MINUTE

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

describe('a countdown', () => {
  it.each([
    [90 * MINUTE, '剩余时间:01小时29分59秒'],
    [2 * DAY + 5000, '剩余时间:2天00小时00分04秒'],
    [59 * MINUTE + 30_000, '剩余时间:59分29秒'],
    [-DAY, '已截止~'],
  ])('of %i ms reads %s after a second', async (ms, text) => {
    const countdown = mount(FlipDown, { props: { endTime: Date.now() + ms } })
    expect(countdown.text()).toBe('')
    await vi.advanceTimersByTimeAsync(1000)
    expect(countdown.text()).toBe(text)
  })

  it('tells of its end once, and ends with its screen', async () => {
    const callback = vi.fn()
    const countdown = () => mount(FlipDown, { props: { endTime: Date.now() + 1500, callback } })
    const closed = countdown()
    countdown()
    closed.unmount()
    await vi.advanceTimersByTimeAsync(10_000)
    expect([callback.mock.calls.length, vi.getTimerCount()]).toEqual([1, 0])
  })
})

it('the wait for another text message goes on while the app sleeps, and when the phone has ended it', async () => {
  const begin = () => {
    let countdown!: ReturnType<typeof useCountdown>
    const screen = mount({ setup: () => ((countdown = useCountdown()), () => null) })
    return { countdown, screen }
  }
  const before = begin()
  before.countdown.start('13900000001')
  before.screen.unmount()
  sessionStorage.clear()
  const { countdown } = begin()
  expect([countdown.left.value, countdown.phone]).toEqual([60, '13900000001'])
  await vi.advanceTimersByTimeAsync(1000)
  expect(countdown.left.value).toBe(59)
  vi.setSystemTime(Date.now() + MINUTE)
  await vi.advanceTimersByTimeAsync(1000)
  expect([countdown.left.value, vi.getTimerCount()]).toEqual([undefined, 0])
  vi.setSystemTime(Date.now() + 5 * MINUTE)
  expect(begin().countdown.phone, 'for the next person on this phone').toBeUndefined()
})

describe('pages side by side', () => {
  it('tell which of them is shown once the scrolling has stopped', async () => {
    const pages = mount(QkPages<string>, { props: { items: ['甲', '乙', '丙'] } })
    const strip = pages.get('.qk-pages > div')
    Object.defineProperty(strip.element, 'clientWidth', { value: 269 })
    for (const [scrollLeft, wait] of [
      [269, 200],
      [134, 400],
      [135, 400],
      [300, 400],
    ]) {
      strip.element.scrollLeft = scrollLeft!
      await strip.trigger('scroll')
      await vi.advanceTimersByTimeAsync(wait!)
    }
    expect(pages.emitted('update:index')).toEqual([[1]])
  })
})

describe('the slider check', () => {
  const jigsaw = { b: '', s: '', y: 42 }
  const open = async (sliderResult?: (answer: number) => Promise<boolean>) => {
    const check = mount(QkSliderVerify, { props: { visible: true, sliderResult } })
    await vi.advanceTimersByTimeAsync(0)
    Object.defineProperty(check.get('.qk-slider-picture').element, 'clientWidth', { value: 280 })
    await check.vm.refreshVerify(jigsaw)
    await check.vm.$nextTick()
    const drag = async (to: number) => {
      await check.get('input').setValue(to)
      await check.get('input').trigger('pointerup')
      await vi.advanceTimersByTimeAsync(0)
    }
    return { check, drag }
  }

  it('answers in the measure of the server', async () => {
    const judge = vi.fn(async () => true)
    const { check, drag } = await open(judge)
    expect(check.get('.piece').attributes('style')).toContain('top: 23.52px')
    await drag(77)
    expect(judge.mock.calls).toEqual([[137]])
    expect(check.emitted()).toMatchObject({ 'update:visible': [[false]], checked: [[true]] })
  })

  it('stays open for another try when it is refused, and closes when the server can not be asked', async () => {
    const judge = vi.fn(async () => (check.vm.isCallBack(true, '验证码错误'), false))
    const { check, drag } = await open(judge)
    await drag(100)
    expect([check.get('[role=alert]').text(), check.get('input').element.value]).toEqual(['验证码错误', '0'])
    expect([check.emitted('update:visible'), check.emitted('checked')]).toEqual([undefined, [[false]]])

    judge.mockRejectedValueOnce(new Error('请求异常'))
    await drag(100)
    expect([check.emitted('update:visible'), check.emitted('checked')]).toEqual([[[false]], [[false], [false]]])
  })
})
