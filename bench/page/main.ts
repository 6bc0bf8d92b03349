import { createApp, h, nextTick, ref, type Component } from 'vue'
import '@/components/look.css'
import { goBack, openScreen, relaunch } from '@/kit'
import { installScreens } from '@/kit/screens'
import ScreenStack from '@/kit/ScreenStack.vue'
import FormCard from '@/forms/FormCard.vue'
import { getCompleteList } from '@/forms/fields'
import { preset, type FieldRow } from '@/forms/preset'
import { loadForms } from '@/forms/table'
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
  const machine = draw(() => rows('基本信息', data, described) as never)
  const hand = draw(() =>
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
  median(machine)
  median(hand)
  return median(machine) / median(hand)
}

/** How many components one keystroke in a form of 100 fields renders anew. */
async function keystroke(): Promise<number> {
  await loadForms()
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

Object.assign(window, { bench: { record, keystroke, screens } })
