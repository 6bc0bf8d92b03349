import { h, type FunctionalComponent } from 'vue'
import type { TenderProgress } from '@/domain/services/project'
import type { Workbench } from './steps'
import WorkbenchFrame from './WorkbenchFrame.vue'

export const workbench =
  <Info extends TenderProgress, Settings>(bench: Workbench<Info, Settings>): FunctionalComponent =>
  () =>
    h(WorkbenchFrame, { bench })
