import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { provideEmbedded } from '@/kit'
import QkBox from './QkBox.vue'
import QkTab from './QkTab.vue'

it('another tab above the body shows its content from the start, one within the body moves nothing', async () => {
  const strip = () => h(QkTab, { modelValue: 1, tabs: [1, 2].map((code) => ({ code, name: `${code}` })) })
  const Screen = defineComponent(() => {
    provideEmbedded()
    return () => h(QkBox, { title: '数据查询' }, { other: strip, default: strip })
  })
  const page = mount(Screen, { attachTo: document.body })
  const body = page.get('.screen-body').element
  const placeAfter = async (tab: number) => {
    body.scrollTop = 500
    await page.findAll('[role=tab]')[tab]!.trigger('click')
    return body.scrollTop
  }
  expect([await placeAfter(0), await placeAfter(1), await placeAfter(3)]).toEqual([500, 0, 500])
  page.unmount()
})
