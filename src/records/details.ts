import type { Component, InjectionKey } from 'vue'

/** A second screen that slides in over the first. It is handed the first one's parameters, and its own. */
export interface Details {
  title: string
  screen: Component
  props: object
}

export const OPEN_DETAILS: InjectionKey<(details: Details) => void> = Symbol('details')
