import { flushPromises, mount } from '@vue/test-utils'
import { defineComponent, h, onMounted, ref } from 'vue'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { openScreen, openScreens, pressBack, whileBusy } from '@/kit'
import { installScreens, relaunch } from '@/kit/screens'
import ScreenStack from '@/kit/ScreenStack.vue'
import { startApp, tap } from '@/kit/app.testing'
import FilterDrawer from '../lists/FilterDrawer.vue'
import QkBox from '../screen/QkBox.vue'
import QkDrawerPage from './QkDrawerPage.vue'
import QkModal from './QkModal.vue'

beforeEach(() => {
  startApp('/pages/index')
  openScreen('/detail')
})

describe('a drawer', () => {
  it('makes its content at each opening, and the back key closes it before the screen', async () => {
    const loads = vi.fn()
    const Details = defineComponent({
      props: ['id'],
      setup: ({ id }) => (onMounted(() => loads(id)), () => h('p', id)),
    })
    const drawer = mount(QkDrawerPage, {
      props: { title: '详情', visible: true },
      slots: { default: () => h(Details, { id: chosen }) },
    })
    let chosen = 1
    await flushPromises()
    pressBack()
    await flushPromises()
    expect([drawer.emitted('update:visible'), openScreens().length]).toEqual([[[false]], 2])

    chosen = 2
    await drawer.setProps({ visible: false })
    await drawer.setProps({ visible: true })
    await flushPromises()
    expect(loads.mock.calls).toEqual([[1], [2]])
    drawer.unmount()
    pressBack()
    expect(openScreens()).toHaveLength(1)
  })

  it('shows a whole screen without its title bar', async () => {
    const Screen = () => h(QkBox, { title: '公告' }, { default: () => '正文' })
    const screen = mount(QkBox, {
      props: { title: '项目' },
      slots: { default: () => h(QkDrawerPage, { title: '历史公告', visible: true }, { default: () => h(Screen) }) },
    })
    await flushPromises()
    expect(screen.findAll('h1').map((title) => title.text())).toEqual(['项目', '历史公告'])
    expect(screen.text()).toContain('正文')
  })
})

describe('a filter', () => {
  it('keeps a draft that reaches the screen only when it is confirmed', async () => {
    const filter = mount(FilterDrawer<{ name: string }>, {
      props: { visible: true, form: { name: '甲' }, reset: () => ({ name: '' }) },
      slots: { default: ({ form }: { form: { name: string } }) => h('input', { onInput: () => (form.name = '乙') }) },
    })
    await flushPromises()

    await filter.get('input').trigger('input')
    await filter.setProps({ visible: false })
    await filter.setProps({ visible: true })
    await tap(filter, '确定')
    expect(filter.emitted('confirm')).toEqual([[{ name: '甲' }]])

    await filter.setProps({ visible: false })
    await filter.setProps({ visible: true })
    await tap(filter, '重置')
    await filter.get('input').trigger('input')
    await tap(filter, '确定')
    expect(filter.emitted('update:form')?.at(-1)).toEqual([{ name: '乙' }])
  })
})

describe('a dialog', () => {
  it('stays until its screen closes it', async () => {
    const dialog = mount(QkModal, { props: { visible: true, title: '提示' }, slots: { default: '确认退出吗？' } })
    await flushPromises()
    await tap(dialog, '确定')
    expect([dialog.emitted('confirm')?.length, dialog.text()]).toEqual([1, expect.stringContaining('确认退出吗？')])
    pressBack()
    expect([dialog.emitted('update:visible'), openScreens().length]).toEqual([[[false]], 2])
  })

  it('keeps the focus inside, and gives it back to where it was', async () => {
    const isOpen = ref(false)
    const dialog = () => h(QkModal, { visible: isOpen.value }, { default: () => h('input', { autofocus: true }) })
    const slots = { default: () => [h('button', { id: 'opener' }), dialog()] }
    const screen = mount(QkBox, { slots, attachTo: document.body, global: { stubs: { transition: false } } })
    const opener = screen.get<HTMLElement>('#opener').element
    const isBehind = () => !!opener.closest('[inert]')
    opener.focus()

    isOpen.value = true
    await flushPromises()
    expect([document.activeElement?.tagName, isBehind()]).toEqual(['INPUT', true])
    isOpen.value = false
    await flushPromises()
    expect([document.activeElement, isBehind()]).toEqual([opener, false])

    // What was confirmed is sent at once, behind a mask.
    isOpen.value = true
    await flushPromises()
    isOpen.value = false
    await whileBusy(flushPromises)
    expect(document.activeElement).toBe(opener)
    screen.unmount()
  })
})

it.each([
  ['heading', '附件', () => h('h2', '附件')],
  ['thing to tap where there is no heading', 'a', () => undefined],
  ['thing to tap in its field', 'a', () => h('h2', '附件'), 'qk-row'],
])('what is deleted leaves the focus to the nearest %s above it', async (_, heir, heading, field = '') => {
  const files = ref(['a', 'b'])
  const list = () => files.value.map((id) => h('button', { id, key: id }, id))
  const slots = { default: () => [heading(), h('div', { class: field }, list()), h('h2', '抄送人')] }
  const screen = mount(QkBox, { slots, attachTo: document.body })
  screen.get<HTMLElement>('#b').element.focus()
  files.value = ['a']
  await flushPromises()
  expect(document.activeElement?.textContent).toBe(heir)
  screen.unmount()
})

it('a screen that opens gives the page its title and takes the focus, and hands it back', async () => {
  const screen = (title: string) => () => h(QkBox, { title }, { default: () => h('button', { id: title }, '打开') })
  installScreens({ find: (route) => ({ load: async () => screen(route) }) })
  relaunch('/list')
  const app = mount(ScreenStack, { attachTo: document.body })
  const now = async () => (await flushPromises(), [document.title, document.activeElement?.textContent])
  expect(await now()).toEqual(['list', 'list'])

  app.get<HTMLElement>('#list').element.focus()
  openScreen('/record')
  expect(await now()).toEqual(['record', 'record'])
  pressBack()
  expect(await now()).toEqual(['list', '打开'])

  // A mask takes the focus away before the next screen opens.
  await whileBusy(async () => (app.get<HTMLElement>('#list').element.blur(), openScreen('/record')))
  await now()
  pressBack()
  expect(await now()).toEqual(['list', '打开'])

  // The way to another tab isn't where anybody goes on.
  app.get('#list').element.parentElement!.className = 'bottom-bar'
  openScreen('/record')
  await now()
  pressBack()
  expect(await now()).toEqual(['list', 'list'])
  app.unmount()
})
