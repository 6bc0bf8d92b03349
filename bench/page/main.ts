import { createApp, h, nextTick, ref, type Component, type VNodeChild } from 'vue'
import '@/components/look.css'
import { goBack, openScreen, relaunch } from '@/kit'
import { installScreens } from '@/kit/screens'
import ScreenStack from '@/kit/ScreenStack.vue'
import FormCard from '@/forms/FormCard.vue'
import { getCompleteList } from '@/forms/fields'
import { preset, type FieldRow } from '@/forms/preset'
import NoticeCard from '@/portal/NoticeCard.vue'
import { listBlock } from '@/packages_project/workbench/blocks'
import { rows, time, yuan, type Row } from '@/records'
import QkBox from '@/components/screen/QkBox.vue'

/** What runs inside the browser. Each measurement compares the app's own machine with the least that could do. */

const ROUNDS = 60

function median(run: () => void): number {
  const times: number[] = []
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now()
    run()
    times.push(performance.now() - start)
  }
  return times.sort((a, b) => a - b)[ROUNDS / 2]!
}

function draw(component: Component): () => void {
  return () => {
    const place = document.createElement('div')
    document.body.append(place)
    const app = createApp(component)
    app.mount(place)
    void place.offsetHeight
    app.unmount()
    place.remove()
  }
}

/** How much longer a machine draws than the same elements written by hand take. */
function against(byMachine: () => VNodeChild, byHand: () => VNodeChild): number {
  const machine = draw(byMachine as Component)
  const hand = draw(byHand as Component)
  median(machine)
  median(hand)
  return median(machine) / median(hand)
}

const many = <Node>(count: number, make: (index: number) => Node) =>
  Array.from({ length: count }, (_, index) => make(index))

/** The card of a workbench with 40 sections. */
function workbench(): number {
  const sections = many(40, (index) => ({
    name: `施工${index}标段`,
    code: `LC-${index}`,
    status: '审核通过',
    count: index,
  }))
  const described: Row<(typeof sections)[number]>[] = [
    ['标段名称', 'name'],
    ['标段编号', 'code'],
    ['状态', 'status'],
    ['递交家数', 'count'],
  ]
  const row = (label: string, value: VNodeChild) =>
    h('div', { class: 'qk-row' }, [
      h('span', { class: 'qk-row-title' }, label),
      h('div', { class: 'qk-row-value' }, [value]),
    ])
  const block = listBlock('标段', { ask: async () => sections, rows: described })
  return against(
    () => block.show(sections),
    () =>
      h('section', { class: 'qk-paper qk-card' }, [
        h('header', { class: 'qk-card-head' }, [h('h2', '标段')]),
        sections.map(({ name, code, status, count }, index) =>
          h('section', { class: 'record-block' }, [
            h('header', [h('b', index + 1), h('h3', [h('small', '标段名称'), name])]),
            row('标段编号', code),
            row('状态', h('span', { class: 'state-tag good' }, status)),
            row('递交家数', count),
          ]),
        ),
      ]),
  )
}

/** The feed with 500 notices. */
function feed(): number {
  const notices = many(500, (index) => ({
    id: String(index),
    noticeType: 1,
    businessName: `滨江新城综合管廊工程${index}标段采购公告`,
    regionAddress: '岚川市',
    releaseTime: 1_780_000_000_000,
    bidEndTime: 1_780_000_000_000,
  }))
  return against(
    () => notices.map((row) => h(NoticeCard, { row: row as never, listType: 1, projectType: '工程类' })),
    () =>
      notices.map(({ businessName, regionAddress }) =>
        h('button', { class: 'qk-paper notice-card' }, [
          h('b', businessName),
          h('span', '截标/开标时间：2026-05-28'),
          h('span', `${regionAddress} · 工程类`),
          h('span', { class: 'state-tag' }, '已结束'),
        ]),
      ),
  )
}

/** A record of 100 rows, over the same elements written by hand. */
function record(): number {
  const data: Record<string, any> = {}
  const described: Row<typeof data>[] = []
  const byHand: [string, string][] = []
  for (let index = 0; index < 100; index++) {
    const key = `field${index}`
    data[key] = index % 3 ? `岚川城投 ${index}` : 1_780_000_000_000
    described.push([`名称${index}`, key, index % 3 ? undefined : index % 2 ? time : yuan])
    byHand.push([`名称${index}`, `岚川城投 ${index}`])
  }
  return against(
    () => rows('基本信息', data, described),
    () =>
      h('section', { class: 'qk-paper qk-card' }, [
        h('header', { class: 'qk-card-head' }, [h('h2', '基本信息')]),
        h(
          'div',
          { class: 'qk-card-content' },
          byHand.map(([label, value]) =>
            h('div', { class: 'qk-row' }, [
              h('span', { class: 'qk-row-title' }, label),
              h('div', { class: 'qk-row-value' }, value),
            ]),
          ),
        ),
      ]),
  )
}

/** How many components one keystroke in a form of 100 fields renders anew. */
async function keystroke(): Promise<number> {
  const declared = preset(
    Array.from({ length: 100 }, (_, index): FieldRow => [`field${index}`, `名称${index}`, 'input-string']),
  )
  const fields = getCompleteList('CG-001', declared.preset, declared.form.list ?? [])
  const place = document.querySelector('#app')!
  const app = createApp({ render: () => h(FormCard, { title: '表单', fields, record: {}, editable: true }) })
  let updates = 0
  app.mixin({ updated: () => void updates++ })
  app.mount(place)
  while (!place.querySelector('input')) await new Promise((resolve) => setTimeout(resolve, 20))
  updates = 0
  const input = place.querySelectorAll('input')[50]!
  input.value = '岚'
  input.dispatchEvent(new Event('input', { bubbles: true }))
  await nextTick()
  await nextTick()
  app.unmount()
  return updates
}

/** Opens and closes screens with a title bar, timers and pull-down, as many as asked. */
async function screens(count: number): Promise<void> {
  const screen: Component = {
    setup() {
      const text = ref('岚川')
      return () =>
        h(QkBox, { title: text.value }, { default: () => rows('基本信息', { text: text.value }, [['名称', 'text']]) })
    },
  }
  installScreens({ find: () => ({ load: async () => screen }) })
  relaunch('/bottom')
  const app = createApp(ScreenStack)
  app.mount('#app')
  for (let opened = 0; opened < count; opened++) {
    openScreen('/above')
    await new Promise((resolve) => setTimeout(resolve))
    goBack()
    await nextTick()
  }
  app.unmount()
}

Object.assign(window, { bench: { record, workbench, feed, keystroke, screens } })
