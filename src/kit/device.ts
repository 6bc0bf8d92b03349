import { reactive } from 'vue'
import { phoneShell } from './shell'

/** What is known of the phone. Its shell knows better than the browser. */
export const device = reactive({
  /** The version of the installed package; in a browser, of this client. */
  version: '',
  platform: /android/i.test(navigator.userAgent) ? 'android' : 'ios',
  model: '',
  statusBar: 0,
  openSettings: undefined as (() => void) | undefined,
  ...phoneShell.device,
  /** Height of the title bar that screens draw, status bar included. */
  get customBar(): number {
    return this.statusBar + (this.platform === 'android' ? 50 : 44)
  },
})

document.documentElement.style.setProperty('--status-bar', `${device.statusBar}px`)

/** The address inside the app that it was started with. */
export const launchPath = location.hash.slice(1)

/** Opens an address outside the app. Only web addresses leave it. */
export function openOutside(url: string): void {
  if (isWebAddress(url)) window.open(url, '_blank', 'noopener,noreferrer')
}

/** True for http(s) and relative addresses; false for those that could run as a script. */
export function isWebAddress(url: string): boolean {
  try {
    return /^https?:$/.test(new URL(url, location.href).protocol)
  } catch {
    return false
  }
}

/** The page's own address. Leaving it for another one is up to the host. */
export const pageAddress = { read: () => location.href, leaveFor: (url: string) => location.replace(url) }
