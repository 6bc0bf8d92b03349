import { h, type Component, type VNodeChild } from 'vue'
import type { ScreenPath } from '@/kit'
import ScreenInside from '@/kit/ScreenInside.vue'

/** Another record in the midst of this one: its screen or, where that belongs to another package, its address. */
export const inside = (screen: Component | ScreenPath, params: object): VNodeChild =>
  h(ScreenInside, { screen, params, isRemade: true })
