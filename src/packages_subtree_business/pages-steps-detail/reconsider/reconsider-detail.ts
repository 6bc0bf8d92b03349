import { files, minute, recordScreen, rows, yesNo, type ProjectFacts } from '@/records'
import { awardRows } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface ReconsiderApplication {
  reconsiderName?: string
  reconsiderNum?: number
  reconsiderReason?: string
  fileId?: string
  isRebuildCommittee?: boolean
}

interface ReconsiderBaseInfo extends ProjectFacts {
  evaluationTime?: number
  reconsiderNum?: number
}

/** An evaluation that somebody asks to have done again. */
export default recordScreen({
  atOnce: 'record',
  record: ({ businessId }) => accepted(purchaseExecuteApi.reconsiderGetById<ReconsiderApplication>({ id: businessId })),
  more: {
    section: ({ bidSectionId }) =>
      accepted(purchaseExecuteApi.reconsiderGetBaseInfo<ReconsiderBaseInfo>({ bidSectionId })),
  },
  view: (reconsideration, { section = {} }) => [
    rows('基本信息', section, [...awardRows, ['评标时间', 'evaluationTime', minute]]),
    rows('发起复议', reconsideration, [
      ['复议名称', 'reconsiderName'],
      ['复议次数', 'reconsiderNum', (times) => times || section.reconsiderNum],
      ['复议理由', 'reconsiderReason'],
      ['复议申请书', 'fileId', files],
      ['是否需要重新组建评标委员会', 'isRebuildCommittee', yesNo],
    ]),
  ],
})
