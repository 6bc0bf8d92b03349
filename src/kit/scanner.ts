import { shallowRef, type Component } from 'vue'
import { fetchCode } from './code'
import { awaitAnswer, type Asked } from './covers'
import { toastError } from './notices'

/** For development without printed codes: their text can be typed. */
export const scanner = { takesText: false }

/** What shows the present scan. */
export const scanning = shallowRef<Asked<Component, string | undefined>>()

/** Reads a QR code; undefined if the person cancels. The scanner covers the screen as soon as its code has come. */
export async function scanCode(): Promise<{ result: string } | undefined> {
  const view = await fetchCode(() => import('./Scanner.vue')).catch(toastError)
  const result = view && (await awaitAnswer(scanning, view.default, undefined))
  return result ? { result } : undefined
}

/** Why there is no camera, where `isSecureContext` is false: browsers open it on pages with https only. */
export const NEEDS_HTTPS = '当前连接未使用https，无法使用相机'

/** Whether the camera is allowed; "prompt" if nobody has decided yet or the browser does not tell. */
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
