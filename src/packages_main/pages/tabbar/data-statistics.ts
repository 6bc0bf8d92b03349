import { h } from 'vue'
import ComingTab from '../../ComingTab.vue'

export default () => h(ComingTab, { path: '/packages_main/pages/tabbar/data-statistics' })
