import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import ScreenBody from './ScreenBody.vue'

it('each end of a growing list is reached once, also by a jump from the one before', async () => {
  const body = mount(ScreenBody)
  const scroll = async (scrollTop: number, scrollHeight: number) => {
    const place = { clientHeight: 800, scrollHeight, scrollTop }
    for (const [name, value] of Object.entries(place))
      Object.defineProperty(body.element, name, { value, configurable: true })
    await body.trigger('scroll')
    return body.emitted('bottom')?.length ?? 0
  }
  expect([await scroll(100, 2000), await scroll(1180, 2000), await scroll(1200, 2000)]).toEqual([0, 1, 1])
  expect(await scroll(3200, 4000)).toBe(2)
  expect([await scroll(100, 4000), await scroll(3200, 4000)]).toEqual([2, 3])
})
