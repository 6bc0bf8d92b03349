import { onBeforeUnmount, ref } from 'vue'

const SECONDS = 60

/** The wait until another text message may be asked for: the seconds that are left, or nothing. */
export function useCountdown() {
  const left = ref<number>()
  let timer: ReturnType<typeof setInterval> | undefined
  const stop = () => clearInterval(timer)
  onBeforeUnmount(stop)

  function start() {
    stop()
    left.value = SECONDS
    timer = setInterval(() => {
      if (left.value) left.value -= 1
      else {
        left.value = undefined
        stop()
      }
    }, 1000)
  }
  return { left, start }
}
