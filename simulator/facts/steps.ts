const STEPS = {
  plan: ['招标计划', 11],
  notice: ['公告', 1],
  invitation: ['邀请函', 2],
  document: ['文件', 3],
  tender: ['投标', 4],
  opening: ['开标', 5],
  evaluation: ['评标', 6],
  qualification: ['预审结果', 7],
  award: ['定标', 8],
  after: ['标后', 9],
  collection: ['征集结果', 10],
} satisfies Record<string, [name: string, code: number]>

export type Step = keyof typeof STEPS

interface Purchase {
  purchaseMode: number
  purchaseType: number
  qualificationExaminationType: number
  projectStage: number
}

const examination: Step[] = ['notice', 'document', 'tender', 'opening', 'evaluation']
const bidding: Step[] = ['document', 'tender', 'opening', 'evaluation', 'award', 'after']

/** One company is asked where only one can do it, and nobody opens or evaluates its offer. */
export const isOfOne = ({ purchaseMode }: { purchaseMode: number }) => [6, 21].includes(purchaseMode)
const WITHOUT_RIVALS: Step[] = ['document', 'tender', 'award', 'after']

function stepsOf(purchase: Purchase, part: 1 | 3): Step[] {
  const { purchaseMode, purchaseType, qualificationExaminationType } = purchase
  if (purchaseMode === 22) return [...examination, 'collection', 'after']
  const examinedFirst = qualificationExaminationType === 1
  if (examinedFirst && part === 1) return [...examination, 'qualification']
  return [
    'plan',
    purchaseType === 2 || examinedFirst ? 'invitation' : 'notice',
    ...(isOfOne(purchase) ? WITHOUT_RIVALS : bidding),
  ]
}

/** A project has one part, or two where suppliers are examined before they bid: then 1 and 2 both mean the first. */
const partOf = (stage: number): 1 | 3 => (stage === 3 ? 3 : 1)

/** Whether a section that stands on one step has come to another. */
export function reached(purchase: Purchase, present: Step, step: Step): boolean {
  const steps = stepsOf(purchase, partOf(purchase.projectStage))
  return steps.includes(step) ? steps.indexOf(present) >= steps.indexOf(step) : purchase.projectStage === 3
}

/** The steps of one part of a purchase: 2 marks those behind it, 1 the present one. The document is drawn up with the notice. */
export function progress(purchase: Purchase, present: Step, asked: number = purchase.projectStage) {
  const examinedFirst = purchase.qualificationExaminationType === 1
  const part = examinedFirst ? partOf(asked) : 3
  const steps = stepsOf(purchase, part)
  const isOver = part < partOf(purchase.projectStage)
  const at = isOver ? steps.length : steps.indexOf(present)
  const isDrawnUp = present === 'notice' || present === 'invitation'
  const hasSecondPart = examinedFirst && purchase.projectStage === 3
  return {
    projectStage: part,
    stepList: steps.map((step, index) => {
      const [name, code] = STEPS[step]
      return { step, name, code, status: index < at ? 2 : index === at || (isDrawnUp && step === 'document') ? 1 : 0 }
    }),
    currentStepCode: STEPS[steps[at] ?? steps.at(-1)!][1],
    arrivePostStage: hasSecondPart,
    sendQualificationNotice: hasSecondPart,
    changePostStage: hasSecondPart,
  }
}
