import './older'
import { createApp } from 'vue'
import deployment from '@deployment'
import { leaveUnsettledSubject } from '@/account'
import '@/components/look.css'
import { changeSystemColor, device, fetchCode, leaveApp, phoneShell, registerPlugin, scanner, toastError } from '@/kit'
import { startInBrowser } from '@/kit/browser'
import { stepBack } from '@/kit/screens'
import { watchOtherTabs, worksFor } from '@/session'
import { version } from '../package.json'
import App from './app/App.vue'
import { admit, holdLink, openTodo } from './app/link'
import { findScreen, loadAhead } from './app/table'

function opened(route: string) {
  loadAhead(route)
  holdLink(route)
}
watchOtherTabs()
leaveUnsettledSubject()
startInBrowser({ find: findScreen, opened, entry: '/pages/index', admit, worksFor })
changeSystemColor(deployment.theme)
device.version ||= version
// Phones that know `gap` only in grids don't know this either.
if (!CSS.supports('aspect-ratio', '1')) void import('./olderGap').then(({ keepGaps }) => keepGaps())
// iPhones only show touched buttons (`:active`) if there is a listener like this.
document.addEventListener('touchstart', () => {}, { passive: true })
// Few phones have keys.
addEventListener('keydown', () => void import('./app/keys'), { once: true })
const standIns = (!phoneShell.plugins && deployment.standIns) || {}
for (const [name, load] of Object.entries(standIns)) {
  registerPlugin(name, { call: async (...given) => (await fetchCode(load)).call(...given) })
}
scanner.takesText = !!deployment.standIns

const app = createApp(App)
// Shows errors that no other code has handled.
app.config.errorHandler = toastError
app.mount('#app')

phoneShell.ready?.({
  back: () => stepBack() || leaveApp(),
  openTodo,
  received: (message) => phoneShell.notify?.(message),
})
