import { h, type Component, type VNodeChild } from 'vue'
import type { ScreenPath } from '@/kit'
import ScreenInside from '@/kit/ScreenInside.vue'

/** Shows another record inside this one. A screen of another package is named by its address. */
export const inside = (screen: Component | ScreenPath, params: object): VNodeChild =>
  h(ScreenInside, { screen, params, isRemade: true })
