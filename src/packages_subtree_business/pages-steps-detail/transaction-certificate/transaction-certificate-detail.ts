import { card, nothing, recordScreen, rows, viewedFiles, type ProjectFacts } from '@/records'
import { awardRows } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

export default recordScreen({
  record: ({ bidSectionId }) => accepted(purchaseExecuteApi.getTransactionCertificateInfo({ bidSectionId })),
  more: {
    section: ({ bidSectionId }) =>
      accepted(purchaseExecuteApi.getBidSectionBaseInfo<ProjectFacts>({ bidSection: bidSectionId })),
  },
  view: ({ certFileId }, { section = {} }) => [
    rows<ProjectFacts>('基本信息', section, [
      ...awardRows,
      ['项目经理', 'purchaseProjectManagerName'],
      ['联系方式', 'contactNumber'],
    ]),
    card('交易证明书', viewedFiles(certFileId) || nothing('暂无数据')),
  ],
})
