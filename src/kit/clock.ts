const phoneTime = () => Date.now()
const sinceStart = () => performance.now()
let read = phoneTime
let readLapse = sinceStart

/** The phone's time. Everything that asks for "now" asks here, so that a test can hold it still. */
export const clock = {
  now: () => read(),
  /** For measuring durations: it goes on evenly even if the phone changes its clock. */
  lapse: () => readLapse(),
  set(source: () => number) {
    read = readLapse = source
  },
  reset() {
    read = phoneTime
    readLapse = sinceStart
  },
}
