import { inject, onScopeDispose, provide, ref, watch, type InjectionKey, type Ref } from 'vue'
import { onScreenHide, toast, useAddress } from '@/kit'
import { drafts } from '@/session'
import { tellCutOff, type BoxFile } from './useFileBox'

interface Boxes {
  lists: Set<Ref<BoxFile[]>>
  /** Whether somebody has sent the form and waits for its files. */
  isAwaited: Ref<boolean>
}
const BOXES: InjectionKey<Boxes> = Symbol('upload boxes')

/** Lets a form wait for the files on their way in the boxes below it. */
export function useUploads() {
  const lists: Boxes['lists'] = new Set()
  const isAwaited = ref(false)
  provide(BOXES, { lists, isAwaited })
  const leave = () => (isAwaited.value = false)
  onScreenHide(leave)
  onScopeDispose(leave)

  /** Whoever goes back to a field while the form waits would see it sent with half a change. */
  function change({ target }: Event) {
    if (!isAwaited.value || !(target as Element).closest('.qk-row')) return
    leave()
    toast('已暂停提交，修改后请重新提交')
  }
  for (const event of ['click', 'input']) {
    document.addEventListener(event, change, true)
    onScopeDispose(() => document.removeEventListener(event, change, true))
  }

  const missing = () => [...lists].flatMap((list) => list.value)
  const areOnTheirWay = () => missing().some(({ fault }) => !fault)
  const isOver = () => !isAwaited.value || !areOnTheirWay()

  /** Waits for the uploads. True if all arrived; undefined if the person has left or changed the form, or it waits already. */
  async function arrived(): Promise<boolean | undefined> {
    if (isAwaited.value) return undefined
    isAwaited.value = true
    if (!isOver()) await new Promise((resolve) => watch(isOver, resolve, { once: true }))
    if (!isAwaited.value) return undefined
    isAwaited.value = false
    if (missing().length) toast('附件尚未上传完成')
    return !missing().length
  }
  return { areOnTheirWay, arrived }
}

/**
 * A reload, or a phone that ends the app, cuts off the uploads of a box. Whoever comes back to it is told that these files
 * are missing.
 */
export function noteCutOff(list: Ref<BoxFile[]>, title: string): void {
  const address = useAddress()
  const place = address && drafts.placeOf(address, 'uploads', title)
  if (!place) return
  const note = (isUnderWay: boolean) => drafts.set(place, isUnderWay ? { isUnderWay } : {})
  const end = () => void (drafts.get(place) && note(false))
  if (drafts.get(place)) tellCutOff()
  end()
  watch(() => !!list.value.length, note)
  onScopeDispose(end)
}

/** Tells the form around a file box about its uploads. Returns whether the form waits for them. */
export function joinUploads(list: Ref<BoxFile[]>): Ref<boolean> {
  const { lists, isAwaited } = inject(BOXES, () => ({ lists: new Set(), isAwaited: ref(false) }), true)
  lists.add(list)
  onScopeDispose(() => lists.delete(list))
  return isAwaited
}
