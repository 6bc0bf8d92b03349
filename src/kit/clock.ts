let read = () => Date.now()

/** The phone's time. Everything that asks for "now" asks here, so that a test can hold it still. */
export const clock = {
  now: () => read(),
  set(source: () => number) {
    read = source
  },
  reset() {
    read = () => Date.now()
  },
}
