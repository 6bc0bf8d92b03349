import { blocks, minute, recordScreen, rows, type DetailPageParams } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted } from '@/server/accepted'
import { saasKaibiaoApi } from '@/server/api/saasKaibiaoApi'

interface Pause {
  bdName?: string
  bdCode?: string
  kbTime?: number
  submitTime?: number
  reason?: string
}

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId }: DetailPageParams) => accepted(saasKaibiaoApi.getStopDecryptInfo<Pause>({ businessId })),
  view: (pause) => [
    blocks('标段信息', [{ bidSectionName: pause.bdName, bidSectionCode: pause.bdCode }], sectionNames),
    rows('暂停信息', pause, [
      ['开标时间', 'kbTime', minute],
      ['提交暂停审核时间', 'submitTime', minute],
      ['暂停理由', 'reason'],
    ]),
  ],
})
