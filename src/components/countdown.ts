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
    const end = clock.now() + SECONDS * 1000
    left.value = SECONDS
    timer = setInterval(() => {
      const seconds = Math.round((end - clock.now()) / 1000)
      // More than there was means that the phone's clock was set back.
      const isOver = seconds < 0 || seconds > SECONDS
      left.value = isOver ? undefined : seconds
      if (isOver) stop()
    }, 1000)
  }
  return { left, start }
}
