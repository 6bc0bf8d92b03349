import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import Notices from './Notices.vue'
import { ask, choice, choose, notices, question, toast, whileBusy, type Question } from './notices'
import { nativePlugin, registerPlugin } from './plugins'

const heard = () => document.activeElement?.getAttribute('aria-label')

it('whoever can’t see a question hears it, also the first one', async () => {
  mount(Notices, { attachTo: document.body })
  const questions: [Question, string][] = [
    [{ title: '提示', text: '确定删除吗？' }, '提示 确定删除吗？'],
    [{ text: '您确认退出吗？' }, '您确认退出吗？'],
  ]
  for (const [asked, words] of questions) {
    void ask(asked)
    await flushPromises()
    expect(heard()).toBe(words)
    question.value!.answer(false)
  }
  void choose(['转办', '加签'])
  await flushPromises()
  expect(heard()).toBe('更多')
  choice.value!.answer(undefined)
})

it('a plugin that answers at once, without a promise, has answered', async () => {
  registerPlugin('prompt', { call: () => 'done' as never })
  expect(await whileBusy(() => nativePlugin('prompt').call('sign'))).toBe('done')
})

it('a message in the words of the last one is a new one for screen readers', async () => {
  const page = mount(Notices)
  const shown = async () => {
    toast('请选择平台')
    await flushPromises()
    return page.get('.notice-toast').element
  }
  expect(await shown()).not.toBe(await shown())
})

it('whoever can’t see the mask hears of a longer wait, but not over a question or words of its own', async () => {
  vi.useFakeTimers()
  mount(Notices)
  const heard = async (text?: string, asked?: Question) => {
    notices.said = ''
    let end = () => {}
    const work = whileBusy(() => new Promise<void>((resolve) => (end = resolve)), text)
    if (asked) void ask(asked)
    await vi.advanceTimersByTimeAsync(1500)
    question.value?.answer(false)
    end()
    await work
    return notices.said
  }
  expect([await heard(), await heard('上传中'), await heard('', { text: '确定删除吗？' })]).toEqual(['加载中', '', ''])
  vi.useRealTimers()
})
