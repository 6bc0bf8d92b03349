import type { Component } from 'vue'
import { openRecord } from '@/records/openRecord.testing'

/** The calls that tell how far a project or section has got. */
const PROGRESS = ['getTenderProgress', 'bidConsole']

/**
 * Opens a workbench for a test, at the step with this code. `base` is what the platform tells of the project, `settings`
 * what was chosen for its sections.
 */
export async function openBench(
  bench: Component,
  { step = 3, base = {}, settings = {} }: { step?: number; base?: object; settings?: object },
  answers: Record<string, unknown> = {},
) {
  const stepList = [{ code: step, name: '这一步', status: 2 }]
  const progress = {
    ...{ purchaseProjectId: '9', bidSectionId: '91', projectStage: 3, currentStepCode: step, stepList },
    ...base,
  }
  const query = { purchaseProjectId: '9', bidSectionId: '91', projectStage: 3 }
  const opened = await openRecord(bench, query, {
    ...Object.fromEntries(PROGRESS.map((call) => [call, progress])),
    getProcessControlInfo: settings,
    getProcessControlInfoByProjectId: [settings].flat(),
    ...answers,
  })
  const titles = () => opened.page.findAll('.qk-card h2').map((title) => title.text())
  return { ...opened, titles }
}
