import { computed, ref } from 'vue'
import { emitEvent, toast } from '@/kit'
import { session, type PlatformRecord } from '@/session'

/** The platforms that a person has added to look at. While editing, some of them are picked and deleted. */
export function useViewablePlatforms() {
  const platforms = ref<PlatformRecord[]>([])
  const isEditing = ref(false)
  const picked = ref<string[]>([])
  const hasPickedAll = computed(() => picked.value.length === platforms.value.length)

  function remove() {
    if (!picked.value.length) return toast('请选择数据')
    if (picked.value.includes(session.service.get()?.platformId ?? '')) session.service.remove()
    platforms.value = platforms.value.filter(({ platformId }) => !picked.value.includes(platformId))
    session.localPlatform.set(platforms.value)
    picked.value = []
    emitEvent('platformChange')
  }
  return {
    platforms,
    isEditing,
    picked,
    hasPickedAll,
    read: () => (platforms.value = session.localPlatform.get() ?? []),
    pick({ platformId }: PlatformRecord) {
      const others = picked.value.filter((id) => id !== platformId)
      picked.value = others.length < picked.value.length ? others : [...others, platformId]
    },
    pickAll: () => (picked.value = hasPickedAll.value ? [] : platforms.value.map(({ platformId }) => platformId)),
    remove,
    endEditing() {
      picked.value = []
      isEditing.value = false
    },
  }
}
