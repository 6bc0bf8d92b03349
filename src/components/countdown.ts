import { onBeforeUnmount, ref } from 'vue'
import { clock, say } from '@/kit'

const SECONDS = 60

/** The text of the button that sends a code by text message. It counts down until another one may be asked for. */
export const codeButtonText = (left?: number) => (left === undefined ? '获取验证码' : `${left}秒`)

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
    void say('验证码已发送')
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
