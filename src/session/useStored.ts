import { shallowRef } from 'vue'
import { onEvent, onScreenShow } from '@/kit'

/** A value from storage. It is read again when the screen shows, and when the platform or the session changes. */
export function useStored<T>(read: () => T) {
  const value = shallowRef(read())
  const again = () => void (value.value = read())
  onScreenShow(again)
  onEvent('platformChange', again)
  onEvent('rightsChange', again)
  return value
}
