import './older'
import { createApp } from 'vue'
import deployment from '@deployment'
import { loadAwaited } from '@/account'
import '@/components/look.css'
import { device, push, registerPlugin, scanner, theme, toastError } from '@/kit'
import { startInBrowser } from '@/kit/browser'
import { watchOtherTabs } from '@/session'
import { version } from '../package.json'
import App from './app/App.vue'
import { admit, holdLink } from './app/link'
import { findScreen, loadAhead } from './app/table'
import { keepGaps } from './olderGap'

function opened(route: string) {
  loadAhead(route)
  holdLink(route)
}
watchOtherTabs()
startInBrowser({ find: findScreen, opened, entry: '/pages/index', admit })
push.listeners.add(push.notify)
loadAwaited()
addEventListener('online', loadAwaited)
theme.value = deployment.theme
device.version ||= version
keepGaps()
// Without a listener iPhones show no touch.
document.addEventListener('touchstart', () => {}, { passive: true })
for (const [name, load] of Object.entries(deployment.standIns ?? {})) {
  registerPlugin(name, { call: async (...given) => (await load()).call(...given) })
}
scanner.takesText = !!deployment.standIns

const app = createApp(App)
// What fails without anybody to handle it is told all the same.
app.config.errorHandler = toastError
app.mount('#app')
