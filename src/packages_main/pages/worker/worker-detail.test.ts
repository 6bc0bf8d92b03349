import { expect, it } from 'vitest'
import { goBack, openScreen } from '@/kit'
import { drawTopScreen, startApp } from '@/kit/app.testing'
import { openViewer as openOver, session, type ViewerPages } from '@/session'
import WorkerDetail from './worker-detail.vue'

function openViewer(pages: ViewerPages, query = {}) {
  session.viewers.set({ 1: pages })
  startApp('/viewer', WorkerDetail, query)
  return drawTopScreen()
}

it.each([
  ['/report?id=1$$page=2', {}, ['/report?id=1&page=2']],
  ['/report', { grape_url: '/other' }, ['/report']],
  ['', { grape_url: '/board?a=1$$b=2' }, ['/board?a=1&b=2']],
  ['', {}, []],
  ['javascript:alert(1)', {}, []],
])('shows for %j with %j the pages %j', async (pages, query, addresses) => {
  const viewer = await openViewer(pages, query)
  expect(viewer.findAll('iframe').map((frame) => frame.attributes('src'))).toEqual(addresses)
})

it("shows the first of several pages, and lets nothing run in somebody's own file", async () => {
  const viewer = await openViewer([
    { name: 'pdf文件', type: 'url', content: '/viewer.html' },
    { name: '招标人信息', type: 'url', content: '/introduction.html', isFile: true },
  ])
  const frame = () => ['src', 'sandbox'].map((name) => viewer.get('iframe').attributes(name))
  expect(frame()).toEqual(['/viewer.html', expect.stringContaining('allow-scripts')])
  await viewer.findAll('[role=tab]')[1]!.trigger('click')
  expect(frame()).toEqual(['/introduction.html', ''])
})

it('shows its own document again after a reload, whatever was read over it', async () => {
  startApp('/record', WorkerDetail)
  openOver('/contract.pdf')
  openScreen('/another')
  openOver('/other.pdf')
  goBack(2)
  const viewer = await drawTopScreen()
  expect(viewer.get('iframe').attributes('src')).toBe('/contract.pdf')
})
