import './older'
import { createApp } from 'vue'
import deployment from '@deployment'
import { loadAwaited } from '@/account'
import '@/components/look.css'
import { device, leaveApp, phoneShell, registerPlugin, scanner, theme, toastError } from '@/kit'
import { startInBrowser } from '@/kit/browser'
import { stepBack } from '@/kit/screens'
import { watchOtherTabs } from '@/session'
import { version } from '../package.json'
import App from './app/App.vue'
import { admit, holdLink, openTodo } from './app/link'
import { findScreen, loadAhead } from './app/table'
import { keepGaps } from './olderGap'

function opened(route: string) {
  loadAhead(route)
  holdLink(route)
}
watchOtherTabs()
startInBrowser({ find: findScreen, opened, entry: '/pages/index', admit })
loadAwaited()
addEventListener('online', loadAwaited)
theme.value = deployment.theme
device.version ||= version
keepGaps()
// Without a listener iPhones show no touch.
document.addEventListener('touchstart', () => {}, { passive: true })
const standIns = phoneShell.plugins ? {} : deployment.standIns
for (const [name, load] of Object.entries(standIns ?? {})) {
  registerPlugin(name, { call: async (...given) => (await load()).call(...given) })
}
scanner.takesText = !!deployment.standIns

const app = createApp(App)
// What fails without anybody to handle it is told all the same.
app.config.errorHandler = toastError
app.mount('#app')

phoneShell.ready?.({
  back: () => stepBack() || leaveApp(),
  openTodo,
  received: (message) => phoneShell.notify?.(message),
})
