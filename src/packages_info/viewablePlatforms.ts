import { xor } from 'es-toolkit'
import { computed, ref } from 'vue'
import { leavePlatform } from '@/account'
import { emitEvent, toast } from '@/kit'
import { session, type PlatformRecord } from '@/session'
import { isSameId } from '@/values/texts'

/** The platforms that a person has added to look at. While editing, some of them are picked and deleted. */
export function useViewablePlatforms() {
  const platforms = ref<PlatformRecord[]>([])
  const isEditing = ref(false)
  const picked = ref<string[]>([])
  const hasPickedAll = computed(() => picked.value.length === platforms.value.length)

  function remove() {
    if (!picked.value.length) return toast('请选择数据')
    if (picked.value.some((id) => isSameId(id, session.service.get()?.platformId))) leavePlatform()
    platforms.value = platforms.value.filter(({ platformId }) => !picked.value.includes(platformId))
    session.localPlatform.set(platforms.value)
    picked.value = []
    isEditing.value = platforms.value.length > 0
    emitEvent('platformChange')
  }

  function endEditing() {
    picked.value = []
    isEditing.value = false
  }
  return {
    platforms,
    isEditing,
    picked,
    hasPickedAll,
    read() {
      endEditing()
      platforms.value = session.localPlatform.get() ?? []
    },
    pick: ({ platformId }: PlatformRecord) => (picked.value = xor(picked.value, [platformId])),
    pickAll: () => (picked.value = hasPickedAll.value ? [] : platforms.value.map(({ platformId }) => platformId)),
    remove,
    endEditing,
  }
}
