import { afterEach, beforeEach, expect, it } from 'vitest'
import { clock } from './clock'
import { ask, question } from './notices'
import { forgetTap, noteArrival, noteRepeat, isSecondTap } from './taps'

let now = 0
beforeEach(() => {
  now += 10_000
  clock.set(() => now)
})
afterEach(() => clock.reset())

const tap = (clientY: number, label = '', detail = 1) => {
  const target = document.createElement('button')
  target.setAttribute('aria-label', label)
  return isSecondTap({ detail, clientX: 100, clientY, target } as unknown as MouseEvent)
}

it('the rest of the tap that has led to a screen does nothing there', () => {
  expect(tap(300)).toBe(false)
  noteArrival()
  expect(tap(310)).toBe(true)
  expect(tap(290)).toBe(true)
  expect(tap(310, '', 0), 'a key').toBe(false)
  now += 750
  expect(tap(300)).toBe(false)
})

it('a double tap that opens or answers a question does nothing else, and whoever taps on is heard', () => {
  tap(300)
  void ask({ text: '确定删除吗？' })
  expect(tap(300)).toBe(true)
  now += 750
  expect(tap(300)).toBe(false)
  question.value!.answer(true)
  expect(tap(300)).toBe(true)
  expect(tap(360)).toBe(false)
  expect(tap(360)).toBe(false)
})

it('whoever taps on and on decides nothing on the next screen before a pause', () => {
  tap(300)
  noteArrival()
  for (let taps = 0; taps < 8; taps++) {
    now += 250
    expect(tap(300)).toBe(true)
  }
  now += 750
  expect(tap(300)).toBe(false)
})

it('nor does whoever taps elsewhere in between', () => {
  tap(300)
  noteArrival()
  for (let taps = 0; taps < 8; taps++) {
    now += 250
    expect(tap(800)).toBe(false)
    expect(tap(300)).toBe(true)
  }
})

it('taps that were meant for what lay over the page count nowhere on it', () => {
  document.dispatchEvent(new Event('visibilitychange'))
  expect([tap(300), tap(700)]).toEqual([true, true])
  now += 750
  expect(tap(300)).toBe(false)
})

it('a tap that was meant counts, however soon it comes', () => {
  tap(300)
  noteArrival()
  // A browser repeats the tap on a label for its field, and a stepper is tapped again and again.
  expect(tap(500)).toBe(false)
  expect(tap(500)).toBe(false)
  expect(tap(520)).toBe(false)
  // The way back, twice, and then what stands where the record was opened.
  noteArrival()
  expect(tap(20, '返回')).toBe(false)
  noteArrival()
  expect(tap(20, '返回')).toBe(false)
  noteArrival()
  expect(tap(500)).toBe(false)
  forgetTap()
  noteArrival()
  expect(tap(500)).toBe(false)
})

it('who slips on one of several buttons, and taps another one at once, does not tap what has come in its place', () => {
  const tapIn = (className: string, clientX: number, clientY: number) => {
    const target = document.createElement('footer')
    target.className = className
    return isSecondTap({ detail: 1, clientX, clientY, target } as unknown as MouseEvent)
  }
  expect(tapIn('button-bar', 300, 800)).toBe(false)
  noteArrival()
  expect(tapIn('button-bar', 100, 800)).toBe(true)
  expect(tapIn('qk-button', 100, 800), 'a button that shares the row with the chosen people').toBe(true)
  expect(tapIn('', 100, 800), 'a tab in the same row').toBe(false)
  expect(tapIn('button-bar', 100, 700)).toBe(false)
  now += 750
  expect(tapIn('van-action-sheet', 200, 700)).toBe(false)
  noteArrival()
  expect(tapIn('button-bar', 200, 800)).toBe(true)
  expect(tapIn('', 200, 300)).toBe(false)
  now += 750
  expect(tapIn('button-bar', 200, 800)).toBe(false)
})

it('who takes out one after another in the same place is heard, but for a double tap', () => {
  const heard = [0, 150, 350, 350].map((pause) => {
    now += pause
    const isHeard = !tap(300)
    if (isHeard) noteRepeat()
    return isHeard
  })
  expect(heard).toEqual([true, false, true, true])
})

it('who does so quickly is heard at every other tap', () => {
  const heard = [0, 250, 250, 250].map((pause) => {
    now += pause
    const isHeard = !tap(300)
    if (isHeard) noteRepeat(0)
    return isHeard
  })
  expect(heard).toEqual([true, false, true, false])
})

it.each([
  [50, false],
  [350, true],
])('a second tap, 100 ms after an answer that took %i ms, is heard: %s', (answer, isHeard) => {
  tap(300)
  now += answer
  noteRepeat()
  now += 100
  expect(!tap(300)).toBe(isHeard)
})

it('a key that is held down counts once, and goes on writing lines', () => {
  const press = (tag: string, repeat: boolean) => {
    const field = document.body.appendChild(document.createElement(tag))
    const isHeard = field.dispatchEvent(
      new KeyboardEvent('keydown', { key: 'Enter', repeat, bubbles: true, cancelable: true }),
    )
    field.remove()
    return isHeard
  }
  expect([press('button', false), press('button', true), press('textarea', true)]).toEqual([true, false, true])
})
