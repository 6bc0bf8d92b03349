import { files, recordScreen, richText, rows, type ProjectFacts } from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface ControlPriceNotice extends ProjectFacts {
  noticeName?: string
  remarksFileId?: string
  content?: string
}

export default recordScreen({
  approval: 'none',
  record: ({ businessId, bidSectionId }) =>
    accepted(purchaseExecuteApi.getPriceControlDetail<ControlPriceNotice>({ id: businessId, bidSectionId })),
  view: (notice) => [
    rows('标段信息', notice, [...plainSectionNames]),
    rows('招标控制价公示', notice, [
      ['公示名称', 'noticeName'],
      ['招标项目编号', 'purchaseProjectCode'],
      ['招标项目名称', 'purchaseProjectName'],
      ['附件', 'remarksFileId', files],
    ]),
    richText('控制价公示', notice.content),
  ],
})
