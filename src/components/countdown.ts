import { onBeforeUnmount, ref } from 'vue'
import { clock } from '@/kit'

const SECONDS = 60

/**
 * The wait until another text message may be asked for: the seconds that are left, or nothing. It goes on while the
 * person reads the message in another app, where no timer runs.
 */
export function useCountdown() {
  const left = ref<number>()
  let timer: ReturnType<typeof setInterval> | undefined
  const stop = () => clearInterval(timer)
  onBeforeUnmount(stop)

  function start() {
    stop()
    const [time, lapse] = [clock.now(), clock.lapse()]
    left.value = SECONDS
    timer = setInterval(() => {
      // While a phone sleeps, the measured time stands still; when it corrects its clock, the clock may go back. The
      // longer of the two is right.
      const passed = Math.max(clock.now() - time, clock.lapse() - lapse)
      const seconds = SECONDS - Math.round(passed / 1000)
      left.value = seconds < 0 ? undefined : seconds
      if (seconds < 0) stop()
    }, 1000)
  }
  return { left, start }
}
