import { h } from 'vue'
import { evaluated as card } from '../../workbench/cards/evalTender.bidding'
import StepScreen from '../../workbench/StepScreen.vue'

export default () => h(StepScreen, { card })
