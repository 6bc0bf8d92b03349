export { default } from '../../todo/UserMessageDealt.vue'
