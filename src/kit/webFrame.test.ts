import { expect, it, vi } from 'vitest'
import { h, nextTick } from 'vue'
import { drawTopScreen, startApp } from './app.testing'
import WebFrame from './WebFrame.vue'

it('a web page that is opened on a dead line comes with the line, and stays when it goes', async () => {
  const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  startApp('/page', { render: () => h(WebFrame, { src: 'http://pages.example/', title: '隐私政策' }) })
  const screen = await drawTopScreen()
  expect([screen.text(), screen.find('iframe').exists()]).toEqual(['无法连接服务器，请稍后重试重新加载', false])

  for (const online of [true, false]) {
    isOnline.mockReturnValue(online)
    dispatchEvent(new Event(online ? 'online' : 'offline'))
    await nextTick()
    expect(screen.find('iframe').exists()).toBe(true)
  }
})
