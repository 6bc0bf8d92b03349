import { inject, provide, watch, watchPostEffect, type InjectionKey, type Ref } from 'vue'
import { noteArrival, topScreen, useOnTop } from '@/kit'
import { keepFocus } from './focus'

/** The element of the screen's frame. What opens over the screen is put there, out of reach of the scrolling body. */
const FRAME: InjectionKey<Readonly<Ref<HTMLElement | null>>> = Symbol('frame')

export const useFrame = () => inject(FRAME, undefined)

/** Makes this element the frame of the screen. Without a title the page is called by the screen's heading. */
export function frameScreen(element: Readonly<Ref<HTMLElement | null>>, title = () => ''): void {
  provide(FRAME, element)
  keepFocus(element)
  const isOnTop = useOnTop()
  const heading = () => element.value?.querySelector('h1')?.textContent?.trim()
  watchPostEffect(() => isOnTop() && (document.title = title() || heading() || document.title))
}

/** While it is open, the title bar's arrow, the back key and the edge swipe close this before anything else. */
export function closeOnBack(open: Ref<boolean>): void {
  watch(
    open,
    (isOpen, _, onCleanup) => {
      const back = isOpen ? topScreen()?.life.back : undefined
      if (!back) return
      const close = () => void (open.value = false)
      back.push(close)
      noteArrival()
      onCleanup(() => {
        back.splice(back.indexOf(close), 1)
        noteArrival()
      })
    },
    { immediate: true },
  )
}
