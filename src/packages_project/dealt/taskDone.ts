import { openScreens, toast } from '@/kit'
import { backPageRefresh } from '@/session'

/**
 * Leaves the task behind, with its record, and lets the screen from which that was opened refresh. A record that a link
 * has opened lies at the bottom: it stays, and refreshes itself.
 */
export function taskDone(text: string): void {
  backPageRefresh(Math.min(2, openScreens().length - 1), { type: 'back' })
  toast(text)
}
