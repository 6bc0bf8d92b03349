import { createApp } from 'vue'
import '@/components/look.css'
import { push } from '@/kit'
import { startInBrowser } from '@/kit/browser'
import App from './app/App.vue'
import { findScreen, loadAhead } from './app/table'

startInBrowser({ find: findScreen, opened: loadAhead, entry: '/pages/index' })
push.listeners.add(push.notify)

createApp(App).mount('#app')
