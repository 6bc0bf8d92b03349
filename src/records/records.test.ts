import { config, flushPromises, mount } from '@vue/test-utils'
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { installScreens, openScreen, topScreen } from '@/kit/screens'
import { isCovered } from '@/kit/covers'
import { Refused } from '@/kit/errors'
import { notices } from '@/kit/notices'
import { byHand, drawTopScreen } from '@/kit/app.testing'
import { ownFields } from '@/forms/ownFields'
import { from } from '@/forms/rules'
import { backPageRefresh, refreshPagesAll } from '@/session'
import {
  action,
  asFarAsTheyCome,
  blocks,
  byColumns,
  card,
  code,
  fact,
  files,
  form,
  inside,
  link,
  recordScreen,
  rows,
  tabs,
  time,
  unit,
  yesNo,
  yuan,
  type Approval,
  type DetailPageParams,
  type Row,
} from '.'
import { openRecord } from './openRecord.testing'
import { readParams } from './params'
import RecordFrame from './RecordFrame.vue'

interface Bid {
  name: string
}

beforeEach(() => void (notices.toast = undefined))

describe('loading a record', () => {
  const setup = async () => {
    const [bid, offers] = [byHand<Bid>(), byHand<Bid[]>()]
    const screen = recordScreen({
      record: bid.call,
      more: { offers: offers.call },
      view: ({ name }, more) => [
        rows('标段', { name }, [['名称', 'name']]),
        blocks('报价', more.offers, [['单位', 'name']]),
      ],
    })
    const opened = await openRecord(screen, {})
    const reload = () => opened.page.findComponent(RecordFrame).props('loaded').reload()
    return { bid, offers, reload, ...opened }
  }

  it('drops the answers of an older load', async () => {
    const { page, bid, offers, reload } = await setup()
    void reload()
    await flushPromises()
    await bid.answer(1, { name: '二标段' })
    await bid.answer(0, { name: '一标段' })
    await offers.answer(0, [{ name: '旧报价' }])
    await vi.waitFor(() => expect(page.text()).toContain('二标段'))
    expect(page.text()).not.toMatch(/一标段|旧报价/)
    await offers.answer(1, [])
    expect(page.text()).toContain('没有数据')
  })

  it('happens again when something was sent from a screen above, but not at a logout', async () => {
    const record = vi.fn(async () => ({ name: '一标段' }))
    await openRecord(recordScreen({ record, view: () => undefined }), {})
    openScreen('/page', { above: 1 })
    backPageRefresh()
    await flushPromises()
    expect(record).toHaveBeenCalledTimes(2)
    refreshPagesAll()
    await flushPromises()
    expect(record).toHaveBeenCalledTimes(2)
  })

  it('says why there is no record, and loads it on demand', async () => {
    const { page, bid, offers, tap } = await setup()
    await offers.answer(0, [{ name: '磐石建筑' }])
    await bid.answer(0, new Error('标段已归档'))
    expect(page.text()).toContain('标段已归档')
    expect(page.text()).not.toContain('磐石建筑')

    await tap('重新加载')
    await bid.answer(1, { name: '一标段' })
    await vi.waitFor(() => expect(page.text()).toContain('一标段'))
  })

  it('keeps what is there when a later load fails, tells it, and tries again once there is a connection', async () => {
    const { page, bid, reload } = await setup()
    await bid.answer(0, { name: '一标段' })
    await vi.waitFor(() => expect(page.text()).toContain('一标段'))
    void reload()
    await flushPromises()
    await bid.answer(1, new Error('请求异常'))
    expect(page.text()).toMatch(/未能加载，点击重试.*一标段/)
    dispatchEvent(new Event('online'))
    await flushPromises()
    expect(bid.call).toHaveBeenCalledTimes(3)
  })

  it('offers a part that did not come once more, and only that', async () => {
    const { page, bid, offers, tap } = await setup()
    await bid.answer(0, { name: '一标段' })
    expect(page.find('.qk-skeleton').exists()).toBe(true)
    await offers.answer(0, new Error('请求异常'))
    expect(page.text()).not.toContain('没有数据')
    await tap('部分内容未能加载，点击重试')
    expect(page.text()).not.toContain('部分内容未能加载')
    await offers.answer(1, [{ name: '磐石建筑' }])
    expect(page.text()).toContain('磐石建筑')
    expect(page.find('.qk-skeleton').exists()).toBe(false)
    expect(bid.call).toHaveBeenCalledOnce()
  })

  it('shows what came of a part, and offers the rest', async () => {
    const { call, answer } = byHand<string>()
    const screen = recordScreen({
      more: { names: () => asFarAsTheyCome([1, 2].map(() => call())) },
      view: (_, { names = [] }) => names.map((name) => name ?? '无名'),
    })
    const { page, tap } = await openRecord(screen, {})
    await answer(0, '一标段')
    await answer(1, new Refused('无权查看'))
    await vi.waitFor(() => expect(page.text()).toContain('一标段无名'))
    await tap('部分内容未能加载：无权查看，点击重试')
    await answer(2, '一标段')
    await answer(3, '二标段')
    expect(page.text()).toContain('一标段二标段')
  })

  it('says at a field whose list did not come that it did not, and loads it from there too', async () => {
    const { call, answer } = byHand<object[] | undefined>()
    const options = from('kinds')
    const fields = ownFields(
      [
        ['kind', '分类', 'select'],
        ['named', '、', 'select'],
        ['note', '备注', 'textarea'],
      ],
      { kind: { options }, named: { options } },
    )
    const screen = recordScreen({
      record: async () => ({ kind: 1, named: '货物' }),
      more: { kinds: call },
      view: (record, { kinds }) => form('', fields, record, { options: { kinds } }),
    })
    const { page, tap } = await openRecord(screen, {})
    const value = () => page.find('.record').text()
    await vi.waitFor(() => expect(value()).toBe('分类…、货物备注…'))
    await answer(0, new Error('请求异常'))
    expect(value()).toBe('分类加载失败 重新加载、货物备注--')
    await tap('重新加载')
    expect(value()).toBe('分类…、货物备注…')
    await answer(1, [{ code: 1, name: '工程' }])
    expect(value()).toBe('分类工程、货物备注--')
  })
})

describe('the task of a record', () => {
  const todo = { taskId: '7', businessId: '9', busType: 'tenderDoc-approve' }
  const mine = { qryTaskForCurrentPerson: { status: 1, operable: true }, qryTaskSetting: {}, getProjectInfo: null }
  const setup = async (answers: object, more?: object) => {
    const record = vi.fn(async (_params: object) => ({ name: '一标段' }))
    const screen = recordScreen({ record, view: ({ name }) => name })
    return {
      record,
      ...(await openRecord(screen, { ...todo, ...more }, { qryTaskSetting: {}, getProjectInfo: null, ...answers })),
    }
  }

  it('brings the project of the record, and lets the person decide whose turn it is', async () => {
    const getProjectInfo = {
      bidSectionIds: ['31', '32'],
      tradeModeId: '11',
      qualificationExaminationType: 1,
      projectStage: 2,
    }
    const task = { status: 1, operable: true }
    const { page, record } = await setup({ qryTaskForCurrentPerson: task, getProjectInfo })
    expect(record.mock.calls[0]![0]).toMatchObject({
      businessId: '9',
      busTypeOld: 'tenderDoc',
      bidSectionId: '31',
      tradeDomainId: '11',
      stage: '1',
    })
    expect(page.text()).toContain('通过')
  })

  it.each([
    ['their own todo', '9', true],
    ['another record’s task', '10', false],
  ])('that a link has named can be decided on where it is %s', async (_, businessId, canDecide) => {
    const todos = [
      { ...todo, taskId: 6 },
      { ...todo, businessId, messageTitle: '水厂招标文件' },
    ]
    const list = ({ pageNum }: { pageNum: number }) => ({ list: [todos[pageNum - 1]], totalCount: 2 })
    const answers = { qryTaskForCurrentPerson: { status: 1, operable: true }, list }
    const { page, tap } = await setup(answers, { fromLink: true })
    expect(page.get('.qk-box-body').text()).toBe('一标段')
    expect(page.get('.qk-box-foot').text()).toMatch(canDecide ? /通过$/ : /不在您当前的待办中/)
    if (canDecide) await tap('通过')
    expect(topScreen()!.query.detailTitle).toBe(canDecide ? '水厂招标文件' : undefined)
  })

  it('says so where a todo of the list is settled by now', async () => {
    const { page } = await setup({ qryTaskForCurrentPerson: { status: 2, operable: false } }, { waited: true })
    expect(page.get('.qk-box-foot').text()).toMatch(/可能已经办理/)
  })

  it.each([
    [{ busType: 'tenderDoc-view', businessId: '9' }, ['getProjectInfo']],
    [{ busType: 'tenderDoc', businessId: '9', bidSectionId: '31' }, []],
    [{ bidSectionId: '31' }, []],
  ])('is not asked for where there is none: %j', async (query, asked) => {
    const screen = recordScreen({ record: async () => ({}), view: () => '' })
    const { sent } = await openRecord(screen, query, { getProjectInfo: { success: false } })
    expect(sent.map(({ path }) => path.split('/').at(-1))).toEqual(asked)
  })

  it.each([
    ['of somebody else', { status: 2, operable: false }, ''],
    ['that is unknown', { success: false }, '任务不存在！ 重新加载'],
  ])('can be read, and not decided on, where it is one %s', async (_, qryTaskForCurrentPerson, foot) => {
    const { page } = await setup({ qryTaskForCurrentPerson })
    expect(page.get('.qk-box-body').text()).toBe('一标段')
    expect(page.find('.qk-box-foot').exists() ? page.get('.qk-box-foot').text() : '').toBe(foot)
    expect(notices.toast).toBeUndefined()
  })

  it.each([null, {}, { name: null }, { sections: [] }, []])(
    'can’t be decided on where the record came back as %j',
    async (record) => {
      const screen = recordScreen({ record: async () => record, view: () => '名称 --' })
      const { page } = await openRecord(screen, todo, mine)
      expect(page.text()).toMatch(/没有数据.*重新加载$/)
    },
  )

  it('can be decided on once the record has come, also while parts of it load, and what is missing stays told', async () => {
    const { call, answer } = byHand<Bid[] | undefined>()
    const screen = recordScreen({
      atOnce: 'all',
      record: async () => ({ name: '一标段' }),
      more: {
        offers: call,
        fee: async () => null,
        history: async (): Promise<Bid[]> => Promise.reject(new Refused('无权查看')),
        terms: async (): Promise<[]> => Promise.reject(new Refused('无权查看')),
      },
      view: ({ name }, { offers, history, terms }) => [
        name,
        blocks('', offers, [['单位', 'name']]),
        blocks('历史公告', history, [['名称', 'name']]),
        form('补充条款', terms, {}),
      ],
    })
    const { page, tap } = await openRecord(screen, todo, mine)
    await vi.waitFor(() => expect(page.text()).toMatch(/一标段.*通过$/))
    expect(page.text()).not.toContain('未能加载')
    await answer(0, undefined)
    expect(page.text()).toMatch(
      /部分内容未能加载.*历史公告.*加载失败 重新加载.*补充条款.*加载失败 重新加载.*不通过.*通过$/,
    )
    await tap('部分内容未能加载：无权查看，点击重试')
    await answer(1, [{ name: '磐石建筑' }])
    expect(page.text()).toMatch(/部分内容未能加载.*磐石建筑.*通过$/)
  })

  it('stays open to a decision when the record can’t be loaded anew, which is told', async () => {
    const { page, record } = await setup(mine)
    record.mockRejectedValueOnce(new Refused('流程升级中'))
    await page.findComponent(RecordFrame).props('loaded').reload()
    await flushPromises()
    expect(page.text()).toMatch(/最新内容未能加载：流程升级中，点击重试一标段.*不通过.*通过$/)
  })

  it('shows as empty what came so, and no part that is on its way or has failed: somebody decides by it', async () => {
    const { call, answer } = byHand<{ text?: string; file?: string } | undefined>()
    const fields = ownFields([['text', '条款', 'textarea']])
    const screen = recordScreen({
      atOnce: 'all',
      record: async () => ({ name: '一标段', note: '', terms: { text: null } }),
      more: { reply: call },
      view: ({ note, terms }, { reply }) => [
        rows('', terms, [['要求', 'text']]),
        card('备注', [note]),
        rows('', reply ?? {}, [['答复', 'text']]),
        form('', fields, reply),
        card('附件', fact(reply, 'file', files)),
      ],
    })
    const { page, tap } = await openRecord(screen, todo, mine)
    const read = () => page.get('.record').text()
    await vi.waitFor(() => expect(read()).toBe('要求…备注收起…答复…条款…附件收起…'))
    await answer(0, new Error('请求异常'))
    expect(read()).toBe('要求--备注收起--答复未获取到条款未获取到附件收起未获取到')
    await tap('部分内容未能加载，点击重试')
    await answer(1, {})
    expect(read()).toBe('要求--备注收起--答复--条款--附件收起--')
  })

  it('can’t be decided on where a part of the record can’t be drawn', async () => {
    let price: string | undefined
    const screen = recordScreen({
      atOnce: 'all',
      record: async () => [{ name: '磐石建筑', price }],
      view: (offers) =>
        blocks('报价', offers, [
          ['单位', 'name'],
          ['价格', (offer) => offer.price!.trim()],
        ]),
    })
    config.global.config.errorHandler = () => {}
    onTestFinished(() => void delete config.global.config.errorHandler)
    const { page, tap } = await openRecord(screen, todo, mine)
    expect(page.text()).toMatch(/部分内容未能加载，点击重试.*仍不完整时，请到PC端查看。$/)
    expect(page.text()).not.toContain('通过')
    price = '12 '
    await tap('部分内容未能加载，点击重试')
    expect(page.text()).toMatch(/磐石建筑.*12.*通过/)
  })

  it('takes the buttons along once it is settled elsewhere, and not where nobody can tell', async () => {
    const qryTaskForCurrentPerson = vi.fn<() => unknown>(() => mine.qryTaskForCurrentPerson)
    const { page } = await setup({ qryTaskForCurrentPerson })
    for (const [answer, canDecide] of [
      [{ success: false }, true],
      [{ status: 2, operable: false }, false],
    ] as const) {
      qryTaskForCurrentPerson.mockReturnValue(answer)
      dispatchEvent(new Event('online'))
      await flushPromises()
      expect(page.text().includes('通过')).toBe(canDecide)
    }
  })

  it('is asked about beside the record, which waits for no answer', async () => {
    const qryTaskForCurrentPerson = vi.fn(() => new Promise(() => {}))
    const { page } = await setup({ qryTaskForCurrentPerson })
    expect(page.text()).toContain('一标段')
  })

  it('lets a record that needs no project be read without it, and its parts be tried again', async () => {
    const screen = recordScreen({
      atOnce: 'record',
      record: async ({ businessId }) => ({ name: `申请${businessId}` }),
      more: { section: async ({ bidSectionId }) => `标段${bidSectionId}` },
      view: ({ name }, { section }) => [name, section],
    })
    const getProjectInfo = vi
      .fn()
      .mockReturnValueOnce({ success: false })
      .mockReturnValue({ bidSectionIds: ['31'] })
    const { page, tap } = await openRecord(screen, todo, { ...mine, getProjectInfo })
    expect(page.text()).toMatch(/部分内容未能加载.*申请9/)
    await tap('部分内容未能加载：标段Id不存在，点击重试')
    expect(page.text()).toContain('申请9标段31')
  })

  it('asks for the project again along with the parts that nobody decides on', async () => {
    const screen = recordScreen({
      record: async ({ businessId }) => `公告${businessId}`,
      more: {
        async section({ bidSectionId }) {
          if (!bidSectionId) throw new Error('请求异常')
          return `标段${bidSectionId}`
        },
      },
      view: (name, { section }) => [name, section],
    })
    const getProjectInfo = vi
      .fn()
      .mockReturnValueOnce({ success: false })
      .mockReturnValue({ bidSectionIds: ['31'] })
    const { page, tap } = await openRecord(screen, { ...todo, taskId: '' }, { getProjectInfo })
    expect(page.text()).toMatch(/部分内容未能加载.*公告9/)
    await tap('部分内容未能加载，点击重试')
    expect(page.text()).toContain('公告9标段31')
  })
})

it('leaves the tab open that is being read when it loads again', async () => {
  const names = ['公告信息', '历史信息']
  const screen = recordScreen({ view: () => tabs(names.map((name) => [name, () => `${name}的内容`])) })
  const { page } = await openRecord(screen, {})
  await page.findAll('[role=tab]')[1]!.trigger('click')
  const present = (shown = page) => shown.get('[role=tab][aria-selected=true]').text()
  await page.findComponent(RecordFrame).props('loaded').reload()
  await flushPromises()
  expect(present()).toBe('历史信息')

  page.unmount()
  expect(present(await drawTopScreen())).toBe('历史信息')
})

it('takes the parameters of a host before those of the address, unless they are empty', () => {
  const address = { businessId: '1', matterType: '2', busType: 'tenderDoc-approve-2', busTypeOld: 'other' }
  expect(readParams(address, { businessId: '5', matterType: 0, taskId: '' })).toEqual({
    businessId: '5',
    matterType: '2',
    busType: 'tenderDoc-approve-2',
    busTypeOld: 'tenderDoc',
  })
})

it('shows the chosen entry in the drawer, never the one before', async () => {
  const details = byHand<Bid>()
  const screen = recordScreen({ record: details.call, view: ({ name }) => name })
  const view = vi.fn()
  const list = recordScreen({
    record: async () => [{ name: '甲' }, { name: '乙' }],
    view: (entries, _, { bidSectionId }) =>
      view() ??
      blocks('', entries, [['单位', 'name']], {
        details: { title: '详情', screen, props: ({ name }) => ({ id: name, bidSectionId }) },
      }),
  })
  const { page, tap } = await openRecord(list, { bidSectionId: '31' })
  const drawer = () => page.get('.drawer-body').text()

  await vi.waitFor(() => expect(page.text()).toContain('乙'))
  view.mockClear()
  await tap('查看详情')
  expect(view).not.toHaveBeenCalled()
  await details.answer(0, { name: '甲的报价' })
  expect(drawer()).toBe('甲的报价')
  await page.get('.qk-popup [aria-label=返回]').trigger('click')
  await tap('查看详情', 1)
  expect(details.call.mock.calls.map(([asked]) => asked)).toMatchObject([
    { id: '甲', bidSectionId: '31' },
    { id: '乙', bidSectionId: '31' },
  ])
  expect(page.text()).not.toContain('甲的报价')
  await details.answer(1, { name: '乙的报价' })
  expect(page.text()).toContain('乙的报价')
})

it.each<[value: unknown, shown: string, as?: (value: any) => any]>([
  ['岚川', '岚川'],
  [0, '0'],
  [0, '0家', unit('家')],
  [undefined, '--', unit('家')],
  [true, '是'],
  [false, '否'],
  [1250, '12.5', yuan],
  [0, '0', yuan],
  [undefined, '--', time],
  [9, '9', code([{ code: 1, name: '已确认' }])],
])('reads %j as %s', (value, shown, as) => {
  const row: Row<{ value: unknown }> = ['标题', 'value', as]
  const drawn = mount({ render: () => rows('', { value }, [row, false]) as never })
  expect(drawn.findAll('.qk-row-value').map((each) => each.text())).toEqual([shown])
})

it('says yes for true and for 1, as a number or a text', () => {
  expect([true, 1, '1'].map(yesNo)).toEqual(['是', '是', '是'])
  expect([false, 0, '0', null].map(yesNo)).toEqual(['否', '否', '否', '否'])
})

it.each(['', {}, null, undefined])('reads %j in place of a list as an empty one', async (list) => {
  const screen = recordScreen({ view: () => blocks<Bid>('标段', list as [], [['名称', 'name']]) })
  expect((await openRecord(screen, {})).page.text()).toContain('没有数据')
})

it('leaves out a row whose condition the platform sends as 0', () => {
  const isSold = 0 as unknown as false
  expect(mount({ render: () => rows('', {}, [isSold && ['价格', () => '5']]) as never }).text()).toBe('')
})

it('leaves out the rows without a value where only filled ones are wanted, drawn ones too', () => {
  const data = { filled: '甲', empty: '' }
  const list: Row<typeof data>[] = [
    ['一', 'filled'],
    ['二', 'empty'],
    ['三', ({ filled }) => filled],
    ['四', ({ empty }) => empty],
  ]
  expect(mount({ render: () => rows('', data, list, { onlyFilled: true }) as never }).text()).toBe('一甲三甲')
})

it('shows materials by the columns of their project, each unit once', () => {
  const columns = [
    { columnNameCn: '预算', columnNameEn: 'budget', unit: '万元', fieldType: 1 },
    { columnNameCn: '单价(元)', columnNameEn: 'price', unit: '元', fieldType: 1 },
    { columnNameCn: '交货日期', columnNameEn: 'due', fieldType: 3 },
    { columnNameCn: '状态', columnNameEn: 'state', fieldType: 4, extMap: { options: [{ code: 1, name: '已确认' }] } },
    {
      columnNameCn: '类别',
      columnNameEn: 'kind',
      fieldType: 5,
      options: [{ value: 'a', label: '电缆', children: [{ value: 'b', label: '高压' }] }],
    },
    { columnNameCn: '品类', columnNameEn: 'category', fieldType: 5, options: undefined },
    { columnNameCn: '甲供', columnNameEn: 'isOwn' },
  ]
  const due = new Date(2024, 2, 5, 9, 7).getTime()
  const materials = [
    { budget: 120, price: 0, due, state: '1', kind: 'b,a', category: 7, isOwn: true },
    { state: 9, extMap: { budget: 7, isOwn: false } },
  ]
  const draw = (known?: typeof columns) => mount({ render: () => blocks('', materials, byColumns(known)) as never })
  const shown = draw(columns)
    .findAll('.record-block')
    .map((block) => block.findAll('h2, .qk-row').map((row) => row.text()))
  expect(shown).toEqual([
    ['预算（万元）120', '单价(元)0', '交货日期2024-03-05', '状态已确认', '类别电缆/高压', '品类…', '甲供是'],
    ['预算（万元）7', '单价(元)--', '交货日期--', '状态9', '类别--', '品类--', '甲供否'],
  ])
  expect(draw().text()).toBe('')
})

it.each(['itself', 'by its address'])('shows a record inside, %s, with what its host hands over', async (way) => {
  const inner = recordScreen({
    record: async ({ section }: DetailPageParams<{ section: Bid }>) => section!,
    view: (section) => rows('标段', section, [['名称', 'name']]),
  })
  const screen = way === 'itself' ? inner : '/packages_project/pages-dealt/approval-detail'
  let count = 0
  const host = recordScreen({
    record: async () => ({ name: count++ ? `${count}标段` : '' }),
    view: (section) => section.name && inside(screen, { section }),
  })
  const { page, shown } = await openRecord(host, {})
  installScreens({ find: () => ({ load: async () => inner }) })
  for (const name of ['2标段', '3标段']) {
    await page.findComponent(RecordFrame).props('loaded').reload()
    await flushPromises()
    expect([shown().名称, page.findAll('.qk-custom').length]).toEqual([name, 1])
  }
})

describe('a text in a record', () => {
  it('opens something once, and says why it was refused', async () => {
    const print = byHand<void>()
    const screen = recordScreen({ view: () => action('查看回执', print.call, () => {}) })
    const { tap } = await openRecord(screen, {})
    await tap('查看回执')
    expect([print.call.mock.calls.length, isCovered.value]).toEqual([1, true])
    await print.answer(0, new Error('回执尚未生成'))
    expect(notices.toast?.text).toBe('回执尚未生成')
  })

  it('leads from an entry to a screen, which gets what it reads and no more', async () => {
    const path = '/packages_project/pages-dealt/approval-detail'
    const screen = recordScreen({
      record: async () => [{ name: '甲' }, { name: '乙' }],
      view: (entries) =>
        blocks('', entries, [['单位', 'name']], { details: ({ name }) => link('查看', path, { name }) }),
    })
    const { tap } = await openRecord(screen, { bidSectionId: '31' })
    await tap('查看', 1)
    expect([`/${topScreen()!.route}`, topScreen()!.query]).toEqual([path, { name: '乙' }])
  })
})

describe('the approval of a record', () => {
  const todo = { taskId: '7', businessId: '9', busType: 'finalRoundQuotation-approve' }
  const answers = {
    qryTaskForCurrentPerson: { status: 1, operable: true },
    getProjectInfo: { bidSectionIds: ['31'] },
    qryTaskSetting: {},
  }

  it.each<[Approval | undefined, shown: string, busTypeOld?: string]>([
    [undefined, '审批记录 不通过 通过', 'finalRoundQuotation'],
    ['none', '当前审批请到PC端查看。'],
    ['unrecorded', '不通过 通过'],
    ['recorded', '审批记录 当前审批请到PC端查看。', 'finalRoundQuotation'],
    ['wholeBusType', '审批记录 不通过 通过', 'finalRoundQuotation-approve'],
  ])('%s offers "%s"', async (approval, offered, busTypeOld) => {
    const screen = recordScreen({ approval, view: (_, __, ___, canDecide) => rows('', { canDecide }, []) })
    const { page, tap } = await openRecord(screen, todo, answers)
    const texts = page.findAll('button, .record-task').map((each) => each.text())
    expect(texts.filter((text) => /审批|通过/.test(text)).join(' ')).toBe(offered)
    if (busTypeOld) await tap('审批记录')
    expect(topScreen()!.query.busTypeOld).toBe(busTypeOld)
  })

  it('is that of a work order itself, which shows the record that it stands for', async () => {
    const screen = recordScreen({
      atOnce: 'all',
      record: async ({ businessId }) => ({ businessId }),
      view: (record) => rows('', record, [['编号', 'businessId']]),
    })
    const order = { ...todo, busType: 'ensureWorkOrder-approve' }
    const { shown, tap } = await openRecord(screen, order, { ...answers, getEnusreBusinessType: { businessId: '70' } })
    await tap('审批记录')
    expect([shown().编号, topScreen()!.query.businessId]).toEqual(['70', '9'])
  })

  it('can be looked up without a `busType`, where it goes by the whole of it', async () => {
    const screen = recordScreen({ approval: 'wholeBusType', view: () => '', title: ({ id }) => `报价${id}` })
    const { page } = await openRecord(screen, { id: '3', detailTitle: '报价' })
    expect(page.get('.qk-box').text()).toContain('报价3审批记录')
  })
})
