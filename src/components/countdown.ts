import { onBeforeUnmount, ref } from 'vue'
import { clock, say, topScreen } from '@/kit'
import { session } from '@/session'

const SECONDS = 60
/** How long the phone number is kept: enough to read the message, and not for the next person on this phone. */
const KEPT_MS = 5 * 60_000

/** The text of the button that sends a code by text message. It counts down until another one may be asked for. */
export const codeButtonText = (left?: number) => (left === undefined ? '获取验证码' : `${left}秒`)

/**
 * The wait until another text message may be asked for: the seconds that are left, or nothing. It goes on while the
 * person reads the message in another app, where no timer runs, and for which the phone may end this one.
 */
export function useCountdown() {
  const screen = topScreen()?.route
  const kept = session.phoneAsked.get()
  const asked = kept && kept.screen === screen && clock.now() - kept.time < KEPT_MS ? kept : undefined
  const left = ref<number>()
  let timer: ReturnType<typeof setInterval> | undefined
  const stop = () => clearInterval(timer)
  onBeforeUnmount(stop)

  function run(time: number) {
    stop()
    const count = () => {
      const seconds = SECONDS - Math.round((clock.now() - time) / 1000)
      left.value = seconds < 0 ? undefined : seconds
      if (seconds < 0) stop()
    }
    timer = setInterval(count, 1000)
    count()
  }
  if (asked) run(asked.time)

  /** Call it when a code was sent to this phone. */
  function start(phone: string) {
    const time = clock.now()
    session.phoneAsked.set({ screen, phone, time })
    void say('验证码已发送')
    run(time)
  }
  return {
    left,
    start,
    /** The phone to which this screen had sent a code before the app was ended or reloaded. */
    phone: asked?.phone,
  }
}
