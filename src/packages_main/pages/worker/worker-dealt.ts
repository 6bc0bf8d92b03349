import { h } from 'vue'
import OutsideLink from '../../todo/OutsideLink.vue'

export default () => h(OutsideLink, { cut: (address) => address.split('?')[0]! })
