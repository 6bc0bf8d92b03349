import { h } from 'vue'
import { useQuery } from '@/kit'
import MessageReminder from '../dealt/MessageReminder.vue'

export default () => h(MessageReminder, { id: useQuery().id, textKey: 'messageContent' })
