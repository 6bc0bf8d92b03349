import { inject, onScopeDispose, provide, watch, type InjectionKey, type Ref } from 'vue'
import type { PickedFile } from './useFileBox'

type Boxes = Set<Ref<PickedFile[]>>
const BOXES: InjectionKey<Boxes> = Symbol('upload boxes')

/** Lets a form wait for the files on their way in the boxes below it. Tells whether all of them have arrived. */
export function useUploads() {
  const boxes: Boxes = new Set()
  provide(BOXES, boxes)
  const onTheirWay = () => [...boxes].flatMap((box) => box.value)
  return () =>
    new Promise<boolean>((resolve) => {
      const end = watch(
        () => onTheirWay().every(({ fault }) => fault),
        (isOver) => {
          if (!isOver) return
          queueMicrotask(() => end())
          resolve(!onTheirWay().length)
        },
        { immediate: true },
      )
    })
}

/** A box tells the form around it what is on its way. */
export function joinUploads(box: Ref<PickedFile[]>) {
  const boxes = inject(BOXES, undefined)
  boxes?.add(box)
  onScopeDispose(() => boxes?.delete(box))
}
