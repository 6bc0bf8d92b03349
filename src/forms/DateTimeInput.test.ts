import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { nextTick } from 'vue'
import DateTimeInput from './DateTimeInput.vue'

it('keys go from the day on to the hour that is chosen', async () => {
  const value = new Date(2026, 11, 25, 9, 49).getTime()
  const field = mount(DateTimeInput, { props: { modelValue: value }, attachTo: document.body })
  await field.get('.popup-field').trigger('click')
  const press = async (key: string) => {
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }))
    await nextTick()
  }
  const entries = [...document.querySelectorAll<HTMLElement>('[role=option]')]
  entries.find(({ textContent }) => textContent === '25日')!.focus()
  await press('Enter')
  expect(document.activeElement!.textContent).toBe('09时')
  await press('ArrowDown')
  expect(document.activeElement!.textContent).toBe('10时')
  await press('Enter')
  expect(field.emitted('update:modelValue')).toEqual([[value + 3_600_000]])
})
