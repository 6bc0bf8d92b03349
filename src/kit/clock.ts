const phoneTime = () => Date.now()
const sinceStart = () => performance.now()
let read = phoneTime
let readLapse = sinceStart

/** The phone's time. Everything that asks for "now" asks here, so that a test can hold it still. */
export const clock = {
  now: () => read(),
  /** To measure how long something takes. A phone may set its time anew meanwhile, and this goes on. */
  lapse: () => readLapse(),
  set(source: () => number) {
    read = readLapse = source
  },
  reset() {
    read = phoneTime
    readLapse = sinceStart
  },
}
