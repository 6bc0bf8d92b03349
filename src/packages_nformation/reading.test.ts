import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { h } from 'vue'
import { goBack, openScreen, openScreens } from '@/kit'
import { tap } from '@/kit/app.testing'
import { notices } from '@/kit/notices'
import { READING_MENUS } from '@/portal/readingMenus'
import InformationList from '@/portal/InformationList.vue'
import { openRecord } from '@/records/openRecord.testing'
import { openPage } from '@/server/openPage.testing'
import { session } from '@/session'
import helpDetails from './pages/help-center/help-center-details'
import newsList from './pages/nformation/nformation-children-pages.vue'
import law from './pages/knowledge/knowledge-base.vue'
import search from './pages/index/search.vue'

beforeEach(() => session.token.set('mine'))

it.each([
  [[], 'own', false],
  [[{ id: 'a', classificationManageName: '甲' }], 'a', false],
  [
    [
      { id: 'a', classificationManageName: '甲' },
      { id: 'b', classificationManageName: '乙' },
    ],
    'a',
    true,
  ],
])('shows the news of the first category below the chosen one: %j', async (below, category, hasStrip) => {
  const answers = { getParentByOwningModule4Portal: below, page: { list: [{ title: '要闻' }] } }
  const { page, sent } = await openPage(newsList, { id: 'own', argum: '动态' }, answers)
  expect(sent.findLast(({ path }) => path.endsWith('/news/page'))!.data).toMatchObject({ category, source: 2 })
  expect([page.text().includes('要闻'), page.text().includes('乙')]).toEqual([true, hasStrip])
})

it('reads what the present platform has, for whoever comes back from another one', async () => {
  const notices = { setup: () => () => h(InformationList, { menu: READING_MENUS[0]! }) }
  const { page, sent } = await openPage(notices, {}, { page: { list: [{ id: '1', title: '停机通知' }] } })
  expect(page.text()).toContain('停机通知')
  for (const platform of ['https://a', 'https://a', 'https://b']) {
    openScreen('/elsewhere')
    session.baseUrl.set(platform)
    goBack()
    await flushPromises()
  }
  expect(sent).toHaveLength(3)
})

it('asks whoever is not logged in to log in, in place of saying that there is nothing', async () => {
  session.token.remove()
  const { page } = await openPage(newsList, { id: 'own' }, { getParentByOwningModule4Portal: [] })
  expect(page.text()).toContain('您未登录，请登录后查看')
})

it.each([
  [
    '1',
    { videoCoverFileUrl: '/c', videoCoverFileName: '封面', videoFileUrl: '/v', videoFileName: '录像' },
    ['封面', '录像'],
  ],
  ['1', { videoFileUrl: '/v', fileInfos: [{ fileName: '讲义' }] }, []],
  ['0', { fileInfos: [{ fileName: '讲义', downLoadUrl: '/a' }] }, ['讲义']],
])('offers the files of a help text of kind %s: %j', async (code, getById, names) => {
  const { page } = await openRecord(helpDetails, { code, id: '1' }, { getById })
  expect(page.findAll('.file-row b').map((file) => file.text())).toEqual(names)
})

const MARK = "<span style='background-color:red'>供应商</span>"

it('steps through the places of a law where a text stands, and says when it stands nowhere', async () => {
  const scrolled: Element[] = []
  Element.prototype.scrollIntoView = function () {
    scrolled.push(this)
  }
  const getLawByIdForEs = {
    id: '1',
    lawName: '办法',
    lawContent: `<p>${MARK}</p><p>${MARK}应当盖章</p><script>x</script>`,
  }
  const { page, sent } = await openPage(law, { id: '1', text: '供应商' }, { getLawByIdForEs })
  const current = () => page.findAll('.law-text span').map((hit) => hit.classes().includes('law-hit'))
  expect([page.text().includes('1/2'), current()]).toEqual([true, [true, false]])

  await page.get('[aria-label=下一处]').trigger('click')
  await page.get('[aria-label=下一处]').trigger('click')
  expect([page.text().includes('2/2'), current(), scrolled.length]).toEqual([true, [false, true], 3])
  expect(notices.said).toBe('2/2 供应商应当盖章')
  await page.get('[aria-label=上一处]').trigger('click')
  expect(current()).toEqual([true, false])
  expect(sent).toHaveLength(1)

  await page.get('input').setValue('')
  await flushPromises()
  expect(sent.at(-1)!.data).toMatchObject({ searchText: '' })
})

it('searches a law again after a search that got no answer', async () => {
  const answers = { getLawByIdForEs: { id: '1', lawName: '办法', lawContent: '<p>供应商</p>' } as unknown }
  const { page, sent } = await openPage(law, { id: '1' }, answers)
  answers.getLawByIdForEs = new Error('offline')
  await page.get('input').setValue('供应商')
  for (const count of [2, 3]) {
    await page.get('form').trigger('submit')
    await flushPromises()
    expect(sent).toHaveLength(count)
  }
  expect(page.text()).toContain('办法')
})

it('keeps each text that was searched for once, the newest first', async () => {
  const { page, sent } = await openPage(
    search,
    {},
    { portalSearchForEs: { list: [{ id: '1', lawName: '办法' }] }, pageEs: {} },
  )
  for (const text of ['招标', '采购', '招标']) {
    await page.get('input').setValue(text)
    await page.get('form').trigger('submit')
    await flushPromises()
  }
  expect(page.text()).toContain('办法')
  await tap(page, '变更公告')
  expect(sent.at(-1)!.data).toMatchObject({ noticeName: '招标', noticeType: 2, pageSize: 20 })

  await page.get('input').setValue('')
  expect(page.findAll('.search-history > button').map((one) => one.text())).toEqual(['招标', '采购'])
  await tap(page, '采购')
  expect(sent.at(-1)!.data).toMatchObject({ noticeName: '采购' })
  await page.get('input').setValue(' ')
  await page.get('form').trigger('submit')
  await page.get('input').setValue('工程')
  await tap(page, '询价公告')
  expect(sent.at(-1)!.data).toMatchObject({ noticeName: '工程', noticeType: 6 })
  await tap(page, '取消')
  await tap(page, '清空')
  expect(page.text()).toContain('暂无历史搜索')
  expect(openScreens()).toHaveLength(1)
})

it('searches the notices of the platform that is looked at, not of the one where the person works', async () => {
  session.service.set({ platformId: '1', platformName: '甲平台' })
  session.indexService.set({ platformId: '2', platformName: '乙平台' })
  session.indexUrl.set('https://b')
  const { page, sent } = await openPage(search, {}, { pageEs: {} })
  await tap(page, '变更公告')
  await page.get('input').setValue('工程')
  await page.get('form').trigger('submit')
  await flushPromises()
  expect(sent.at(-1)!.data).toMatchObject({ noticeType: 2, platformId: '2' })
})
