import { shallowRef } from 'vue'

/** The scan that is under way; `Scanner.vue` shows it. */
export const scanning = shallowRef<(result: string | undefined) => void>()

/** Reads a QR code. Answers nothing when the person turns away. */
export function scanCode(): Promise<{ result: string } | undefined> {
  scanning.value?.(undefined)
  return new Promise((resolve) => {
    scanning.value = (result) => {
      scanning.value = undefined
      resolve(result ? { result } : undefined)
    }
  })
}

/** Whether the camera may be used: asks the person when they have not decided yet. */
export async function askForCamera(): Promise<boolean> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } })
    for (const track of stream.getTracks()) track.stop()
    return true
  } catch {
    return false
  }
}
