import { shallowRef } from 'vue'
import { onEvent, onScreenShow } from '@/kit'

/** What the phone remembers, read again whenever the screen shows and whenever the platform or the session changes. */
export function useStored<T>(read: () => T) {
  const value = shallowRef(read())
  const again = () => void (value.value = read())
  onScreenShow(again)
  onEvent('platformChange', again)
  onEvent('rightsChange', again)
  return value
}
