import { h } from 'vue'
import UserMessageDealt from '../../todo/UserMessageDealt.vue'

export default () => h(UserMessageDealt, { isUser: true })
