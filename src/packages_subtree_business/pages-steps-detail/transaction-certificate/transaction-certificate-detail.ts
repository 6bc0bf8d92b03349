import { card, nothing, recordScreen, rows, viewedFiles, type ProjectFacts } from '@/records'
import { awardRows } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

export default recordScreen({
  record: ({ bidSectionId }) =>
    accepted(purchaseExecuteApi.getBidSectionBaseInfo<ProjectFacts>({ bidSection: bidSectionId })),
  more: {
    certificate: async ({ bidSectionId }) =>
      (await accepted(purchaseExecuteApi.getTransactionCertificateInfo({ bidSectionId }))) ?? {},
  },
  view: (section, { certificate }) => [
    rows('基本信息', section, [
      ...awardRows,
      ['项目经理', 'purchaseProjectManagerName'],
      ['联系方式', 'contactNumber'],
    ]),
    card('交易证明书', certificate && (viewedFiles(certificate.certFileId) || nothing('暂无数据'))),
  ],
})
