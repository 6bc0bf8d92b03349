import { noticeStage } from '@/domain/purchaseMode'
import { getProcessControlInfo } from '@/domain/services/processControl'
import { card, files, form, formFields, nothing, recordScreen, rows, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'

interface Agreement {
  /** 2 is signed. */
  signStatus?: number
  signFileId?: string
  agreementFileId?: string
}

const SIGNED = 2

/** The framework agreement that a supplier has made for a section. */
export default recordScreen({
  title: '框架协议登记',
  approval: 'none',
  context: (params) => ({ stage: noticeStage(params) }),
  async record({ bidSectionId }: DetailPageParams): Promise<Agreement | null> {
    if (!bidSectionId) return {}
    const agreement = await accepted(
      purchaseExecuteApi.frameworkAgreementSignByGetTB<Agreement | null>({ bidSectionId }),
    )
    return agreement && { ...agreement, signFileId: agreement.signFileId || agreement.agreementFileId }
  },
  more: {
    settings: ({ bidSectionId }) => getProcessControlInfo(bidSectionId),
    project: formFields('TB-1104'),
    agreement: formFields('TB-1106'),
    scope: formFields('TB-1107'),
  },
  view: (record, { settings, project, agreement, scope }) => [
    form('项目信息', project, record),
    form('框架协议', agreement, record),
    form('协议范围', scope, record),
    isOne(settings?.onlineSignProtocol) &&
      (Number(record.signStatus) === SIGNED
        ? rows('签章', record, [['框架协议', 'signFileId', files]])
        : card('签章', nothing())),
  ],
})
