import { h } from 'vue'
import { useQuery } from '@/kit'
import MessageReminder from './MessageReminder.vue'

export default () => h(MessageReminder, { id: useQuery().id, textKey: 'messageContent' })
