import { shallowRef, type Component } from 'vue'
import { fetchCode, offerRenewal } from './code'
import { awaitAnswer, type Asked } from './covers'

/** Where there are no codes to hold before a camera, as in development, their text can be typed. */
export const scanner = { takesText: false }

/** The scan that is under way, as the picture that shows it. */
export const scanning = shallowRef<Asked<Component, string | undefined>>()

/** Reads a QR code. Answers nothing when the person turns away. Nothing is covered until there is a picture to show. */
export async function scanCode(): Promise<{ result: string } | undefined> {
  const picture = await fetchCode(() => import('./Scanner.vue')).catch(offerRenewal)
  const result = picture && (await awaitAnswer(scanning, picture.default, undefined))
  return result ? { result } : undefined
}

/** What the person has decided about the camera: "prompt" until then, and where the browser doesn't say. */
export async function cameraState(): Promise<PermissionState> {
  try {
    return (await navigator.permissions.query({ name: 'camera' as PermissionName })).state
  } catch {
    return 'prompt'
  }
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
