import { onMounted, watch, type Ref, type WatchSource } from 'vue'

/** Keeps what is chosen on a strip in the middle of it, by scrolling sideways. */
export function keepCentred(strip: Readonly<Ref<HTMLElement | null>>, chosen: WatchSource): void {
  function scroll() {
    const item = strip.value?.querySelector<HTMLElement>('[aria-selected=true], [aria-current]')
    if (item) strip.value!.scrollTo?.({ left: item.offsetLeft - (strip.value!.clientWidth - item.clientWidth) / 2 })
  }
  onMounted(scroll)
  watch(chosen, scroll, { flush: 'post' })
}
