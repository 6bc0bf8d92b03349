import { enableAutoUnmount, flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import type { Component } from 'vue'
import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import QkPicker from '@/components/choice/QkPicker.vue'
import { emitEvent, topScreen } from '@/kit'
import { notices } from '@/kit/notices'
import { startApp, tap } from '@/kit/app.testing'
import { answerCalls, type SentCall } from '@/server/answerCalls.testing'
import { session } from '@/session'
import ProjectTabPage from '../pages/tabbar/project.vue'
import ProjectCard from './ProjectCard.vue'
import PurchaseProjectPage from './PurchaseProjectPage.vue'
import type { BidSectionListRow, ProjectListRow } from './rows'
import SupplierProjectPage from './SupplierProjectPage.vue'

const project: ProjectListRow = {
  id: '7',
  formalId: '70',
  status: 1,
  purchaseMode: 1,
  purchaseProjectName: '综合管廊',
  projectStage: 3,
}
const section: BidSectionListRow = { id: '8', bidSectionId: '80', bidSectionName: '施工一标段', bidStatus: 3 }

let lists: Record<string, unknown>
let sent: SentCall[]

enableAutoUnmount(afterEach)
beforeEach(() => {
  localStorage.clear()
  session.token.set('mine')
  session.identity.set('purchaseSystem')
  startApp('/home')
  notices.toast = undefined
  lists = {
    myProjectPage: { list: [{ ...section, ...project }], totalCount: 1 },
    getBidPage: { list: [section], totalCount: 1 },
    getValidAllList: [{ id: '11', tradeDomainName: '工程建设' }],
    getList: [{ id: '41', name: '集中采购' }],
    getCrospondingPurchasing: [{ id: '31', purchasingMethodName: '公开招标' }],
    findAllMenus: [],
  }
  sent = answerCalls(lists)
})

async function open(screen: Component) {
  const page = mount(screen)
  await flushPromises()
  return page
}
async function tapAll(page: VueWrapper, ...texts: string[]) {
  for (const text of texts) await tap(page, text)
}
const asked = () => sent.filter(({ path }) => /Page$/.test(path)).map(({ path, data }) => ({ path, ...data }))

describe('the lists of a purchaser', () => {
  it('ask for what was confirmed in the filter, on both tabs', async () => {
    const page = await open(PurchaseProjectPage)
    await tapAll(page, '筛选', '已保存', '公开招标', '确定', '标段')
    expect(asked()).toMatchObject([
      { path: expect.stringMatching('/cg/purchaseProject/'), pageNum: 1, pageSize: 10, tradeModeId: '' },
      { path: expect.stringMatching('/cg/purchaseProject/'), status: 0, purchaseModeId: '31' },
      { path: expect.stringMatching('/cg/bidSection/'), status: 0, purchaseModeId: '31' },
    ])
    expect(page.find('.quick-filter > button').attributes('aria-pressed')).toBe('true')
  })

  it('are whole again once the filter is emptied', async () => {
    const page = await open(PurchaseProjectPage)
    await tapAll(page, '筛选', '已保存', '确定', '筛选', '重置', '确定', '标段')
    expect(asked().map(({ status }) => status)).toEqual([undefined, 0, '', ''])
    expect(page.find('.quick-filter > button').attributes('aria-pressed')).toBe('false')
  })

  it('forget a name, but not a number, when another field of trade is picked', async () => {
    const page = await open(PurchaseProjectPage)
    await tap(page, '筛选')
    await page.find('[aria-label=项目名称]').setValue('管廊')
    await page.find('[aria-label=项目编号]').setValue('LC')
    await tap(page, '确定')
    page.findComponent(QkPicker).vm.$emit('update:modelValue', ['11'])
    await flushPromises()
    expect(asked().slice(1)).toMatchObject([
      { purchaseProjectName: '管廊', purchaseProjectCode: 'LC', tradeModeId: '' },
      { purchaseProjectName: '', purchaseProjectCode: 'LC', tradeModeId: '11' },
    ])
  })

  it('are asked again on their tab while they are empty', async () => {
    lists.getBidPage = { list: [], totalCount: 0 }
    const page = await open(PurchaseProjectPage)
    await tapAll(page, '标段', '项目', '标段')
    expect(asked().map(({ path }) => path.split('/').at(-1))).toEqual(['myProjectPage', 'getBidPage', 'getBidPage'])
  })
})

it('what a decision has changed shows when somebody comes back to the lists', async () => {
  const page = await open(PurchaseProjectPage)
  await tapAll(page, '标段', '项目')
  lists.myProjectPage = { list: [{ ...project, purchaseProjectName: '综合管廊二期' }], totalCount: 1 }
  lists.getBidPage = { list: [{ ...section, bidSectionName: '施工二标段' }], totalCount: 1 }
  emitEvent('dealtChange')
  await flushPromises()
  expect(page.text()).toContain('综合管廊二期')
  await tap(page, '标段')
  expect(page.text()).toContain('施工二标段')
})

describe('the list of a supplier', () => {
  it('is asked again when its filter is emptied', async () => {
    const page = await open(SupplierProjectPage)
    await tapAll(page, '筛选', '已撤销', '确定', '筛选', '重置', '确定')
    expect(asked()).toMatchObject([{ storeUp: '', bidOpenTime: '' }, { status: 2 }, { status: '' }])
  })
})

const INQUIRY = 'packages_subtree_business/pages/inquire-detail/inquiry-notice'
const whole = { projectId: '7', purchaseProjectId: '70', componentType: '2', projectStatus: '1', projectStage: '3' }

it.each([
  [{}, '项目详情', 'packages_subtree_business/pages/project-approval/project-approval-detail', { businessId: '7' }],
  [{ purchaseMode: '7', status: 0 }, '项目详情', INQUIRY, { projectId: '7' }],
  [{}, '项目进度', 'packages_project/pages/project-worker', whole],
  [{ purchaseMode: 7, status: '1' }, '项目进度', INQUIRY, whole],
  [{ purchaseMode: 7, status: 0 }, '项目进度', 'home', {}],
])('a project with %j leads by %s to %s', async (more, button, route, query) => {
  await tap(mount(ProjectCard, { props: { data: { ...project, ...more } } }), button)
  expect(topScreen()).toMatchObject({ route, query })
  expect(notices.toast?.text).toBe(route === 'home' ? '项目未确认' : undefined)
})

it.each([
  [PurchaseProjectPage, {}, 'bidding-worker', '8'],
  [PurchaseProjectPage, { formalId: '88' }, 'bidding-worker', '88'],
  [SupplierProjectPage, {}, 'supplier-bidding-worker', '80'],
])('%# a bid section opens the workbench of whoever looks at it', async (screen, more, name, bidSectionId) => {
  lists.getBidPage = lists.myProjectPage = { list: [{ ...project, ...section, formalId: '', ...more }], totalCount: 1 }
  const page = await open(screen)
  await tapAll(page, ...(screen === PurchaseProjectPage ? ['标段'] : []), '标段进度')
  expect(topScreen()).toMatchObject({ route: `packages_project/pages/${name}`, query: { bidSectionId } })
})

describe('the project tab', () => {
  it.each([
    ['purchaseSystem-zbdl', PurchaseProjectPage],
    ['supplierSystem', SupplierProjectPage],
    ['superviseSystem', undefined],
  ])('shows %s its own list, or why there is none', async (identity, screen) => {
    session.identity.set(identity)
    const page = await open(ProjectTabPage)
    if (screen) expect(page.findComponent(screen).exists()).toBe(true)
    else expect(page.text()).toContain('当前业务身份没有权限哦~')
  })

  it('leads whoever has not logged in to the login', async () => {
    session.token.remove()
    session.identity.remove()
    await tap(await open(ProjectTabPage), '登录')
    expect(topScreen()?.route).toBe('packages_info/pages/user-login/login')
  })

  it('begins anew on another platform only', async () => {
    await open(ProjectTabPage)
    emitEvent('platformChange')
    await flushPromises()
    expect(asked()).toHaveLength(1)
    session.tenantId.set('1002')
    emitEvent('platformChange')
    await flushPromises()
    expect(asked()).toHaveLength(2)
  })
})
