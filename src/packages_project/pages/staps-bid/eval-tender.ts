import { h } from 'vue'
import card from '../../workbench/cards/evalTender.bidding'
import StepScreen from '../../workbench/StepScreen.vue'

export default () => h(StepScreen, { card })
