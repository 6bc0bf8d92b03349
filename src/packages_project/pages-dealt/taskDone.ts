import { toast } from '@/kit'
import { backPageRefresh } from '@/session'

/** Leaves the task behind, with its record, and lets the screen from which that was opened refresh. */
export function taskDone(text: string): void {
  backPageRefresh(2, { type: 'back' })
  toast(text)
}
