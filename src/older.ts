/** Adds functions that phones of some years ago lack. */
function give(place: object, name: string, value: unknown) {
  if (!(name in place)) Object.defineProperty(place, name, { value, writable: true, configurable: true })
}
function at(this: ArrayLike<unknown>, index: number) {
  return this[index < 0 ? this.length + index : index]
}
give(Array.prototype, 'at', at)
give(String.prototype, 'at', at)
give(
  Array.prototype,
  'findLast',
  function (this: unknown[], fits: (item: unknown, index: number, all: unknown[]) => unknown) {
    for (let index = this.length; index--;) if (fits(this[index], index, this)) return this[index]
  },
)
give(String.prototype, 'replaceAll', function (this: string, from: string | RegExp, to: string) {
  return typeof from === 'string' ? this.split(from).join(to) : this.replace(from, to)
})
give(Object, 'hasOwn', (item: object, key: PropertyKey) => Object.prototype.hasOwnProperty.call(item, key))
give(AbortSignal, 'timeout', (ms: number) => {
  const controller = new AbortController()
  setTimeout(() => controller.abort(), ms)
  return controller.signal
})
/** Only for plain data, as in the presets of the forms. */
give(globalThis, 'structuredClone', function clone(value: any): any {
  if (!value || typeof value !== 'object') return value
  if (Array.isArray(value)) return value.map(clone)
  return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, clone(each)]))
})
give(globalThis, 'reportError', (error: unknown) => {
  setTimeout(() => {
    throw error
  })
})
/** Hides content from screen readers if it lies behind something else. */
if (!('inert' in HTMLElement.prototype))
  Object.defineProperty(HTMLElement.prototype, 'inert', {
    get(this: HTMLElement) {
      return this.hasAttribute('inert')
    },
    set(this: HTMLElement, isInert: boolean) {
      this.toggleAttribute('inert', isInert)
      if (isInert) this.setAttribute('aria-hidden', 'true')
      else this.removeAttribute('aria-hidden')
    },
  })
