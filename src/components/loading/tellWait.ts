import { watch } from 'vue'
import { say, useOnTop } from '@/kit'

const LONG_MS = 1000

/** Who can't see the sketch of what is loading hears of a longer wait, and of its end. A failure says so itself. */
export function tellWait(isWaiting: () => boolean, hasCome: () => boolean): void {
  const isOnTop = useOnTop()
  const tell = (text: string) => void (isOnTop() && say(text))
  watch(
    isWaiting,
    (isNow, _, onCleanup) => {
      if (!isNow) return
      let isLong = false
      const timer = setTimeout(() => {
        isLong = true
        tell('加载中')
      }, LONG_MS)
      onCleanup(() => {
        clearTimeout(timer)
        if (isLong && hasCome()) tell('加载完成')
      })
    },
    { immediate: true },
  )
}
